/*
 * Turns a parsed deck into the list of card rows that deck screens show, together with the number
 * of bonded cards. The bonded cards are collected first, then `deckBlocks` arranges everything
 * into blocks, sections and entries, and `DeckBlocks` draws these with headers, rows and footers.
 * Which buttons and row controls appear follows from the openers passed in, from `editable` and
 * from `mode`. A pressed row is looked up in the same blocks again, so the cards to swipe through
 * come in the order of the list. Much here is compared by identity, so callers and helpers have to
 * keep unchanged objects and functions the same.
 */
import { Fragment, memo, type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import type { CardRowControl } from '@/components/cardList/controls/ControlComponent';
import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { DeckSectionBlock } from '@/components/decks/DeckSectionBlock';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { RoundedFooterDoubleButton } from '@/components/factions/RoundedFooterDoubleButton';
import { showCard, showCardSwipe } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import type { DeckCardRow } from '@/deck/cardRows';
import type { ParsedDeck } from '@/deck/parse';
import type { Card, CardsMap } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { collectionDeckLimit } from '@/model/collection';
import { withCustomizations } from '@/model/customizations';
import type { DeckMeta, DeckMode } from '@/model/deck';
import { usePacksInCollection } from '@/state/cards/packs';
import type { DeckSlotMode } from '@/state/decks/deckEdits';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { useSame } from '@/state/useSame';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import type { ComponentId } from '@/ui/navigation/screens';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import {
  type CardsByName,
  type CollectionRecord,
  collectBonded,
  type DeckCardBlock,
  type DeckCardEntry,
  type DeckCardSection,
  type DeckEditor,
  deckBlocks,
} from './deckBlocks';

/** What opens the screens that change a deck. Without an opener its button is absent. Keep them the same functions. */
export interface DeckEditOpeners {
  showEditCards?: () => void;
  showEditSpecial?: () => void;
  showEditExtra?: () => void;
  showEditSide?: () => void;
  showDraftCards?: () => void;
  showDraftExtraCards?: () => void;
  /** `alwaysReplace`: the drawn weakness takes the place of the placeholder. */
  showDrawWeakness?: (alwaysReplace: boolean) => void;
  showCardUpgradeDialog?: (card: Card, mode?: 'extra') => void;
}

interface ParsedDeckProps extends DeckEditOpeners {
  componentId: ComponentId;
  tabooSetId?: number;
  /**
   * While this is absent the list is a spinner.
   */
  parsedDeck?: ParsedDeck;
  /** Every card that the list may show. */
  cards: CardsMap;
  cardsByName?: CardsByName;
  /** By English name: the cards that are bonded to it. */
  bondedCardsByName?: CardsByName;
  mode: DeckMode;
  editable: boolean;
  /**
   * While false, the blocks are not arranged anew and the last ones stay in use.
   */
  visible: boolean;
  meta: DeckMeta;
  /** Cards of the investigator that the deck doesn't hold. */
  requiredCards?: DeckCardRow[];
}

/** The cards of a deck in blocks, and how many more come into play with them. */
export function useParsedDeckComponent(props: ParsedDeckProps): [list: ReactNode, bondedCardCount: number] {
  const { parsedDeck, cards, cardsByName, bondedCardsByName, meta, requiredCards, editable, visible } = props;
  // The blocks depend on whether a draft can be opened, not on the function itself, so a boolean
  // goes into the memo.
  const mayDraft = !!props.showDraftCards;
  const collection = useCollectionRecord();
  const [splashShown, setSplashShown] = useState(false);
  const bonded = useMemo(
    () => collectBonded(parsedDeck?.slots, parsedDeck?.investigatorBack, cards, bondedCardsByName),
    [parsedDeck, cards, bondedCardsByName],
  );
  // The blocks of the last render. They are undefined until a deck has been arranged once, so a
  // list that starts out hidden shows the spinner.
  const shown = useRef<DeckCardBlock[]>(undefined);
  // A change to the deck while the list is hidden still reruns this, but then it just hands back
  // the earlier blocks. When `visible` turns true, it runs again with the inputs of that moment
  // and catches up.
  const blocks = useMemo(
    () =>
      parsedDeck && visible
        ? deckBlocks({
            parsedDeck,
            cards,
            cardsByName,
            bonded,
            meta,
            requiredCards,
            editable,
            collection,
            splashShown,
            mayDraft,
          })
        : shown.current,
    [parsedDeck, visible, cards, cardsByName, bonded, meta, requiredCards, editable, collection, splashShown, mayDraft],
  );
  // Has to come after the memo, which reads the blocks of the render before.
  shown.current = blocks;
  // The updater form needs no dependency on `splashShown`, so the function stays the same for the
  // memoised `DeckBlocks`.
  const toggleSplash = useCallback(() => setSplashShown((now) => !now), []);

  // `parsedDeck` is passed again after the spread because here it is known to be present, which
  // `DeckBlocksProps` demands.
  const list =
    parsedDeck && blocks ? (
      <DeckBlocks
        {...props}
        parsedDeck={parsedDeck}
        blocks={blocks}
        collection={collection}
        toggleSplash={toggleSplash}
      />
    ) : (
      <KelmoraLoadingSpinner autoPlay loop />
    );
  return [list, bonded.total];
}

/**
 * Bundles the settings into one memoised object. A new object in each render would make the memo
 * of the blocks run each time, and `DeckBlocks` with it.
 */
function useCollectionRecord(): CollectionRecord {
  const inCollection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  const showCustomContent = useSettingValue('custom_content');
  return useMemo(
    () => ({ inCollection, ignoreCollection, showCustomContent }),
    [inCollection, ignoreCollection, showCustomContent],
  );
}

interface DeckBlocksProps extends ParsedDeckProps {
  parsedDeck: ParsedDeck;
  blocks: DeckCardBlock[];
  collection: CollectionRecord;
  toggleSplash: () => void;
}

/**
 * `memo` compares the props one by one, so a single opener that is made anew in each render is
 * enough to draw the whole list again.
 */
const DeckBlocks = memo(function DeckBlocks(props: DeckBlocksProps) {
  const { parsedDeck, cards, blocks, editable } = props;
  const openCard = useOpenCard(props);
  const controlFor = useControls(props);
  const { listSeperator: listSeparator } = useLanguage();
  const customized = useMemo(
    () => (code: string, card: Card) => withCustomizations(card, listSeparator, parsedDeck.customizations[code]),
    [listSeparator, parsedDeck],
  );

  // An entry is known by its index, as key and as the id that `openCard` receives. The card code
  // wouldn't do, since one card can be listed under more than one mode.
  const row = (entry: DeckCardEntry, last: boolean) => {
    // A card that isn't read yet gives no row; the loading row at the end of the block stands in
    // for it.
    const card = cards[entry.id];
    return card ? (
      <CardSearchResult
        key={entry.index}
        id={`${entry.index}`}
        card={customized(entry.id, card)}
        invalid={entry.invalid}
        faded={!entry.quantity}
        noBorder={last}
        onPressId={openCard}
        control={controlFor(entry, card)}
      />
    ) : null;
  };
  return blocks.map((block) => {
    // One absent card is enough for the loading row. That row then ends the block, so the last
    // card keeps its border: in a final section of three cards, the one at i = 2 loses it only
    // when nothing is loading.
    const loading = block.sections.some((section) => section.cards.some(({ id }) => !cards[id]));
    // Without `splash` the block gets no toggle and can't be collapsed.
    const { splash, editor } = block;
    return (
      <DeckSectionBlock
        key={block.title}
        faction={factionCode(parsedDeck.investigator)}
        title={block.title}
        onTitlePress={editable && editor ? openers(props, editor).edit : undefined}
        footerButton={editable ? <BlockFooter block={block} openers={props} /> : undefined}
        collapsed={splash === 'hidden'}
        toggleCollapsed={splash && props.toggleSplash}
        collapsedText={splash === 'hidden' ? translate`Show splash cards` : translate`Hide splash cards`}
      >
        {block.sections.map((section) => (
          <Fragment key={section.id}>
            <SectionHeader section={section} />
            {section.cards.map((entry, i) => row(entry, !!section.last && !loading && i === section.cards.length - 1))}
          </Fragment>
        ))}
        {loading ? <LoadingCardSearchResult noBorder /> : null}
      </DeckSectionBlock>
    );
  });
});

/**
 * Maps the editor of a block to the screens that change it. Special and side cards have no draft,
 * and an opener that the caller left out comes back as undefined.
 */
const openers = (props: DeckEditOpeners, editor: DeckEditor): { edit?: () => void; draft?: () => void } => {
  switch (editor) {
    case 'cards':
      return { edit: props.showEditCards, draft: props.showDraftCards };
    case 'special':
      return { edit: props.showEditSpecial };
    case 'extra':
      return { edit: props.showEditExtra, draft: props.showDraftExtraCards };
    case 'side':
      return { edit: props.showEditSide };
  }
};

function BlockFooter({
  block: { editor, footer },
  openers: props,
}: {
  block: DeckCardBlock;
  openers: DeckEditOpeners;
}) {
  // Both are needed: `editor` says which screens to open, `footer` which buttons are wanted.
  if (!editor || !footer) return null;
  const { edit, draft } = openers(props, editor);
  // Without a way to edit there is no footer at all, even if a draft could be opened.
  if (!edit) return null;
  const title = translate`Add cards`;
  // Two buttons need both the wish of the block and an opener for the draft; otherwise the single
  // button for adding is left.
  return footer === 'addOrDraft' && draft ? (
    <RoundedFooterDoubleButton
      onPressA={edit}
      iconA="addcard"
      titleA={title}
      onPressB={draft}
      iconB="draft"
      titleB={translate`Draft cards`}
    />
  ) : (
    <RoundedFooterButton onPress={edit} icon="addcard" title={title} />
  );
}

/**
 * A title wins over a subtitle, and a section with neither has no header.
 */
function SectionHeader({ section: { title, subTitle, first } }: { section: DeckCardSection }) {
  if (title) return <DeckSlotHeader title={title} first={first} />;
  return subTitle ? <DeckBubbleHeader title={subTitle} /> : null;
}

/**
 * Keeps the modes that name a separate list of slots. Others, such as 'bonded', become undefined.
 */
const slotMode = ({ mode }: DeckCardEntry): DeckSlotMode | undefined =>
  mode === 'ignore' || mode === 'side' || mode === 'extra' ? mode : undefined;

function useControls(props: DeckBlocksProps) {
  const { parsedDeck, mode, editable, collection, showDrawWeakness, showCardUpgradeDialog } = props;
  // A draw that starts from the placeholder's own row is bound to replace it, hence the fixed
  // `true`.
  const drawWeakness = useMemo(() => showDrawWeakness && (() => showDrawWeakness(true)), [showDrawWeakness]);
  // each parse makes the id anew, and rows compare it
  const deckId = useSame(parsedDeck.id);
  // The order of the cases matters: the placeholder for a weakness, then rows that just show a
  // number, then rows that can change the deck.
  return (entry: DeckCardEntry, card: Card): CardRowControl | undefined => {
    const count = entry.quantity;
    // Tested before `mode`, so an editable deck offers the draw in view mode too. At a count of 0
    // the placeholder is treated like other cards.
    if (entry.id === RANDOM_BASIC_WEAKNESS && count > 0 && editable && drawWeakness) {
      return { type: 'shuffle', count, onShufflePress: drawWeakness };
    }
    if (mode === 'view' || entry.mode === 'bonded') return { type: 'count', count };
    // The upgrade control needs the id of the deck to change; without one the row has no control.
    if (!deckId) return undefined;
    return {
      type: 'upgrade',
      deckId,
      mode: slotMode(entry),
      editable,
      min: parsedDeck.lockedPermanents[entry.id],
      limit: collectionDeckLimit(card, collection.inCollection, collection.ignoreCollection),
      onUpgradePress: editable && entry.hasUpgrades ? showCardUpgradeDialog : undefined,
      customizable: editable && entry.customizable,
    };
  };
}

/** Opens the pressed card, as a rule with all others of the deck beside it. */
function useOpenCard(props: DeckBlocksProps) {
  const { colors } = useStyle();
  const single = useSettingValue('single_card');
  // Refreshed in each render, so that the callback below can stay the same function and still see
  // the current deck, blocks and settings when a row is pressed.
  const latest = useRef({ ...props, colors, single });
  latest.current = { ...props, colors, single };
  return useCallback((id: string, pressed: Card) => {
    const { componentId, parsedDeck, blocks, cards, editable, tabooSetId, colors, single } = latest.current;
    const { id: deckId, customizations: initialCustomizations } = parsedDeck;
    const ofDeck = { deckId, initialCustomizations, tabooSetId };
    // The setting for single cards skips the swiping and opens the card as the row had it,
    // customizations included.
    if (single) {
      showCard(componentId, pressed.code, pressed, colors, { showSpoilers: true, ...ofDeck });
      return;
    }
    const entries = blocks
      .flatMap((block) => block.sections.flatMap((section) => section.cards))
      .flatMap((entry) => {
        // Cards that aren't read are dropped before the position is looked up, which keeps the
        // ids, controls and cards below in step. If entries 0, 1 and 2 are listed and the card of
        // 1 is absent, pressing the row "2" opens position 1.
        const card = cards[entry.id];
        return card ? { entry, card } : [];
      });
    showCardSwipe(
      componentId,
      entries.map(({ entry }) => entry.id),
      entries.findIndex(({ entry }) => `${entry.index}` === id),
      colors,
      {
        ...ofDeck,
        controls: entries.map(({ entry }) => entry.mode ?? 'deck'),
        initialCards: entries.map(({ card }) => card),
        investigator: parsedDeck.investigatorFront,
        editable,
      },
    );
  }, []);
}
