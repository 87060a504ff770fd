/**
 * The screens of campaigns, their chaos bags and their guides, in one piece: they have much in common, and a module
 * that is loaded from several places is loaded at the start.
 */

export { CampaignDetailView } from '@/screens/campaigns/campaign/CampaignDetailView';
export { EditCampaignAccessView } from '@/screens/campaigns/friends/EditCampaignAccessView';
export { FriendsView } from '@/screens/campaigns/friends/FriendsView';
export { MyCampaignsView } from '@/screens/campaigns/list/MyCampaignsView';
export { NewCampaignView } from '@/screens/campaigns/new/NewCampaignView';
export { SelectCampaignDialog } from '@/screens/campaigns/new/SelectCampaignDialog';
export { CampaignLogView as CampaignNotesView } from '@/screens/campaigns/notes/CampaignLogView';
export { AddScenarioResultView } from '@/screens/campaigns/results/AddScenarioResultView';
export { CampaignScenariosView } from '@/screens/campaigns/results/CampaignScenariosView';
export { EditScenarioResultView } from '@/screens/campaigns/results/EditScenarioResultView';
export { UpgradeDecksView } from '@/screens/campaigns/upgrade/UpgradeDecksView';
export { CampaignDrawChaosBagView } from '@/screens/chaosbag/draw/CampaignDrawChaosBagView';
export { ChaosBagTab } from '@/screens/chaosbag/draw/ChaosBagTab';
export { GuideDrawChaosBagView } from '@/screens/chaosbag/draw/GuideDrawChaosBagView';
export { EditChaosBagDialog } from '@/screens/chaosbag/editor/EditChaosBagDialog';
export { GuideOddsCalculatorView } from '@/screens/chaosbag/odds/GuideOddsCalculatorView';
export { OddsCalculatorView } from '@/screens/chaosbag/odds/OddsCalculatorView';
export { CampaignEditWeaknessDialog } from '@/screens/chaosbag/weakness/CampaignEditWeaknessDialog';
export { CampaignDrawWeaknessDialog, WeaknessDrawDialog } from '@/screens/chaosbag/weakness/drawScreens';
export { MyDecksSelectorDialog } from '@/screens/decks/selector/MyDecksSelectorDialog';
export { DeckUpgradeDialog } from '@/screens/decks/upgrade/DeckUpgradeDialog';
export { CampaignGuideView } from '@/screens/guide/campaign/CampaignGuideView';
export { CampaignLogView } from '@/screens/guide/log/CampaignLogView';
export { ScenarioView } from '@/screens/guide/scenario/ScenarioView';
export { WeaknessSetView } from '@/screens/guide/weaknesses/WeaknessSetView';
