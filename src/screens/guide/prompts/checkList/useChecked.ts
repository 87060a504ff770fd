import { useState } from 'react';

/** The checked ones among codes that may come and go, and what flips one. Whole numbers come first, as in answers. */
export function useChecked(
  codes: readonly string[],
  startsChecked: (code: string) => boolean,
): [checked: string[], toggle: (code: string) => void, isTouched: boolean] {
  const [touched, setTouched] = useState<Readonly<Record<string, boolean>>>({});
  // One that left the list comes back as new.
  if (Object.keys(touched).some((code) => !codes.includes(code))) {
    setTouched(Object.fromEntries(Object.entries(touched).filter(([code]) => codes.includes(code))));
  }
  const checked = codes.filter((code) => touched[code] ?? startsChecked(code));
  return [
    Object.keys(Object.fromEntries(checked.map((code) => [code, true]))),
    (code) => setTouched((old) => ({ ...old, [code]: !(old[code] ?? startsChecked(code)) })),
    Object.keys(touched).length > 0,
  ];
}
