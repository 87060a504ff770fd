import { useState } from 'react';

/** The checked ones among codes that may come and go, and what flips one. Whole numbers come first, as in answers. */
export function useChecked(
  codes: readonly string[],
  startsChecked: (code: string) => boolean,
): [checked: string[], toggle: (code: string) => void] {
  const [touched, setTouched] = useState<Readonly<Record<string, boolean>>>({});
  const checked = codes.filter((code) => touched[code] ?? startsChecked(code));
  return [
    Object.keys(Object.fromEntries(checked.map((code) => [code, true]))),
    (code) => setTouched((old) => ({ ...old, [code]: !(old[code] ?? startsChecked(code)) })),
  ];
}
