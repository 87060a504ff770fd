/** Phones don't hand the keys of a keyboard to an app that has no text field. */
export function useDrawKeys(_actionOf: (key: string) => (() => void) | undefined): void {}
