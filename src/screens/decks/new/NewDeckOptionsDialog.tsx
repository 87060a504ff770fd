/*
 * Collects the choices for a new deck and creates it. useNewDeck holds the choices and derives the
 * values to save; useRandomDeck writes its draw back into it, so a generated deck is saved in the
 * same way as a chosen one. Creating saves the deck locally or on the website, tells the caller if
 * it asked for that, and opens the deck. The controls scroll beneath a fixed footer whose buttons
 * depend on the mode and on whether a deck has been generated.
 */
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { custom } from '@/model/cardAccessors';
import { getDeckId } from '@/model/deck';
import { BAD_ACCESS_TOKEN, failedWith } from '@/model/websiteErrors';
import { useDeckActions } from '@/state/decks/decks';
import { failureText } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useComponentDidDisappear } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { DeckHomeSwitch, useDeckHome } from '../shared/DeckHome';
import { DeckMetadataControls } from '../shared/DeckMetadataControls';
import { InvestigatorSummaryBlock } from '../shared/InvestigatorSummaryBlock';
import { hasFanMadeCards, isFanMade } from '../shared/website';
import { GeneratedCards } from './GeneratedCards';
import { RequiredCards } from './RequiredCards';
import { type NewDeck, type SpecialDeckMode, useNewDeck } from './useNewDeck';
import { useRandomDeck } from './useRandomDeck';

/** The second step to a new deck: its name, and what it starts with. */
export function NewDeckOptionsDialog(props: PropsOf<'Deck.NewOptions'>) {
  const { componentId, investigatorId, campaignId, onCreateDeck } = props;
  const { backgroundStyle, colors, fontScale, shadow } = useStyle();
  const newDeck = useNewDeck(investigatorId);
  const { mode, investigator, parallels, front, back, tabooSetId, meta, generated, values } = newDeck;
  const [alertDialog, showAlert] = useAlertDialog();
  // Enabled in chaos mode only. It reads meta and also writes to it through addMeta, while the
  // drawn slots go to setGenerated, which is what makes the generated deck appear below.
  const random = useRandomDeck({
    investigatorCode: investigatorId,
    meta,
    tabooSetId,
    enabled: mode === 'chaos',
    setMeta: newDeck.addMeta,
    setSlots: newDeck.setGenerated,
    setError: (error) => showAlert(translate`Unable to generate deck`, error),
  });

  const { saveNewDeck } = useDeckActions();
  // A ref and not state, because the disappear handler and the next press must see the new value
  // at once, without waiting for a render.
  const created = useRef(false);
  const fanMade = hasFanMadeCards({ investigator_code: investigatorId, slots: newDeck.slots });
  // Until the investigator has loaded, only the fan-made test counts; a custom investigator adds
  // to it afterwards.
  const home = useDeckHome(true, fanMade || (!!investigator && custom(investigator)));
  const [waiting, setWaiting] = useState(false);
  const create = async () => {
    // Without values there is nothing to save yet. The other two conditions stop a second press
    // from making another deck once one has been created here or while the website is still
    // answering.
    if (!values || created.current || waiting) return;
    Keyboard.dismiss();
    // Only a save to the website shows the large spinner; a local one leaves the form in view.
    setWaiting(!home.local);
    try {
      const deck = await saveNewDeck(values, home.local);
      // Set before the deck opens, since opening it can make this screen disappear and the handler
      // below reads the flag. With onCreateDeck it stays false, which leaves closing this screen
      // to the caller.
      created.current = !onCreateDeck;
      onCreateDeck?.(deck);
      showDeckModal(getDeckId(deck), deck, campaignId, colors, investigator);
    } catch (error) {
      // that one had its own alert
      if (!failedWith(error, BAD_ACCESS_TOKEN)) showAlert(translate`Error`, failureText(error));
    } finally {
      // Also brings the form back after a failure. The alert is rendered as part of the form, so
      // it can't be seen while the spinner stands in its place.
      setWaiting(false);
    }
  };
  const pressCreate = usePressCallback(() => void create());
  // Whoever leaves the new deck wants to see the others, not this form again.
  useComponentDidDisappear(() => {
    if (created.current) shell.dismissModal(componentId);
  }, componentId);

  // The early returns have to stay below all hooks, because React needs the same hooks in the same
  // order on each render.
  if (!investigator || !parallels) return null;
  if (waiting) return <LoadingSpinner large />;
  // In chaos mode the main button generates until there is a deck, and creates from then on, with
  // generating again moved to a row of its own. Outside the starter mode, creating also needs at
  // least one wanted set of required cards.
  const mayCreate = mode !== 'chaos' || !!generated;
  // One row of buttons, or two once a deck is generated. At a font scale of 1 that makes m + s +
  // 54 or m + 2 * s + 108. The scrolled content gets this height plus m as bottom padding, because
  // the footer lies over it and would cover its end.
  const footerHeight = m + (s + 54 * fontScale) * (generated ? 2 : 1);
  return (
    <View style={[styles.screen, backgroundStyle]}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: footerHeight + m }]}>
        <InvestigatorSummaryBlock
          investigator={front ?? investigator}
          investigatorBack={back}
          tabooSetId={tabooSetId}
        />
        <DeckMetadataControls
          investigatorCode={investigatorId}
          parallelInvestigators={parallels}
          editable={mode !== 'starter' && !random.generating}
          meta={meta}
          setMeta={newDeck.setMeta}
          setParallel={newDeck.setParallel}
          tabooSetId={tabooSetId}
          setTabooSet={newDeck.setTabooSet}
          showTaboo
          hasPreviousDeck={false}
          firstElement={(last) => <NameAndMode newDeck={newDeck} last={last} />}
        />
        {generated && back ? (
          <GeneratedCards componentId={componentId} newDeck={newDeck} back={back} cards={random.cards} />
        ) : null}
        {mode === 'starter' ? null : (
          <RequiredCards componentId={componentId} newDeck={newDeck} investigator={investigator} />
        )}
        {isFanMade(investigatorId) ? null : (
          <View style={styles.home}>
            <DeckHomeSwitch home={home} icon="world" signedOutTitle={translate`Sign in to VodarozER`} />
          </View>
        )}
      </ScrollView>
      <View style={[styles.footer, backgroundStyle, shadow.large, { height: footerHeight }]}>
        {generated ? (
          <View style={styles.buttons}>
            <DeckButton
              title={translate`Re-generate deck`}
              icon="card-outline"
              color="red_outline"
              loading={random.loading || random.generating}
              onPress={random.generate}
            />
          </View>
        ) : null}
        <View style={styles.buttons}>
          <DeckButton
            title={translate`Cancel`}
            icon="dismiss"
            color="red"
            onPress={() => shell.pop(componentId)}
            rightMargin={s}
          />
          {mayCreate ? (
            <DeckButton
              title={translate`Create deck`}
              icon="plus-button"
              disabled={!values || (mode !== 'starter' && !newDeck.wantedSets.some(Boolean))}
              onPress={pressCreate}
            />
          ) : (
            <DeckButton
              title={translate`Generate deck`}
              icon="card-outline"
              loading={random.loading || random.generating}
              onPress={random.generate}
            />
          )}
        </View>
      </View>
      {alertDialog}
    </View>
  );
}

