/**
 * `localStorage` works synchronously, so `read` sees a text once `write` returns.
 */
export const runNote = {
  read: (): string | null => localStorage.getItem('run'),
  write: (text: string): void => localStorage.setItem('run', text),
};
