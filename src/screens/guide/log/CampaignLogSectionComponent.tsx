import { StyleSheet, View } from 'react-native';
import { missingCardText } from '@/components/campaigns/MissingCards';
import { StepBoundary } from '@/components/guide/notices';
import { cardSentence, useGuideCard } from '@/components/guide/useGuideCard';
import { translate } from '@/content/i18n/translate';
import type { FreeformLogEntry, RecordedLogSection } from '@/guide/logState';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useTextEditDialog } from '@/ui/dialogs/useTextEditDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { type LogLine, logLines } from './logLines';
import { TextEntryComponent } from './TextEntryComponent';

interface SectionProps {
  sectionId: string;
  /** A whole section, or one investigator's part of it. */
  section: RecordedLogSection;
  /** Of a section that counts for each investigator. */
  title?: string;
  /** The scenario after which the players may add and delete notes of their own. */
  interScenarioId?: string;
}

/** The lines of one section of the campaign log. */
export function CampaignLogSectionComponent({ sectionId, section, title, interScenarioId }: SectionProps) {
  const { campaignGuide, campaignState } = useCampaignGuideValue();
  // The next note moves under the finger, where the second tap of two would delete it too.
  const deleteNote = usePressCallback(({ text, interScenario }: FreeformLogEntry) => {
    const notes = campaignState.interScenarioCampaignLogEntries(interScenarioId) ?? [];
    const others = notes.filter((note, index) => index !== interScenario?.index || note !== text);
    campaignState.setInterScenarioCampaignLogEntries(others, interScenarioId);
  }, 300);

  const lines = logLines(campaignGuide, sectionId, section, title);
  const draw = (line: LogLine, position: number) => {
    if (line.type === 'card') return <CampaignLogCardEntryComponent {...line} />;
    if (line.type === 'text') {
      return <TextEntryComponent {...line} first={position === 0} last={position === lines.length - 1} />;
    }
    const { text, interScenario } = line.entry;
    const editable = !!interScenarioId && interScenario?.scenarioId === interScenarioId;
    return (
      <TextEntryComponent
        text={text}
        button={editable && <DeleteButton note={text} onPress={() => deleteNote(line.entry)} />}
      />
    );
  };
  return (
    <View>
      {lines.map((line, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries may share an id, and keep no state
        <StepBoundary key={position}>{draw(line, position)}</StepBoundary>
      ))}
      {interScenarioId && sectionId === 'campaign_notes' ? <AddNoteButton scenarioId={interScenarioId} /> : null}
    </View>
  );
}

function CampaignLogCardEntryComponent({ code, count, wordings, crossedOut }: LogLine & { type: 'card' }) {
  const [card, loading] = useGuideCard(code, useCampaignGuideValue().campaignGuide);
  if (loading) return <LoadingSpinner inline />;
  const text = card ? cardSentence(wordings, card, count) : missingCardText(code);
  return <TextEntryComponent text={text} crossedOut={crossedOut} />;
}

function DeleteButton({ note, onPress }: { note: string; onPress: () => void }) {
  const { colors } = useStyle();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={translate`Delete ${note}`}
      onPress={onPress}
      style={styles.delete}
    >
      <AppIcon name="trash" size={24} color={colors.D10} />
    </Pressable>
  );
}

function AddNoteButton({ scenarioId }: { scenarioId: string }) {
  const { campaignState } = useCampaignGuideValue();
  const [dialog, showDialog] = useTextEditDialog();
  // The dialog keeps this function while it is open, and another player may add a note meanwhile.
  const add = usePressCallback((note: string) => {
    const notes = campaignState.interScenarioCampaignLogEntries(scenarioId) ?? [];
    campaignState.setInterScenarioCampaignLogEntries([...notes, note], scenarioId);
  }, 0);
  return (
    <>
      <DeckButton
        icon="edit"
        color="light_gray"
        title={translate`Record in campaign log`}
        detail={translate`Player card entries only`}
        onPress={() => showDialog(translate`Record that...`, '', add)}
      />
      {dialog}
    </>
  );
}

const styles = StyleSheet.create({ delete: { padding: s, marginVertical: -s / 2 } });
