/*
 * Shows a card's name and symbols on a band coloured by its class. HeaderContent writes the name,
 * while FactionIcons chooses the symbols by card type: player cards get their class symbols and
 * cost, and other cards get an encounter, weakness or class symbol, whichever fits first.
 * DualFactionIcons supplies the class part for player cards.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardCostIcon } from '@/components/cardList/CardCostIcon';
import { isWeakness } from '@/components/cardList/factionLook';
import { RoundedFactionHeader } from '@/components/factions/RoundedFactionHeader';
import type { Card } from '@/model/card';
import { factionCode, factionCodes } from '@/model/cardAccessors';
import { CORE_FACTION_CODES } from '@/model/cardTerms';
import { useSettingValue } from '@/state/settings/settings';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { costIconSize, iconSize } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';

interface CardDetailHeaderProps {
  card: Card;
  width: number;
  /** Of the back side. */
  back?: boolean;
  /** The card is shown as another card's other side. */
  linked?: boolean;
}

const WHITE = '#FFF';
const SYMBOL_SIZE = 28;
const CLASS_SIZE = 32;
const COLORBLIND_CLASS_SIZE = 36;

/** How much higher than the middle of its circle the symbol of a class stands. */
const NUDGES: Readonly<Record<string, number>> = { guardian: 2, mystic: 2, seeker: 2, rogue: 2, survivor: 4 };

/** The band with the card's name, in the colour of its class. */
export function CardDetailHeader({ card, width, back, linked }: CardDetailHeaderProps) {
  return (
    <RoundedFactionHeader faction={factionCode(card)} width={width} dualFaction={!!card.faction2_code}>
      <HeaderContent card={card} back={back} />
      <FactionIcons card={card} linked={linked} />
    </RoundedFactionHeader>
  );
}

function HeaderContent({ card, back }: { card: Card; back?: boolean }) {
  const { typography } = useStyle();
  // A back without a name of its own keeps the front's name. The subname is left off backs, except
  // for locations.
  const name = (back && card.back_name) || card.name;
  return (
    <View style={styles.names}>
      <Text accessibilityRole="header" aria-level={2} style={[typography.cardName, typography.white]}>
        {card.is_unique ? `${name} ✷` : name}
      </Text>
      {card.subname && (!back || card.type_code === 'location') ? (
        <Text style={[typography.cardTraits, typography.white]}>{card.subname}</Text>
      ) : null}
    </View>
  );
}

const isPlayerCard = ({ type_code }: Card) => ['skill', 'asset', 'event'].includes(type_code);
const isCoreFaction = (code: string | undefined) => CORE_FACTION_CODES.some((core) => core === code);

function FactionIcons({ card, linked }: { card: Card; linked?: boolean }) {
  // A card without an encounter code borrows that of its linked card, so the symbol of the set
  // stands on both.
  const encounterCode = card.encounter_code ?? card.linked_card?.encounter_code;
  // This check has to come first: an asset that belongs to an encounter set still shows its cost
  // instead of the symbol of the set.
  if (isPlayerCard(card)) {
    return (
      <View style={styles.icons}>
        <DualFactionIcons card={card} />
        <CardCostIcon card={card} inverted linked={linked} />
      </View>
    );
  }
  // Encounter sets go before weaknesses, so a weakness from an encounter set shows the symbol of
  // the set.
  if (encounterCode) return <EncounterIcon encounter_code={encounterCode} size={SYMBOL_SIZE} color={WHITE} />;
  if (isWeakness(card)) return <KelmoraIcon name="weakness" size={SYMBOL_SIZE} color={WHITE} />;
  if (['scenario', 'location', 'act', 'agenda'].includes(card.type_code)) return null;
  // With two classes, codes outside the core ones are dropped, neutral included unless it is among
  // them. A single class may also be neutral; any other code leaves the row empty.
  const codes = card.faction2_code
    ? factionCodes(card).filter(isCoreFaction)
    : [card.faction_code].filter((code) => code === 'neutral' || isCoreFaction(code));
  return (
    <View style={styles.icons}>
      {codes.map((code) => (code ? <KelmoraIcon key={code} name={code} size={CLASS_SIZE} color={WHITE} /> : null))}
    </View>
  );
}

function DualFactionIcons({ card }: { card: Card }) {
  const { colors, fontScale } = useStyle();
  const colorblind = useSettingValue('colorblind');
  const { faction_code, faction2_code, type_code } = card;
  if (!faction_code) return null;
  // The band's colour already tells a single class, so its symbol is added just for the colorblind
  // setting, and not for mythos cards or skills.
  if (!faction2_code) {
    if (!colorblind || faction_code === 'mythos' || type_code === 'skill') return null;
    return <KelmoraIcon name={faction_code} size={COLORBLIND_CLASS_SIZE} color={WHITE} />;
  }
  const diameter = costIconSize(fontScale);
  const size = (31 / 32) * iconSize(fontScale);
  // The inner box hangs from the top of the circle and is shorter by the nudge, which lifts the
  // symbol by half of it. In a circle of 40, survivor's 4 leaves a box of 36, so the symbol is
  // centred at 18 instead of 20.
  return factionCodes(card).map((code) => (
    <View
      key={code}
      style={[
        styles.circle,
        { width: diameter, height: diameter, borderRadius: diameter / 2 },
        { backgroundColor: colors.faction[knownFaction(code)].background },
      ]}
    >
      <View style={[styles.inCircle, { height: diameter - (NUDGES[code] ?? 0) }]}>
        <KelmoraIcon name={code} size={code === 'mystic' ? size - 2 : size} color={WHITE} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  names: { flex: 1, paddingHorizontal: s },
  icons: { flexDirection: 'row', alignItems: 'center', gap: xs },
  circle: { alignItems: 'center' },
  inCircle: { alignItems: 'center', justifyContent: 'center' },
});
