import { useCallback, useEffect, useState } from 'react';
import { getStandaloneScenarios, type StandaloneScenarioInfo } from '@/guide/load';
import { useLanguage } from '../settings/LanguageContext';

interface Standalones {
  /** Nothing until they are loaded. */
  standalones?: StandaloneScenarioInfo[];
  failed: boolean;
  tryAgain: () => void;
}

/** What can be played on its own, in the language of the app. The guides are only fetched once it is `wanted`. */
export function useStandaloneScenarios(wanted = true): Standalones {
  const { lang } = useLanguage();
  const [standalones, setStandalones] = useState<StandaloneScenarioInfo[]>();
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (!wanted || failed) return;
    let current = true;
    getStandaloneScenarios(lang).then(
      (loaded) => current && setStandalones(loaded),
      (error: unknown) => {
        console.error('The standalone scenarios could not be loaded', error);
        if (current) setFailed(true);
      },
    );
    return () => {
      current = false;
    };
  }, [lang, wanted, failed]);
  return { standalones, failed, tryAgain: useCallback(() => setFailed(false), []) };
}
