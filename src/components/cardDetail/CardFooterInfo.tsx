/*
 * Shows the illustrator on one side and the card's sources on the other. The sources run from the
 * encounter set through the reprints to the card's own cycle or pack, each drawn by Line as a
 * name, an icon and a number. Which of them carry a count of copies is settled once for the whole
 * footer.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { TINY_PHONE } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

/**
 * Multiplied by the font scale wherever it is used, so that icons grow with the text beside them.
 */
const ICON_SIZE = 14;

/** "5 - 7" for three copies that begin at 5. */
function encounterRange({ encounter_position: first = 0, quantity = 1 }: Card): string {
  // The first copy takes the first number itself, hence the minus one: 5 + 3 - 1 = 7. A missing
  // position counts as 0 and a missing quantity as 1, which gives a single number.
  return quantity > 1 ? `${first} - ${first + quantity - 1}` : `${first}`;
}

/** Packs number their cards from their cycle's thousand. */
const numberInPack = (position = 0) => position % 1000;

/** Who painted the card, and where it is found in the boxes. */
export function CardFooterInfo({ card }: { card: Card }) {
  const { colors, fontScale, typography } = useStyle();
  const { encounter_code, encounter_name, encounter_position, cycle_code, cycle_name, pack_code, pack_name } = card;
  // Encounter cards tell their copies through the range of their numbers, and investigators show
  // no count at all. For both, copies stays undefined on the lines below.
  const countsCopies = !encounter_code && card.type_code !== 'investigator';
  // The column style must follow the footer style to override its row direction on tiny phones. An
  // encounter position of 0 still gets its line, as the check is for undefined; a reprint needs
  // code, name and position. Positions lose their thousands, so 5012 is shown as 12. The pack's
  // name is added below when there is no encounter name, it differs from the cycle's name and the
  // cycle isn't core.
  return (
    <View style={[styles.footer, TINY_PHONE && styles.column, { borderColor: colors.L10 }]}>
      <View style={styles.illustrator}>
        {card.illustrator ? (
          <>
            <AppIcon name="paintbrush" size={ICON_SIZE * fontScale} color={colors.D20} />
            <Text numberOfLines={1} ellipsizeMode="tail" style={[typography.tiny, styles.shrink]}>
              {` ${card.illustrator}`}
            </Text>
          </>
        ) : null}
      </View>
      <View style={styles.packs}>
        {encounter_name && encounter_code && encounter_position !== undefined ? (
          <Line
            name={encounter_name}
            icon={encounter_code}
            number={`${encounterRange(card)} / ${card.encounter_size ?? 0}`}
          />
        ) : null}
        {card.reprint_info?.map((reprint) =>
          reprint.pack_code && reprint.pack_name && reprint.position !== undefined ? (
            <Line
              key={reprint.pack_code}
              name={reprint.cycle_name ? reprint.pack_name : undefined}
              icon={reprint.pack_code}
              copies={countsCopies && reprint.quantity ? reprint.quantity : undefined}
              number={numberInPack(reprint.position)}
            />
          ) : null,
        )}
        <Line
          name={cycle_name}
          icon={custom(card) ? pack_code : (cycle_code ?? pack_code)}
          copies={countsCopies ? (card.quantity ?? 0) : undefined}
          number={numberInPack(card.position)}
        />
        {!encounter_name && pack_name !== cycle_name && cycle_code !== 'core' ? (
          <Text numberOfLines={2} style={[typography.tiny, typography.right]}>
            {pack_name}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

interface LineProps {
  name?: string;
  /**
   * Handed to EncounterIcon as an encounter code, though packs and cycles pass their codes here
   * too.
   */
  icon?: string;
  /** How many of the card are in the box. */
  copies?: number;
  /** The card's own. */
  number: string | number;
}

/**
 * Without a name the icon and number stand alone. Undefined copies hide the count, while 0 is
 * written as "×0".
 */
function Line({ name, icon, copies, number }: LineProps) {
  const { colors, fontScale, typography } = useStyle();
  return (
    <View style={styles.line}>
      {name ? (
        <Text numberOfLines={1} ellipsizeMode="tail" style={[typography.tiny, typography.right, styles.shrink]}>
          {name}
        </Text>
      ) : null}
      <EncounterIcon encounter_code={icon} size={ICON_SIZE * fontScale} color={colors.darkText} />
      <Text style={typography.tiny}>{number}</Text>
      {copies === undefined ? null : (
        <View style={styles.copies}>
          <AppIcon name="card-outline" size={ICON_SIZE * fontScale} color={colors.D20} />
          <Text style={typography.small}>{`×${copies}`}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Both halves and the texts in them may shrink, so a long name is cut off with an ellipsis instead
 * of pushing its neighbours out of the row.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: s,
    marginTop: 16,
    paddingTop: s,
    borderTopWidth: 1,
  },
  column: { flexDirection: 'column', alignItems: 'flex-end' },
  illustrator: { flexDirection: 'row', flexShrink: 1 },
  packs: { flexShrink: 1, alignItems: 'flex-end', gap: xs / 2 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: xs, maxWidth: '100%' },
  copies: { flexDirection: 'row', alignItems: 'center', marginLeft: xs },
  shrink: { flexShrink: 1 },
});
