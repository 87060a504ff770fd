/*
 * Makes a settings row that flips a switch wherever it is tapped, on the label around it or on the
 * switch itself.
 */
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';
import { DeckActionRow, type DeckActionRowProps } from './DeckActionRow';

interface DeckCheckboxButtonProps
  extends Pick<DeckActionRowProps, 'title' | 'description' | 'icon' | 'larger' | 'last' | 'loading'> {
  value: boolean;
  /** Hears of a tap when the switch has moved. */
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}

/** A row with a switch. */
export function DeckCheckboxButton({ value, onValueChange, disabled, ...row }: DeckCheckboxButtonProps) {
  // The label reports at once, the switch after 100 ms. While loading, the label does nothing and
  // the row shows a spinner instead of the switch.
  return (
    <SwitchLabel onPress={disabled || row.loading ? undefined : () => onValueChange(!value)}>
      <DeckActionRow
        {...row}
        titleFirst
        control={
          <KelmoraSwitch
            accessibilityLabel={row.title}
            value={value}
            disabled={disabled}
            onValueChange={(next) => setTimeout(() => onValueChange(next), 100)}
          />
        }
      />
    </SwitchLabel>
  );
}
