/*
 * Calculates which tokens pass a skill test. The outer component settles the scenario, difficulty,
 * reference card and investigator, and parses the card's text into token effects. `Odds` holds the
 * test and the player's answers about those effects, resolves them to values, and feeds the same
 * bag, values and test to the piles and the special token odds. `Controls` changes the bag through
 * the shared `table`, whose results then flow back into both.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SCENARIO_CARDS_QUERY } from '@/carddb/queries';
import { InvestigatorRadioChoice } from '@/components/investigators/InvestigatorRadioChoice';
import { translate, translationContext } from '@/content/i18n/translate';
import { loadChaosTokens } from '@/content/tokens/load';
import { FIXED_CHAOS_BAG_ID } from '@/model/campaign';
import type { Card } from '@/model/card';
import { eliminated } from '@/model/cardAccessors';
import { type ChaosBag, countTokens, flattenChaosBag, type SpecialToken } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';
import {
  isHardSide,
  parseSpecialTokenValuesText,
  referenceCardCode,
  resolveTokenValues,
  scenarioCardSide,
  type TokenAnswers,
  type TokenEffect,
} from '@/model/tokenValues';
import type { MiniCampaignModel } from '@/model/views';
import { useCycleScenarios } from '@/state/campaigns/scenarios';
import { useCardList, useCardsFromQuery } from '@/state/cards/cardQueries';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { useFlag } from '@/ui/hooks/useToggles';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { useDifficultyOverrideButton, useTarotCardDialog } from '../controls/modeButtons';
import { useSealTokenButton } from '../controls/useSealTokenButton';
import { type BagOnTable, useChaosBag } from '../useChaosBag';
import { ChaosBagOddsSection } from './ChaosBagOddsSection';
import { NumberInput } from './NumberInput';
import { SpecialTokenOdds } from './SpecialTokenOdds';
import { TokenInputs } from './TokenInputs';
import { type NamedScenario, useScenarioDialog } from './useScenarioDialog';

interface OddsCalculatorProps {
  campaign: Pick<MiniCampaignModel, 'id' | 'cycleCode' | 'investigatorTrauma'>;
  chaosBag: ChaosBag;
  investigatorIds: readonly string[];
  /** The campaign's own. */
  difficulty?: CampaignDifficulty;
  /** The one on hand. Without `reference` its card is found by its code. */
  scenario?: NamedScenario;
  /** Its reference card, and the side of it that is in play. */
  reference?: { card?: Card; text?: string };
}

/**
 * A function, so that the texts are looked up in the language in use when it is called.
 */
const difficultyDetails = (): Record<CampaignDifficulty, string> => ({
  easy: translate`Easy difficulty`,
  standard: translate`Standard difficulty`,
  hard: translate`Hard difficulty`,
  expert: translate`Expert difficulty`,
});

/** Which tokens of a bag pass a skill test, in a scenario and for an investigator. */
export function OddsCalculatorComponent(props: OddsCalculatorProps) {
  const { campaign, chaosBag, investigatorIds, scenario } = props;
  const { backgroundStyle, width } = useStyle();
  const { lang } = useLanguage();
  // One table for the whole screen: a token sealed in `Controls` changes the results that `Odds`
  // counts.
  const table = useChaosBag(campaign.id, chaosBag);
  const [scenarioCards, loading] = useCardsFromQuery({ query: SCENARIO_CARDS_QUERY });
  const [investigators, readingInvestigators] = useCardList(investigatorIds, 'player');
  const cycleScenarios = useCycleScenarios(campaign.cycleCode);
  const { picked, dialog, showDialog } = useScenarioDialog({ current: scenario, cycleScenarios, scenarioCards });
  // Stays undefined until someone taps. The default is worked out on each render instead, so it is
  // right once the investigators have been read.
  const [pickedInvestigator, setChosen] = useState<number>();

  // An override set on the table wins over the campaign's difficulty. It also decides which side
  // of the scenario card is read.
  const difficulty = table.results.difficulty ?? props.difficulty;
  const shown = picked ?? scenario;
  const code = shown && referenceCardCode(shown.code);
  // The given reference belongs to the scenario on hand, so it is dropped once another one is
  // picked. The card is then looked up among the scenario cards, and its side chosen by
  // difficulty.
  const reference = picked ? undefined : props.reference;
  // Without the check on `code`, a card that has no encounter code would match an undefined one.
  const card = reference ? reference.card : scenarioCards.find((one) => !!code && one.encounter_code === code);
  const cardText = reference ? reference.text : scenarioCardSide(card, difficulty);
  // The first investigator still in play is the default. If the first of three is eliminated, this
  // gives 1. If all are, or the list is empty, it gives -1, which the next line lifts to 0.
  const firstAlive = investigators.findIndex((one) => !eliminated(one, campaign.investigatorTrauma(one.code)));
  const chosen = pickedInvestigator ?? Math.max(firstAlive, 0);
  // Undefined when there are no investigators, and the parser below is then called without one.
  const investigator = investigators[chosen];
  // Parsing is kept until the scenario, card, side, language or investigator changes. Taps on the
  // test numbers change state inside `Odds` and don't reach this component.
  const effects = useMemo(() => {
    const entry = loadChaosTokens(lang, card?.code, code);
    const hard = isHardSide(difficulty);
    return parseSpecialTokenValuesText({ entry, hard, cardText, englishText: card?.real_text, investigator });
  }, [lang, card, code, difficulty, cardText, investigator]);

  // Waits for the cards and the investigators, so that effects aren't shown before their card can
  // be found. It stands after the hooks, which must run on every render.
  if (loading || readingInvestigators) return <LoadingSpinner />;
  // A campaign with the id `FIXED_CHAOS_BAG_ID` gets no scenario button, and an empty investigator
  // list no radio group.
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      {campaign.id.campaignId === FIXED_CHAOS_BAG_ID ? null : (
        <View style={styles.section}>
          <DeckButton
            color="light_gray"
            title={shown?.name ?? translate`Scenario settings`}
            detail={difficulty && difficultyDetails()[difficulty]}
            encounterIcon={shown?.code}
            bigEncounterIcon
            onPress={showDialog}
          />
        </View>
      )}
      <Odds table={table} effects={effects} />
      {investigators.length ? (
        <View role="radiogroup" aria-label={translate`Investigators`} style={styles.section}>
          {investigators.map((one, index) => (
            <InvestigatorRadioChoice
              key={one.code}
              type="investigator"
              investigator={one}
              description={one.subname}
              index={index}
              selected={index === chosen}
              onSelect={setChosen}
              editable
              transparent
              width={width - 2 * s}
            />
          ))}
        </View>
      ) : null}
      <Controls table={table} />
      {dialog}
    </ScrollView>
  );
}

