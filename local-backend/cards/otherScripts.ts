import type { Row } from '../graphql/tables';

const NAMES: Record<string, Record<string, string>> = {
  '01016': { ru: 'Сигнальный пистолет', ko: '신호 권총', zh: '信號槍' },
  '01024': { ru: 'Бочонок с порохом', ko: '화약통', zh: '火藥桶' },
  '01025': { ru: 'Тяжёлый замах', ko: '묵직한 일격', zh: '重擊' },
};

/** A few names to search and sort in other scripts. The app shows only what a translation holds, so the rest is English. */
export const inOtherScripts = (card: Row): Row[] =>
  Object.entries(NAMES[String(card.code)] ?? {}).map(([locale, name]) => ({
    id: card.id,
    locale,
    name,
    text: card.real_text,
    flavor: card.real_flavor,
    traits: card.real_traits,
    slot: card.real_slot,
  }));