/**
 * There is no default case, so under strict type checking a new mode without a label is a compile
 * error.
 */
function specialDeckModeLabel(mode: SpecialDeckMode): string {
  switch (mode) {
    case 'none':
      return translate`None`;
    case 'starter':
      return translate`Starter deck`;
    case 'chaos':
      return translate`Ultimatum of Chaos`;
  }
}

/**
 * The first two rows of the metadata controls. The last prop comes from those controls, which know
 * whether further rows follow. The name row shows the name in effect, while its dialog edits only
 * the custom one.
 */
function NameAndMode({ newDeck, last }: { newDeck: NewDeck; last: boolean }) {
  const { mode, setMode, hasStarterDeck, name, customName, setName } = newDeck;
  const [nameDialog, showNameDialog] = useSimpleTextDialog({
    title: translate`Name`,
    value: customName,
    placeholder: translate`Enter a name for this deck.`,
    onValueChange: setName,
  });
  const choice = (value: SpecialDeckMode, description: string) => ({
    value,
    title: specialDeckModeLabel(value),
    description,
  });
  // The starter choice is offered only to investigators that have such a deck; the other two are
  // always there.
  const [modeDialog, showModeDialog] = usePickerDialog({
    title: translate`Special deck`,
    items: [
      choice('none', translate`An empty deck.`),
      ...(hasStarterDeck ? [choice('starter', translate`Suggested starter deck for this investigator.`)] : []),
      choice('chaos', translate`A fully randomized deck.`),
    ],
    selectedValue: mode,
    onValueChange: setMode,
  });
  return (
    <>
      <DeckPickerStyleButton
        icon="name"
        title={translate`Name`}
        valueLabel={name}
        editable
        onPress={showNameDialog}
        first
      />
      <DeckPickerStyleButton
        icon="card-outline"
        title={translate`Special deck`}
        valueLabel={specialDeckModeLabel(mode)}
        editable
        onPress={showModeDialog}
        last={last}
      />
      {nameDialog}
      {modeDialog}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { width: '100%', padding: s },
  home: { padding: s },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    gap: s,
    paddingHorizontal: s,
  },
  buttons: { flexDirection: 'row', width: '100%' },
});
