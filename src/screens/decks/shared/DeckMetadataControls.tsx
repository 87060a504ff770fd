import type { ReactNode } from 'react';
import { DeckTabooPickerButton } from '@/components/decks/DeckTabooPickerButton';
import type { Card } from '@/model/card';
import type { DeckMeta } from '@/model/deck';
import { useSingleCard } from '@/state/cards/cardQueries';
import {
  hasInvestigatorOptions,
  InvestigatorOptionsControl,
  type SetMeta,
  type SetParallel,
} from './investigatorOptions';

interface DeckMetadataControlsProps {
  investigatorCode: string;
  parallelInvestigators: Card[];
  editable: boolean;
  meta: DeckMeta;
  setMeta: SetMeta;
  setParallel: SetParallel;
  /** 0 for none. */
  tabooSetId: number;
  /** Without it there is no row for the taboo list. */
  setTabooSet?: (tabooSetId: number) => void;
  /** Shows that row also to those who play without one. */
  showTaboo?: boolean;
  /** Opens the taboo picker at once. */
  tabooOpen?: boolean;
  hideTabooPicker?: () => void;
  /** Rows to put first; `last` when no others follow. */
  firstElement?: (last: boolean) => ReactNode;
  hasPreviousDeck: boolean;
}

/** What is chosen for a deck beside its cards: taboo list, sides of the investigator, deck-building choices. */
export function DeckMetadataControls(props: DeckMetadataControlsProps) {
  const { investigatorCode, parallelInvestigators, editable, meta, setMeta, setParallel } = props;
  const { tabooSetId, setTabooSet, firstElement } = props;
  const [investigator] = useSingleCard(investigatorCode, 'player', tabooSetId);
  if (!investigator) return null;
  const hasOptions = hasInvestigatorOptions(investigator, parallelInvestigators);
  return (
    <>
      {firstElement?.(!setTabooSet && !hasOptions)}
      {setTabooSet ? (
        <DeckTabooPickerButton
          tabooSetId={tabooSetId}
          setTabooSet={setTabooSet}
          hideTabooPicker={props.hideTabooPicker}
          disabled={!editable}
          show={props.showTaboo}
          open={props.tabooOpen}
          first={!firstElement}
          last={!hasOptions}
        />
      ) : null}
      <InvestigatorOptionsControl
        investigator={investigator}
        parallelInvestigators={parallelInvestigators}
        meta={meta}
        setMeta={setMeta}
        setParallel={setParallel}
        editWarning={props.hasPreviousDeck}
        disabled={!editable}
        first={!setTabooSet && !firstElement}
      />
    </>
  );
}
