/*
 * Lays out the faction components one below the other, fed with made-up investigators and one
 * inline picture. The samples vary one thing at a time: faction, portrait or none, round or
 * square, badge, eliminated or killed. The row and the block that open share a single flag, while
 * the rest is fixed. Widths come from the style context, so the page follows the size of the
 * window.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnimatedCompactInvestigatorRow } from '@/components/factions/AnimatedCompactInvestigatorRow';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { FactionPattern } from '@/components/factions/FactionPattern';
import { InvestigatorImage } from '@/components/factions/InvestigatorImage';
import { AnimatedRoundedFactionBlock, RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFactionHeader } from '@/components/factions/RoundedFactionHeader';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import type { Card } from '@/model/card';
import { useStyle } from '@/ui/style/StyleContext';

/**
 * The picture is held in the address itself, so portraits need no network. encodeURIComponent is
 * required because a bare # in a data address starts a fragment: without it the image would be cut
 * off at fill="#7ab". The drawing has a face and shoulders at the left and a plain panel at the
 * right, which makes the crop of a portrait easy to judge.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 105 85"><rect width="105" height="85" fill="#7ab"/><circle cx="30" cy="34" r="14" fill="#e8c39e"/><path d="M8 85q22-60 44 0z" fill="#345"/><rect x="60" y="10" width="40" height="65" fill="#eed"/></svg>',
)}`;

/**
 * Each name is used three times: as key, as the faction of a header and as the title printed in
 * it.
 */
const FACTIONS = ['guardian', 'seeker', 'rogue', 'mystic', 'survivor', 'neutral', 'mythos', 'dual'];
const SIZES = ['tiny', 'small', 'large'] as const;

/**
 * Makes just enough of a card for these components; the cast hides that the other fields are
 * undefined. Without the second argument imageurl is undefined too, which gives the samples of a
 * person with no picture. Every person has the same code and name, so the samples differ by
 * faction and picture alone.
 */
const person = (faction_code: string, imageurl?: string) =>
  ({
    code: '99999',
    name: 'Ann Example',
    subname: 'The Test Subject with a long second name',
    type_code: 'investigator',
    faction_code,
    imageurl,
  }) as Card;

/** Headers, patterns, portraits and blocks in the colours of the classes. */
export function Factions() {
  const { typography, width } = useStyle();
  // One flag serves both the animated row and the animated block, so pressing either opens or
  // closes the two together.
  const [open, setOpen] = useState(false);
  const toggle = () => setOpen(!open);
  // Takes off the gallery page's padding of 16 on each side: a window 390 wide leaves 358. It must
  // change along with that padding.
  const room = width - 32;
  // One element placed in four spots. This works because a React element is just a description,
  // and each spot gets its own instance.
  const text = <Text style={typography.text}>Something about the deck, in a text that needs more than one line.</Text>;
  // In the portrait loop the boolean is turned into a string, since true and false need distinct
  // text as keys. In the last block the header gets fullRound only while the block is closed, and
  // renderHeader has to place the arrow it is handed, or the arrow wouldn't be drawn.
  return (
    <View style={styles.page}>
      {FACTIONS.map((faction) => (
        <RoundedFactionHeader key={faction} faction={faction} width={room} fullRound>
          <Text style={[typography.cardName, typography.white, styles.title]}>{faction}</Text>
        </RoundedFactionHeader>
      ))}
      <RoundedFactionHeader faction="rogue" width={room} transparent fullRound />
      <RoundedFactionHeader faction="seeker" dualFaction width={room} fullRound />
      <View style={styles.campaign}>
        <FactionPattern faction="campaign" width={room} height={48} />
      </View>
      <RoundedFactionHeader width={room} fullRound />

      <CompactInvestigatorRow investigator={person('rogue', PICTURE)} width={room} badge="upgrade" />
      <CompactInvestigatorRow investigator={person('survivor', PICTURE)} width={room} eliminated />
      <CompactInvestigatorRow investigator={person('mystic')} width={room} transparent description="">
        <Text style={typography.text}>3 XP</Text>
      </CompactInvestigatorRow>
      <CompactInvestigatorRow width={room} name="Nobody yet" />
      <AnimatedCompactInvestigatorRow investigator={person('seeker')} width={room} open={open} toggleOpen={toggle}>
        {text}
      </AnimatedCompactInvestigatorRow>

      {[false, true].map((round) => (
        <View key={`${round}`} style={styles.row}>
          {SIZES.map((size) => (
            <InvestigatorImage
              key={size}
              card={person('guardian', PICTURE)}
              size={size}
              round={round}
              border
              badge="deck"
            />
          ))}
          {SIZES.map((size) => (
            <InvestigatorImage key={size} card={person('seeker')} size={size} round={round} />
          ))}
          <InvestigatorImage card={person('mystic', PICTURE)} killedOrInsane round={round} />
          <InvestigatorImage size="small" round={round} border />
        </View>
      ))}

      <RoundedFactionBlock
        faction="mystic"
        header={<DeckSectionHeader title="Deck" faction="mystic" onPress={() => {}} />}
        footer={<RoundedFooterButton icon="edit" title="Edit" onPress={() => {}} />}
      >
        {text}
      </RoundedFactionBlock>
      <RoundedFactionBlock faction="neutral" header={<DeckSectionHeader title="Settings" faction="neutral" />}>
        {text}
      </RoundedFactionBlock>
      <AnimatedRoundedFactionBlock
        faction="guardian"
        open={open}
        toggleOpen={toggle}
        renderHeader={(arrow) => (
          <RoundedFactionHeader faction="guardian" width={room} fullRound={!open}>
            <Text style={[typography.cardName, typography.white, styles.title]}>Press me</Text>
            {arrow}
          </RoundedFactionHeader>
        )}
        footer={<RoundedFooterButton icon="spinner" color="light" title="Loading" />}
      >
        {text}
      </AnimatedRoundedFactionBlock>
    </View>
  );
}

/**
 * The campaign box has the same 48 as the height given to its pattern; the two belong together.
 */
const styles = StyleSheet.create({
  page: { gap: 8 },
  title: { marginLeft: 8 },
  campaign: { height: 48 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, alignItems: 'center' },
});
