/*
 * Draws a campaign as a card and computes the height of that card without drawing it. The list
 * asks campaignItemHeight for the room of a row, while the card sets headerHeight on its own
 * header, so both rest on the same sums. Whoever changes a padding, a font or a line of the card
 * has to change these sums as well, or rows overlap or leave gaps. A standalone lacks the line for
 * the scenario, and a custom campaign shows its own name as the title instead of below it.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FactionPattern } from '@/components/factions/FactionPattern';
import { InvestigatorImage } from '@/components/factions/InvestigatorImage';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { translate } from '@/content/i18n/translate';
import type { CardsMap } from '@/model/card';
import { eliminated } from '@/model/cardAccessors';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import { campaignColor, difficultyString } from '@/model/catalogue';
import { CUSTOM, STANDALONE } from '@/model/cycles';
import type { MiniCampaignModel } from '@/model/views';
import { useLanguage } from '@/state/settings/LanguageContext';
import { toRelativeDateString } from '@/ui/dates';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { isIOS, TINY_PHONE } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import type { ListedCampaign } from './filterCampaigns';
import { IconBadge, ListCard } from './ListCard';

const PORTRAIT = 40;
/**
 * The portraits don't grow with the font scale, unlike the lines of text around them.
 */
const PORTRAITS_HEIGHT = 2 * s + PORTRAIT;
/** About what the longest name of a difficulty takes. */
const DIFFICULTY_WIDTH = 100;
const titleHeight = (fontScale: number) => Math.ceil(36 * fontScale);
const nameHeight = (fontScale: number) => 2 * s + 26 * fontScale;
/**
 * A standalone is a single scenario, so it has no progress line, and its difficulty moves beside
 * the portraits.
 */
const hasScenarioLine = ({ cycleCode }: MiniCampaignModel) => cycleCode !== STANDALONE;

/**
 * At a font scale of 1 the texts and portraits take 36 + 40 + 30 + 26 = 132, to which the paddings
 * and hairlines are added; a standalone does without the 30 and the xs before it. The name's
 * height counts for a custom campaign too: its coloured part stretches over the place where the
 * name would stand.
 */
function headerHeight(campaign: MiniCampaignModel, fontScale: number): number {
  const scenarioLine = hasScenarioLine(campaign) ? xs + 30 * fontScale : 0;
  const lines = titleHeight(fontScale) + PORTRAITS_HEIGHT + scenarioLine + nameHeight(fontScale);
  return xs + 2 * s + lines + 4 * StyleSheet.hairlineWidth;
}

/**
 * The leading s is the padding that ListCard puts above a card. The rest is the block, its footer
 * and the header, from top to bottom of what CampaignItem draws.
 */
export const campaignItemHeight = (campaign: MiniCampaignModel, fontScale: number): number =>
  s +
  RoundedFactionBlock.computeHeight(fontScale, true, true) +
  RoundedFooterButton.computeHeight(fontScale) +
  headerHeight(campaign, fontScale);

interface CampaignItemProps extends ListedCampaign {
  /** Of the whole list; nothing while they are read. */
  investigators: CardsMap | undefined;
  /**
   * Has to stay the same function between renders, or memo redraws all rows.
   */
  onPress: (campaign: MiniCampaignModel) => void;
}

/** A campaign or a standalone in the colour of its cycle: who plays it, how far they are, and when they last did. */
export const CampaignItem = memo(function CampaignItem(props: CampaignItemProps) {
  const { campaign, title, scenario, investigators, onPress } = props;
  const { colors, fontScale, typography, width } = useStyle();
  const { colon, lang } = useLanguage();
  const { cycleCode, standaloneId, name } = campaign;
  // A cycle without a colour of its own falls back to the neutral one.
  const color = campaignColor(cycleCode, colors) ?? colors.faction.neutral.background;
  const isCustom = cycleCode === CUSTOM;
  // The screen less the padding of ListCard on both sides, and 2 more.
  const innerWidth = width - 2 * s - 2;
  // On a cramped screen the progress line needs its full width, so the difficulty goes up to the
  // portraits, which then get that much less room.
  const besidePortraits = !hasScenarioLine(campaign) || isCramped(width, fontScale);
  // Used when no title was found; a custom campaign never gets here, as it shows its name.
  const unknownTitle = cycleCode === STANDALONE ? translate`Standalone` : translate`Unknown campaign`;
  const header = (
    <View
      style={[
        styles.header,
        { height: headerHeight(campaign, fontScale), backgroundColor: colors.L20, borderColor: colors.M },
      ]}
    >
      <View style={[styles.main, { backgroundColor: color }]}>
        <FactionPattern faction="campaign" width={innerWidth} height={48} />
        <View style={[styles.row, { height: titleHeight(fontScale) }]}>
          {isCustom ? null : (
            <EncounterIcon encounter_code={standaloneId?.scenarioId ?? cycleCode} size={PORTRAIT} color="#FFFFFF" />
          )}
          <FittedText style={[typography.bigGameFont, typography.white, styles.rest]}>
            {isCustom ? name : (title ?? unknownTitle)}
          </FittedText>
        </View>
        <View style={styles.row}>
          <CampaignInvestigatorRow
            campaign={campaign}
            cards={investigators}
            width={innerWidth - 2 * s - (besidePortraits ? DIFFICULTY_WIDTH * fontScale : 0)}
          />
          {besidePortraits ? <Difficulty campaign={campaign} /> : null}
        </View>
        {hasScenarioLine(campaign) ? (
          <View style={styles.row}>
            <FittedText style={[typography.mediumGameFont, typography.white, styles.rest]}>
              {progress(campaign, scenario, colon)}
            </FittedText>
            {besidePortraits ? null : <Difficulty campaign={campaign} />}
          </View>
        ) : null}
      </View>
      {isCustom ? null : (
        <View style={[styles.row, styles.name, { height: nameHeight(fontScale) }]}>
          <IconBadge name="book" size={24} />
          <Text numberOfLines={1} style={[typography.gameFont, styles.rest]}>
            {name}
          </Text>
        </View>
      )}
    </View>
  );
  // a record without a time counts as changed at the very beginning
  const updated = toRelativeDateString(campaign.updatedAt.getTime() ? campaign.updatedAt : undefined, lang);
  // The footer tells when the campaign last changed, and a press anywhere on the card opens it.
  return (
    <ListCard onPress={() => onPress(campaign)}>
      <RoundedFactionBlock
        noSpace
        color={color}
        header={header}
        footer={<RoundedFooterButton caption color="light" icon="date" title={updated} />}
      />
    </ListCard>
  );
});

