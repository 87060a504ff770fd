/*
 * Frames a group of settings in a rounded block with a titled header, giving both the same faction
 * so that their looks agree.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { s } from '@/ui/style/space';

interface SettingsBlockProps {
  title: string;
  faction?: 'neutral' | 'mystic';
  children: ReactNode;
}

export const SettingsBlock = ({ title, faction = 'neutral', children }: SettingsBlockProps) => (
  <RoundedFactionBlock faction={faction} header={<DeckSectionHeader faction={faction} title={title} />}>
    <View style={styles.block}>{children}</View>
  </RoundedFactionBlock>
);

/**
 * The gap falls between direct children only. Rows that should touch each other have to be wrapped
 * in a View of their own.
 */
const styles = StyleSheet.create({ block: { paddingTop: s, gap: s } });
