/** The keys that users of a browser expect to work on these; only real buttons and links come with them. */
const KEYS: Readonly<Record<string, string>> = { switch: ' ', radio: ' ', checkbox: ' ', link: 'Enter' };

export function startKeyPresses(): () => void {
  const press = (event: KeyboardEvent) => {
    const target = event.target as HTMLElement;
    if (KEYS[target.getAttribute('role') ?? ''] !== event.key || /^(a|button|input)$/i.test(target.tagName)) return;
    event.preventDefault(); // the space bar also scrolls
    if (!event.repeat) target.click();
  };
  document.addEventListener('keydown', press);
  return () => document.removeEventListener('keydown', press);
}
