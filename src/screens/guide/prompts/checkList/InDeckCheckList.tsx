import { useEffect, useEffectEvent } from 'react';
import { nobodyId } from '@/guide/stepIds';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useAnswers } from '../useAnswers';
import type { CheckListQuestion } from './CheckListFrame';
import { InvestigatorCheckListComponent } from './InvestigatorCheckListComponent';

interface InDeckCheckListProps extends CheckListQuestion {
  card: string;
  investigators: readonly string[];
}

/** Puts a question to those whose deck holds a card. The guide only sees answers, so the app notes when that is nobody. */
export function InDeckCheckList({ card, investigators, ...question }: InDeckCheckListProps) {
  const answers = useAnswers();
  const { latestDecks } = useCampaignGuideValue();
  const recorded = answers.stringChoices(question.id);
  const passed = !!answers.stringChoices(nobodyId(question.id));
  // the answer may have taken the card out of the decks
  const asked = investigators.filter((code) => recorded?.[code] || latestDecks[code]?.deck.slots?.[card]);
  const passes = !recorded && !asked.length;
  const pass = useEffectEvent(() => answers.setStringChoices(nobodyId(question.id), {}));
  useEffect(() => {
    if (passes && !passed) pass();
  }, [passes, passed]);
  if (passes || passed) return null;
  return <InvestigatorCheckListComponent defaultState {...question} investigators={asked} />;
}
