/*
 * Turns a selection into investigator cards and passes them to render. Without a question that
 * happens at once; with one, render is called from the prompt with the answer, and
 * selectedInvestigators does the matching both times.
 */
import type { ReactNode } from 'react';
import { translate } from '@/content/i18n/translate';
import { investigatorKey } from '@/guide/stepIds';
import type { Card } from '@/model/card';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ChooseInvestigatorPrompt } from '../../prompts/choiceList/ChooseInvestigatorPrompt';
import { asksForInvestigator, type Selection, selectedInvestigators } from './selectedInvestigators';

interface InvestigatorSelectorProps extends Selection {
  /** Of the effect's group. */
  id: string;
  /** Of the question. */
  title?: string;
  render: (investigators: Card[]) => ReactNode;
}

/** Finds out whom an effect concerns, asking the players where it is their choice, and has the effect drawn for them. */
export function InvestigatorSelectorWrapper({ id, title, render, ...selection }: InvestigatorSelectorProps) {
  const { campaignLog } = useScenarioStepValue();
  if (!asksForInvestigator(selection)) return render(selectedInvestigators(selection, campaignLog));

  const { investigator } = selection;
  // An optional lead investigator passes through unchanged. As the optional flag is left out
  // below, that selection no longer counts as a question and gives the lead as the only one on
  // offer.
  const among = investigator === 'choice' || investigator === 'any' ? 'all' : investigator;
  const offered = selectedInvestigators(
    { investigator: investigator === 'any_resigned' ? 'resigned' : among },
    campaignLog,
  );
  // The full selection is used again for the answer, where only the chosen code matches. "choice"
  // and an optional lead may be declined, the other two not.
  return (
    <ChooseInvestigatorPrompt
      id={investigatorKey(id)}
      choiceId="chosen_investigator"
      title={title ?? translate`Choose Investigator`}
      titleStyle={title ? 'setup' : 'header'}
      bulletType={title ? 'small' : undefined}
      investigators={offered.map(({ code }) => code)}
      defaultLabel={translate`No one`}
      required={investigator === 'any' || investigator === 'any_resigned'}
      renderAnswered={(code) => render(selectedInvestigators(selection, campaignLog, code))}
    />
  );
}
