import type { Dispatch, ReactNode, SetStateAction } from 'react';
import type { Card } from '@/model/card';
import type { DeckButtonColor, DeckButtonIcon } from '@/ui/buttons/deckButtonLook';

/** One button of an alert. */
export interface AlertButton {
  text: string;
  /** A second line under the text. */
  description?: string;
  icon?: DeckButtonIcon;
  /** An alert with a "cancel" button can be dismissed, which counts as pressing that button. */
  style?: 'default' | 'cancel' | 'destructive';
  loading?: boolean;
  onPress?: () => void;
}

export interface AlertOptions {
  /** The description is card text with markup. */
  formatText?: boolean;
}

/** Without buttons the alert has one, "Okay". A second call replaces the alert that is shown. */
export type ShowAlert = (title: string, description?: string, buttons?: AlertButton[], options?: AlertOptions) => void;

export interface PickerDialogHeader {
  type: 'header';
  title: string;
}

export interface PickerDialogChoice<T> {
  type?: undefined;
  title: string;
  value: T;
  icon?: string;
  iconNode?: ReactNode;
  /** May hold glyph names in brackets: "[willpower]". */
  description?: string;
  disabled?: boolean;
  rightNode?: ReactNode;
}

export type PickerDialogItem<T> = PickerDialogHeader | PickerDialogChoice<T>;

/** What a dialog hook gives back: the screen draws `dialog`, which stays empty until it is shown. */
export interface DialogHandle {
  visible: boolean;
  setVisible: Dispatch<SetStateAction<boolean>>;
  dialog: ReactNode;
  showDialog: () => void;
}

/** The dialog to draw, and what opens it. */
export type DialogAndOpener<Arguments extends unknown[] = []> = [
  dialog: ReactNode,
  showDialog: (...args: Arguments) => void,
];

/** What stands around the body of a dialog. */
export interface DialogFrame {
  title?: string;
  description?: string;
  /** Takes the place of the title. */
  investigator?: Card;
  backgroundColor?: string;
  alignment?: 'center' | 'bottom';
  avoidKeyboard?: boolean;
  /** The most that the body may take of the window's height, 0.5 unless set; beyond that it scrolls. */
  maxHeightPercent?: number;
  noPadding?: boolean;
  noScroll?: boolean;
  forceVerticalButtons?: boolean;
}

export interface DialogOptions extends DialogFrame {
  content?: ReactNode;
  confirm?: {
    title: string;
    icon?: DeckButtonIcon;
    color?: DeckButtonColor;
    disabled?: boolean;
    loading?: boolean;
    /** The dialog closes afterwards, unless a promise answers true. */
    // biome-ignore lint/suspicious/noConfusingVoidType: handlers that return nothing are welcome
    onPress?: () => void | boolean | Promise<void | boolean | undefined>;
  };
  /** Makes the dialog dismissable; without a title there is no button for it. */
  dismiss?: { title?: string; color?: DeckButtonColor; onPress?: () => void };
  allowDismiss?: boolean;
  customButtons?: ReactNode[];
}

export interface PickerDialogOptions<T> {
  title: string;
  investigator?: Card;
  description?: string | ReactNode;
  items: readonly PickerDialogItem<T>[];
  selectedValue?: T;
  onValueChange: (value: T) => void;
  /** No rings: each line is a command rather than a choice. */
  noIcons?: boolean;
}

export interface MultiPickerDialogOptions<T> {
  title: string;
  investigator?: Card;
  description?: string;
  items: readonly PickerDialogItem<T>[];
  selectedValues?: ReadonlySet<T>;
  /** `selected` is the state that the item should take. */
  onValueChange: (value: T, selected: boolean) => void;
}

export interface CountDialogRequest {
  title: string;
  label: string;
  value: number;
  min?: number;
  max?: number;
  update: (count: number) => void;
}

export interface SimpleTextDialogOptions {
  title: string;
  value: string;
  prompt?: string;
  placeholder?: string;
  onValueChange?: (text: string) => void;
  /** Stores the text itself, or answers with an error to show under the field. */
  onValidate?: (text: string) => Promise<string | undefined>;
}
