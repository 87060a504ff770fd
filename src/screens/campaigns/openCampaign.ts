import { translate } from '@/content/i18n/translate';
import { STANDALONE } from '@/model/cycles';
import type { MiniCampaignModel } from '@/model/views';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';

export type OpenedCampaign = Pick<
  MiniCampaignModel,
  'id' | 'name' | 'cycleCode' | 'guided' | 'standaloneId' | 'linked'
>;

/** Opens the screen of the campaign's kind. `upload`: it goes to the account backend from there. */
export function openCampaign(from: ComponentId, campaign: OpenedCampaign, upload?: boolean): void {
  const { id: campaignId, name, cycleCode, guided, standaloneId, linked } = campaign;
  const edit = { id: 'edit', icon: iconsMap.edit, color: COLORS.M, accessibilityLabel: translate`Edit name` };
  const options = { topBar: { title: name, backTitle: translate`Back`, rightButtons: [edit] } };
  if (cycleCode === STANDALONE) {
    if (!standaloneId) return;
    const { scenarioId } = standaloneId;
    shell.push(from, 'Guide.Standalone', { campaignId, scenarioId, standalone: true, upload }, options);
  } else if (guided && linked) {
    shell.push(from, 'Guide.LinkedCampaign', { campaignId, ...linked, upload }, options);
  } else {
    shell.push(from, guided ? 'Guide.Campaign' : 'Campaign', { campaignId, upload }, options);
  }
}
