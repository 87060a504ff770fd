/*
 * Shows items as rows to check, and leaves the bounds, the submit button and the recording to
 * `CheckListFrame`. The checked codes come from `useChecked` and go to the frame, which calls back
 * for each row with its state. Rows can be pressed only while the question is open. An item is
 * drawn as a player's line, a symbol, marked-up text or plain text, depending on what it carries.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { ChoiceRow } from '@/ui/touch/ChoiceRow';
import { PlayerLine } from '../PlayerLine';
import { CheckListFrame, type CheckListQuestion } from './CheckListFrame';
import { CheckMark } from './CheckMark';
import { useChecked } from './useChecked';

interface CheckListItem {
  code: string;
  /** "[skull]" alone is drawn as that symbol. */
  name: string;
  description?: string;
  /** The row shows this card's portrait. */
  investigator?: Card;
}

interface CheckListProps extends CheckListQuestion {
  items: readonly CheckListItem[];
  /** These are checked when they come into the list. */
  extraSelected?: readonly string[];
  button?: ReactNode;
  loading?: boolean;
  border?: boolean;
}

/**
 * Gives the symbol's name only if the whole text is one bracketed word that the icon font has;
 * anything else is left to be drawn as text.
 */
function glyphOf(name: string): string | undefined {
  const glyph = /^\[(\w+)\]$/.exec(name)?.[1];
  return glyph && KelmoraIcon.glyphs.has(glyph) ? glyph : undefined;
}

/**
 * A single digit with or without a sign counts, such as "+1", "0" or "-4", but "-10" doesn't.
 */
const isToken = ({ name }: CheckListItem) => /^[+-]?\d$/.test(name) || !!glyphOf(name);

/** Items of which any number is checked. */
export function CheckListComponent({ items, extraSelected, ...question }: CheckListProps) {
  // `isTouched` lets the frame tell the player's own checks from those that came with
  // `extraSelected`: only after a touch is the selection passed on as a draft.
  const [checked, toggle, isTouched] = useChecked(
    items.map(({ code }) => code),
    (code) => !!extraSelected?.includes(code),
  );
  // The tokens of a chaos bag would fill two screens, one to a row.
  const tiles = items.every(isToken);
  // One item that isn't a token is enough to turn the whole list back into full-width rows.
  return (
    <CheckListFrame
      {...question}
      items={items}
      checked={checked}
      isTouched={isTouched}
      listStyle={tiles && styles.grid}
      renderItem={(item, { selected, editable }) => (
        <CheckListItemComponent
          key={item.code}
          item={item}
          tile={tiles}
          selected={selected}
          onPress={editable ? () => toggle(item.code) : undefined}
        />
      )}
    />
  );
}

interface ItemProps {
  item: CheckListItem;
  selected: boolean;
  tile: boolean;
  /**
   * Left out once the question is answered, which also switches the row to its closed look.
   */
  onPress?: () => void;
}

function CheckListItemComponent({ item, selected, tile, onPress }: ItemProps) {
  const { colors, typography } = useStyle();
  const { name, description, investigator } = item;
  // Shared by both kinds of row, so they act as the same checkbox.
  const control = { role: 'checkbox', checked: selected, onPress } as const;
  if (investigator) {
    return (
      <PlayerLine {...control} {...{ investigator, name, description }}>
        <CheckMark light checked={selected} />
      </PlayerLine>
    );
  }
  const glyph = glyphOf(name);
  // A closed row gets a plain check icon without looking at `selected`, because the frame keeps
  // only recorded items by then. A symbol is labelled with its name, the first underscore turned
  // into a space, unless a description already says what it is. Names with "<" or "[" go through
  // the guide's text component, since plain text would show the markup.
  return (
    <ChoiceRow
      {...control}
      style={[
        styles.row,
        onPress && styles.open,
        onPress && selected && { backgroundColor: colors.L10 },
        tile && styles.tile,
      ]}
    >
      {onPress ? <CheckMark checked={selected} /> : <AppIcon name="check" size={20} color={colors.D20} />}
      <View style={[styles.text, glyph && styles.symbol]}>
        {glyph ? (
          <KelmoraIcon
            name={glyph}
            size={32}
            color={colors.darkText}
            accessibilityLabel={description ? undefined : glyph.replace('_', ' ')}
          />
        ) : /[<[]/.test(name) ? (
          <CampaignGuideTextComponent text={name} />
        ) : (
          <Text style={tile ? typography.simpleTitleFont : typography.text}>{name}</Text>
        )}
        {description ? <Text style={[typography.cardTraits, styles.shrink]}>{description}</Text> : null}
      </View>
    </ChoiceRow>
  );
}

/**
 * Two tiles of 49% fit side by side with the small gap between them, and the maximum width lets
 * more fit on a wide screen.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s, padding: xs, marginVertical: 1, borderRadius: 8 },
  open: { minHeight: 48 },
  text: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: xs },
  tile: { width: '49%', maxWidth: 176 },
  symbol: { flexDirection: 'row', alignItems: 'center', gap: xs },
  shrink: { flexShrink: 1 },
});
