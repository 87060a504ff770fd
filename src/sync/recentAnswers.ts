import equal from 'fast-deep-equal';
import type { GetCampaignGuideQuery } from '@/backend/api.generated';
import type { WaitingWrite } from './outbox';

/** How long pushed news may lag behind the answer to a write. */
const LAG = 3000;

interface Written {
  campaignId: number;
  id: string;
  /** Nothing for an answer that was taken back. */
  input?: { payload: unknown };
  time: number;
}

/**
 * What this device has just written to guides. News that was pushed before a write can arrive after its answer, and
 * bears no sign of its age: taken in, it would ask the player again what they have answered.
 */
export class RecentAnswers {
  private written: Written[] = [];

  /** The backend has answered this write. */
  note({ name, variables }: WaitingWrite): void {
    if (name === 'addGuideInput') this.set(variables.campaign_id, variables.id, { payload: variables.payload ?? null });
    if (name === 'removeGuideInputs') for (const id of [variables.ids].flat()) this.set(variables.campaign_id, id);
  }

  /** Then the news is older than a write, or a friend has changed the same answer since. */
  contradict({ campaign_guide }: GetCampaignGuideQuery): boolean {
    return campaign_guide.some((guide) =>
      this.recent().some(({ campaignId, id, input }) => {
        if (campaignId !== guide.id) return false;
        const told = guide.guide_inputs.find((each) => each.id === id);
        return !equal(told && { payload: told.payload }, input);
      }),
    );
  }

  private set(campaignId: number, id: string, input?: Written['input']) {
    const others = this.recent().filter((each) => each.campaignId !== campaignId || each.id !== id);
    this.written = [...others, { campaignId, id, input, time: Date.now() }];
  }

  private recent() {
    const since = Date.now() - LAG;
    return this.written.filter(({ time }) => time > since);
  }
}
