/*
 * Fills the open row of an investigator with a button that settles what the deck is owed, a note
 * of what it lacks, and the counts and supplies from the campaign log. The three components don't
 * call each other and share only the styles. The button first checks ownership and sign-in; a
 * press then runs `settleShare` inside `save`, whose `saving` and `error` come back to the button
 * and the text beneath it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { translate } from '@/content/i18n/translate';
import { type Share, xpIn } from '@/deck/share';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { LatestDeckModel } from '@/model/views';
import { useDeckSiteSignIn, useVodarozErError } from '@/state/account/deckSiteSignIn';
import type { ShareRequest } from '@/state/decks/deckShares';
import { useDeckSaving } from '@/state/decks/useDeckSaving';
import { useOwnsDeck } from '@/state/decks/websiteDecks';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { CampaignLogSectionComponent } from '../log/CampaignLogSectionComponent';

/** What the open row of an investigator shows in a guided campaign only. */

interface ClaimButtonProps {
  deck: LatestDeckModel;
  /**
   * Decides only the wording of the button; what gets settled is taken from `request`.
   */
  share: Share;
  request: ShareRequest;
}

/** Gives the user's own deck what it has missed, such as what another player recorded for it. */
export function ClaimButton({ deck, share, request }: ClaimButtonProps) {
  const { typography } = useStyle();
  const { login } = useDeckSiteSignIn();
  const siteError = useVodarozErError();
  const owned = useOwnsDeck(deck.deck);
  const { saving, error, save, settleShare } = useDeckSaving();

  // A bad token stands in the way only of decks that aren't local, while a deck that isn't owned
  // is turned away in either case. Login then takes the place of the claim.
  if ((siteError === 'badAccessToken' && !deck.deck.local) || !owned) {
    return (
      <DeckButton
        shrink
        topMargin={s}
        icon="vodarozer"
        title={translate`Reauthorize VodarozER`}
        detail={translate`Login required to save deck upgrade`}
        onPress={login}
      />
    );
  }
  // A share can be claimed without any experience in it, so this changes the title and the detail,
  // but the press does the same.
  const hasXp = xpIn(share) > 0;
  return (
    <>
      <DeckButton
        shrink
        topMargin={s}
        color="gold"
        icon="deck"
        loading={saving}
        title={hasXp ? translate`Claim previous scenario XP` : translate`Claim previous rewards`}
        detail={
          hasXp
            ? translate`Apply changes from last completed scenario`
            : translate`Apply changes from last completed scenario or interlude`
        }
        onPress={() => void save(() => settleShare(deck, request))}
      />
      {error ? <AlertText style={[typography.small, typography.error, styles.below]}>{error}</AlertText> : null}
    </>
  );
}

/** Tells what a deck lacks of the campaign. */
export function MissingInDeck({ missing }: { missing: string }) {
  const { colors, typography } = useStyle();
  return (
    <Text style={[typography.small, { color: colors.warnText }, styles.below]}>
      {translate`Not yet in this deck: ${missing}. It comes with the next upgrade.`}
    </Text>
  );
}

/** The investigator's own counts and supplies. */
export function InvestigatorLogSections({ code, campaignLog }: { code: string; campaignLog: GuidedCampaignLog }) {
  const { typography } = useStyle();
  const { campaignGuide, investigatorSections } = campaignLog;
  // `investigatorSections` is looked up by section id first and by investigator code second. A
  // section with no record at all drops out here. The id `hidden` is a section of its own, not the
  // `hidden` flag that is tested for counts.
  const sections = campaignGuide.campaignLogSections().filter(({ id }) => id !== 'hidden' && investigatorSections[id]);
  const counts = sections.filter(({ type, hidden }) => type === 'investigator_count' && !hidden);
  const supplies = sections.filter(({ type }) => type === 'supplies');
  return (
    <>
      {counts.map(({ id, title }) => {
        // The section has a record, but maybe none for this investigator, or no `$count` entry in
        // it. Both cases show 0 below, so the title never stands without a number.
        const entry = investigatorSections[id]?.[code]?.entries.find((one) => one.id === '$count');
        return (
          <View key={id}>
            <DeckSlotHeader first title={title} />
            <Text style={[typography.gameFont, styles.below]}>{entry?.type === 'count' ? entry.count : 0}</Text>
          </View>
        );
      })}
      {supplies.map(({ id, title }) => {
        // Unlike a count, supplies have no zero to show, so without a part for this investigator
        // the header goes too.
        const part = investigatorSections[id]?.[code];
        return part ? (
          <View key={id} style={styles.supplies}>
            <DeckSlotHeader title={title} />
            <CampaignLogSectionComponent sectionId={id} section={part} />
          </View>
        ) : null;
      })}
    </>
  );
}

const styles = StyleSheet.create({ below: { marginTop: s }, supplies: { gap: s } });
