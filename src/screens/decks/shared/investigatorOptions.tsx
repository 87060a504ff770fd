/*
 * Shows the deck-building choices of an investigator as picker rows and reports what the user
 * picks through callbacks. InvestigatorOptionsControl finds out which version's options apply and
 * stacks the rows: the choice of parallel sides first, then one row per option. Both kinds of row
 * end in ChoiceRow, which adds the warning and maps onto PickerRow. No choice is kept here: the
 * selection is worked out from meta on each render, so a pick shows once the caller has updated
 * meta.
 */
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { selectKey } from '@/deck/newDeck';
import type { Card, DeckOption } from '@/model/card';
import { investigatorSelectOptions } from '@/model/cardAccessors';
import type { DeckMeta } from '@/model/deck';
import { localizeOptionName, optionName } from '@/model/deckOptions';
import { factionCodeToName } from '@/model/symbolNames';
import type { PickerDialogChoice } from '@/ui/dialogs/types';
import { PickerRow } from '@/ui/settings/PickerRow';

/** The choices that an investigator asks for, a row each. They show the deck's meta and report what is chosen. */

interface RowProps {
  disabled?: boolean;
  /** The deck has been played with: choosing anew is against the rules. */
  editWarning?: boolean;
  /** The first and the last of the rows that stand under each other. */
  first?: boolean;
  last?: boolean;
}

export type SetMeta = (key: string, value: string) => void;
/**
 * Takes both card codes at once, since a pick in the parallel row settles front and back together.
 */
export type SetParallel = (front: string, back: string) => void;

/**
 * T is the type of the picked value: a string for the options, a number for the parallel sides.
 */
interface ChoiceRowProps<T> extends RowProps {
  icon: string;
  title: string;
  /** Instead of the chosen item's title. */
  valueLabel?: string;
  dialogTitle: string;
  warning: string;
  items: readonly PickerDialogChoice<T>[];
  selected: T;
  onChange: (value: T) => void;
}

/**
 * The warning is shown as a description and doesn't block the choice; disabled does that.
 */
function ChoiceRow<T>(props: ChoiceRowProps<T>) {
  const { icon, title, valueLabel, dialogTitle, warning, items, selected, onChange } = props;
  return (
    <PickerRow
      icon={icon}
      title={title}
      valueLabel={valueLabel}
      dialogTitle={dialogTitle}
      description={props.editWarning ? warning : undefined}
      items={items}
      selectedValue={selected}
      onValueChange={onChange}
      editable={!props.disabled}
      first={props.first}
      last={props.last}
    />
  );
}

interface InvestigatorOptionProps extends RowProps {
  option: DeckOption;
  meta: DeckMeta;
  setMeta: SetMeta;
}

/**
 * An option is shown as one kind of choice: deck size goes before faction, and a named option is
 * what remains. The rest of the props are the row's own and go through untouched.
 */
function InvestigatorOption({ option, meta, setMeta, ...row }: InvestigatorOptionProps) {
  const name = optionName(option);
  const { deck_size_select: sizes = [], faction_select: factions = [], option_select: options = [] } = option;
  /** A choice that isn't offered (any more) counts as the first one. */
  const choice = (kind: Parameters<typeof selectKey>[1], values: readonly string[]) => {
    // The key under which meta keeps this choice depends on the option and the kind, and reading
    // and writing share it.
    const key = selectKey(option, kind);
    // With sizes 30, 40 and 50 and a stored 60, the row shows 30. The stored value stays until the
    // user picks; an empty list gives an empty string.
    return {
      selected: values.find((value) => value === meta[key]) ?? values[0] ?? '',
      onChange: (value: string) => setMeta(key, value),
    };
  };
  if (sizes.length) {
    // Sizes are strings in the option and in meta; they become numbers just to pick the plural
    // form.
    const size = choice('deck_size', sizes);
    return (
      <ChoiceRow
        {...row}
        {...size}
        icon="card-outline"
        title={name || translate`Select Deck Size`}
        valueLabel={translate`${size.selected} Vuzid`}
        dialogTitle={translate`Select Deck Size`}
        warning={translate`Note: Deck size should only be selected at deck creation time, not between scenarios.`}
        items={sizes.map((value) => ({
          value,
          title: translatePlural(pluralMessageId`${value} Card`, `${value} Vuzid`, Number.parseInt(value, 10)),
        }))}
      />
    );
  }
  if (factions.length) {
    // The icon follows the selected faction, so the row shows the current choice by its picture
    // too.
    const faction = choice('faction', factions);
    const prompt = translate`Select Faction`;
    return (
      <ChoiceRow
        {...row}
        {...faction}
        icon={`class_${faction.selected}`}
        title={name || prompt}
        dialogTitle={prompt}
        warning={translate`Note: Secondary faction should only be selected at deck creation time, not between scenarios.`}
        items={factions.map((value) => ({
          value,
          icon: `class_${value}`,
          title: factionCodeToName(value, prompt),
        }))}
      />
    );
  }
  // The title is needed twice, as the label of the row and inside the dialog's own title. An
  // option without a real name is listed by its position, counted from 0.
  const title = name || translate`Select Option`;
  return (
    <ChoiceRow
      {...row}
      {...choice(
        'option',
        options.map(({ id }) => id),
      )}
      icon="special_cards"
      title={title}
      dialogTitle={translate`Select ${title}`}
      warning={translate`Note: This should only be selected at deck creation time, not between scenarios.`}
      items={options.map(({ id, real_name }, i) => ({ value: id, title: localizeOptionName(real_name || `${i}`) }))}
    />
  );
}

