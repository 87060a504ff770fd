/*
 * Builds the frame that dialogs share and shows it in an `AppModal`, which brings the backdrop,
 * the animation and "back". The props split in two: those for the frame are taken out by name, and
 * the rest goes to `Header` as one object. The window's height less the safe area limits the
 * frame, and a share of it limits the body, which scrolls unless `noScroll` is set. The line
 * components hang on `NewDialog` itself, so a dialog gets them with the same import.
 */
import { type ReactNode, useContext, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useLanguage } from '@/state/settings/LanguageContext';
import { AppIcon } from '@/ui/icons/AppIcon';
import { SpinnerLine } from '@/ui/spinner/SpinnerLine';
import { MAX_WIDTH, TINY_PHONE } from '@/ui/style/device';
import { forcedFrame } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { useSafeArea } from '@/ui/style/safeArea';
import { s, xs } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { AppModal } from './AppModal';
import { InvestigatorHeaderContext } from './InvestigatorHeaderContext';
import { ItemPickerLine } from './ItemPickerLine';
import { LineItem } from './LineItem';
import { NewDialogContentLine } from './NewDialogContentLine';
import { SectionHeader } from './SectionHeader';
import { TextInputLine } from './TextInputLine';
import type { DialogFrame } from './types';

interface NewDialogProps extends DialogFrame {
  visible: boolean;
  /**
   * Together with `onDismiss` it also puts the dismiss control into the header. Without it the
   * backdrop and "back" do nothing.
   */
  dismissable?: boolean;
  onDismiss?: () => void;
  buttons?: ReactNode[];
  children?: ReactNode;
}

/** The frame of every dialog: header, body that scrolls when it is long, buttons. */
export function NewDialog({
  visible,
  dismissable,
  onDismiss,
  alignment = 'center',
  avoidKeyboard,
  maxHeightPercent = 0.5,
  noPadding,
  noScroll,
  buttons = [],
  forceVerticalButtons,
  children,
  ...header
}: NewDialogProps) {
  const { backgroundStyle, shadow, width } = useStyle();
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeArea();
  // `AppModal` keeps its content out of the safe area by margins, so that room is not to be had
  // here.
  const height = windowHeight - top - bottom;
  // A narrow screen keeps `s` free at either side; on a wide one the frame stops at `MAX_WIDTH`.
  const frameWidth = Math.min(width - 2 * s, MAX_WIDTH);
  // Bounds the body alone; header and buttons come on top. With a usable height of 800 and the
  // default 0.5 the body gets at most 400, and it shrinks further if the whole frame would
  // otherwise pass `height - 2 * s`.
  const room = { maxHeight: height * maxHeightPercent };
  // Set when the content reports its height: 500 in a room of 400 makes the scroll view a tab
  // stop, 300 doesn't, so a short dialog has no needless stop.
  const [scrolls, setScrolls] = useState(false);
  return (
    <AppModal
      visible={visible}
      dismissable={dismissable}
      onDismiss={onDismiss}
      alignment={alignment}
      avoidKeyboard={avoidKeyboard}
      accessibilityLabel={header.title || header.investigator?.name}
    >
      <View style={[styles.frame, shadow.large, backgroundStyle, { width: frameWidth, maxHeight: height - 2 * s }]}>
        <Header {...header} width={frameWidth} onDismiss={dismissable ? onDismiss : undefined} />
        {noScroll ? (
          <View style={[room, styles.shrink, !noPadding && styles.body]}>{children}</View>
        ) : (
          <ScrollView
            style={[styles.scroll, room]}
            contentContainerStyle={!noPadding && styles.body}
            bounces={false}
            overScrollMode="never"
            keyboardShouldPersistTaps="always"
            // a long text has no control that would let the keyboard scroll it
            tabIndex={scrolls ? 0 : undefined}
            onContentSizeChange={(_, content) => setScrolls(content > room.maxHeight)}
          >
            {children}
          </ScrollView>
        )}
        {buttons.length ? <Buttons buttons={buttons} vertical={forceVerticalButtons} /> : null}
      </View>
    </AppModal>
  );
}

