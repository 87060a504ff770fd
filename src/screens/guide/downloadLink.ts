import type { GuideCustomData } from '@/content/guides/types';

/** Where the printable cards of a fan-made campaign or scenario are: in the app's language, else in English. */
export const getDownloadLink = (lang: string, custom: GuideCustomData | undefined): string | undefined =>
  custom?.download_link?.[lang] ?? custom?.download_link?.en;
