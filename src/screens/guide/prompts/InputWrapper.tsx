import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { SetupStepWrapper } from '@/components/guide/SetupStepWrapper';
import type { BulletType } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { platform } from '@/platform/platform';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useNextFocus } from '@/ui/focus/useNextFocus';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, l, m, s, xs } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { withoutMarkup } from '@/ui/text/cardMarkup';
import { DoubleTapShield } from '@/ui/touch/DoubleTapShield';
import { QuestionOpened } from '../scenario/usePageThatFollows';
import { type Draft, OtherAnswer } from './OtherAnswer';
import { useUndo } from './useUndo';

interface InputWrapperProps {
  /** The question is unanswered. */
  editable: boolean;
  title?: string;
  /** Names a question without a title for screen readers. */
  label?: string;
  /** "setup": the title is guide text, with markup. */
  titleStyle?: 'header' | 'setup';
  /** Stands after the title, in the place of "Undo". */
  titleNode?: ReactNode;
  bulletType?: BulletType;
  /** At the left of the button row. */
  buttons?: ReactNode;
  onSubmit?: () => void;
  /** Why the answer can't be given yet; it stands on the button. */
  disabledText?: string;
  /** The frame is this investigator's block. */
  investigator?: Card;
  noDivider?: boolean;
  /** Nothing stands between title and buttons, so one line parts them. */
  isEmpty?: boolean;
  /** Longer than a screen: in a browser the buttons stay in view. */
  long?: boolean;
  /** Of a question that can be answered on another device while choices are open here. */
  draft?: Draft;
  children?: ReactNode;
}

/** The frame of a question: a raised card while it waits, a part of the page once it is answered. */
export function InputWrapper(props: InputWrapperProps) {
  const { editable, investigator, bulletType, onSubmit, buttons, children } = props;
  const { borderStyle, colors, shadow, width } = useStyle();
  // The same tree in both states: what the content holds outlives an answer that is taken back.
  const content = (
    <>
      {editable ? <Beginning /> : null}
      {props.title || props.titleNode ? <TitleRow {...props} /> : null}
      <View style={[styles.content, !editable && bulletType && bulletType !== 'none' && styles.indent]}>
        {children}
      </View>
      {props.draft ? <OtherAnswer {...props.draft} /> : null}
      {editable && (onSubmit || buttons) ? <ButtonRow {...props} /> : null}
    </>
  );
  const focus = useNextFocus(editable, withoutMarkup(props.title || props.label || ''));
  const frame = { ...focus, testID: editable ? 'open-question' : undefined };
  // It moves up to where the answer before it was given, often with its "Undo" right under the finger.
  const shield = editable ? <DoubleTapShield /> : null;
  if (investigator) {
    return (
      <View {...frame} style={styles.block}>
        <RoundedFactionBlock
          faction={factionCode(investigator)}
          noShadow={!editable}
          header={<CompactInvestigatorRow investigator={investigator} width={width - 2 * s} open />}
        >
          <View style={styles.inBlock}>{content}</View>
        </RoundedFactionBlock>
        {shield}
      </View>
    );
  }
  return (
    <View
      {...frame}
      style={
        editable
          ? [styles.card, shadow.large, { backgroundColor: colors.L20 }]
          : [styles.answered, borderStyle, !props.noDivider && styles.divider]
      }
    >
      {content}
      {shield}
    </View>
  );
}

function Beginning() {
  const ref = useRef<View>(null);
  const tell = useContext(QuestionOpened);
  useEffect(() => {
    if (ref.current) tell(ref.current);
  }, [tell]);
  return <View ref={ref} collapsable={false} />;
}

/** Beyond this a title is a sentence, which the game's font would spread over half of a phone. */
const LONG_TITLE = 36;

/** With large text on a narrow screen that font would break a word in two, however short the title. */
export function useTitleFont(title = '') {
  const { fontScale, typography, width } = useStyle();
  return title.length > LONG_TITLE || isCramped(width, fontScale) ? typography.header : typography.mediumGameFont;
}

function TitleRow({ title, titleStyle, titleNode, bulletType, editable, isEmpty }: InputWrapperProps) {
  const { borderStyle } = useStyle();
  const font = useTitleFont(title);
  const row = (
    <View style={styles.titleRow}>
      <View style={styles.title}>
        {title && titleStyle === 'setup' ? <CampaignGuideTextComponent text={title} /> : null}
        {title && titleStyle !== 'setup' ? (
          <Text role="heading" aria-level={2} style={font}>
            {title}
          </Text>
        ) : null}
      </View>
      {titleNode}
      {editable && !titleNode ? <UndoButton /> : null}
    </View>
  );
  // On the card a bullet would only take room from the question.
  if (editable) return <View style={[styles.open, !isEmpty && styles.divider, borderStyle]}>{row}</View>;
  if (!bulletType || bulletType === 'none') return row;
  return (
    <View style={styles.outdent}>
      <SetupStepWrapper bulletType={bulletType}>{row}</SetupStepWrapper>
    </View>
  );
}

function UndoButton() {
  return <ActionButton color="light" leftIcon="undo" title={translate`Undo`} onPress={useUndo()} />;
}

/** An answer that goes to the account shows a moment later: a double press must not record it twice. */
const DOUBLE_PRESS = 300;

/** Only browsers know this position. */
const STICKY: object = { position: 'sticky', bottom: 0, paddingBottom: s, marginBottom: -s };

function ButtonRow({ buttons, onSubmit, disabledText, long }: InputWrapperProps) {
  const { borderStyle, colors } = useStyle();
  const submit = usePressCallback(onSubmit, DOUBLE_PRESS);
  return (
    <View
      style={[styles.buttons, borderStyle, long && platform === 'web' && [STICKY, { backgroundColor: colors.L20 }]]}
    >
      {buttons ? <View style={[styles.others, submit && styles.left]}>{buttons}</View> : null}
      {submit ? (
        <ActionButton
          color="dark"
          rightIcon="right-arrow"
          title={disabledText ?? translate`Continue`}
          disabled={disabledText !== undefined}
          onPress={() => submit()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { margin: s, padding: s, borderRadius: 8 },
  block: { margin: s },
  inBlock: { paddingTop: s },
  answered: { marginHorizontal: m, paddingVertical: s },
  divider: { borderBottomWidth: StyleSheet.hairlineWidth },
  open: { paddingBottom: s, paddingLeft: xs },
  outdent: { marginHorizontal: -m },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: s },
  title: { flex: 1 },
  content: { paddingVertical: xs },
  indent: { paddingLeft: l },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: s,
    marginTop: xs,
    paddingTop: s,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  others: { flexDirection: 'row', gap: s, flexShrink: 1 },
  left: { marginRight: 'auto' },
});
