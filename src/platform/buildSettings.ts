import { platform } from './platform';

/**
 * What a build may set through variables named EXPO_PUBLIC_…; everything is left out when the app runs with the local
 * backend. The bundler puts the values in, so each variable must be written out.
 */
const page = platform === 'web' ? globalThis.location?.origin : undefined;

/** The server that stands in for every service without an address of its own. */
const BACKEND_URL = process.env.EXPO_PUBLIC_BACKEND_URL || page || 'http://localhost:8340';
const [scheme = '', host = ''] = BACKEND_URL.split('://');

/** Host and path of the account backend. */
export const GRAPHQL_SERVER = process.env.EXPO_PUBLIC_GRAPHQL_SERVER || `${host}/v1`;
/** "https", or "http" for a server on this machine. */
export const GRAPHQL_SCHEME = process.env.EXPO_PUBLIC_GRAPHQL_SCHEME || scheme;
/** Where the account backend answers questions. */
export const GRAPHQL_URI = `${GRAPHQL_SCHEME}://${GRAPHQL_SERVER}/graphql`;
/** Name of the claims in an account's token that let it use the account backend. */
export const BACKEND_CLAIMS_KEY = process.env.EXPO_PUBLIC_BACKEND_CLAIMS_KEY || 'claims';

export interface AccountServiceSettings {
  /** The app's project at the account service. None of this is secret. */
  project: { apiKey: string; projectId: string; databaseURL: string; authDomain?: string };
  /** The server that plays the service's sign-in side. */
  standIn?: string;
  /** Addresses before the names of the backend's callable functions, and of its plain ones. */
  callableSite: string;
  functionsSite: string;
}

export const standInAccountService = (url: string): AccountServiceSettings => ({
  project: { apiKey: 'local', projectId: 'local', databaseURL: `${url}?ns=local` },
  standIn: url,
  callableSite: `${url}/local/us-central1`,
  functionsSite: url,
});

/** A build with the key of a real project sets the other four as well. */
export const ACCOUNT_SERVICE: AccountServiceSettings = process.env.EXPO_PUBLIC_ACCOUNT_API_KEY
  ? {
      project: {
        apiKey: process.env.EXPO_PUBLIC_ACCOUNT_API_KEY,
        projectId: process.env.EXPO_PUBLIC_ACCOUNT_PROJECT_ID || '',
        databaseURL: process.env.EXPO_PUBLIC_ACCOUNT_DATABASE_URL || '',
        authDomain: process.env.EXPO_PUBLIC_ACCOUNT_AUTH_DOMAIN,
      },
      callableSite: process.env.EXPO_PUBLIC_FUNCTIONS_SITE || '',
      functionsSite: process.env.EXPO_PUBLIC_FUNCTIONS_SITE || '',
    }
  : standInAccountService(BACKEND_URL);
/** Phones offer a sign-in with Google only with these: Android needs the first, iOS the second. */
export const GOOGLE_WEB_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || '';
export const GOOGLE_IOS_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '';
/** What Android needs for a sign-in with Apple. */
export const APPLE_SERVICE_ID = process.env.EXPO_PUBLIC_APPLE_SERVICE_ID || '';

/** The deck website: scheme and host, without a slash at the end. */
export const DECK_SITE = process.env.EXPO_PUBLIC_DECK_SITE || BACKEND_URL;
/** Pictures of fan-made cards and of the release notes: scheme and host, without a slash at the end. */
export const CARD_IMAGE_SITE = process.env.EXPO_PUBLIC_CARD_IMAGE_SITE || BACKEND_URL;
/** Has pictures under "/tarot/" that cover the app's own drawings: scheme and host, without a slash at the end. */
export const TAROT_IMAGE_SITE = process.env.EXPO_PUBLIC_TAROT_IMAGE_SITE || '';
/** Where the app signs in to the deck website and calls it; ends in a slash. */
export const OAUTH_SITE = process.env.EXPO_PUBLIC_OAUTH_SITE || `${DECK_SITE}/`;
export const OAUTH_CLIENT_ID = process.env.EXPO_PUBLIC_OAUTH_CLIENT_ID || '';
export const OAUTH_CLIENT_SECRET = process.env.EXPO_PUBLIC_OAUTH_CLIENT_SECRET || '';
/** Where users ask the deck website's operator to delete their account. Unset: no button. */
export const DECK_SITE_EMAIL: string | undefined = process.env.EXPO_PUBLIC_DECK_SITE_EMAIL;

/** The provider of the English narration: scheme and host, without a slash at the end. */
export const NARRATION_SITE = process.env.EXPO_PUBLIC_NARRATION_SITE || BACKEND_URL;
export const NARRATION_CLIENT_ID = process.env.EXPO_PUBLIC_NARRATION_CLIENT_ID || '';

/** Offers the invented campaign that shows every screen of the guide. */
export const TRIAL_CAMPAIGN = process.env.EXPO_PUBLIC_TRIAL_CAMPAIGN === 'on';

/** Where the printable cards of challenge scenarios are, by language; "en" serves all others. Unset: no button. */
export const PRINT_AND_PLAY_PAGES: Record<string, string | undefined> = {
  en: process.env.EXPO_PUBLIC_PRINT_AND_PLAY_PAGE,
  de: process.env.EXPO_PUBLIC_PRINT_AND_PLAY_PAGE_DE,
  es: process.env.EXPO_PUBLIC_PRINT_AND_PLAY_PAGE_ES,
  fr: process.env.EXPO_PUBLIC_PRINT_AND_PLAY_PAGE_FR,
  ko: process.env.EXPO_PUBLIC_PRINT_AND_PLAY_PAGE_KO,
};

/** Where users get help. This and the following have no default: what needs a missing one is not shown. */
export const SUPPORT_EMAIL: string | undefined = process.env.EXPO_PUBLIC_SUPPORT_EMAIL;
/** Four digits that turn the beta features on. They guard nothing. */
export const BETA_ACCESS_CODE: string | undefined = process.env.EXPO_PUBLIC_BETA_ACCESS_CODE;
export const GERMAN_NARRATION_PRODUCER: string | undefined = process.env.EXPO_PUBLIC_GERMAN_NARRATION_PRODUCER;
/** Whole addresses of the pages that the settings link to. */
export const OUTSIDE_PAGES = {
  patreon: process.env.EXPO_PUBLIC_PATREON_PAGE,
  wexwold: process.env.EXPO_PUBLIC_WEXWOLD_PAGE,
  germanDonation: process.env.EXPO_PUBLIC_GERMAN_DONATION_PAGE,
  russianDonation: process.env.EXPO_PUBLIC_RUSSIAN_DONATION_PAGE,
  russianDiscord: process.env.EXPO_PUBLIC_RUSSIAN_DISCORD_PAGE,
  russianVk: process.env.EXPO_PUBLIC_RUSSIAN_VK_PAGE,
  russianTelegram: process.env.EXPO_PUBLIC_RUSSIAN_TELEGRAM_PAGE,
  spanishTutorial: process.env.EXPO_PUBLIC_SPANISH_TUTORIAL_PAGE,
};

/** EXPO_PUBLIC_ACCOUNT=off makes a build without app accounts. */
export const ENABLE_KELMORA_CARDS_ACCOUNT = process.env.EXPO_PUBLIC_ACCOUNT !== 'off';
export const ENABLE_KELMORA_CARDS_ACCOUNT_IOS_BETA = true;
export const ENABLE_KELMORA_CARDS_ACCOUNT_IOS = true;
export const ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID_BETA = true;
export const ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID = true;
