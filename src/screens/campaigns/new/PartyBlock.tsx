/*
 * Lists the party of a campaign that doesn't exist yet, and opens the deck selector to add to it.
 * The party belongs to the parent: the block reports additions and removals and draws whatever
 * party comes back. Members are known by investigator code, which serves to look up the card, to
 * key the row and to remove the member.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { showDeckSelector } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { useInvestigators } from '@/state/cards/cardQueries';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import type { Member } from './campaignDraft';

/** No stored campaign has this id. */
const NOT_YET_CREATED = { campaignId: 'new-deck' };

interface PartyBlockProps {
  party: readonly Member[];
  addTitle: string;
  onAdd: (member: Member) => void;
  onRemove: (code: string) => void;
}

/** The investigators of a new campaign, with and without decks. */
export function PartyBlock({ party, addTitle, onAdd, onRemove }: PartyBlockProps) {
  const { width } = useStyle();
  // Keeps the same array until the party changes, so that the card query isn't given a new one on
  // each render.
  const codes = useMemo(() => party.map(({ code }) => code), [party]);
  const cards = useInvestigators(codes);
  const choose = () =>
    showDeckSelector({
      campaignId: NOT_YET_CREATED,
      selectedInvestigatorIds: codes,
      // The explicit undefined matters: withMember spreads the new member over the old one, so it
      // clears what an earlier deck of the same investigator had dealt.
      onDeckSelect: (deck) => onAdd({ code: deck.investigator_code, deck, dealt: undefined }),
      // With the code alone, an investigator who is already in the party keeps their deck.
      onInvestigatorSelect: ({ code }) => onAdd({ code }),
    });
  return (
    <RoundedFactionBlock
      faction="neutral"
      header={<DeckSectionHeader faction="neutral" title={translate`Investigators`} />}
    >
      <View style={styles.rows}>
        {party.map(({ code, deck }) => {
          const investigator = cards[code];
          // A member whose card isn't at hand gets no row but stays in the party, and their code
          // still goes to the selector.
          if (!investigator) return null;
          const { name } = investigator;
          return (
            <CompactInvestigatorRow
              key={code}
              investigator={investigator}
              description={deck?.name}
              width={width - 4 * s - 2}
            >
              <ScaleTouchable
                activeScale={1.1}
                accessibilityLabel={translate`Remove ${name}`}
                onPress={() => onRemove(code)}
              >
                <AppIcon name="trash" size={40} color="#FFFFFF" />
              </ScaleTouchable>
            </CompactInvestigatorRow>
          );
        })}
        <View style={styles.add}>
          <ActionButton color="light" leftIcon="plus-button" title={addTitle} onPress={choose} />
        </View>
      </View>
    </RoundedFactionBlock>
  );
}

const styles = StyleSheet.create({
  rows: { gap: s, paddingTop: s },
  add: { flexDirection: 'row', justifyContent: 'center' },
});
