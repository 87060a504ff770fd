import { type ChaosBag, flattenChaosBag, isSpecialToken } from '@/model/chaosBag';
import { useLanguage } from '@/state/settings/LanguageContext';
import { CardFlavorTextComponent } from '@/ui/text/CardFlavorTextComponent';

/** Each token as often as the bag holds it; a name in brackets is drawn as its symbol. */
export const chaosBagText = (chaosBag: ChaosBag, separator: string): string =>
  flattenChaosBag(chaosBag, undefined)
    .map((token) => (isSpecialToken(token) ? `[${token}]` : token))
    .join(separator);

export function ChaosBagTextLine({ chaosBag }: { chaosBag: ChaosBag }) {
  const line = chaosBagText(chaosBag, useLanguage().listSeperator);
  return line ? <CardFlavorTextComponent text={`<game>${line}</game>`} sizeScale={1.3} /> : null;
}
