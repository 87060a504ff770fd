import equal from 'fast-deep-equal';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { undoneInputs } from '@/model/campaign';
import { isRecord } from '@/model/reading';
import { useCampaignGuideState } from '@/state/campaigns/campaigns';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { useAnswers } from './useAnswers';
import { useUndo } from './useUndo';

export interface Draft {
  /** Of the answer. */
  id: string;
  /** What "Continue" records; nothing as long as the player has chosen nothing. */
  chosen: unknown;
  /** Nothing while the question is open. */
  recorded: unknown;
}

/** Whether an answer that several players gave holds what one of them chose. */
function holds(recorded: unknown, chosen: unknown): boolean {
  if (typeof recorded === 'string') return recorded.split('\n').includes(`${chosen}`);
  if (!isRecord(recorded) || !isRecord(chosen)) return equal(recorded, chosen);
  return Object.entries(chosen).every(([key, value]) => equal(recorded[key], value));
}

/** All players see the same question, and the first "Continue" answers it for all: whose choices that drops is told. */
export function OtherAnswer({ id, chosen, recorded }: Draft) {
  const own = useRef({ chosen, wasRecorded: false });
  const [isDropped, setDropped] = useState(false);
  useEffect(() => {
    if (recorded === undefined) own.current = { chosen, wasRecorded: false };
    const { wasRecorded, chosen: mine } = own.current;
    const isThere = mine === undefined || (wasRecorded ? holds : equal)(recorded, mine);
    if (isThere) own.current.wasRecorded = true;
    setDropped(recorded !== undefined && !isThere);
  }, [chosen, recorded]);
  return isDropped ? <DroppedChoice id={id} /> : null;
}

function DroppedChoice({ id }: Pick<Draft, 'id'>) {
  const { colors, typography } = useStyle();
  const { campaignId } = useCampaignGuideValue();
  const { scenarioId } = useAnswers();
  const undo = useUndo();
  // The steps above the newest answer aren't drawn again, so this asks for itself whether that is still the last one.
  const [last] = undoneInputs(useCampaignGuideState(campaignId)?.inputs(() => true) ?? [], scenarioId);
  return (
    <View style={[styles.note, { borderColor: colors.warn }]}>
      <AlertText style={[typography.text, styles.text]}>
        {translate`Another player has answered this question. What you had chosen here was not recorded.`}
      </AlertText>
      {last?.step === id ? <ActionButton color="light" leftIcon="undo" title={translate`Undo`} onPress={undo} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: s, padding: s, borderLeftWidth: 4 },
  text: { flex: 1, minWidth: 160 },
});
