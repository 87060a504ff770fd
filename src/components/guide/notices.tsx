import { Component, type ReactNode } from 'react';
import { Text } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { missingCardText } from '../campaigns/MissingCards';

/** What stands in the place of something that the guide can't show. The player can go on below it. */

export function PlainNotice({ text }: { text: string }) {
  const { typography } = useStyle();
  return <Text style={[typography.text, { marginHorizontal: m, marginVertical: s }]}>{text}</Text>;
}

export const MissingCard = ({ code }: { code: string }) => <PlainNotice text={missingCardText(code)} />;

interface StepBoundaryProps {
  children?: ReactNode;
}

interface StepBoundaryState {
  failed: boolean;
  drawn?: ReactNode;
}

/** Keeps one step or log line that fails from taking its screen down; it tries again with its next content. */
export class StepBoundary extends Component<StepBoundaryProps, StepBoundaryState> {
  state: StepBoundaryState = { failed: false, drawn: this.props.children };

  static getDerivedStateFromError = () => ({ failed: true });

  static getDerivedStateFromProps = ({ children }: StepBoundaryProps, { drawn }: StepBoundaryState) =>
    children === drawn ? null : { failed: false, drawn: children };

  componentDidCatch(error: unknown) {
    console.error('A part of the guide could not be drawn', error);
  }

  render() {
    if (!this.state.failed) return this.props.children;
    return <PlainNotice text={translate`This part of the guide can't be shown. Your answers are kept.`} />;
  }
}
