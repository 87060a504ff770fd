/*
 * Turns the verdicts of a merge into the headers and switch rows of the import screen. A row first
 * tells a campaign from a deck, then has the matching function make its title and description.
 * Section titles are made by a function, so they are translated when the screen asks for them and
 * not when the module loads.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { CampaignVerdict, ChainVerdict, MergeStatus } from '@/model/backupMerge';
import type { Card } from '@/model/card';
import { campaignName } from '@/model/catalogue';
import { CUSTOM } from '@/model/cycles';
import { AppIcon } from '@/ui/icons/AppIcon';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';

/**
 * The two kinds are told apart by the presence of the campaign property, so a deck verdict must
 * not get one of that name.
 */
export type MergeItem = CampaignVerdict | ChainVerdict;

/** In the order of the screen. */
export const mergeSections = (): [MergeStatus, title: string][] => [
  ['new', translate`New:`],
  ['update', translate`Updated:`],
  ['no_change', translate`No changes:`],
  ['stale', translate`Local version appears to be newer:`],
];

interface MergeSectionHeaderProps {
  title: string;
  open: boolean;
  /** Absent for a section that is always open. */
  onToggle?: () => void;
}

export function MergeSectionHeader({ title, open, onToggle }: MergeSectionHeaderProps) {
  const { borderStyle, colors, typography } = useStyle();
  const style = [styles.header, borderStyle, { backgroundColor: colors.L10 }];
  const text = <Text style={[typography.text, styles.title]}>{title}</Text>;
  // Without a toggle the header is a plain view: no arrow and no button role for a screen reader.
  if (!onToggle) return <View style={style}>{text}</View>;
  return (
    <Pressable accessibilityRole="button" aria-expanded={open} onPress={onToggle} style={style}>
      {text}
      <AppIcon name={open ? 'expand_less' : 'expand_more'} size={28} color={colors.D20} />
    </Pressable>
  );
}

interface MergeRowProps {
  item: MergeItem;
  investigators: ReadonlyMap<string, Card>;
  chosen: boolean;
  onChoose: (item: MergeItem, chosen: boolean) => void;
}

/**
 * Redrawn when a prop changes identity, so the parent has to keep investigators and onChoose
 * stable.
 */
export const MergeRow = memo(function MergeRow({ item, investigators, chosen, onChoose }: MergeRowProps) {
  const [name, description] = 'campaign' in item ? campaignTexts(item) : deckTexts(item, investigators);
  return (
    <SettingsSwitch
      title={name || translate`Unknown`}
      description={description}
      value={chosen}
      onValueChange={(value) => onChoose(item, value)}
      settingsStyle
    />
  );
});

type Texts = [name: string, description?: string];

function campaignTexts({ campaign: { name, cycleCode, serverId }, homeUnknown }: CampaignVerdict): Texts {
  const cycle = cycleCode === CUSTOM ? undefined : campaignName(cycleCode);
  // An unknown home takes precedence over serverId. With neither, the value is falsy and drops out
  // below.
  const uploaded = homeUnknown
    ? translate`Uploaded: sign in to its account to see it.`
    : serverId && translate`Uploaded: your account has it.`;
  // Cycle and upload note take a line each, if present. When both are missing the join gives an
  // empty string, which becomes undefined so that there is no description.
  return [name, [cycle, uploaded].filter(Boolean).join('\n') || undefined];
}

function deckTexts({ versions }: ChainVerdict, investigators: ReadonlyMap<string, Card>): Texts {
  // The name and investigator come from the first version, so the chain must hold at least one.
  const [{ name, investigator_code }] = versions;
  const investigator = investigators.get(investigator_code);
  const scenarioCount = versions.length;
  // An unknown investigator leaves the name alone; a single version adds the investigator without
  // a count. From two versions on, the description carries the count as well.
  if (!investigator || scenarioCount === 1) return [name, investigator?.name];
  return [
    name,
    translatePlural(
      pluralMessageId`(${investigator.name} - ${scenarioCount} scenario`,
      `${investigator.name} - ${scenarioCount} scenarios`,
      scenarioCount,
    ),
  ];
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: m,
    paddingVertical: s,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { flex: 1 },
});
