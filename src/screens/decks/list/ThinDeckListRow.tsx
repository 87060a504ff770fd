/*
 * Lays out one deck as a coloured block: a header with name and facts, its tags, a footer with the
 * campaign, and a round portrait on top. The row must look right in three states: investigator
 * loading, investigator found, and investigator unknown. Loading shows placeholders, while unknown
 * shows plain text and a generic icon. The deck is parsed here once, and the result goes to both
 * header and footer, which fill in when the cards arrive. The edit button is a sibling of the
 * pressable block.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TagChiclet } from '@/components/decks/TagChiclet';
import { xpString } from '@/components/decks/xpStrings';
import { InvestigatorImage } from '@/components/factions/InvestigatorImage';
import { Placeholder } from '@/components/factions/Placeholder';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFactionHeader } from '@/components/factions/RoundedFactionHeader';
import { translate } from '@/content/i18n/translate';
import { type ParsedDeck, parseBasicDeck } from '@/deck/parse';
import type { Card } from '@/model/card';
import { eliminated, factionCode } from '@/model/cardAccessors';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import type { LatestDeckModel } from '@/model/views';
import { useLatestDeckCards } from '@/state/cards/playerCards';
import { useLanguage } from '@/state/settings/LanguageContext';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { CircleIcon } from './CircleIcon';
import { DeckListRowDetails } from './DeckListRowDetails';

/**
 * The investigator is undefined when a deck with an unknown one is opened, so handlers must cope
 * without it.
 */
export type DeckPress = (deck: LatestDeckModel, investigator: Card | undefined) => void;

export interface ThinDeckListRowProps {
  deck: LatestDeckModel;
  /** The row can't be pressed before it is there. */
  investigator?: Card;
  /** The database doesn't have the investigator. Where decks are kept, the deck opens all the same. */
  unknown?: boolean;
  /**
   * The width of the whole row, its side padding included. The header gets 2 * s less.
   */
  width: number;
  onPress: DeckPress;
  /** Absent where the tags are only shown. */
  editDeckTags?: (deck: LatestDeckModel, investigator?: Card) => void;
}

/** One deck of a list. */
export function ThinDeckListRow(props: ThinDeckListRowProps) {
  const { deck, investigator, unknown, width, onPress, editDeckTags } = props;
  const { colors, fontScale, typography } = useStyle();
  // Undefined at first. The header then leaves out its facts and the footer shows its placeholder,
  // but the row can be pressed as soon as the investigator is there.
  const parsedDeck = useParsedRow(deck);
  const press = usePressCallback(() => onPress(deck, investigator));
  // Grows with the user's text size. The edit button is placed from the same number, so it stays
  // just above the footer at any scale.
  const footerHeight = 36 * fontScale;
  // A press needs an investigator, or an unknown one in a list whose tags can be edited. While the
  // card is still loading neither holds, and the row is disabled. An unknown investigator also
  // bypasses the details component, which would show its placeholder for good without a card. The
  // edit button asks for 8 extra on each side, so its 32 become 48 to the touch.
  return (
    <View style={styles.row}>
      <ScaleTouchable activeScale={0.98} disabled={!investigator && !(unknown && editDeckTags)} onPress={press}>
        <RoundedFactionBlock
          faction={investigator ? factionCode(investigator) : 'neutral'}
          noSpace
          header={<Header {...props} parsedDeck={parsedDeck} width={width - 2 * s} />}
          footer={
            <View style={[styles.footer, { height: footerHeight, backgroundColor: colors.L20 }]}>
              {unknown ? (
                <Text numberOfLines={1} style={[typography.small, typography.italic, typography.light]}>
                  {deck.campaign?.name ?? translate`No campaign`}
                </Text>
              ) : (
                <DeckListRowDetails deck={deck} parsedDeck={parsedDeck} investigator={investigator} />
              )}
            </View>
          }
        >
          <Tags {...props} />
        </RoundedFactionBlock>
        <View style={styles.portrait}>
          {unknown ? (
            <View style={[styles.nobody, { backgroundColor: colors.M }]}>
              <AppIcon name="investigator" size={40} color={colors.L20} />
            </View>
          ) : (
            <InvestigatorImage
              card={investigator}
              size="small"
              round
              border
              killedOrInsane={!!investigator && eliminated(investigator, deck.campaign?.trauma)}
              yithian={!!deck.deck.slots?.[BODY_OF_A_YITHIAN]}
            />
          )}
        </View>
      </ScaleTouchable>
      {editDeckTags ? (
        // beside the row's own press area: one button can't lie in another
        <View style={[styles.edit, { bottom: footerHeight + s }]}>
          <ScaleTouchable
            accessibilityLabel={translate`Edit deck tags`}
            hitSlop={8}
            onPress={() => editDeckTags(deck, investigator)}
            style={styles.editButton}
          >
            <AppIcon name="extra" size={24} color={colors.M} />
          </ScaleTouchable>
        </View>
      ) : null}
    </View>
  );
}

/** Nothing until the deck's cards are there. */
function useParsedRow(model: LatestDeckModel): ParsedDeck | undefined {
  // The separator comes from the language and goes into the parsed result, so a change of language
  // parses the deck again.
  const { listSeperator } = useLanguage();
  // Taken out of the model so that the memo depends on the two decks and not on the object around
  // them.
  const { deck, previousDeck } = model;
  const [cards] = useLatestDeckCards(model);
  // Parsing is repeated only when one of its four inputs changes, not on each render of the row.
  return useMemo(
    () => cards && parseBasicDeck(deck, cards, listSeperator, previousDeck),
    [deck, cards, listSeperator, previousDeck],
  );
}

