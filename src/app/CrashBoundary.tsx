import { Component, type ReactNode } from 'react';
import { translate } from '@/content/i18n/translate';
import { recordCrash } from '@/platform/crashRecord';
import { Notice } from './Notice';

/** An error that gets here took the whole app down: the next start offers the safe mode when that was early. */
export class CrashBoundary extends Component<{ children: ReactNode }, { crashed: boolean }> {
  state = { crashed: false };

  static getDerivedStateFromError = () => ({ crashed: true });

  componentDidCatch(error: unknown) {
    recordCrash();
    console.error('The app crashed', error);
  }

  render() {
    if (!this.state.crashed) return this.props.children;
    return <Notice title={translate`Something went wrong`} text={translate`Please close and restart the app`} />;
  }
}
