import type { CustomizationChoice } from '@/model/customizations';

type Kind = NonNullable<CustomizationChoice['type']>;

export type ChoiceOf<K extends Kind> = Extract<CustomizationChoice, { type: K }>;

/** What the control of one kind of choice gets. */
export interface ChoiceControlProps<K extends Kind> {
  choice: ChoiceOf<K>;
  editable: boolean;
  setChoice: (choice: CustomizationChoice) => void;
}
