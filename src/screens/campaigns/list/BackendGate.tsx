import type { ComponentType, ReactNode } from 'react';
import { translate } from '@/content/i18n/translate';
import { useBackendReady } from '@/state/account/session';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';

/** A moment's wait for the uploaded campaigns, so that the list doesn't seem to have lost them. */
function BackendGate({ children }: { children: ReactNode }) {
  return useBackendReady() ? children : <LoadingSpinner large message={translate`Loading...`} />;
}

/** What the navigation reads off the screen itself stays readable. */
export function withBackendGate<P extends object, S extends object>(
  Screen: ComponentType<P> & S,
): ComponentType<P> & S {
  const Inner: ComponentType<P> = Screen;
  const Gated = (props: P) => (
    <BackendGate>
      <Inner {...props} />
    </BackendGate>
  );
  return Object.assign(Gated, Screen);
}
