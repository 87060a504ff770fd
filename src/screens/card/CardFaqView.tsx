/*
 * Shows a card's FAQ from two sources: the entry stored in the database, which useFaqRefresh
 * brings up to date, and a translation from the hook that is handed in. The translation goes
 * before the stored text, while the date comes from the stored entry alone. What the download
 * returns isn't read here, as the text on show comes through the database hook. A refresh by the
 * user asks both sources again.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useLinkHandler } from '@/components/openers/links';
import { translate } from '@/content/i18n/translate';
import { platform } from '@/platform/platform';
import { getFaqEntry } from '@/state/cards/cardFaq';
import type { useTranslatedFaq } from '@/state/cards/translatedFaq';
import { useDbData } from '@/state/cards/useDbData';
import { useLanguage } from '@/state/settings/LanguageContext';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { localizedDate } from '@/ui/dates';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { CardTextComponent } from '@/ui/text/CardTextComponent';

/**
 * Browsers get a "Try Again" button instead of the pull, and only after a failure.
 */
const canPull = platform !== 'web';
const PROBLEM = 'Problem loading FAQ, please try again later.';

interface Online {
  /** Handed in, since it comes with the backend's client, which browsers fetch apart from the screens. */
  useTranslation: typeof useTranslatedFaq;
}

/** The screen "Card.Faq": questions on a card and their answers. */
export const cardFaqScreen = (useTranslation: Online['useTranslation']) => (props: PropsOf<'Card.Faq'>) => (
  <CardFaqView {...props} useTranslation={useTranslation} />
);

function CardFaqView({ componentId, id, useTranslation }: PropsOf<'Card.Faq'> & Online) {
  const { backgroundStyle, colors, typography } = useStyle();
  const { lang } = useLanguage();
  const openLink = useLinkHandler(componentId);
  // The callback stays the same function until the id changes, so useDbData isn't handed a new
  // query on each render.
  const stored = useDbData(useCallback((db) => db.getFaqEntry(id), [id]));
  const translation = useTranslation(id, lang);
  const { refreshing, failed, refresh } = useFaqRefresh(id);
  // The refresh of the stored entry has a guard of its own, but the translation has none here, so
  // this check keeps repeated pulls from asking for it again.
  const pull = () => {
    if (refreshing) return;
    translation.refresh();
    refresh();
  };

  // While the translation is awaited neither text nor date is shown, so the stored text doesn't
  // appear first and then switch language. After that the stored text fills in only where the
  // translation is null or undefined.
  const { waits } = translation;
  const text = waits ? undefined : (translation.text ?? stored?.text);
  const fetched = waits ? undefined : stored?.fetched;
  // After a failure with nothing stored only the problem is shown, as nobody can tell then whether
  // there are entries. A stored entry with an empty text still gets the line that there are none.
  // The tabIndex lets the keyboard reach the scroll area.
  return (
    <ScrollView
      style={[styles.fill, backgroundStyle]}
      contentContainerStyle={styles.content}
      tabIndex={0}
      refreshControl={
        canPull ? (
          <RefreshControl refreshing={refreshing || waits} onRefresh={pull} tintColor={colors.lightText} />
        ) : undefined
      }
    >
      {failed ? (
        <>
          <AlertText style={[typography.text, typography.error]}>{PROBLEM}</AlertText>
          {canPull ? null : (
            <View style={styles.button}>
              <BasicButton title={translate`Try Again`} onPress={pull} />
            </View>
          )}
        </>
      ) : null}
      {text ? <CardTextComponent text={text} onLinkPress={openLink} hangingBullets /> : null}
      {text || (failed && !stored) ? null : (
        <Text style={typography.text}>
          {refreshing || waits ? translate`Checking for FAQ` : translate`No entries at this time.`}
        </Text>
      )}
      {fetched ? <LastUpdated lastUpdated={localizedDate(fetched, lang)} /> : null}
    </ScrollView>
  );
}

function LastUpdated({ lastUpdated }: { lastUpdated: string }) {
  const { typography } = useStyle();
  return <Text style={[typography.small, typography.light]}>{translate`Last Updated: ${lastUpdated}`}</Text>;
}

/** Brings the stored entry up to date, once when the screen opens and whenever the user asks; one at a time. */
function useFaqRefresh(code: string) {
  // Starts as refreshing because the effect below runs only after the first render, which would
  // otherwise claim that there are no entries.
  const [state, setState] = useState({ refreshing: true, failed: false });
  // Blocks a second call at once, whereas the state changes only with the next render.
  const running = useRef(false);
  const refresh = useCallback(async () => {
    if (running.current) return;
    running.current = true;
    // Leaves failed as it was, so the problem stays on screen until a new try has succeeded.
    setState((before) => ({ ...before, refreshing: true }));
    try {
      await getFaqEntry(code);
      setState({ refreshing: false, failed: false });
    } catch (error) {
      console.warn(`The FAQ of card ${code} could not be loaded`, error);
      setState({ refreshing: false, failed: true });
    } finally {
      // Runs after success and failure alike; without it a failed download would block every later
      // try.
      running.current = false;
    }
  }, [code]);
  // The function changes only with the code, so this runs on opening and again for another card.
  // The void keeps the promise from being returned to React, which expects a cleanup function or
  // nothing.
  useEffect(() => void refresh(), [refresh]);
  return { ...state, refresh: () => void refresh() };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: m, gap: s },
  // in line with the texts
  button: { flexDirection: 'row', marginLeft: -s },
});
