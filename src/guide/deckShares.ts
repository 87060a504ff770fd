import type { SaveDecksInput, UpgradeDecksInput } from '@/content/guides/inputTypes';
import { EXILED, type Share, XP } from '@/deck/share';
import type { GuideTraumaAndCardData, NumberChoices } from '@/model/campaign';
import type { Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { GuidedCampaignLog } from './campaignLog';
import type { CampaignStateHelper } from './campaignState';
import { upgradeEffects } from './deckInputs';
import { upgradeName } from './stepIds';
import { forInput } from './steps';

/** What a guided campaign has given its investigators for their decks, from its beginning on. */

export type DeckInput = UpgradeDecksInput | SaveDecksInput;

/** The experience that a question is about; none where decks get their cards only. */
function xpOf(input: DeckInput): string | undefined {
  if (input.type === 'save_decks') return input.adjust_xp ? XP : undefined;
  if (input.hide_xp || input.skip_decks) return undefined;
  return input.special_xp ? `${XP}#${input.special_xp}` : XP;
}

/** Names an upgrade, which makes one new version of each deck; nothing where decks stay as they are. */
export const upgradeAt = (log: GuidedCampaignLog, input: DeckInput, id: string): string | undefined =>
  input.type === 'upgrade_decks' && !input.skip_decks ? upgradeName(log.scenarioId, id) : undefined;

function earnedIn(log: GuidedCampaignLog, data: GuideTraumaAndCardData, xp: string | undefined): Share {
  const share: Record<string, number> = {};
  const add = (name: string, count: number) => {
    share[name] = (share[name] ?? 0) + count;
  };
  if (xp) add(xp, xp === XP ? (data.availableXp ?? 0) : (data.specialXp?.[xp.slice(XP.length + 1)] ?? 0));
  for (const slots of [log.storyAssetSlots(data), log.nonStoryCardSlots(data)])
    for (const [code, copies] of Object.entries(slots)) add(code, copies);
  for (const [code, copies] of Object.entries(data.exiledCopies ?? {})) add(code, -copies);
  for (const code of data.exiledCards ?? []) add(`${EXILED}${code}`, 1);
  return share;
}

/** At a question, with what the investigator's own answer adds to it. */
export function earnedAt(
  input: DeckInput,
  log: GuidedCampaignLog,
  campaignState: CampaignStateHelper,
  code: string,
  answer: NumberChoices = {},
): Share {
  const effects = input.type === 'upgrade_decks' ? upgradeEffects(answer, input, log) : [];
  const after = effects.length
    ? new GuidedCampaignLog(
        [forInput([code], ...effects)],
        log.campaignGuide,
        campaignState,
        false,
        log,
        log.scenarioId,
      )
    : log;
  return earnedIn(after, after.traumaAndCardData(code), xpOf(input));
}

/** At the last question that brought something into the decks. */
export const earnedSoFar = (log: GuidedCampaignLog, code: string): Share => earnedIn(log, log.baseTrauma(code), XP);

/**
 * What a deck has had that doesn't say so itself: of an earlier release, chosen later, or in another one's place. Only
 * answers that name a deck tell then, and without one what the players spent, and what is in it.
 */
export function sharedBefore(log: GuidedCampaignLog, code: string, slots: Slots = {}, spentXp = 0): Share {
  const named = log.campaignData.inDecks[code];
  if (named) return earnedIn(log, named, XP);
  const given = Object.entries(log.storyAssetSlots(log.baseTrauma(code)));
  const held = given.map(([card, copies]) => [card, Math.min(copies, slots[card] ?? 0)]);
  return { [XP]: spentXp, ...Object.fromEntries(held) };
}

/** All that the passed questions brought, for a deck that may lack some of it. */
export function earningsByGuide(
  log: GuidedCampaignLog,
  campaign: string,
  { deck, investigator }: LatestDeckModel,
  spentXp?: number,
) {
  const saved = log.baseTrauma(investigator);
  return {
    campaign,
    earned: earnedSoFar(log, investigator),
    before: sharedBefore(log, investigator, deck.slots, spentXp),
    ignored: log.ignoreStoryAssetSlots(saved),
    exiles: saved.exiledCopies,
  };
}
