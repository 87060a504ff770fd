/*
 * Holds the texts of the app's release notes and hands them out sorted by date. Each note is plain
 * data whose lines are paragraphs, pictures or token rows. `getReleaseNotes` has `commonNotes`
 * build a new list at each call, adds the Russian narration note when the language is `ru`, and
 * sorts the result. The language argument decides on that one note only; the other texts come from
 * the `releaseNotes` translation context, which is given no language here.
 */
import { translationContext } from '@/content/i18n/translate';
import type { ChaosToken } from '@/model/chaosBag';

/** `npm run screenshots` takes these pictures anew. */
export interface Picture {
  /**
   * Joined to `CARD_IMAGE_SITE` with a slash in between, so it starts without one and keeps its
   * file extension, as in `onboarding/overlap.jpeg`.
   */
  path: string;
  /** Height over width. */
  ratio: number;
  /**
   * Handed to the image as its accessibility label, not drawn as a caption. It still goes through
   * `translate`, because screen readers speak it to the user.
   */
  label: string;
}

/**
 * A `NoteLine` has no field that names its kind: code that handles one has to tell a string by
 * `typeof`, then a picture by `path` and a row by `tokens`, so neither name should turn up in the
 * other shape. Each token doubles as the React key in `TokenRow`, so a row shouldn't list the same
 * token twice.
 */
export interface Tokens {
  tokens: ChaosToken[];
  size: 'small' | 'tiny';
}

/** A text is a paragraph in the markup of card texts. */
export type NoteLine = string | Picture | Tokens;

export interface Note {
  /** As in "2024-02-23". */
  date: string;
  title: string;
  faction: 'guardian' | 'seeker' | 'rogue' | 'mystic' | 'survivor' | 'neutral';
  /**
   * Order matters: a picture or token row stands beside the paragraph that it belongs to. Marks
   * such as `- `, `<b>` or `[frost]` stay in the string and are left to whoever renders it.
   */
  lines: NoteLine[];
}

/**
 * Made once when the module loads, while the templates that use it run only when `commonNotes` is
 * called. None of them has a `${}` part, so each hands `translate` one fixed English text.
 */
const notes = translationContext('releaseNotes');

/**
 * Written in Russian directly, without `translate`, since `getReleaseNotes` adds it for `ru`
 * alone. Unlike the common notes it is one object shared by all calls, so callers must not change
 * it.
 */
const RUSSIAN_NARRATION: Note = {
  date: '2022-10-26',
  faction: 'neutral',
  title: 'Озвучка на русском',
  lines: [
    'Приложение умеет проигрывать озвучку на русском языке в тех шагах кампании, для которых есть запись.',
    'Язык озвучки выбирается в настройках, отдельно от языка приложения. Входить в аккаунт для этого не нужно.',
    'Записи загружаются из сети, поэтому для прослушивания нужен интернет.',
  ],
};

/** Newest first. */
export function getReleaseNotes(lang: string): Note[] {
  // The match is exact: `ru` gets 14 notes, while `de` and any other value, even `ru-RU`, get 13.
  // The place of the extra note in this array doesn't matter, because the sort follows.
  const all = lang === 'ru' ? [...commonNotes(), RUSSIAN_NARRATION] : commonNotes();
  // Dates with leading zeros compare as strings just as they do in the calendar; `2022-4-1` would
  // break that. The Russian note of 2022-10-26 starts out at index 13 and moves to index 2, behind
  // 2024-02-23 and 2022-11-18. The comparison has no result for a tie, so two notes must not share
  // a date. `sort` works in place, which touches no shared list, as both branches yield a new
  // array.
  return all.sort((a, b) => (a.date < b.date ? 1 : -1));
}

/**
 * Being a function, it evaluates the `translate` calls each time, where a constant would do so
 * once at load, and it gives the caller an array of its own to sort. A note added here also raises
 * the counts that the tests expect, 13 for `de` and 14 for `ru`.
 */
