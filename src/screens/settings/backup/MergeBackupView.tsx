/*
 * Compares a backup with the records on the device and lets the user pick what to import. The
 * verdicts for campaigns and decks are derived from backupData and stored, while the choices are
 * kept apart and looked up by key. Pressing import runs a chain: startImport asks about campaigns
 * whose home is unknown, checkDecks asks about decks left out, and store writes the result and
 * closes the screen. Either question is skipped when it doesn't apply. The list is one flat array
 * of finished elements, with the sections of each kind in the order of mergeSections.
 */
import { type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import {
  asCopies,
  type CampaignVerdict,
  type MergeStatus,
  mergeCampaigns,
  mergeDecks,
  missesDecks,
  recordsToStore,
} from '@/model/backupMerge';
import { newId } from '@/platform/crypto';
import { useAllInvestigators } from '@/state/cards/cardQueries';
import { useBackupActions, useStoredRecords } from '@/state/settings/backupActions';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useToggles } from '@/ui/hooks/useToggles';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { Paragraph } from '@/ui/text/Paragraph';
import { type MergeItem, MergeRow, MergeSectionHeader, mergeSections } from './mergeRows';

/**
 * Decides two things: which items start out selected, and which sections stay open without a
 * toggle. Items that are unchanged or older than the device's copy start unselected in a folded
 * section.
 */
const chosenByDefault = (status: MergeStatus) => status === 'new' || status === 'update';
/** A choice holds for one verdict: when the device's copy becomes the newer one meanwhile, the user didn't agree to lose it. */
const choiceKey = (item: MergeItem) => `${'campaign' in item ? 'campaign' : 'deck'} ${item.status} ${item.uuid}`;
/**
 * The list's data already consists of elements, so rendering a row means returning it. Defined
 * outside the component, it keeps the same identity between renders.
 */
const asItIs = (row: ReactElement) => row;

