/*
 * Shows the sections of a campaign log as rows and, where the log may be changed, lets the user
 * add and remove them. It keeps no log of its own: each change builds a new log from the one
 * passed in and hands it to onChange, and the rows follow once the parent passes the new log back.
 */
import { useAddCampaignNoteSectionDialog } from '@/components/campaigns/useAddCampaignNoteSectionDialog';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { translate } from '@/content/i18n/translate';
import type { CampaignLogTemplate } from '@/model/campaign';
import { PickerStyleButton } from '@/ui/buttons/PickerStyleButton';
import { logListOf, withoutSection, withSection } from './campaignDraft';

interface CampaignLogBlockProps {
  log: CampaignLogTemplate;
  /** Without it the sections are fixed. */
  onChange?: (log: CampaignLogTemplate) => void;
}

/** The sections with which the log of a campaign kept by hand starts. */
export function CampaignLogBlock({ log, onChange }: CampaignLogBlockProps) {
  const [dialog, showDialog] = useAddCampaignNoteSectionDialog();
  // The two flags from the dialog pick one of the four lists of the log, and withSection leaves
  // the log as it was when the name is empty.
  const add = () =>
    showDialog((name, isCount, perInvestigator) =>
      onChange?.(withSection(log, logListOf(isCount, perInvestigator), name)),
    );
  // The outer loop puts the campaign's own sections and counts before those kept per investigator.
  const rows = [false, true].flatMap((perInvestigator) =>
    [false, true].flatMap((isCount) => {
      const list = logListOf(isCount, perInvestigator);
      // A count kept per investigator ends in ' (Per Investigator): 0', a plain section in
      // nothing.
      const suffix = `${perInvestigator ? translate` (Per Investigator)` : ''}${isCount ? ': 0' : ''}`;
      // The index keeps the keys distinct when a name occurs twice in a list. The bare name is
      // kept beside the title because withoutSection compares names without the suffix.
      return (log[list] ?? []).map((name, index) => ({ key: `${list} ${index}`, list, name, title: name + suffix }));
    }),
  );
  return (
    <RoundedFactionBlock
      faction="neutral"
      header={<DeckSectionHeader faction="neutral" title={translate`Campaign Log`} />}
      footer={onChange && <RoundedFooterButton icon="expand" title={translate`Add Log Section`} onPress={add} />}
    >
      {rows.map(({ key, list, name, title }) => (
        <PickerStyleButton
          key={key}
          id="delete"
          title={title}
          widget="trash"
          settingsStyle
          noBorder
          disabled={!onChange}
          onPress={() => onChange?.(withoutSection(log, list, name))}
        />
      ))}
      {dialog}
    </RoundedFactionBlock>
  );
}
