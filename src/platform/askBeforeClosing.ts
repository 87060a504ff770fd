/** Browsers ask before they close the page, until the returned function is called. Phones never close an app like that. */
export const askBeforeClosing = (): (() => void) => () => {};