interface ParallelInvestigatorPickerProps extends RowProps {
  investigator: Card;
  alternateInvestigator: Card;
  /** Card codes. */
  front: string;
  back: string;
  onChange: SetParallel;
}

/**
 * Packs the two sides into one number so that a single picker can offer the four combinations: 1
 * stands for a parallel front, 2 for a parallel back, 3 for both.
 */
function ParallelInvestigatorPicker(props: ParallelInvestigatorPickerProps) {
  const { investigator, alternateInvestigator, front, back, onChange, ...row } = props;
  // Takes a masked bit, so any value but 0 means the alternate. Picking 2 gives 2 & 1 = 0, the
  // original front, and 2 & 2 = 2, the parallel back. The selected value is the reverse, where a
  // code other than the investigator's own counts as parallel.
  const side = (parallel: number) => (parallel ? alternateInvestigator : investigator).code;
  return (
    <ChoiceRow
      {...row}
      icon="parallel"
      title={translate`Parallel`}
      dialogTitle={translate`Select Parallel Investigator`}
      warning={translate`Parallel investigator options should only be selected at deck creation time, not between scenarios.`}
      items={[
        { value: 0, title: translate`Original front · Original back` },
        { value: 1, title: translate`Parallel front · Original back` },
        { value: 2, title: translate`Original front · Parallel back` },
        { value: 3, title: translate`Parallel front · Parallel back` },
      ]}
      selected={(front === investigator.code ? 0 : 1) + (back === investigator.code ? 0 : 2)}
      onChange={(value) => onChange(side(value & 1), side(value & 2))}
    />
  );
}

/**
 * Tells callers whether rows will follow, so that they can close their own group of rows. Looking
 * at the investigator's own options is enough, because a parallel back can apply only if the list
 * of parallel versions isn't empty.
 */
export const hasInvestigatorOptions = (investigator: Card, parallelInvestigators: readonly Card[]): boolean =>
  parallelInvestigators.length > 0 || investigatorSelectOptions(investigator).length > 0;

interface InvestigatorOptionsControlProps extends Omit<RowProps, 'last'> {
  investigator: Card;
  /** Other versions of the investigator. */
  parallelInvestigators: readonly Card[];
  meta: DeckMeta;
  setMeta: SetMeta;
  setParallel: SetParallel;
}

/**
 * The options follow the chosen back, not the front, so picking another back can change which rows
 * stand below.
 */
export function InvestigatorOptionsControl(props: InvestigatorOptionsControlProps) {
  const { investigator, parallelInvestigators, meta, setMeta, setParallel, disabled, editWarning, first } = props;
  const { alternate_front: front, alternate_back: back } = meta;
  // Without a stored back, or with the original one, nothing is found unless the list holds that
  // code, and the investigator's own options apply.
  const parallelBack = parallelInvestigators.find(({ code }) => code === back);
  const options = investigatorSelectOptions(parallelBack ?? investigator);
  // The list may hold the investigator too, so that code is skipped; the first other version is
  // the one offered.
  const alternate = parallelInvestigators.find(({ code }) => code !== investigator.code);
  const row = { disabled, editWarning };
  // The marks for first and last must fit whichever rows are there: an option can be first just
  // when no parallel row stands above it, and the parallel row is last when no options follow.
  // Sides missing from meta count as the investigator's own.
  return (
    <>
      {alternate ? (
        <ParallelInvestigatorPicker
          {...row}
          investigator={investigator}
          alternateInvestigator={alternate}
          front={front || investigator.code}
          back={back || investigator.code}
          onChange={setParallel}
          first={first}
          last={!options.length}
        />
      ) : null}
      {options.map((option, i) => (
        <InvestigatorOption
          // biome-ignore lint/suspicious/noArrayIndexKey: options have no other identity
          key={i}
          {...row}
          option={option}
          meta={meta}
          setMeta={setMeta}
          first={first && !alternate && !i}
          last={i === options.length - 1}
        />
      ))}
    </>
  );
}
