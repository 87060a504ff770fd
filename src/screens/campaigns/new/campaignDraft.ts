import type { WeaknessSetChange } from '@/components/chaosBag/useMaybeShowWeaknessPrompt';
import { translate } from '@/content/i18n/translate';
import type { CampaignLogTemplate, WeaknessSet } from '@/model/campaign';
import type { CampaignChoice } from '@/model/campaignChoice';
import { getCampaignLog, getChaosBag } from '@/model/catalogue';
import type { ChaosBag } from '@/model/chaosBag';
import { type CampaignDifficulty, CORE, CUSTOM, TDE } from '@/model/cycles';
import type { Deck } from '@/model/deck';

/** The form of a new campaign, and what follows from it. Choosing another campaign keeps all the rest. */

/** An investigator of the party, who has one deck at most. */
export interface Member {
  code: string;
  deck?: Deck;
  /** Counts the deck's weaknesses as dealt, where the user wants that. */
  dealt?: WeaknessSetChange;
}

export interface CampaignDraft {
  choice: CampaignChoice;
  typedName: string;
  guidedSwitch: boolean;
  difficulty: CampaignDifficulty;
  party: Member[];
  /** Only a custom campaign has a bag and a log of the user's own. */
  customBag: ChaosBag;
  customLog: CampaignLogTemplate;
  upload: boolean;
}

export const newDraft = (): CampaignDraft => ({
  choice: { type: 'campaign', code: CORE, name: translate`The Night of the Zealot`, hasGuide: true },
  typedName: '',
  guidedSwitch: true,
  difficulty: 'standard',
  party: [],
  customBag: getChaosBag(CORE, 'standard') ?? {},
  customLog: { sections: [translate`Campaign Notes`] },
  upload: false,
});

export function planOf({ choice, typedName, guidedSwitch, difficulty, customBag, customLog }: CampaignDraft) {
  const cycleCode = choice.type === 'campaign' ? choice.code : undefined;
  const isCustom = cycleCode === CUSTOM;
  const isLinked = cycleCode === TDE;
  const preset = isCustom ? undefined : cycleCode;
  const campaign = choice.name;
  const suggestedName = cycleCode ? translate`My ${campaign} Campaign` : campaign;
  const placeholder = isCustom ? translate`(required)` : suggestedName;
  return {
    /** Nothing for a standalone. */
    cycleCode,
    isCustom,
    isLinked,
    // the linked campaign and standalones can't be kept by hand
    guided: choice.hasGuide && (guidedSwitch || isLinked || !cycleCode),
    placeholder,
    name: typedName || placeholder,
    lacksName: isCustom && !typedName,
    chaosBag: (preset && getChaosBag(preset, difficulty)) || customBag,
    campaignLog: preset ? getCampaignLog(preset) : customLog,
  };
}

export type CampaignPlan = ReturnType<typeof planOf>;

/** Someone who is in the party already keeps their place, and their deck unless another comes. */
export const withMember = (party: Member[], member: Member): Member[] =>
  party.some(({ code }) => code === member.code)
    ? party.map((other) => (other.code === member.code ? { ...other, ...member } : other))
    : [...party, member];

/** The set that the campaign begins with: what a deck holds that has left the party isn't dealt. */
export const weaknessSetOf = (party: readonly Member[], packCodes: string[]): WeaknessSet =>
  party.reduce<WeaknessSet>((set, { dealt }) => dealt?.(set) ?? set, { packCodes, assignedCards: {} });

type LogList = keyof CampaignLogTemplate;

export function logListOf(isCount: boolean, perInvestigator: boolean): LogList {
  if (perInvestigator) return isCount ? 'investigatorCounts' : 'investigatorSections';
  return isCount ? 'counts' : 'sections';
}

export const withSection = (log: CampaignLogTemplate, list: LogList, title: string): CampaignLogTemplate =>
  title ? { ...log, [list]: [...(log[list] ?? []), title] } : log;

export const withoutSection = (log: CampaignLogTemplate, list: LogList, title: string): CampaignLogTemplate => ({
  ...log,
  [list]: log[list]?.filter((other) => other !== title),
});
