/** Stored values and the texts that stand for them in a chooser. Two values can have the same text in some languages. */

/** Stored value to text; values without one are shown as they are. */
export type ValueNames = Readonly<Record<string, string>>;

const nameOf = (value: string, names: ValueNames): string => (Object.hasOwn(names, value) && names[value]) || value;

/** Each text once. */
export const labelsOf = (values: readonly string[], names: ValueNames = {}): string[] => [
  ...new Set(values.map((value) => nameOf(value, names))),
];

/** All of the values that the texts stand for. */
export const valuesOf = (labels: readonly string[], values: readonly string[], names: ValueNames = {}): string[] =>
  labels.flatMap((label) => {
    const found = values.filter((value) => nameOf(value, names) === label);
    return found.length ? found : [label];
  });
