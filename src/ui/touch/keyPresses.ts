/** The system presses by key whatever can be pressed. */
export const startKeyPresses = (): void => {};
