import equal from 'fast-deep-equal';
import type { FullCampaignFragment, GetCampaignGuideQuery, GetCampaignQuery } from '@/backend/api.generated';
import { readDeck } from '@/model/readDeck';
import type { Merging } from './merging';
import { optimisticUpdates } from './optimisticUpdates';
import type { WaitingWrite } from './outbox';

/** How long pushed news may lag behind the answer to a write. */
const LAG = 3000;

const BAG = 'update_chaos_bag_result_by_pk';
interface Written {
  /** Only the last write of a key counts. */
  key: string;
  campaignId: number;
  isIn(told: { guide?: Guide; campaign?: FullCampaignFragment }): boolean;
  time: number;
}
type Guide = GetCampaignGuideQuery['campaign_guide'][number];

/**
 * What this device has just written. News that was pushed before a write can arrive after its answer, and bears no sign
 * of its age: taken in, it would ask the player again what they have answered, or hide the note that they have added.
 */
export class RecentAnswers {
  private written: Written[] = [];

  /** The backend has answered this write. */
  note({ name, variables }: WaitingWrite): void {
    if (name === 'addGuideInput') this.noteInput(variables.campaign_id, variables.id, variables.payload ?? null);
    if (name === 'removeGuideInputs')
      for (const id of [variables.ids].flat()) this.noteInput(variables.campaign_id, id);
    if (name === 'deleteLocalDeck') this.noteDeletion(variables.campaign_id, variables.local_uuid);
    const { answer, merging } = optimisticUpdates[name] as { answer?: string; merging?: Merging<never> };
    if (!('campaign_id' in variables)) return;
    const campaignId = variables.campaign_id;
    if (answer === BAG) this.add({ key: BAG, campaignId, isIn: () => true });
    if (name === 'addCampaignInvestigator' || name === 'removeCampaignInvestigator') {
      const isAdded = name === 'addCampaignInvestigator';
      const isIn: Written['isIn'] = ({ campaign }) =>
        !campaign || isAdded === campaign.investigators.some((row) => row.investigator === variables.investigator);
      this.add({ key: `investigator ${campaignId} ${variables.investigator}`, campaignId, isIn });
    }
    if (name === 'setBinaryAchievement' || name === 'setCountAchievement') {
      const isIn: Written['isIn'] = ({ guide }) => {
        const row = guide?.guide_achievements.find(({ id }) => id === variables.id);
        return !guide || (name === 'setCountAchievement' ? row?.value : row?.bool_value) === variables.value;
      };
      this.add({ key: `achievement ${campaignId} ${variables.id}`, campaignId, isIn });
    }
    if (!merging?.isIn) return;
    const row =
      'local_uuid' in variables ? variables.local_uuid : 'investigator' in variables && variables.investigator;
    this.add({
      key: `${name} ${campaignId} ${row}`,
      campaignId,
      isIn: ({ campaign }) => !campaign || !!merging.isIn?.(variables as never, campaign),
    });
  }

  /** Then the news is older than a write, or a friend has changed the same since. */
  contradict({ campaign_guide = [], campaign_by_pk }: Partial<GetCampaignGuideQuery & GetCampaignQuery>): boolean {
    const told = [
      ...campaign_guide.map((guide) => ({ id: guide.id, guide })),
      ...(campaign_by_pk ? [{ id: campaign_by_pk.id, campaign: campaign_by_pk }] : []),
    ];
    return this.recent().some(({ campaignId, isIn }) => told.some((news) => news.id === campaignId && !isIn(news)));
  }

  changedBag(id: number): boolean {
    return this.recent().some(({ key, campaignId }) => key === BAG && campaignId === id);
  }

  /** The version before is the latest again, and no longer names this one as its next. */
  private noteDeletion(campaignId: number, uuid: string) {
    const isIn: Written['isIn'] = ({ campaign }) =>
      !campaign?.latest_decks.some(
        ({ deck }) => deck?.local_uuid === uuid || readDeck(deck?.content)?.nextDeckId?.uuid === uuid,
      );
    this.add({ key: `deleteLocalDeck ${campaignId} ${uuid}`, campaignId, isIn });
  }

  private noteInput(campaignId: number, id: string, payload?: unknown) {
    const isIn: Written['isIn'] = ({ guide }) =>
      !guide || equal(guide.guide_inputs.find((each) => each.id === id)?.payload, payload);
    this.add({ key: id, campaignId, isIn });
  }

  private add(written: Omit<Written, 'time'>) {
    const others = this.recent().filter(({ key }) => key !== written.key);
    this.written = [...others, { ...written, time: Date.now() }];
  }

  private recent() {
    const since = Date.now() - LAG;
    return this.written.filter(({ time }) => time > since);
  }
}
