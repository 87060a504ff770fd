/*
 * Draws the sections that belong to a person: a block for each investigator with their supplies or
 * count, and a block for a single character of the story. Both look up the card for the header and
 * leave the lines to CampaignLogSectionComponent. The relationship level is the exception: it goes
 * into the header as a row of boxes, and the lines leave it out.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { translate } from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { EntryList } from '@/guide/logState';
import { factionCode } from '@/model/cardAccessors';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import { useSingleCard } from '@/state/cards/cardQueries';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CampaignLogSectionComponent } from './CampaignLogSectionComponent';
import { RELATIONSHIP, relationshipLevel } from './logLines';

/** The parts of the campaign log that stand under somebody's portrait. */

interface BlockProps {
  sectionId: string;
  campaignLog: GuidedCampaignLog;
  width: number;
}

/** Supplies, or with `title` a count, for each investigator. */
export function CampaignLogSuppliesComponent(props: BlockProps & { title?: string }) {
  // A section in which nothing is recorded for anybody draws nothing at all.
  return Object.entries(props.campaignLog.investigatorSections[props.sectionId] ?? {}).map(([code, part]) => (
    <InvestigatorBlock key={code} {...props} code={code} part={part} />
  ));
}

/**
 * A component of its own because it calls a hook for its card, and hooks may not run in a loop
 * whose length can change.
 */
function InvestigatorBlock(props: BlockProps & { title?: string; code: string; part: EntryList }) {
  const { sectionId, campaignLog, width, title, code, part } = props;
  const [investigator] = useSingleCard(code, 'player');
  // Covers loading as well as a card that is not found; the block appears once there is a card.
  if (!investigator) return null;
  const yithian = campaignLog.hasCard(code, BODY_OF_A_YITHIAN);
  return (
    <RoundedFactionBlock
      noShadow
      noSpace
      faction={factionCode(investigator)}
      header={<CompactInvestigatorRow open investigator={investigator} yithian={yithian} width={width - 2} />}
    >
      <View style={styles.entries}>
        <CampaignLogSectionComponent sectionId={sectionId} section={part} title={title} />
      </View>
    </RoundedFactionBlock>
  );
}

/** A section about one character, whose card code is its id. */
export function CardSection({
  sectionId,
  campaignLog,
  width,
  isRelationship,
}: BlockProps & { isRelationship: boolean }) {
  const [card, loading] = useSingleCard(sectionId, 'encounter');
  const { campaignGuide, sections } = campaignLog;
  // What the guide itself says about the character takes precedence over the card, for the name
  // and the picture alike.
  const character = campaignGuide.card(sectionId);
  const section = sections[sectionId];
  const eliminated = !!section?.sectionCrossedOut;
  // The title of the section is the last resort for a name. The picture is hidden only when
  // loading has ended and neither card nor guide offers one. A relationship section with nothing
  // recorded gets no boxes, while one at level 0 gets six empty ones.
  const header = (
    <CompactInvestigatorRow
      transparent
      investigator={card}
      name={character?.name ?? card?.name ?? campaignGuide.logSection(sectionId)?.section}
      dozovozOrareImg={character?.img}
      hideImage={!card && !loading && !character?.img}
      eliminated={eliminated}
      open={!eliminated}
      width={width - 2}
      detail={isRelationship && section ? <RelationshipBoxes level={relationshipLevel(section)} /> : undefined}
    />
  );
  // For a crossed out character the closed row is all that remains, even if entries are recorded.
  if (eliminated) return header;
  // An entry for the level yields no line, so a section that holds nothing else would leave an
  // empty padded box under the header.
  return (
    <RoundedFactionBlock noSpace faction="neutral" header={header}>
      {section?.entries.some(({ id }) => id !== RELATIONSHIP) ? (
        <View style={styles.entries}>
          <CampaignLogSectionComponent sectionId={sectionId} section={section} />
        </View>
      ) : null}
    </RoundedFactionBlock>
  );
}

/**
 * A box is filled when the level exceeds its number: level 3 fills boxes 0, 1 and 2.
 */
const BOXES = [0, 1, 2, 3, 4, 5];

/**
 * A level above six fills every box, and the label is capped to match: 8 is given as 6/6.
 */
function RelationshipBoxes({ level }: { level: number }) {
  const { colors, typography } = useStyle();
  const label = translate`Relationship Level`;
  return (
    <NamedPicture label={`${label} ${Math.min(level, BOXES.length)}/${BOXES.length}`} style={styles.boxes}>
      <Text allowFontScaling={false} style={[typography.cursive, styles.label]}>
        {label}
      </Text>
      {BOXES.map((box) => (
        <View key={box} style={[styles.box, box > 0 && styles.adjoining, { borderColor: colors.D20 }]}>
          {level > box ? <MaterialIcon name="favorite" size={12} color={colors.D20} /> : null}
        </View>
      ))}
    </NamedPicture>
  );
}

/**
 * The `adjoining` style drops the left border of every box but the first, so neighbours share one
 * line instead of showing a double one.
 */
const styles = StyleSheet.create({
  entries: { padding: s },
  boxes: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 14, lineHeight: 16, marginRight: xs },
  box: { width: 14, height: 14, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  adjoining: { borderLeftWidth: 0 },
});