/**
 * `width` here is already without the padding of the row.
 */
interface HeaderProps extends Pick<ThinDeckListRowProps, 'deck' | 'investigator' | 'unknown' | 'width'> {
  parsedDeck?: ParsedDeck;
}

/**
 * The second line follows the investigator: with a name it shows the facts, if unknown a note, and
 * otherwise a placeholder. The deck's name needs no card and shows at once.
 */
function Header({ deck, parsedDeck, investigator, unknown, width }: HeaderProps) {
  const { typography } = useStyle();
  // Experience is left out at 0, while the card count shows for any parsed deck. The problem badge
  // has two sources: the one stored with the deck can show before parsing is done, the extra one
  // only after.
  return (
    <RoundedFactionHeader faction={investigator && factionCode(investigator)} width={width}>
      <View style={styles.header}>
        <Text numberOfLines={1} ellipsizeMode="tail" style={[typography.large, typography.white]}>
          {deck.name}
        </Text>
        {investigator?.name ? (
          <View style={styles.line}>
            <Text numberOfLines={1} style={[typography.small, typography.italic, typography.white, styles.shrink]}>
              {investigator.name}
            </Text>
            {parsedDeck && parsedDeck.experience > 0 ? (
              <Fact icon="xp-bold" text={xpString(parsedDeck.experience)} />
            ) : null}
            {parsedDeck ? <Fact icon="card-outline-bold" text={`×${parsedDeck.totalCardCount}`} /> : null}
            {deck.deck.problem || parsedDeck?.extraProblem ? <ProblemBadge investigator={investigator} /> : null}
          </View>
        ) : unknown ? (
          <Text numberOfLines={1} style={[typography.small, typography.italic, typography.white]}>
            {translate`Unknown investigator`}
          </Text>
        ) : (
          <Placeholder shade="#FFFFFF40" style={styles.name} />
        )}
      </View>
    </RoundedFactionHeader>
  );
}

/**
 * Icon and text are both white, as they lie on the coloured header.
 */
function Fact({ icon, text }: { icon: string; text: string }) {
  const { typography } = useStyle();
  return (
    <View style={styles.fact}>
      <AppIcon name={icon} size={18} color="white" />
      <Text style={[typography.small, typography.white]}>{text}</Text>
    </View>
  );
}

/** The warning colour can't be told from that of the survivors. */
function ProblemBadge({ investigator }: { investigator: Card }) {
  const { colors } = useStyle();
  // For survivors the two roles are swapped: the warning colour goes to the glyph, on white. For
  // the others it fills the circle under a dark glyph.
  const survivor = investigator.faction_code === 'survivor';
  return (
    <CircleIcon
      size="small"
      name="warning-bold"
      color={survivor ? colors.warn : colors.D30}
      background={survivor ? 'white' : colors.warn}
      accessibilityLabel={translate`This deck has a problem`}
    />
  );
}

/**
 * Wraps onto more lines if the tags need them. With an edit button present, the right side is kept
 * free for it.
 */
function Tags({ deck, investigator, unknown, editDeckTags }: ThinDeckListRowProps) {
  const { colors, fontScale } = useStyle();
  // The deck's own tags win. Without any, the investigator's faction stands in: no tags and a
  // seeker give one chip, "seeker". If there is no investigator either, the list stays empty. The
  // row then shows the tag icon with a placeholder while loading, and nothing at all once the
  // investigator is known to be missing.
  const tags = deck.tags.length || !investigator ? deck.tags : [factionCode(investigator)];
  return (
    <View style={[styles.tags, editDeckTags && styles.beforeButton]}>
      {tags.length || !unknown ? (
        <AppIcon name="tag-bold" size={18 * fontScale} color={colors.M} style={styles.tagIcon} />
      ) : null}
      {tags.map((tag) => (
        <TagChiclet key={tag} tag={tag} />
      ))}
      {tags.length || unknown ? null : (
        <Placeholder shade={colors.L10} style={[styles.chip, { backgroundColor: colors.L20 }]} />
      )}
    </View>
  );
}

/**
 * The side of the edit button, and also the room the tags leave for it and the height of the
 * placeholder chip. Changing it here keeps the three in step.
 */
const BUTTON = 32;

const styles = StyleSheet.create({
  row: { paddingHorizontal: s },
  portrait: { position: 'absolute', top: 2 * s, left: s },
  nobody: { width: 65, height: 65, borderRadius: 33, alignItems: 'center', justifyContent: 'center' },
  header: { flex: 1, marginLeft: 60 + 2 * s },
  line: { flexDirection: 'row', alignItems: 'center', gap: s },
  shrink: { flexShrink: 1 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  name: { width: 120, height: 14, marginTop: xs, borderRadius: 4, backgroundColor: '#FFFFFF20' },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: 40,
    paddingBottom: xs,
    paddingLeft: 56 + 2 * s,
  },
  beforeButton: { paddingRight: BUTTON + s },
  tagIcon: { marginTop: xs },
  chip: { width: 80, height: BUTTON, marginLeft: xs, marginTop: xs, borderRadius: 16 },
  footer: { justifyContent: 'center', paddingHorizontal: s, borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  edit: { position: 'absolute', right: 2 * s },
  editButton: { width: BUTTON, height: BUTTON, alignItems: 'center', justifyContent: 'center' },
});
