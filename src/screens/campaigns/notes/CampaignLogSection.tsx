import { memo, useDeferredValue } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EditCountComponent } from '@/components/campaigns/EditCountComponent';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { translate } from '@/content/i18n/translate';
import type { CampaignNotes } from '@/model/campaign';
import { addSection, changeSection, type NotesChange, setCount } from '@/model/campaignNotes';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { useOwnTitles } from '@/state/campaigns/scenarios';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { InvestigatorCountsSection, InvestigatorSections } from './InvestigatorNotes';
import { NOTE_STEP, NotesSection } from './NotesSection';
import type { NoteDialogs } from './useNoteDialogs';

interface CampaignLogSectionProps {
  cycleCode: string | undefined;
  campaignNotes: CampaignNotes;
  /** Nothing while they are read. */
  allInvestigators: readonly Card[] | undefined;
  updateNotes: (change: NotesChange) => void;
  dialogs: NoteDialogs;
}

/** The whole log of a campaign that is kept by hand. */
export function CampaignLogSection(props: CampaignLogSectionProps) {
  const { allInvestigators, updateNotes, dialogs } = props;
  const { borderStyle } = useStyle();
  const { sections = [], counts = [], investigatorNotes } = useOwnTitles(props.cycleCode, props.campaignNotes);
  // a long log opens with what can be seen, and the other notes follow at once
  const seen = Math.ceil(useWindowDimensions().height / NOTE_STEP);
  const all = useDeferredValue(true, false);
  const noteCounts = sections.map(({ notes = [] }) => notes.length);
  const room = (i: number) => Math.max(0, seen - noteCounts.slice(0, i).reduce((sum, count) => sum + count, 0));
  return (
    <View style={styles.log}>
      <View style={styles.inset}>
        {sections.map(({ title, notes }, i) => (
          <NotesSection
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat
            key={i}
            title={title}
            level={2}
            notes={all ? notes : notes?.slice(0, room(i))}
            changeNotes={(change) => updateNotes(changeSection(i, change))}
            showDialog={dialogs.showTextEditDialog}
          />
        ))}
        <View style={[borderStyle, sections.length > 0 && counts.length > 0 && styles.ruled]}>
          {counts.map(({ title, count }, i) => (
            <EditCountComponent
              // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat
              key={i}
              title={title}
              count={count}
              countChanged={(chosen) => chosen !== count && updateNotes(setCount(i, chosen, count))}
              showCountDialog={dialogs.showCountDialog}
              last={i === counts.length - 1}
            />
          ))}
        </View>
      </View>
      {allInvestigators?.map((card) => (
        <InvestigatorBlock
          key={card.code}
          investigator={card}
          notes={investigatorNotes}
          {...{ updateNotes, dialogs }}
        />
      )) ?? <LoadingCardSearchResult noBorder />}
      <DeckButton
        icon="plus-button"
        color="light_gray"
        title={translate`Add Log Section`}
        onPress={() => dialogs.showAddSectionDialog((...section) => updateNotes(addSection(...section)))}
      />
    </View>
  );
}

interface InvestigatorBlockProps extends Pick<CampaignLogSectionProps, 'updateNotes' | 'dialogs'> {
  investigator: Card;
  notes: CampaignNotes['investigatorNotes'];
}

const InvestigatorBlock = memo(function InvestigatorBlock({ investigator, ...props }: InvestigatorBlockProps) {
  const { borderStyle } = useStyle();
  const { sections = [], counts = [] } = props.notes ?? {};
  if (!sections.length && !counts.length) return null;
  const { code, name } = investigator;
  const faction = factionCode(investigator);
  return (
    <View role="group" aria-label={name}>
      <RoundedFactionBlock faction={faction} header={<DeckSectionHeader title={name} faction={faction} />} noSpace>
        <View style={styles.inset}>
          <InvestigatorSections code={code} {...props} />
          <View style={[borderStyle, sections.length > 0 && counts.length > 0 && styles.ruled]}>
            <InvestigatorCountsSection code={code} {...props} />
          </View>
        </View>
      </RoundedFactionBlock>
    </View>
  );
});

const styles = StyleSheet.create({
  log: { gap: s },
  inset: { paddingHorizontal: s },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
});
