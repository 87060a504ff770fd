/*
 * Covers a possible spoiler with a warning that names the pack, and offers two ways on: reveal
 * this card or change the settings. Revealing is left to the caller, who gets the card's code; the
 * settings screen is pushed from here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

/**
 * Both optional members can be absent without an error: the button that depends on the absent one
 * stays visible but does nothing.
 */
interface SpoilersProps {
  componentId?: ComponentId;
  card: Card;
  width: number;
  toggleShowSpoilers?: (code: string) => void;
}

/** Stands in the place of a card that the user may not want to know yet. */
export function SpoilersComponent({ componentId, card, width, toggleShowSpoilers }: SpoilersProps) {
  const { backgroundStyle, typography } = useStyle();
  return (
    <View style={[styles.column, backgroundStyle, { width }]}>
      <Text style={[typography.text, styles.text]}>
        {translate`Warning: this card contains possible spoilers for '${card.pack_name ?? ''}'.`}
      </Text>
      <KelmoraButton icon="show" title={translate`Show card`} onPress={() => toggleShowSpoilers?.(card.code)} />
      <KelmoraButton
        icon="edit"
        title={translate`Edit my spoiler settings`}
        onPress={() => {
          // A screen is pushed on top of the one that componentId names, so without it there is
          // nowhere to push to.
          if (!componentId) return;
          const topBar = { title: translate`Spoiler Settings`, backTitle: translate`Back` };
          shell.push(componentId, 'My.Spoilers', {}, { topBar });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { paddingVertical: m }, text: { marginHorizontal: m, marginBottom: s } });