/**
 * With a colon of ": ", a scenario "A" and a resolution "R1" give "A: R1". For a guided campaign
 * the resolution is left out and the scenario stands alone.
 */
function progress({ latestScenarioResult, guided }: MiniCampaignModel, scenario: string | undefined, colon: string) {
  if (!scenario) return translate`Not yet started`;
  const resolution = guided ? undefined : latestScenarioResult?.resolution;
  return resolution ? `${scenario}${colon}${resolution}` : scenario;
}

/**
 * Takes no room in its row if the campaign has no difficulty.
 */
function Difficulty({ campaign: { difficulty } }: { campaign: MiniCampaignModel }) {
  const { colors, typography } = useStyle();
  if (!difficulty) return null;
  return (
    <Text style={[typography.small, typography.uppercase, styles.difficulty, { backgroundColor: colors.L30 }]}>
      {difficultyString(difficulty)}
    </Text>
  );
}

/** The card has room for one line, so a large party moves closer together. */
function CampaignInvestigatorRow({
  campaign,
  cards,
  width,
}: {
  campaign: MiniCampaignModel;
  cards: CardsMap | undefined;
  width: number;
}) {
  // an investigator whom the cards don't know would look as if still loading
  const investigators = campaign.investigators.filter((code) => !cards || cards[code]);
  // The gap turns negative when the portraits don't fit, so that they overlap. Eight of them in a
  // width of 300 need 320, which gives -20 / 7, or about -3 between neighbours; three would leave
  // 90 for each gap and get the usual one. The maximum keeps a single portrait from dividing by
  // zero.
  const gap = Math.min(
    TINY_PHONE ? xs : s,
    (width - investigators.length * PORTRAIT) / Math.max(1, investigators.length - 1),
  );
  return (
    <View style={styles.portraits}>
      {investigators.map((code, index) => {
        // While the cards load, each investigator still gets a portrait, without a name for screen
        // readers, so the row keeps its places.
        const card = cards?.[code];
        const trauma = campaign.investigatorTrauma(code);
        // The gap goes before all but the first portrait, which is why n portraits have n - 1 gaps
        // in the sum above.
        return (
          <View
            accessible={isIOS && !!card}
            key={code}
            role={card && 'img'}
            aria-label={card?.name}
            style={index > 0 && { marginLeft: gap }}
          >
            <InvestigatorImage
              card={card}
              size="tiny"
              border
              killedOrInsane={card && eliminated(card, trauma)}
              yithian={trauma.storyAssets?.includes(BODY_OF_A_YITHIAN)}
            />
          </View>
        );
      })}
    </View>
  );
}

/**
 * Shared by the header and its coloured part, so that the inner corners follow the outer ones.
 */
const ROUND_TOP = { borderTopLeftRadius: 8, borderTopRightRadius: 8 };

const styles = StyleSheet.create({
  header: { ...ROUND_TOP, borderBottomWidth: StyleSheet.hairlineWidth },
  main: { ...ROUND_TOP, flex: 1, justifyContent: 'space-between', padding: s },
  row: { flexDirection: 'row', alignItems: 'center', gap: s },
  rest: { flex: 1 },
  name: { paddingHorizontal: s },
  portraits: { flex: 1, flexDirection: 'row', alignItems: 'center', height: PORTRAITS_HEIGHT },
  difficulty: { paddingHorizontal: xs, paddingVertical: 2, borderRadius: 2, overflow: 'hidden' },
});
