/*
 * Shows the release notes in the user's language as a scrolling list of coloured blocks that
 * unfold. Each note keeps its own open flag and takes its colour from its faction. Its lines are
 * drawn by kind: text, a row of tokens or a picture.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AnimatedRoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { useLanguage } from '@/state/settings/LanguageContext';
import { calendarDate, localizedDate } from '@/ui/dates';
import { useFlag } from '@/ui/hooks/useToggles';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { FittedText } from '@/ui/text/FittedText';
import { openOutside } from '@/ui/text/outsideLinks';
import { NotePicture, TokenRow } from './illustrations';
import { getReleaseNotes, type Note, type NoteLine } from './notes';

/**
 * Dates serve as keys here, so two notes of one language must not share a date.
 */
export function ReleaseNotesView() {
  const { backgroundStyle } = useStyle();
  const { lang } = useLanguage();
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      {getReleaseNotes(lang).map((note) => (
        <ReleaseNote key={note.date} note={note} />
      ))}
    </ScrollView>
  );
}

function ReleaseNote({ note }: { note: Note }) {
  const { colors, typography } = useStyle();
  const { lang } = useLanguage();
  // Starts folded, and is independent of the other notes.
  const [open, toggleOpen] = useFlag(false);
  const color = colors.faction[note.faction].background;
  const day = calendarDate(note.date);
  // Used in two places: given to the block, and drawn by renderHeader while the note is folded. A
  // date that can't be parsed leaves the text empty but keeps the icon.
  const footer = (
    <View style={[styles.footer, { backgroundColor: colors.L20 }]}>
      <AppIcon name="date" size={24} color={colors.D20} />
      <Text style={typography.small}>{day && localizedDate(day, lang)}</Text>
    </View>
  );
  // While folded, the footer sits right below the title in a border of the faction's colour, which
  // closes the shape.
  const renderHeader = (arrow: ReactNode) => (
    <>
      <View style={[styles.header, { backgroundColor: color }]}>
        <FittedText
          numberOfLines={5}
          style={[typography.mediumGameFont, typography.white, typography.center, styles.title]}
        >
          {note.title}
        </FittedText>
        {arrow}
      </View>
      {open ? null : <View style={[styles.closed, { borderColor: color }]}>{footer}</View>}
    </>
  );
  // A line's own content is its key, so a note shouldn't repeat a line; JSON.stringify makes that
  // work for objects as well as strings.
  return (
    <AnimatedRoundedFactionBlock faction={note.faction} footer={footer} {...{ open, toggleOpen, renderHeader }}>
      <View style={styles.lines}>
        {note.lines.map((line) => (
          <Fragment key={JSON.stringify(line)}>{drawLine(line)}</Fragment>
        ))}
      </View>
    </AnimatedRoundedFactionBlock>
  );
}

/**
 * Strings must be handled first, because the in operator throws on a string. Of the objects, those
 * with tokens become a row and the rest a picture.
 */
function drawLine(line: NoteLine) {
  if (typeof line === 'string') return <CardTextComponent text={line} hangingBullets onLinkPress={openOutside} />;
  return 'tokens' in line ? <TokenRow {...line} /> : <NotePicture {...line} />;
}

/**
 * Shared by the footer and the frame around it, so that their rounded corners match.
 */
const bottomCorners = { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 };
const styles = StyleSheet.create({
  page: { padding: s, paddingBottom: m, gap: s },
  header: { flexDirection: 'row', alignItems: 'center', padding: s, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  // as wide as the arrow on its other side
  title: { flex: 1, marginLeft: 36 },
  closed: { ...bottomCorners, borderWidth: 1, borderTopWidth: 0 },
  lines: { paddingVertical: s, gap: s },
  footer: {
    ...bottomCorners,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s,
    paddingHorizontal: s,
    paddingVertical: xs,
  },
});
