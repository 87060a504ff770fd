/*
 * Puts together the screen of one loaded deck: its card list, the menu drawer, the round button
 * with its items, the footer used while editing, and the dialogs. What is unfolded and the save
 * state come in through the props, while the taboo picker's state and the room kept for the
 * problem banner live here. The menu rows arrive from deckMenu as plain action names, and a record
 * in this component maps each name to a function. Functions that lead to another screen come from
 * useDeckOpeners and shut whatever is unfolded by themselves; several others are wrapped here to
 * do the same.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreLoadedDeckNavFooter } from '@/components/decks/DeckNavFooter';
import { DeckProblemBanner, useBannerSpace } from '@/components/decks/DeckProblemRow';
import { useAdjustXpDialog } from '@/components/decks/useAdjustXpDialog';
import type { ParsedDeckResults } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { Deck, OpenDeckEdits } from '@/model/deck';
import { openInBrowser } from '@/platform/links';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useTabooSet } from '@/state/cards/tabooSets';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { reportThrown } from '@/state/failures';
import { useLanguage } from '@/state/settings/LanguageContext';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { useFocusGroup } from '@/ui/focus/useFocusGroup';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { knownFaction } from '@/ui/style/theme';
import { useCopyAction } from '@/ui/toast/useCopyAction';
import { useShowDrawWeakness } from '../shared/useShowDrawWeakness';
import { DeckButtons } from './DeckButtons';
import { DeckFab, type FabItem } from './DeckFab';
import { DeckMenuDrawer } from './DeckMenuDrawer';
import { DeckViewTab } from './DeckViewTab';
import { type DeckMenuAction, deckMenu, formatTabooStart } from './deckMenu';
import { useCopyDeckDialog } from './useCopyDeckDialog';
import { useDeckCards } from './useDeckCards';
import { useDeckOpeners } from './useDeckOpeners';
import type { useSaveDialog } from './useSaveDialog';
import { useTagsDialog } from './useTagsDialog';

interface LoadedDeckProps extends PropsOf<'Deck'> {
  parsedDeckObj: ParsedDeckResults;
  deck: Deck;
  deckEdits: OpenDeckEdits;
  parsedDeck: ParsedDeck;
  save: ReturnType<typeof useSaveDialog>;
  /**
   * Both questions are asked only after the menu has shut, as the menu actions wrap them in
   * closing.
   */
  askToDelete: () => void;
  askToUpload: () => void;
  showAlert: ShowAlert;
  /**
   * One value stands for both overlays, so unfolding the menu folds the round button's items and
   * the other way round.
   */
  unfolded: Unfolded;
  setUnfolded: (unfolded: Unfolded) => void;
}

/** What lies open over the deck: its menu, or the items of the round button. */
export type Unfolded = 'menu' | 'actions' | undefined;

