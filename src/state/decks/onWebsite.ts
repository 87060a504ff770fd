import { translate } from '@/content/i18n/translate';
import type { Thunk } from '../store/createStore';

/** Only this file may import from `website/`: what two loaded pieces share is loaded at the start. */
export const loadWebsite = () => import('./website/actions');

type Website = Awaited<ReturnType<typeof loadWebsite>>;

/** Runs an action of the deck website, whose code is loaded first. */
export const onWebsite =
  <R>(action: (website: Website) => Thunk<Promise<R>>): Thunk<Promise<R>> =>
  async (dispatch) => {
    const website = await loadWebsite().catch(() => {
      throw new Error(translate`VodarozER can't be reached. Check your connection and try again.`);
    });
    return dispatch(action(website));
  };
