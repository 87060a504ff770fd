import type { ReactNode } from 'react';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';

interface DeckSectionBlockProps {
  title: string;
  faction: string;
  /** Makes the title a button with a pen. */
  onTitlePress?: () => void;
  footerButton?: ReactNode;
  /** With `toggleCollapsed` and a text the block gets a button that folds its content away. */
  collapsed?: boolean;
  toggleCollapsed?: () => void;
  collapsedText?: string;
  noSpace?: boolean;
  children?: ReactNode;
}

/** A group of cards in the colour of a class, under its title. */
export function DeckSectionBlock(props: DeckSectionBlockProps) {
  const { title, faction, onTitlePress, collapsed, toggleCollapsed, collapsedText, noSpace, children } = props;
  const footer =
    toggleCollapsed && collapsedText ? (
      <RoundedFooterButton title={collapsedText} icon={collapsed ? 'show' : 'hide'} onPress={toggleCollapsed} />
    ) : (
      props.footerButton
    );
  return (
    <RoundedFactionBlock
      faction={faction}
      noSpace={noSpace}
      header={<DeckSectionHeader title={title} faction={faction} onPress={onTitlePress} />}
      footer={footer}
    >
      {toggleCollapsed && collapsed ? null : children}
    </RoundedFactionBlock>
  );
}
