/** The published wording isn't ours to ship, so each change has one neutral sentence. */
export interface Words {
  /**
   * Opens a rewritten front, and is the first line of a rewritten back.
   */
  mutated: string;
  /**
   * The `text` of a forbidden card, and also its whole front where `forbiddenCard` is absent.
   */
  forbidden: string;
  /** Opens the forbidden card's whole text, where that differs. */
  forbiddenCard?: string;
  /**
   * The `text` of an entry that has neither a change of experience nor the mark `forbidden`.
   */
  changed: string;
  /**
   * Takes the place of `changed` from the third list on, for the cards in `REWORDED_IN_THIRD`.
   */
  changedAgain: string;
  /**
   * Stands wherever a card's own wording would: on four lines for a card with options, otherwise
   * on one, and once behind each heading of a back and each customization option.
   */
  whole: string;
  /**
   * Precedes the option's number, as in "Option 1."
   */
  option: string;
  /** Of an investigator's back: size, secondary class, options, requirements, additional requirements, additional setup. */
  headings: string;
}

/**
 * Serves twice: languages spread it to fill what they don't word themselves, and `change` takes it
 * whole for a field where `english` says so. It isn't an entry of `LANGUAGES`, so there are no
 * lists for `en`. The headings are split at `|` and picked by position, so a translation must keep
 * their number and order.
 */
export const ENGLISH: Words = {
  mutated: 'Mutated.',
  forbidden: 'Forbidden.',
  forbiddenCard: 'Mutated. Forbidden.',
  changed: 'The published list changes this card.',
  changedAgain: 'The published list changes this card anew.',
  whole: 'See the published list.',
  option: 'Option',
  headings:
    'Deck Size|Secondary Class Choice|Deckbuilding Options|Deckbuilding Requirements|Additional Requirements|Additional Setup',
};

export interface TabooLanguage {
  name: string;
  secondaryClass: string;
  /**
   * Used for every field unless `english` is present and returns true for it.
   */
  words: Words;
  /** Whether a field of a card in a list carries the English wording. */
  english?(field: 'text' | 'whole' | 'sheet', code: string, list: number): boolean;
}

/**
 * Compares whole codes, so a part of a code doesn't match.
 */
const among = (codes: string, code: string) => codes.split(' ').includes(code);
/**
 * The cards whose `text` is German; the others get the English sentence.
 */
const GERMAN_TEXTS =
  '01050 02002 02026 02111 02226 02229 02266 03029 03315 04309 05116 05188 05189 05230 05324 06022 06195 06199 07269 07301 08055';

/**
 * The keys are the language codes that `taboosOf` looks up. Without an `english` rule, as in
 * Spanish or French, all fields come from the language's own `words`.
 */