/** A deck with its cards, and everything that can be done with it. */
export function LoadedDeck(props: LoadedDeckProps) {
  const { componentId, id, campaignId, parsedDeckObj, deck, deckEdits, parsedDeck, save, unfolded, setUnfolded } =
    props;
  const { editable, tabooSetId, visible } = parsedDeckObj;
  const { mode, hasPendingEdits } = save;
  const { colors } = useStyle();
  const { lang, vodarozErDomain } = useLanguage();
  const { updateDeckEdits } = useDeckEditActions();
  const cards = useDeckCards(parsedDeckObj);
  const tabooSet = useTabooSet(tabooSetId);
  // False without a campaign, and also while the campaign isn't there yet. When true, DeckButtons
  // gets no upgrade handler.
  const guided = !!useCampaign(campaignId)?.guided;

  // Counted, as the picker doesn't tell when it was closed without a choice.
  const [taboo, setTaboo] = useState({ request: 0, open: false });
  // Keeps the count when it closes the picker, so the next request still gets a new number: after
  // request 1 is hidden, the menu asks with 2. The updater form needs no outside value, so this
  // function can stay the same for the life of the screen.
  const hideTabooPicker = useCallback(() => setTaboo(({ request }) => ({ request, open: false })), []);
  const close = useCallback(() => setUnfolded(undefined), [setUnfolded]);

  // A local deck may have no id, which would make this link useless. It does no harm, because
  // deckMenu offers the rows for the link and for the copied id only when the deck isn't local.
  const link = `${vodarozErDomain}/deck/view/${deck.id}`;
  const copyId = useCopyAction(`${deck.id}`, translate`Deck id copied!`);
  const copyLink = useCopyAction(link, translate`Link to deck copied!`);
  // Wraps an action so that the overlay folds before the action runs. The functions from
  // useDeckOpeners aren't wrapped with it, because they call close themselves.
  const closing = (action: () => void) => () => {
    close();
    action();
  };
  const [tagsDialog, tags, showTags] = useTagsDialog({ deck, deckEdits, editable });
  const [xpDialog, showXpDialog] = useAdjustXpDialog(parsedDeckObj);
  // Starts from the pending name, or from the stored one when there is no pending name or it is
  // empty. A new name goes into the edits only; the stored deck isn't touched here.
  const [nameDialog, showNameDialog] = useSimpleTextDialog({
    title: translate`Deck name`,
    value: deckEdits.nameChange || deck.name,
    onValueChange: (nameChange) => updateDeckEdits(id, { nameChange }),
  });
  const { cardsByName } = cards;
  const { showAlert } = props;
  const showDrawWeakness = useShowDrawWeakness({ componentId, id, campaignId, parsedDeckObj, showAlert });
  const openers = useDeckOpeners({
    componentId,
    id,
    campaignId,
    deck,
    deckEdits,
    parsedDeck,
    cardsByName,
    close,
    showAlert,
    showDrawWeakness,
  });
  const { editors, showUpgrade } = openers;
  const [copyDialog, showCopyDialog] = useCopyDeckDialog(deck);
  // Used by the button row and by the round button's Edit item. Closing first matters for the
  // latter, whose items would otherwise stay unfolded over the deck being edited.
  const edit = () => {
    close();
    updateDeckEdits(id, { mode: 'edit' });
  };

  // The Record type makes the compiler ask for a function here as soon as a name is added to
  // DeckMenuAction.
  const menuActions: Record<DeckMenuAction, () => void> = {
    rename: showNameDialog,
    // Raising the count makes every choice a change, even when open is still true from the last
    // time. With open alone, a second choice would set true over true and the picker would notice
    // nothing.
    taboo: () => {
      close();
      setTaboo(({ request }) => ({ request: request + 1, open: true }));
    },
    tags: closing(showTags),
    notes: openers.showNotes,
    charts: openers.showCharts,
    drawSimulator: openers.showDrawSimulator,
    checklist: openers.showChecklist,
    // The editors are looked up at the press because they can be undefined, and then the press
    // does nothing. An upgraded deck has no showDraftCards, for example, and deckMenu leaves out
    // its draft row by the same test.
    editCards: () => editors.showEditCards?.(),
    editSpecial: () => editors.showEditSpecial?.(),
    draft: () => editors.showDraftCards?.(),
    adjustXp: showXpDialog,
    upgrade: showUpgrade,
    history: openers.showDeckHistory,
    clone: closing(showCopyDialog),
    upload: closing(props.askToUpload),
    // Nothing waits for this promise, so a failure to open the browser is reported here; otherwise
    // the rejection would go unhandled.
    viewOnWebsite: () => void openInBrowser(link).catch(reportThrown),
    copyId: closing(copyId),
    copyLink: closing(copyLink),
    delete: closing(props.askToDelete),
  };
  // The same button opens and shuts the menu. Pressed while the round button's items are unfolded,
  // it replaces them with the menu.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'menu') setUnfolded(unfolded === 'menu' ? undefined : 'menu');
  }, componentId);

  const viewing = mode === 'view';
  const [bannerSpace, onBannerLayout] = useBannerSpace();
  // These two are offered in any mode, and the pushes below need an editable deck. An editable
  // first version in view mode ends up with draw, chart, upgrade, draft, addcard and edit, in this
  // order; outside view mode upgrade and edit drop out.
  const items: FabItem[] = [
    { icon: 'draw', title: translate`Draw simulator`, onPress: openers.showDrawSimulator },
    { icon: 'chart', title: translate`Charts`, onPress: openers.showCharts },
  ];
  if (editable && viewing) {
    items.push({ icon: 'upgrade', title: translate`Upgrade with XP`, onPress: showUpgrade });
  }
  if (editable && editors.showDraftCards) {
    items.push({ icon: 'draft', title: translate`Draft cards`, onPress: editors.showDraftCards });
  }
  if (editable && editors.showEditCards) {
    items.push({ icon: 'addcard', title: translate`Add cards`, onPress: editors.showEditCards });
  }
  if (editable && viewing) items.push({ icon: 'edit', title: translate`Edit`, onPress: edit });
  // Colours the items at all times, but the round button itself only in view mode and while it is
  // folded.
  const faction = colors.faction[knownFaction(parsedDeck.investigator.faction_code)].background;
  // One problem is shown at a time: extraProblem counts only when problem is missing.
  const problem = parsedDeck.problem ?? parsedDeck.extraProblem;
  // The banner's room stays until editing ends. A page at its top can't scroll to make up for it, so the next card's
  // counter would slide under the finger.
  const [keepsRoom, setKeepsRoom] = useState(false);
  // Turns true with the first problem outside view mode and then feeds itself through keepsRoom. A
  // problem that appears and is then solved gives true, then still true, and going back to view
  // mode gives false, so the next round of editing starts without the room.
  const hasRoom = !viewing && (keepsRoom || !!problem);
  // React allows a component to set its own state while rendering, and renders it again at once.
  // The comparison is what ends this: after one extra pass both values agree. Without it the
  // component would render in an endless loop.
  if (hasRoom !== keepsRoom) setKeepsRoom(hasRoom);

  // The drawer wraps the list, the banner and a layer that fills the whole area. The layer's
  // box-none setting lets touches pass through its empty parts, so the list below still scrolls
  // while the footer and the round button on the layer can be pressed. The dialogs stand beside
  // the drawer and not inside it.
  return (
    <>
      <DeckMenuDrawer
        open={unfolded === 'menu'}
        setOpen={(open) => setUnfolded(open ? 'menu' : undefined)}
        groups={deckMenu({
          deck,
          parsedDeck,
          deckEdits,
          editable,
          hasPendingEdits,
          tags,
          tabooStart: tabooSet && formatTabooStart(tabooSet.date_start, lang),
        })}
        onPress={(action) => menuActions[action]()}
      >
        <DeckViewTab
          {...cards}
          componentId={componentId}
          deckId={id}
          campaignId={campaignId}
          deck={deck}
          parsedDeck={parsedDeck}
          deckEdits={deckEdits}
          mode={mode}
          editable={editable}
          visible={visible}
          problem={problem}
          tabooSetId={tabooSetId}
          topSpace={hasRoom ? bannerSpace : 0}
          tabooRequest={taboo.request}
          tabooOpen={taboo.open}
          hideTabooPicker={hideTabooPicker}
          editors={editors}
          showDeckHistory={openers.showDeckHistory}
          showXpAdjustmentDialog={showXpDialog}
          buttons={
            editable && viewing ? (
              <DeckButtons parsedDeck={parsedDeck} onEdit={edit} onUpgrade={guided ? undefined : showUpgrade} />
            ) : null
          }
        />
        {viewing || !problem ? null : <DeckProblemBanner problem={problem} onLayout={onBannerLayout} />}
        <View {...useFocusGroup()} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
          {viewing ? null : (
            <PreLoadedDeckNavFooter parsedDeckObj={parsedDeckObj} control="fab" onPress={save.saveEdits} />
          )}
          {items.length ? (
            <DeckFab
              items={items}
              expanded={unfolded === 'actions'}
              setExpanded={(expanded) => setUnfolded(expanded ? 'actions' : undefined)}
              color={viewing && unfolded !== 'actions' ? faction : colors.D10}
              itemColor={faction}
            />
          ) : null}
        </View>
      </DeckMenuDrawer>
      {nameDialog}
      {xpDialog}
      {tagsDialog}
      {copyDialog}
    </>
  );
}
