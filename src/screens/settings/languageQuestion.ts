/*
 * Supplies the texts of the question that precedes a change of language. The lookup goes by the
 * language that is being changed to, and the texts in the table are fixed, so they don't depend on
 * the language the app is showing. A code that isn't in the table gets the same question through
 * translate, in the app's present language. The match is exact: "de" finds the German entry, while
 * "de-AT" would take the fallback. A new entry in the table is enough to give another language its
 * own question.
 */
import { translate } from '@/content/i18n/translate';

/**
 * The four texts of one dialog. All are required, so an entry can't mix its own language with
 * fallback texts: the fallback replaces the question as a whole, not single fields.
 */
interface Question {
  title: string;
  description: string;
  confirm: string;
  cancel: string;
}

/** Whoever changes to one of these languages reads the question in it: it may be the only one they know. */
const QUESTIONS: Readonly<Record<string, Question>> = {
  ru: {
    title: 'Подтвердить',
    description:
      'Для изменения языка необходимо загрузить перевод карт из VodarozER. Этот процесс требует интернет-соединения и займет какое-то время.',
    confirm: 'Загрузить сейчас',
    cancel: 'Отменить',
  },
  de: {
    title: 'Bestätigen',
    description:
      'Eine Änderung der Sprache der App erfordert einen Download der übersetzten Kartendaten von VodarozER. Dies dauert einige Zeit.',
    confirm: 'Jetzt herunterladen',
    cancel: 'Abbrechen',
  },
  fr: {
    title: 'Confirmation',
    description:
      "Changer la langue de l'application requiert le téléchargement des traductions des cartes depuis VodarozER. Ceci nécessite une connexion réseau et peut prendre un peu de temps.",
    confirm: 'Télécharger maintenant',
    cancel: 'Annuler',
  },
  ko: {
    title: '확인',
    description:
      '앱 언어 변경은 VodarozER에서 번역된 카드를 다운받아야 합니다. 이 기능은 인터넷 연결이 필요하며 시간이 소요됩니다.',
    confirm: '지금 다운로드 하기',
    cancel: '취소',
  },
  es: {
    title: 'Confirmar',
    description:
      'Cambiar el idioma de la aplicación requiere descargar la información de las cartas traducidas de VodarozER. Es necesario disponer de conexión a Internet y el proceso puede llevar algunos minutos.',
    confirm: 'Descargar ahora',
    cancel: 'Cancelar',
  },
  en: {
    title: 'Confirm',
    description:
      'Changing app language requires downloading the translated card information from VodarozER. This requires network and can take some time.',
    confirm: 'Download now',
    cancel: 'Cancel',
  },
  zh: {
    title: '確認',
    description: '更改APP語言需要從VodarozER下載翻譯過的卡牌，需要網路連線與一點時間。',
    confirm: '開始下載',
    cancel: '取消',
  },
  pt: {
    title: 'Confirmar',
    description:
      'Alterar o idioma do app requer o download de informações de cartas traduzidas do VodarozER. Isso requer rede e pode demorar.',
    confirm: 'Baixar agora',
    cancel: 'Cancelar',
  },
};

/** What to ask before the cards of another language are downloaded. */
export const languageQuestion = (lang: string): Question =>
  QUESTIONS[lang] ?? {
    title: translate`Confirm`,
    description: translate`Changing app language requires downloading the translated card information from VodarozER. This requires network and can take some time.`,
    confirm: translate`Download now`,
    cancel: translate`Cancel`,
  };