export const LANGUAGES = new Map<string, TabooLanguage>(
  Object.entries({
    es: {
      name: 'Lista de tabúes',
      secondaryClass: 'Clase Secundaria',
      words: {
        mutated: 'Mutada.',
        forbidden: 'Prohibida.',
        changed: 'La lista publicada cambia esta carta.',
        changedAgain: 'La lista publicada vuelve a cambiar esta carta.',
        whole: 'Consulta la lista publicada.',
        option: 'Opción',
        headings:
          'Tamaño del mazo|Elección de clase secundaria|Opciones de creación de mazo|Requisitos de creación de mazo|Requisitos adicionales|Preparación adicional',
      },
    },
    de: {
      name: 'Tabuliste',
      secondaryClass: 'Sekundärklasse',
      words: {
        ...ENGLISH,
        forbidden: 'Verboten.',
        changed: 'Die veröffentlichte Liste ändert diese Karte.',
        changedAgain: 'Die veröffentlichte Liste ändert diese Karte erneut.',
        whole: 'Siehe die veröffentlichte Liste.',
      },
      // A rewritten front or back is always English and a customization sheet always German. For
      // `text`, `02002` is in the list above and gets the German sentence, while `01033` isn't and
      // gets the English one.
      english: (field, code) => field === 'whole' || (field === 'text' && !among(GERMAN_TEXTS, code)),
    },
    ru: {
      name: 'Список табу',
      secondaryClass: 'Побочный класс',
      words: {
        mutated: 'Изменённый.',
        forbidden: 'Запрещена.',
        forbiddenCard: 'Запрещено.',
        changed: 'Опубликованный список изменяет эту карту.',
        changedAgain: 'Опубликованный список снова изменяет эту карту.',
        whole: 'См. опубликованный список.',
        option: 'Вариант',
        headings:
          'Размер колоды|Выбор побочного класса|Доступные карты|Обязательные карты|Дополнительные требования|Дополнительная подготовка',
      },
      // The list number matters for two cards: `06002` and `07268` have an English `text` in the
      // fifth list and a Russian one in the sixth. The two code lists are independent: `06195` has
      // a Russian `text` but an English front. Sheets are never English.
      english: (field, code, list) =>
        field === 'text'
          ? among('06022 06199 07269 07301 60318 07003 07122 03112 09022 08019 08032 05020', code) ||
            (list === 5 && among('06002 07268', code))
          : field === 'whole' && among('06022 06199 60318 07003 07122 07269 07301 06195', code),
    },
    fr: {
      name: 'Liste des Tabous',
      secondaryClass: 'Classe secondaire',
      words: {
        mutated: 'Mutée.',
        forbidden: 'Interdite.',
        changed: 'Mutée.\nLa liste publiée modifie cette carte.',
        changedAgain: 'Mutée.\nLa liste publiée modifie de nouveau cette carte.',
        whole: 'Voir la liste publiée.',
        option: 'Option',
        headings:
          'Taille du deck|Choix de la classe secondaire|Options de création de deck|Exigences de création de deck|Exigences supplémentaires|Mise en place supplémentaire',
      },
    },
    it: {
      name: 'Lista dei Tabù',
      secondaryClass: 'Classe Secondaria',
      words: { ...ENGLISH, whole: 'Vedi la lista pubblicata.', option: 'Opzione' },
      // English everywhere but on the sheets, so `whole` and `option` are the only sentences that
      // need an Italian wording.
      english: (field) => field !== 'sheet',
    },
    zh: {
      name: '禁卡表',
      secondaryClass: '次要職階',
      words: {
        mutated: '變異。',
        forbidden: '禁止。',
        forbiddenCard: '變異。禁止。',
        changed: '已公布的列表更改了這張卡牌。',
        changedAgain: '已公布的列表再次更改了這張卡牌。',
        whole: '請見已公布的列表。',
        option: '選項',
        headings: '牌組卡牌張數|次要職階選擇|牌組構築選項|牌組構築需求|額外需求|額外設置',
      },
    },
    ko: {
      name: '금기 목록',
      secondaryClass: '보조 역할군',
      words: {
        mutated: '변형.',
        forbidden: '금지.',
        changed: '공개된 목록에 따라 이 카드가 변경됩니다.',
        changedAgain: '공개된 목록에 따라 이 카드가 다시 변경됩니다.',
        whole: '공개된 목록을 참조하세요.',
        option: '선택지',
        headings: '덱 크기|보조 역할군 선택|덱 구성 선택지|덱 구성 요구조건|추가 요구조건|추가 준비',
      },
      // Affects the option lines of this one card; its front and `text` stay Korean, as does the
      // sheet of `09081`.
      english: (field, code) => field === 'sheet' && code === '09022',
    },
    pt: { name: 'Lista de Tabu', secondaryClass: 'Classe Secundária', words: ENGLISH },
    pl: {
      name: 'Lista tabu',
      secondaryClass: 'Klasa Poboczna',
      words: {
        ...ENGLISH,
        forbidden: 'Zakazane.',
        changed: 'Opublikowana lista zmienia tę kartę.',
        whole: 'Zobacz opublikowaną listę.',
        option: 'Opcja',
      },
      // `text` is English except for the six codes below, and for `02229` and `03029` in the first
      // two lists. `02229` is thus Polish in list 2 and English in list 3, just where `change`
      // turns to `changedAgain` for it; that is why `words` above can leave `changedAgain` in
      // English.
      english: (field, code, list) =>
        field === 'whole' ||
        (field === 'text' &&
          !among('02002 02111 02266 03315 02026 08055', code) &&
          !(list < 3 && among('02229 03029', code))),
    },
  } satisfies Record<string, TabooLanguage>),
);
