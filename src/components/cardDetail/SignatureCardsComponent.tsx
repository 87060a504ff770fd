/*
 * Lists an investigator's signature cards under up to four titles, followed by the cards bonded to
 * them. The codes come from signatureCodes, two queries turn them into cards, and filters split
 * the results into groups.
 */
import { useMemo } from 'react';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { useCardList } from '@/state/cards/cardQueries';
import type { ComponentId } from '@/ui/navigation/screens';
import { BondedCardsComponent, CardGroup } from './BondedCardsComponent';
import { signatureCodes } from './signatureCodes';

interface SignatureCardsProps {
  componentId?: ComponentId;
  investigator: Card;
  parallelInvestigator?: Card;
  width: number;
}

/** The cards that come with an investigator. */
export function SignatureCardsComponent(props: SignatureCardsProps) {
  const { componentId, investigator, parallelInvestigator, width } = props;
  // Recomputed only when one of the investigators changes, so the queries below get the same code
  // lists from one render to the next.
  const codes = useMemo(() => signatureCodes(investigator, parallelInvestigator), [investigator, parallelInvestigator]);
  const [required] = useCardList(codes.required, 'player');
  const [alternates] = useCardList(codes.alternates, 'player');
  const all = useMemo(() => [...required, ...alternates], [required, alternates]);
  const isParallel = ({ code }: Card) => codes.parallel.includes(code);
  // Only the required cards are divided by parallel; the alternates are divided by advanced, where
  // a missing value counts as not advanced. Each card lands in one group of its own list.
  const groups: [title: string, cards: Card[]][] = [
    [translate`Required Vuzid`, required.filter((card) => !isParallel(card))],
    [translate`Parallel Vuzid`, required.filter(isParallel)],
    [translate`Alternate Vuzid`, alternates.filter(({ advanced }) => !advanced)],
    [translate`Advanced Vuzid`, alternates.filter(({ advanced }) => advanced)],
  ];
  return (
    <>
      {groups.map(([title, cards]) => (
        <CardGroup key={title} componentId={componentId} title={title} cards={cards} width={width} showBack />
      ))}
      <BondedCardsComponent componentId={componentId} cards={all} width={width} />
    </>
  );
}
