/*
 * Runs the dialog that clones a deck, in which the user sets a name, a version and whether the new
 * deck is local. The hook holds the state of the form and hands it to CopyDeckForm, which gets its
 * choices from useVersionsToCopy. Confirming saves the clone, opens it and lets the dialog close,
 * while a failure keeps the dialog or brings it back with the error. The form must be opened
 * through the returned function, which clears what was left from the last time.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { View } from 'react-native';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { freshEdits } from '@/deck/edits';
import type { ParsedDeck } from '@/deck/parse';
import { type Deck, getDeckId } from '@/model/deck';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useDeck, useDeckActions, useDeckEnds } from '@/state/decks/decks';
import { failureText } from '@/state/failures';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import { useDialog } from '@/ui/dialogs/useDialog';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';
import { AlertText } from '@/ui/text/AlertText';
import { type DeckHome, DeckHomeSwitch, useDeckHome } from '../shared/DeckHome';
import { useParsedVersions } from '../shared/useParsedVersions';
import { hasFanMadeCards } from '../shared/website';

/** Makes a new deck from one version of a deck, and opens it. */
export function useCopyDeckDialog(deck: Deck): [dialog: ReactNode, showDialog: () => void] {
  const { colors } = useStyle();
  const { saveClonedDeck } = useDeckActions();
  // Needed to open the new deck once it is saved. A deck without a taboo list asks with 0.
  const [investigator] = useSingleCard(deck.investigator_code, 'player', deck.taboo_id ?? 0);
  const [name, setName] = useState('');
  // Undefined after the user has switched the chosen version off, which disables the confirm
  // button.
  const [source, setSource] = useState<Deck | undefined>(deck);
  const [error, setError] = useState<string>();
  const [saving, setSaving] = useState(false);
  // With no version chosen the deck itself is checked for fan-made cards, so there is an answer at
  // any time.
  const home = useDeckHome(!deck.local, hasFanMadeCards(source ?? deck));

  /** Answers true when the dialog must stay open. */
  const copy = async (): Promise<boolean> => {
    // The button is already disabled without a source, but the investigator may still be loading.
    // The dialog then stays open and nothing is saved.
    if (!source || !investigator) return true;
    setError(undefined);
    setSaving(true);
    try {
      // An empty name is replaced by the translated "New Deck". The version that was picked is
      // what gets cloned, which needn't be the deck on the screen.
      const created = await saveClonedDeck(source, name || translate`New Deck`, home.local);
      // the copy belongs to no campaign yet
      showDeckModal(getDeckId(created), created, undefined, colors, investigator);
      return false;
    } catch (failure) {
      // The showDialog called below is the plain one from useDialog and not the function this hook
      // returns, so the name, the version and this error survive. The returned function would
      // clear all three.
      setError(failureText(failure));
      // it may have been closed while it waited
      showDialog();
      return true;
    } finally {
      // Runs after success and failure alike, so the spinner can't stay behind.
      setSaving(false);
    }
  };
  // The answer of copy decides whether the dialog stays open after confirming. The form gives way
  // to a spinner only while a deck that isn't local is being saved; for a local one it stays in
  // place.
  const { dialog, showDialog } = useDialog({
    title: translate`Clone deck`,
    avoidKeyboard: true,
    maxHeightPercent: 0.7,
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Clone deck`, disabled: !source, onPress: copy },
    content:
      saving && !home.local ? (
        <>
          <NewDialog.SectionHeader text={translate`Saving`} />
          <LoadingSpinner large inline />
        </>
      ) : (
        <CopyDeckForm
          deck={deck}
          name={name}
          setName={setName}
          source={source}
          setSource={setSource}
          home={home}
          error={error}
        />
      ),
  });
  return [
    dialog,
    () => {
      // The state belongs to the hook and outlives a closed dialog, so an old name or error would
      // otherwise show up again.
      setName('');
      // The initial state took the deck of the first render; this takes the present one.
      setSource(deck);
      setError(undefined);
      showDialog();
    },
  ];
}

interface CopyDeckFormProps {
  deck: Deck;
  name: string;
  setName: (name: string) => void;
  /** The version to copy. */
  source: Deck | undefined;
  /**
   * Called with undefined to choose no version at all.
   */
  setSource: (source: Deck | undefined) => void;
  home: DeckHome;
  error: string | undefined;
}

function CopyDeckForm({ deck, name, setName, source, setSource, home, error }: CopyDeckFormProps) {
  const { typography } = useStyle();
  const versions = useVersionsToCopy(deck);
  // The versions are listed only when there is more than one to choose from. Their switches share
  // a single source, so turning one on turns the others off, and pressing the chosen one again
  // leaves none. A version counts as chosen only if it is the very same object as the source, not
  // just an equal one.
  return (
    <>
      {/* at the top: the form may be longer than the dialog */}
      {error ? <AlertText style={[typography.text, typography.center, typography.error]}>{error}</AlertText> : null}
      <NewDialog.SectionHeader
        text={translate`Make a copy of a deck so that you can use it in a different campaign or choose different upgrades.`}
      />
      <NewDialog.ContentLine hideIcon text={translate`New Name`} control={null} />
      <NewDialog.TextInput
        value={name}
        onChangeText={setName}
        placeholder={translate`Required`}
        returnKeyType="done"
        paddingBottom={s}
      />
      {versions.length > 1 ? (
        <View>
          <NewDialog.SectionHeader text={translate`Version to copy`} />
          {versions.map(({ label, version }) => (
            <SwitchLabel key={label} onPress={() => setSource(source === version ? undefined : version)}>
              <NewDialog.ContentLine
                hideIcon
                paddingBottom={s}
                text={label}
                control={
                  <KelmoraSwitch
                    accessibilityLabel={label}
                    value={source === version}
                    onValueChange={(on) => setSource(on ? version : undefined)}
                  />
                }
              />
            </SwitchLabel>
          ))}
        </View>
      ) : null}
      <NewDialog.SectionHeader text={translate`Deck Type`} />
      <DeckHomeSwitch home={home} icon="vodarozer" />
    </>
  );
}

/** The first version of the deck, the deck itself and its latest version, each once. */
function useVersionsToCopy(deck: Deck): { label: string; version: Deck }[] {
  const id = getDeckId(deck);
  const current = useDeck(id);
  const [first, latest] = useDeckEnds(id);
  // Memoized because freshEdits is called for each version, which would otherwise give a new list
  // at every render. A version that isn't there yet is left out.
  const stored = useMemo(
    () =>
      [first, current, latest].flatMap((version) =>
        version ? { version, edits: freshEdits(version.deck, false) } : [],
      ),
    [first, current, latest],
  );
  // Empty until the versions are parsed, and the form then shows no choice. All versions are
  // parsed with the taboo list of the deck on the screen, not with their own.
  const [parsed = []] = useParsedVersions(stored, deck.taboo_id ?? 0);
  // The order of the tests matters: when the first and the latest version are the same deck, it is
  // labelled as the base version.
  const label = ({ deck: version, experience }: ParsedDeck) => {
    if (version === first?.deck) return translate`Base Version\n${experience} XP`;
    if (version === latest?.deck) return translate`Latest Version ${version?.version ?? ''}\n${experience} XP`;
    return translate`Current Version ${version?.version ?? ''}\n${experience} XP`;
  };
  return parsed.flatMap((parsedDeck) =>
    parsedDeck.deck ? { label: label(parsedDeck), version: parsedDeck.deck } : [],
  );
}
