import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { BulletType } from '@/content/guides/effectTypes';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { countProblem } from '../countProblem';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import { useAnswers } from '../useAnswers';

export interface CheckListQuestion {
  id: string;
  /** What is recorded for each checked item. */
  choiceId: string;
  checkText?: string;
  titleStyle?: 'header' | 'setup';
  bulletType?: BulletType;
  /** The title once the question is answered. */
  confirmText?: string;
  min?: number;
  max?: number;
  /** Further items wait behind a button, so a list without rows isn't an empty one. */
  hasMore?: boolean;
}

interface CheckListFrameProps<T> extends CheckListQuestion {
  items: readonly T[];
  checked: readonly string[];
  /** The player has checked or unchecked something. */
  isTouched: boolean;
  /** The minimum stays although there are fewer items: more can be added. */
  fixedMin?: boolean;
  /** These two are shown while the question is open. */
  button?: ReactNode;
  titleNode?: ReactNode;
  /** Under the rows. */
  footer?: ReactNode;
  loading?: boolean;
  border?: boolean;
  listStyle?: StyleProp<ViewStyle>;
  onRecorded?: () => void;
  renderItem: (item: T, state: { selected: boolean; editable: boolean }) => ReactNode;
}

const LONG_LIST = 10;

/** What all check lists share: the bounds, the answer, and which rows are left once it is given. */
export function CheckListFrame<T extends { code: string }>(props: CheckListFrameProps<T>) {
  const { id, choiceId, items, checked, min = 0, max, loading } = props;
  const answers = useAnswers();
  const recorded = answers.stringChoices(id);
  const editable = !recorded;
  const shown = recorded ? items.filter(({ code }) => recorded[code]) : items;
  const answer = Object.fromEntries(checked.map((code) => [code, [choiceId]]));
  const submit = () => {
    answers.setStringChoices(id, answer);
    props.onRecorded?.();
  };
  return (
    <InputWrapper
      editable={editable}
      title={(recorded && props.confirmText) || props.checkText}
      titleStyle={props.titleStyle}
      bulletType={props.bulletType}
      long={items.length > LONG_LIST}
      titleNode={editable ? props.titleNode : undefined}
      buttons={props.button}
      noDivider={props.border}
      isEmpty={!shown.length && props.hasMore}
      onSubmit={loading ? undefined : submit}
      draft={{ id, recorded, chosen: props.isTouched ? answer : undefined }}
      disabledText={countProblem(checked.length, props.fixedMin ? min : Math.min(min, items.length), max)}
    >
      {loading ? (
        <LoadingSpinner inline />
      ) : (
        <View style={props.listStyle}>
          {shown.map((item) =>
            props.renderItem(item, { editable, selected: !editable || checked.includes(item.code) }),
          )}
          {shown.length || props.hasMore ? null : <NoneRow />}
        </View>
      )}
      {props.footer}
    </InputWrapper>
  );
}
