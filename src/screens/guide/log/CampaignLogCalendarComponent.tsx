/*
 * Draws a calendar of 35 days in five rows of seven, crosses out the days up to `time` and writes
 * the symbols of the log's entries on their days. The component derives the size of a day from
 * `width`, and `DayHead` and `SymbolEntries` scale their parts by it. One label for the whole
 * picture says the same in words.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { shuffle } from '@/deck/random';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { useLanguage } from '@/state/settings/LanguageContext';
import { AppIcon } from '@/ui/icons/AppIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { useStyle } from '@/ui/style/StyleContext';
import { FittedText } from '@/ui/text/FittedText';

/**
 * Days count from 1: week 0 holds 1 to 7, and week 4 holds 29 to 35.
 */
const WEEKS = [0, 1, 2, 3, 4].map((week) => [1, 2, 3, 4, 5, 6, 7].map((day) => 7 * week + day));
/** Both sides of the two frames and the gap between them. */
const FRAME = 12;
/** Crosses differ from day to day as if made by hand, but stay the same while the app runs. */
const CROSSES = shuffle([...'abcdef'.repeat(6)], Math.random);
/** By the number of symbols that share a day. */
const SYMBOL_SCALE: Record<number, number> = { 2: 0.95, 3: 0.85, 4: 0.75, 5: 0.75 };

interface CalendarProps {
  sectionId: string;
  campaignLog: GuidedCampaignLog;
  /** The days that have passed. */
  time: number;
  width: number;
}

/** Five weeks as on the printed log, with the days that have passed crossed out. */
export function CampaignLogCalendarComponent({ sectionId, campaignLog, time, width }: CalendarProps) {
  const { colors, typography } = useStyle();
  const { colon, listSeperator } = useLanguage();
  const entries = campaignLog.calendarEntries(sectionId);
  // At a width of 362 a day gets (362 - 12) / 7 = 50, which is also its height, so the days are
  // square.
  const size = (width - FRAME) / 7;
  const line = { borderColor: colors.D20 };
  const title = translate`Time Passed`;
  // The time comes first, then each entry as its day and symbol, joined by the colon and the list
  // separator of the language.
  const described = [[title, time], ...entries.map((entry) => [entry.time, entry.symbol])]
    .map((pair) => pair.join(colon))
    .join(listSeperator);
  return (
    <NamedPicture label={described} style={[styles.outer, line, { width, backgroundColor: colors.L30 }]}>
      <View style={[styles.inner, line]}>
        <FittedText style={[typography.bigGameFont, typography.center, typography.uppercase, styles.title]}>
          {title}
        </FittedText>
        {WEEKS.map((days) => (
          <View key={days[0]} style={styles.week}>
            {days.map((day, column) => (
              <View key={day} style={[styles.day, line, column > 0 && styles.laterDay, { height: size }]}>
                <DayHead day={day} passed={time >= day} box={size / 3.5} />
                <SymbolEntries
                  size={size}
                  entries={entries.filter((one) => one.time === day).map((one) => one.symbol)}
                />
              </View>
            ))}
          </View>
        ))}
      </View>
    </NamedPicture>
  );
}

/**
 * The corner of a day: its box, its number and, once it has passed, its cross. The cross is 1.2
 * times the box and moved out by 0.1, which centers it: over a box of 10 it is 12 wide and runs
 * from -1 to 11. `CROSSES` has 6 * 6 = 36 letters, so day 35 still finds one at index 34.
 */
function DayHead({ day, passed, box }: { day: number; passed: boolean; box: number }) {
  const { colors, typography } = useStyle();
  return (
    <>
      <View style={[styles.box, { width: box, height: box, borderColor: colors.D20 }]} />
      {passed ? (
        <View testID="passed-day" style={[styles.cross, { top: -0.1 * box, left: -0.1 * box }]}>
          <AppIcon name={`cross_${CROSSES[day - 1]}`} size={1.2 * box} color={colors.campaign.text.resolution} />
        </View>
      ) : null}
      <Text allowFontScaling={false} style={[typography.small, styles.number]}>
        {day}
      </Text>
    </>
  );
}

function SymbolEntries({ entries, size }: { entries: string[]; size: number }) {
  const { typography } = useStyle();
  if (!entries.length) return null;
  // At a size of 45 one symbol gets 45 / 2.25 = 20, and three get 20 * 0.85 = 17. A number that
  // the table lacks, such as 1, keeps the full size.
  const fontSize = (size / 2.25) * (SYMBOL_SCALE[entries.length] ?? 1);
  return (
    <View style={styles.symbols}>
      <Text
        allowFontScaling={false}
        style={[typography.text, typography.bold, typography.center, { fontSize, lineHeight: fontSize * 1.2 }]}
      >
        {entries.join(' ')}
      </Text>
    </View>
  );
}

/**
 * The borders and padding of `outer` and `inner` make up `FRAME`: 1 + 3 + 2 on each side, 12 in
 * all. Change them together, or the days are no longer square.
 */
const styles = StyleSheet.create({
  outer: { borderWidth: 1, padding: 3 },
  inner: { borderWidth: 2 },
  title: { fontSize: 48, lineHeight: 56 },
  week: { flexDirection: 'row' },
  day: { flex: 1, borderTopWidth: 1 },
  laterDay: { borderLeftWidth: 1 },
  box: { borderRightWidth: 1, borderBottomWidth: 1, borderBottomRightRadius: 2 },
  cross: { position: 'absolute' },
  number: { position: 'absolute', top: 0, right: 3 },
  symbols: { flex: 1, justifyContent: 'center' },
});
