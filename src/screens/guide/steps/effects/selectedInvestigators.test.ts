/*
 * Runs selectedInvestigators on one shared log and compares the codes it returns, order included.
 */
import type { InvestigatorStatus } from '@/content/guides/effectTypes';
import { logAfter } from '../../../../../test/guide/game';
import { type Selection, selectedInvestigators } from './selectedInvestigators';

/**
 * The status is set by an effect, with the code as its input value.
 */
const status = (code: string, investigator_status: InvestigatorStatus) => ({
  input: [code],
  effects: [
    {
      type: 'scenario_data',
      setting: 'investigator_status',
      investigator: '$input_value',
      investigator_status,
    } as const,
  ],
});

// 01002 leads, 60101 has no status
const log = logAfter(status('01001', 'alive'), status('01002', 'resigned'));

// An investigator without status counts as defeated but not as resigned. The input row shows that
// the lead comes first whatever the input's order, and that an unknown code is dropped. An
// optional lead is a question, so without an answer nobody is selected.
test.each<[Selection, string[]]>([
  [{ investigator: 'defeated' }, ['60101']],
  [{ investigator: 'not_defeated' }, ['01002', '01001']],
  [{ investigator: 'not_resigned' }, ['01001', '60101']],
  [{ investigator: 'lead_investigator' }, ['01002']],
  [{ investigator: 'lead_investigator', optional: true }, []],
  [{ investigator: '$input_value', input: ['60101', '01002', 'stranger'] }, ['01002', '60101']],
  [{ investigator: '$fixed_investigator' }, []],
])('%j', (selection, codes) => {
  expect(selectedInvestigators(selection, log).map(({ code }) => code)).toEqual(codes);
});