/** Shows what a backup would change, and stores what the user chooses of it. */
export function MergeBackupView({ componentId, backupData }: PropsOf<'Settings.MergeBackup'>) {
  const { backgroundStyle } = useStyle();
  const { restoreComplexBackup } = useBackupActions();
  const [alert, showAlert] = useAlertDialog();
  const stored = useStoredRecords();
  // When the stored records change while the screen is open, the verdicts are worked out again,
  // and an item can move to another section.
  const campaigns = useMemo(() => mergeCampaigns(backupData, stored), [backupData, stored]);
  const decks = useMemo(() => mergeDecks(backupData, stored), [backupData, stored]);
  const [cards] = useAllInvestigators();
  const investigators = useMemo(() => new Map(cards.map((card) => [card.code, card])), [cards]);

  const [opened, toggleOpened] = useToggles({});
  // Holds just the switches the user has touched; a missing key means the default for the item's
  // status.
  const [choices, setChoices] = useState<Readonly<Record<string, boolean>>>({});
  // Must keep its identity between renders, or the memo of MergeRow would be useless and each
  // switch would redraw all the rows. The updater form lets it do without choices as a dependency.
  const choose = useCallback(
    (item: MergeItem, chosen: boolean) => setChoices((before) => ({ ...before, [choiceKey(item)]: chosen })),
    [],
  );
  // The ?? matters: a new item that was switched off has false stored, and || would turn it back
  // to the default, true.
  const isChosen = (item: MergeItem) => choices[choiceKey(item)] ?? chosenByDefault(item.status);
  const enabled = campaigns.some(isChosen) || decks.some(isChosen);

  // Replaced at each render, so a button in an open alert reaches the decks and stored records of
  // the latest render through store.current.
  const store = useRef((_chosen: CampaignVerdict[]) => {});
  // the alert's button must not store what was decided before the alert opened
  store.current = (chosen) => {
    // Storing comes first: if it throws, the screen stays open and no message claims success.
    restoreComplexBackup(recordsToStore(chosen, decks.filter(isChosen), stored));
    shell.pop(componentId);
    shell.showOverlay('Toast', { message: translate`The selected data was imported.` });
  };
  /** Where the account may still have a campaign, a second one of the same name would be hidden by it. */
  const startImport = () => {
    // Both the button in the top bar and the one below the list come here, so the check is made
    // once for the two.
    if (!enabled) return;
    const chosen = campaigns.filter(isChosen);
    if (!chosen.some(({ homeUnknown }) => homeUnknown)) return checkDecks(chosen);
    // With three campaigns chosen and one of unknown home, others holds two. Importing copies
    // passes on three, importing without them passes on two. The latter is offered just when
    // another campaign or a chosen deck would remain, since otherwise there would be nothing to
    // import.
    const others = chosen.filter(({ homeUnknown }) => !homeUnknown);
    showAlert(
      translate`Uploaded campaigns`,
      translate`Some of the selected campaigns were uploaded to an account. If the account still has them, sign in to play on there. You can also import them as copies that live on this device only.`,
      [
        {
          text: translate`Import copies`,
          // The copies go through checkDecks as well, so the question about missing decks can
          // follow this one.
          onPress: () =>
            checkDecks([
              ...others,
              ...asCopies(
                chosen.filter(({ homeUnknown }) => homeUnknown),
                newId,
              ),
            ]),
        },
        ...(others.length || decks.some(isChosen)
          ? [{ text: translate`Import without them`, onPress: () => checkDecks(others) }]
          : []),
        { text: translate`Cancel`, style: 'cancel' },
      ],
    );
  };
  // Last step before storing. It looks at the decks that are not chosen, because a campaign may
  // refer to one of them; without such a gap it stores at once.
  const checkDecks = (chosen: CampaignVerdict[]) => {
    const leftOut = decks.filter((deck) => !isChosen(deck));
    if (!missesDecks(chosen, leftOut)) return store.current(chosen);
    showAlert(
      translate`Missing decks`,
      translate`It seems like you have chosen to import a campaign without importing one or more non-VodarozER decks. The campaign can still be imported, however the deck information will be removed.`,
      [
        { text: translate`Import anyway`, onPress: () => store.current(chosen) },
        { text: translate`Cancel`, style: 'cancel' },
      ],
    );
  };
  // Sends the button to the top bar again when enabled changes, so it goes grey as soon as the
  // last item is switched off. Its id is what the press handler below compares with.
  useEffect(() => {
    const text = translate`Import`;
    const rightButtons = [{ id: 'import', text, accessibilityLabel: text, enabled }];
    shell.mergeOptions(componentId, { topBar: { rightButtons } });
  }, [componentId, enabled]);
  useNavigationButtonPressed(({ buttonId }) => buttonId === 'import' && startImport(), componentId);

  const rowsOf = (kind: string, all: readonly MergeItem[]) =>
    mergeSections().flatMap(([status, title]) => {
      const items = all.filter((item) => item.status === status);
      // A status without items gets no header.
      if (!items.length) return [];
      // Serves as React key and as the name of the toggle. The kind is part of it, so that
      // "campaigns stale" and "decks stale" unfold separately.
      const key = `${kind} ${status}`;
      const open = chosenByDefault(status) || !!opened[key];
      // The title counts chosen against all: four new decks with one switched off give "New: (3 /
      // 4)". The count is shown for a folded section too, where the rows are missing.
      return [
        <MergeSectionHeader
          key={key}
          title={`${title} (${items.filter(isChosen).length} / ${items.length})`}
          open={open}
          onToggle={chosenByDefault(status) ? undefined : () => toggleOpened(key)}
        />,
        ...(open ? items : []).map((item) => (
          <MergeRow key={choiceKey(item)} {...{ item, investigators }} chosen={isChosen(item)} onChoose={choose} />
        )),
      ];
    });
  // The two main headers stand even when nothing follows them; Losses then explains an empty
  // backup.
  const rows = [
    <Losses key="losses" count={backupData.unusable} empty={!campaigns.length && !decks.length} />,
    <CardSectionHeader key="campaigns" section={{ title: translate`Campaigns` }} />,
    ...rowsOf('campaigns', campaigns),
    <CardSectionHeader key="decks" section={{ title: translate`Decks` }} />,
    ...rowsOf('decks', decks),
  ];
  const buttons = (
    <View style={styles.box}>
      <DeckButton
        thin
        icon="check-thin"
        title={translate`Import selected data`}
        disabled={!enabled}
        onPress={startImport}
      />
      <DeckButton
        thin
        icon="dismiss"
        color="red_outline"
        title={translate`Cancel`}
        onPress={() => shell.pop(componentId)}
      />
    </View>
  );
  return (
    <View style={[styles.page, backgroundStyle]}>
      <KelmoraLargeList data={rows} renderItem={asItIs} renderFooter={buttons} refreshing={false} noSearch />
      {alert}
    </View>
  );
}

/**
 * Tells what couldn't be used. Damaged records and an empty result are separate messages, and both
 * appear when damage left nothing to import.
 */
function Losses({ count, empty }: { count: number; empty: boolean }) {
  if (!count && !empty) return null;
  const leftOut = translatePlural(
    pluralMessageId`${count} record of this backup is damaged and was left out.`,
    `${count} records of this backup are damaged and were left out.`,
    count,
  );
  return (
    <View style={styles.box}>
      {count ? <Paragraph>{leftOut}</Paragraph> : null}
      {empty ? (
        <Paragraph>{translate`This backup holds no campaigns or decks to import. Try another one.`}</Paragraph>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, box: { padding: s, gap: s } });