interface HeaderProps extends Pick<DialogFrame, 'title' | 'description' | 'investigator' | 'backgroundColor'> {
  width: number;
  /** Absent: the dialog can't be dismissed. */
  onDismiss?: () => void;
}

function Header({ title, description, investigator, backgroundColor, width, onDismiss }: HeaderProps) {
  const { colors, typography } = useStyle();
  const InvestigatorHeader = useContext(InvestigatorHeaderContext);
  // The handed-in header takes the place of title and description, though a `title` still goes to
  // `AppModal` as the label. Without a provider the context is undefined, and the plain header
  // below is drawn even for an investigator.
  if (investigator && InvestigatorHeader) {
    return (
      <InvestigatorHeader investigator={investigator} width={width} open>
        {onDismiss ? (
          <View style={styles.rowEnd}>
            <DismissControl color="white" onPress={onDismiss} />
          </View>
        ) : null}
      </InvestigatorHeader>
    );
  }
  // The text follows its ground: white on a colour that the dialog brings, the inverted style on
  // the default `D20`. Change the two together, or the title may become hard to read.
  const tint = backgroundColor ? typography.white : typography.inverted;
  return (
    <View style={[styles.header, { backgroundColor: backgroundColor ?? colors.D20 }]}>
      <Text accessibilityRole="header" style={[typography.large, typography.center, tint]}>
        {title}
      </Text>
      {description ? (
        <Text style={[typography.small, typography.center, styles.description, tint]}>{description}</Text>
      ) : null}
      {onDismiss ? (
        <View style={styles.corner}>
          <DismissControl color={colors.L30} onPress={onDismiss} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The icon is small for a finger: with 13 more on each side it asks for a press area of 13 + 18 +
 * 13 = 44 both ways.
 */
function DismissControl({ color, onPress }: { color: string; onPress: () => void }) {
  return (
    <ScaleTouchable onPress={onPress} hitSlop={13} accessibilityLabel={translate`Close`}>
      <AppIcon name="dismiss" size={18} color={color} />
    </ScaleTouchable>
  );
}

function Buttons({ buttons, vertical }: { buttons: ReactNode[]; vertical?: boolean }) {
  const { lang } = useLanguage();
  // One or two buttons share a row in equal parts; a third one, a tiny phone or German stacks
  // them. `vertical` can only add to this: passing false doesn't force a row.
  const column = vertical || buttons.length > 2 || TINY_PHONE || lang === 'de';
  return (
    <View style={[styles.buttons, !column && styles.row]}>
      {buttons.map((button, i) => {
        // The gap lies only between buttons, as the container pads its own edges: three in a
        // column get `s`, `s` and 0.
        const gap = i < buttons.length - 1 ? s : 0;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the buttons of a dialog have no other identity
          <View key={i} style={[styles.cell, column ? { marginBottom: gap } : [styles.share, { marginRight: gap }]]}>
            {button}
          </View>
        );
      })}
    </View>
  );
}

NewDialog.SectionHeader = SectionHeader;
NewDialog.SpinnerLine = SpinnerLine;
NewDialog.ContentLine = NewDialogContentLine;
NewDialog.PickerItem = ItemPickerLine;
NewDialog.LineItem = LineItem;
NewDialog.TextInput = TextInputLine;

const styles = StyleSheet.create({
  frame: { borderRadius: 8, maxWidth: '100%', ...forcedFrame },
  header: {
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    minHeight: 38,
    paddingVertical: s,
    // the title keeps clear of the dismiss control
    paddingHorizontal: 38,
    justifyContent: 'center',
  },
  description: { marginTop: xs },
  rowEnd: { paddingRight: s },
  corner: { position: 'absolute', top: 10, right: 10 },
  // the buttons stay in sight on a phone held sideways
  scroll: { flexGrow: 0, flexShrink: 1 },
  shrink: { flexShrink: 1 },
  body: { padding: s },
  buttons: { paddingHorizontal: s, paddingBottom: s },
  row: { flexDirection: 'row' },
  cell: { flexDirection: 'row', justifyContent: 'center' },
  share: { flex: 1 },
});
