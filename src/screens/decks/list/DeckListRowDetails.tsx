/*
 * Chooses between three forms of the same line: a grey bar while data is missing, a plain note for
 * a deck outside a campaign, and the full row with campaign, trauma and experience. Experience
 * appears only after a first upgrade, and a badge is added while none of it has been spent.
 */
import { StyleSheet, Text, View } from 'react-native';
import { unspentXp } from '@/components/decks/xpStrings';
import { Placeholder } from '@/components/factions/Placeholder';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { Card } from '@/model/card';
import type { LatestDeckModel } from '@/model/views';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CircleIcon } from './CircleIcon';
import { TraumaPile } from './TraumaPile';

interface DeckListRowDetailsProps {
  deck: LatestDeckModel;
  parsedDeck?: ParsedDeck;
  investigator?: Card;
}

/** The deck's campaign, and how its investigator fares there. */
export function DeckListRowDetails({ deck, parsedDeck, investigator }: DeckListRowDetailsProps) {
  const { colors, typography } = useStyle();
  const { campaign } = deck;
  // Both are needed further down, the parsed deck for the experience and the investigator for the
  // trauma. This test comes first, so even a deck without a campaign shows the bar until they are
  // there.
  if (!parsedDeck || !investigator) {
    return <Placeholder shade={colors.L10} style={[styles.placeholder, { backgroundColor: colors.L20 }]} />;
  }
  const name = [typography.small, typography.italic, styles.name];
  if (!campaign) {
    return (
      <Text numberOfLines={1} style={[name, typography.light]}>
        {translate`No campaign`}
      </Text>
    );
  }
  const { availableExperience, spentXp } = parsedDeck;
  // A link to a previous deck marks an upgrade. A deck still in its first version has no such link
  // and shows neither experience nor badge.
  const upgraded = !!parsedDeck.deck?.previousDeckId;
  // This may be negative when more was spent than earned. The minus sign comes with the number and
  // the plus is added by hand: 5 gives "+5", 0 gives "+0" and -2 stays "-2".
  const unspent = unspentXp(parsedDeck);
  // The badge asks for more than a positive rest: with 5 earned and 2 spent, 3 are left but no
  // badge shows, because spending has begun. A campaign without a cycle code takes the core icon.
  return (
    <View style={styles.row}>
      <EncounterIcon encounter_code={campaign.cycleCode || 'core'} size={20} color={colors.D10} />
      <Text numberOfLines={1} ellipsizeMode="tail" style={name}>
        {campaign.name}
      </Text>
      <TraumaPile trauma={campaign.trauma} investigator={investigator} />
      {upgraded ? (
        <View style={styles.xp}>
          <AppIcon name="xp-bold" size={24} color={colors.faction.dual.background} />
          <Text style={typography.large}>{unspent < 0 ? unspent : `+${unspent}`}</Text>
        </View>
      ) : null}
      {upgraded && availableExperience > 0 && spentXp === 0 ? (
        <CircleIcon
          name="upgrade"
          color={COLORS.D30}
          background={colors.upgrade}
          accessibilityLabel={translate`Experience to spend`}
        />
      ) : null}
    </View>
  );
}

/**
 * The name is the part that shrinks, so a long campaign name is cut off before the trauma and the
 * experience lose their room.
 */
const styles = StyleSheet.create({
  placeholder: { width: 140, height: 16, borderRadius: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: xs },
  name: { flexShrink: 1, marginRight: s },
  xp: { flexDirection: 'row', alignItems: 'center', marginLeft: xs },
});
