import type { CustomizationOption } from '@/model/card';

/** From the first colon that no line break follows. */
const BLANK_TO_FILL = /:.*$/;

interface ShownProgress {
  xpSpent: number;
  /** Boxes that can be pressed stand beside the text. */
  hasBoxes: boolean;
  /** What was chosen stands below in place of the blank that the text has for it. */
  showsChoice: boolean;
}

/** An option of a customizable card as card text. */
export function optionText(option: CustomizationOption, { xpSpent, hasBoxes, showsChoice }: ShownProgress): string {
  const { xp = 0, title, text = '' } = option;
  const boxes = xp && !hasBoxes ? `${'☒'.repeat(xpSpent)}${'☐'.repeat(Math.max(xp - xpSpent, 0))} ` : '';
  const heading = title ? `<b>${title}</b> ` : '';
  return `${boxes}${heading}${option.choice && showsChoice ? `${text.replace(BLANK_TO_FILL, '')}:` : text}`;
}