function commonNotes(): Note[] {
  // One string for two notes, the one on finding cards and the one on decks, so that their wording
  // can't drift apart.
  const offline = notes.translate`<i>Once the cards are downloaded, they are there without a connection too.</i>`;
  // Written newest first, though the result doesn't depend on it. Picture ratios put the height
  // first: 589 / 676 is about 0.87, wider than high, and 822 / 676 about 1.22, higher than wide.
  // With the numbers swapped, `contain` would leave empty bands inside the frame.
  return [
    {
      date: '2024-02-23',
      faction: 'neutral',
      title: notes.translate`Backups of everything you made`,
      lines: [
        notes.translate`Your campaigns, the answers you gave in their guides, and every version of your local decks fit into one file.`,
        notes.translate`- <b>Backup Data</b> in the settings saves that file, or opens one from another device.`,
        notes.translate`- Before anything is imported you see what is new, updated, unchanged or newer on this device, and choose what to take.`,
        notes.translate`When it starts, the app also keeps a backup by itself every few days. Those stay on this device, so save a file elsewhere now and then.`,
      ],
    },
    {
      date: '2022-11-18',
      faction: 'survivor',
      title: notes.translate`Follow a campaign step by step`,
      lines: [
        notes.translate`A guided campaign goes along with your printed campaign guide, one question at a time.`,
        notes.translate`- It asks who plays each scenario and how it ended.`,
        notes.translate`- It keeps track of experience and trauma, and upgrades your decks between scenarios.`,
        notes.translate`- A wrong answer can be taken back.`,
        notes.translate`Story texts and setup instructions are not included: keep the printed guide at hand.`,
      ],
    },
    {
      date: '2022-09-20',
      faction: 'mystic',
      title: notes.translate`Customizable cards`,
      lines: [
        notes.translate`Some cards grow with your investigator: you spend experience to mark boxes on their upgrade sheet.`,
        notes.translate`Open such a card from your deck to mark its upgrades and make the choices that they ask for.`,
        notes.translate`The experience you spend is counted with the other changes of the deck.`,
      ],
    },
    {
      date: '2022-08-11',
      faction: 'rogue',
      title: notes.translate`Draft a deck`,
      lines: [
        notes.translate`In a draft the app deals you a hand of cards that your investigator may take. You pick one, and get a new hand.`,
        notes.translate`You decide how many cards a hand holds and which packs they come from.`,
        notes.translate`No time to pick? Let the app build a random deck when you make a new one.`,
      ],
    },
    {
      date: '2022-07-20',
      faction: 'guardian',
      title: notes.translate`Settings that follow you`,
      lines: [
        notes.translate`While you are signed in to your Vizedav Ederi account, these are the same on all your devices:`,
        notes.translate`- The packs in your collection`,
        notes.translate`- The packs whose encounter spoilers you show`,
        notes.translate`- Switches such as color blind friendly icons and fan-made cards`,
        notes.translate`Language, theme and font size belong to each device.`,
        notes.translate`When you sign in on another device, it takes over the settings of your account.`,
      ],
    },
    {
      date: '2022-04-10',
      faction: 'seeker',
      title: notes.translate`Find any card`,
      lines: [
        notes.translate`Search the cards by name or text, and narrow the list down with filters for class, level, cost, traits and more.`,
        notes.translate`Sort by several keys at once, and swipe from one result to the next.`,
        notes.translate`A card's page shows its taboo changes and its FAQ, and which investigators can take it.`,
        offline,
      ],
    },
    {
      date: '2022-04-03',
      faction: 'neutral',
      title: notes.translate`Get to know your deck`,
      lines: [
        notes.translate`The menu of a deck holds more than you may think:`,
        notes.translate`- Charts of its costs, classes and skill icons`,
        notes.translate`- A draw simulator for trying opening hands`,
        notes.translate`- A checklist for pulling its cards from your binders`,
        offline,
      ],
    },
    {
      date: '2022-04-01',
      faction: 'survivor',
      title: notes.translate`Fan-made cards`,
      lines: [
        notes.translate`Turn on <b>Show fan-made cards</b> in the settings to play with cards made by the community.`,
        {
          path: 'onboarding/custom-content.png',
          ratio: 589 / 676,
          label: notes.translate`The switch for fan-made cards in the settings`,
        },
        notes.translate`- Fan-made cards then show up when you search.`,
        notes.translate`- Fan-made investigators can be chosen for a new deck.`,
        notes.translate`- Their packs have a place of their own in your collection.`,
        notes.translate`They come with the download of the other cards; there is nothing else to install.`,
        notes.translate`Turning the switch off hides them again. Your decks stay as they are.`,
      ],
    },
    {
      date: '2022-03-15',
      faction: 'mystic',
      title: notes.translate`Share campaigns with friends`,
      lines: [
        notes.translate`With a Vizedav Ederi account your whole table can keep one campaign together.`,
        notes.translate`- Sign in on the settings tab and choose an account name.`,
        notes.translate`- Find your friends by their account names and send them a request.`,
        notes.translate`- Upload a campaign, then add your friends as its players.`,
        notes.translate`Everyone sees the same campaign log, decks and chaos bag, and changes show up on all devices.`,
        notes.translate`What you change without a connection is sent when you are online again.`,
        notes.translate`<i>The account is optional. Campaigns that you don't upload stay on your device.</i>`,
      ],
    },
    {
      date: '2021-12-31',
      faction: 'rogue',
      title: notes.translate`Deck overlap`,
      lines: [
        notes.translate`Do several players build from one collection? The app tells you when the decks of a campaign need more copies of a card than you own.`,
        {
          path: 'onboarding/overlap.jpeg',
          ratio: 462 / 400,
          label: notes.translate`The cards that two decks both need`,
        },
        notes.translate`Mark your packs under <b>Card Collection</b> in the settings, so that the counts are right.`,
      ],
    },
    {
      date: '2021-11-20',
      faction: 'guardian',
      title: notes.translate`The digital chaos bag`,
      lines: [
        notes.translate`Every campaign has a chaos bag to draw from, and there is one for games outside of any campaign.`,
        notes.translate`Draw one token or several, seal tokens on cards, and change the bag as your campaign goes on.`,
        { tokens: ['frost'], size: 'small' },
        notes.translate`Campaigns that use [frost] tokens can have them in their bag too.`,
      ],
    },
    {
      date: '2021-08-15',
      faction: 'seeker',
      title: notes.translate`Know your odds`,
      lines: [
        notes.translate`The odds calculator tells you how likely a skill test is to succeed with the chaos bag as it is now.`,
        notes.translate`Set your skill and the difficulty of the test, and see which tokens pass and which fail.`,
        notes.translate`In a campaign, the values of the symbol tokens follow the scenario that you choose.`,
        { path: 'onboarding/odds-calculator.png', ratio: 822 / 676, label: notes.translate`The odds calculator` },
        notes.translate`It also counts the [bless] and [curse] tokens in the bag, which make you draw again.`,
        { tokens: ['bless', 'curse'], size: 'tiny' },
        notes.translate`Sealed tokens are left out of the odds until you release them.`,
        notes.translate`You find the calculator below the chaos bag.`,
      ],
    },
    {
      date: '2021-06-15',
      faction: 'neutral',
      title: notes.translate`Welcome to Vizedav Ederi`,
      lines: [
        notes.translate`Vizedav Ederi is a companion for the Kelmora card game, on your phone, your tablet and in the browser.`,
        notes.translate`- Browse the cards and the rules reference.`,
        notes.translate`- Build decks, checked against the rules of their investigator.`,
        notes.translate`- Upgrade them with experience, and look back at every version.`,
        notes.translate`- Track campaigns by hand or with a guide.`,
        notes.translate`- Draw chaos tokens and random basic weaknesses.`,
        notes.translate`- Play with a taboo list or without.`,
        notes.translate`Encounter cards stay hidden until you choose to see them under <b>Encounter Spoilers</b>.`,
        notes.translate`<center><i>Good luck, investigators.</i></center>`,
      ],
    },
  ];
}
