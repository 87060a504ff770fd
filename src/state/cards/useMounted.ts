import { type RefObject, useEffect, useRef } from 'react';

/** For answers of the database, which may come after their screen has closed. */
export function useMounted(): RefObject<boolean> {
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  return mounted;
}
