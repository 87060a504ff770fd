/*
 * Builds the rows that sum up an investigator's experience, together with a flag for experience
 * that is still wholly unspent. The figures come from the deck when there is one and no upload is
 * running, otherwise from the options. The handlers passed to the rows decide what can be pressed:
 * opening the deck for an upgrade, editing the figures by hand, or handing the deck to the caller.
 */
import type { ReactNode } from 'react';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { Deck } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { MiniPickerStyleButton } from '@/ui/buttons/MiniPickerStyleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { showDeckModal } from '../openers/decks';
import { useParsedVersion } from './useParsedVersion';

interface XpSectionOptions {
  campaignId: CampaignId;
  investigator: Card;
  deck?: LatestDeckModel;
  /** These two count where there is no deck. */
  spentXp: number;
  totalXp: number;
  /** Saved for later. */
  unspentXp: number;
  hasScenarioXp?: boolean;
  isDeckOwner: boolean;
  uploading: boolean;
  /** Given in campaigns that are kept by hand. */
  showDeckUpgrade?: (investigator: Card, deck: Deck) => void;
  editXpPressed?: () => void;
}

/** The lines on an investigator's experience, and whether all of it still waits to be spent. */
export function useXpSection(options: XpSectionOptions): [lines: ReactNode, upgradeBadge: boolean] {
  const { campaignId, investigator, unspentXp, isDeckOwner, uploading, showDeckUpgrade, editXpPressed } = options;
  const { colors } = useStyle();
  // While an upload runs the deck counts as absent, so the rows fall back to the given figures and
  // can't be pressed.
  const deck = uploading ? undefined : options.deck;
  // only what changed since the version before costs experience
  const parsed = useParsedVersion(deck?.deck.previousDeckId && deck);

  const experience = (spentXp: number, totalXp: number, onPress?: () => void) => (
    <MiniPickerStyleButton
      title={unspentXp > 0 ? translate`Available XP` : translate`Experience`}
      valueLabel={translate`${spentXp} of ${totalXp} spent`}
      editable={!!onPress}
      onPress={onPress}
    />
  );
  const saved =
    unspentXp > 0 ? (
      <MiniPickerStyleButton title={translate`Unspent XP`} valueLabel={translate`${unspentXp} saved`} />
    ) : null;

  if (!deck) {
    const { spentXp, totalXp } = options;
    const lines = (
      <>
        {totalXp > 0 || (showDeckUpgrade && !uploading)
          ? experience(spentXp, totalXp, uploading ? undefined : editXpPressed)
          : null}
        {saved}
      </>
    );
    return [lines, false];
  }
  // A deck with a predecessor waits for its parsed version; a first deck has nothing to parse and
  // gets its rows only where showDeckUpgrade is given. The saved experience is shown either way.
  if (deck.deck.previousDeckId ? !parsed : !showDeckUpgrade) return [saved, false];

  const spent = parsed?.spentXp ?? 0;
  // An xp of 5 with an adjustment of -1 gives 4, shown as "0 of 4 spent" while nothing is bought.
  const total = (deck.deck.xp ?? 0) + (deck.deck.xp_adjustment ?? 0);
  const spend = () => showDeckModal(deck.id, deck.deck, campaignId, colors, investigator, 'upgrade');
  const lines = (
    <>
      {experience(spent, total, isDeckOwner ? spend : undefined)}
      {saved}
      {showDeckUpgrade && isDeckOwner ? (
        <MiniPickerStyleButton
          title={translate`Upgrade Deck`}
          valueLabel={options.hasScenarioXp ? translate`Scenario XP added` : translate`Add XP from scenario`}
          icon="upgrade"
          editable
          onPress={() => showDeckUpgrade(investigator, deck.deck)}
        />
      ) : null}
    </>
  );
  // With 0 of 4 spent and nothing saved the owner gets the badge; a single point spent or saved
  // takes it away.
  return [lines, isDeckOwner && spent === 0 && unspentXp === 0 && total !== 0];
}