/**
 * Answers per special token. A token without an answer has no entry, and `Odds` calls this twice
 * to keep counts and toggles apart.
 */
function useAnswers() {
  const [answers, setAnswers] = useState<TokenAnswers>({});
  // Updates from the old state, so two answers in quick succession are both kept. This also lets
  // the setter remain the same function on every render.
  const set = useCallback(
    (token: SpecialToken, answer: number) => setAnswers((old) => ({ ...old, [token]: answer })),
    [],
  );
  return [answers, set] as const;
}

/** Holds what is tapped most, so that a tap draws nothing else again. */
function Odds({ table: { chaosBag, results }, effects }: { table: BagOnTable; effects: readonly TokenEffect[] }) {
  const { borderStyle, colors, typography } = useStyle();
  // The test starts even, skill 3 against difficulty 3. Each input below replaces one number and
  // copies the other.
  const [test, setTest] = useState({ skill: 3, difficulty: 3 });
  const [showBands, toggleBands] = useFlag(true);
  const [counts, setCount] = useAnswers();
  const [toggles, setToggle] = useAnswers();
  // Flattening applies the tarot card and the results, and counting turns the list back into a
  // bag: two +1 and a skull become counts of 2 and 1. `results` as a dependency covers its `tarot`
  // too.
  const bag = useMemo(() => countTokens(flattenChaosBag(chaosBag, results.tarot, results)), [chaosBag, results]);
  // The text's effects become numbers only here, so a new answer needs no new parsing. Both
  // sections below get this one object and can't disagree about the bag or the test.
  const odds = { bag, values: resolveTokenValues(effects, counts, toggles), test };
  return (
    <>
      <View style={styles.bands}>
        <RoundButton
          noShadow
          accessibilityLabel={showBands ? translate`Hide Bless/Curse Odds` : translate`Show Bless/Curse Odds`}
          onPress={toggleBands}
        >
          <AppIcon name={showBands ? 'show' : 'hide'} size={28} color={colors.D20} />
        </RoundButton>
        <KelmoraIcon name="bless" size={24} color={colors.token.bless} />
        <KelmoraIcon name="curse" size={24} color={colors.token.curse} />
      </View>
      <ChaosBagOddsSection {...odds} showBands={showBands} />
      <View style={[styles.test, { backgroundColor: colors.L20 }]}>
        <NumberInput
          title={translate`Test difficulty`}
          color="red"
          value={test.difficulty}
          onChange={(difficulty) => setTest({ ...test, difficulty })}
        />
        <FittedText style={[typography.large, styles.versus]}>
          {translationContext('versus abbreviation').translate`VS`}
        </FittedText>
        <NumberInput
          title={translate`Modified skill`}
          color="green"
          value={test.skill}
          onChange={(skill) => setTest({ ...test, skill })}
        />
      </View>
      <SpecialTokenOdds {...odds} />
      <View style={[styles.section, styles.inputs, borderStyle]}>
        <TokenInputs effects={effects} counts={counts} toggles={toggles} setCount={setCount} setToggle={setToggle} />
      </View>
    </>
  );
}

/**
 * `memo` skips this part when the screen renders again with the same `table` object. As a sibling
 * of `Odds`, it isn't touched by taps on the test.
 */
const Controls = memo(function Controls({ table }: { table: BagOnTable }) {
  // Each hook gives a button and its dialog. The dialogs have to be rendered as well, and they
  // come after the buttons so that the three buttons stay together.
  const [seal, sealDialog] = useSealTokenButton(table);
  const [tarot, tarotDialog] = useTarotCardDialog(table);
  const [override, overrideDialog] = useDifficultyOverrideButton(table);
  return (
    <View style={styles.section}>
      {seal}
      {tarot}
      {override}
      {sealDialog}
      {tarotDialog}
      {overrideDialog}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { paddingBottom: m },
  section: { padding: s, gap: s },
  bands: { flexDirection: 'row', alignItems: 'center', gap: xs, padding: s },
  test: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', gap: xs, padding: s },
  versus: { flexShrink: 1 },
  inputs: { borderTopWidth: StyleSheet.hairlineWidth },
});
