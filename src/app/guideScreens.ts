/**
 * The screens of campaigns, their chaos bags and their guides, in one piece: they have much in common, and a module
 * that is loaded from several places is loaded at the start.
 */
export { MyCampaignsView } from '@/screens/campaigns/list/MyCampaignsView';
export { NewCampaignView } from '@/screens/campaigns/new/NewCampaignView';
export { SelectCampaignDialog } from '@/screens/campaigns/new/SelectCampaignDialog';
export { MyDecksSelectorDialog } from '@/screens/decks/selector/MyDecksSelectorDialog';
export { WeaknessSetView } from '@/screens/guide/weaknesses/WeaknessSetView';
