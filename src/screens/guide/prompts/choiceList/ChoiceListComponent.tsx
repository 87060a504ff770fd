/*
 * Puts one question with a row for each item and records all the rows together. `itemRows` joins
 * the items, the rules and the picks into rows, and both the display and the answer are made from
 * those rows, so a start choice that nobody pressed is recorded too. A press changes only `picks`,
 * and the next render works out the rows anew. Once an answer exists it replaces the picks, and
 * the rows can no longer be edited.
 */
import { type ReactNode, useState } from 'react';
import { Text } from 'react-native';
import type { BulletType } from '@/content/guides/effectTypes';
import type { Card } from '@/model/card';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { ChooseOneListComponent } from '../chooseOne/ChooseOneListComponent';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import { PlayerLine } from '../PlayerLine';
import { useAnswers } from '../useAnswers';
import {
  type ChoiceListItem,
  type ChoiceRules,
  genderedChoice,
  type ItemRow,
  itemRows,
  type Picks,
  rowsProblem,
} from './choiceRows';
import { SinglePickerComponent } from './SinglePickerComponent';

export interface ChoiceListProps extends ChoiceRules {
  id: string;
  items: readonly ChoiceListItem[];
  text?: string;
  /** The title once the question is answered. */
  confirmText?: string;
  promptType?: 'header' | 'setup';
  bulletType?: BulletType;
  /** The question is put to this investigator alone, and the frame names them. */
  investigator?: Card;
  /**
   * While this is set, a spinner takes the place of the rows and there is no submit handler, so an
   * answer can't be made from unfinished items.
   */
  loading?: boolean;
  button?: ReactNode;
}

/** Each item picks one of the options that it is offered. */
export function ChoiceListComponent(props: ChoiceListProps) {
  const { id, items, investigator, loading } = props;
  const answers = useAnswers();
  // Holds pressed rows only. A missing key means untouched, so the row has its start choice; an
  // empty list means that "None" was picked. Mixing up the two would bring the start choice back.
  const [picks, setPicks] = useState<Picks>({});
  const recorded = answers.stringChoices(id);
  // The last argument stops start choices once there is an answer: an item that the answer doesn't
  // mention then shows no choice, instead of one that was never recorded.
  const rows = itemRows(items, props, recorded ?? picks, !!recorded);
  // Rows without a choice are left out. For unique choices x and y offered to items A and B,
  // submitting without a press records x for A and y for B.
  const answer = Object.fromEntries(rows.flatMap(({ item, chosen }) => (chosen ? [[item.code, [chosen.id]]] : [])));
  return (
    <InputWrapper
      editable={!recorded}
      investigator={investigator}
      title={(recorded && props.confirmText) || props.text}
      titleStyle={props.promptType ?? 'setup'}
      bulletType={props.bulletType}
      buttons={props.button}
      disabledText={rowsProblem(rows, props)}
      onSubmit={loading ? undefined : () => answers.setStringChoices(id, answer)}
      draft={{ id, recorded, chosen: Object.keys(picks).length ? answer : undefined }}
    >
      {loading ? (
        <LoadingSpinner inline />
      ) : (
        rows.map((row) => (
          <ChoiceListItemComponent
            key={row.item.code}
            row={row}
            editable={!recorded}
            optional={props.optional}
            detailed={props.detailed}
            named={!investigator}
            onPick={(pick) => setPicks((old) => ({ ...old, [row.item.code]: pick }))}
          />
        ))
      )}
      {loading || rows.length ? null : <NoneRow />}
    </InputWrapper>
  );
}

interface ItemProps extends Pick<ChoiceRules, 'optional' | 'detailed'> {
  row: ItemRow;
  editable: boolean;
  /** A detailed list starts with whose it is. */
  named: boolean;
  onPick: (ids: string[]) => void;
}

function ChoiceListItemComponent({ row, editable, optional, detailed, named, onPick }: ItemProps) {
  const { typography } = useStyle();
  const { item, chosen } = row;
  const choices = row.choices.map((choice) => genderedChoice(choice, item.gender));
  // The position is looked up in `row.choices`, because `genderedChoice` may return a copy and
  // `indexOf` compares by identity. Both lists have the same length and order, so the index holds
  // for either.
  const list = { choices, editable, selectedIndex: chosen ? row.choices.indexOf(chosen) : -1 };
  // An index of -1 finds no choice and becomes an empty list, which `itemRows` reads as no choice.
  const pick = (index: number) => onPick(choices[index] ? [choices[index].id] : []);
  // The short form is one line that opens a dialog. The detailed form below lists the choices in
  // full, under a heading if `named` is set.
  if (!detailed) return <SinglePickerComponent {...list} item={item} optional={optional} onChoiceChange={pick} />;
  return (
    <>
      {named && item.investigator ? <PlayerLine investigator={item.investigator} /> : null}
      {named && !item.investigator ? (
        <Text style={[typography.mediumGameFont, { padding: s }]}>{item.name}</Text>
      ) : null}
      <ChooseOneListComponent {...list} onSelect={pick} />
    </>
  );
}
