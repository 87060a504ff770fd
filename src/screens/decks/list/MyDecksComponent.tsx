import type { ReactNode } from 'react';
import { Fragment, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MiniDeckModel } from '@/model/views';
import { useMyDecks } from '@/state/decks/decks';
import { DeckListComponent, type DeckListComponentProps } from './DeckListComponent';
import { type FilterDeck, hideDecks } from './filterDecks';

interface MyDecksComponentProps extends Pick<DeckListComponentProps, 'deckClicked' | 'searchOptions' | 'onRefresh'> {
  /** Instead of all the user's decks. */
  onlyDecks?: readonly MiniDeckModel[];
  filterDeck?: FilterDeck;
  /** Brings back the decks that were hidden for a reason. */
  renderExpandButton?: (reason: string) => ReactNode;
  customFooter?: ReactNode;
  /** The tags can be changed. */
  live?: boolean;
}

/** The user's own decks. */
export function MyDecksComponent(props: MyDecksComponentProps) {
  const { onlyDecks, filterDeck, renderExpandButton, customFooter, live, deckClicked, searchOptions } = props;
  const { myDecks } = useMyDecks();
  const [shown, reasons] = useMemo(() => hideDecks(onlyDecks ?? myDecks, filterDeck), [onlyDecks, myDecks, filterDeck]);
  return (
    <DeckListComponent
      deckIds={shown}
      deckClicked={deckClicked}
      isEmpty={!myDecks.length}
      tagsEditable={live}
      searchOptions={searchOptions}
      onRefresh={props.onRefresh}
      customFooter={
        <>
          {customFooter ? <View style={styles.row}>{customFooter}</View> : null}
          {reasons.map((reason) => (
            <Fragment key={reason}>{renderExpandButton?.(reason)}</Fragment>
          ))}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
