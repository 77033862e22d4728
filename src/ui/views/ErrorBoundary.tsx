import { Component, type ComponentType, type ReactNode } from 'react';
import { crash } from '@/platform/crash';

type Props = {
  children: ReactNode;
  /** Names the place in reports. */
  name: string;
  /** Stands in the place of children that can't be drawn; `onRetry` draws them again. */
  Fallback?: ComponentType<{ onRetry: () => void }>;
};

/** What can't be drawn takes nothing else with it. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    crash.report(error, { tags: { component: this.props.name } });
  }

  render() {
    const { children, Fallback } = this.props;
    if (!this.state.hasFailed) return children;
    return Fallback ? <Fallback onRetry={() => this.setState({ hasFailed: false })} /> : null;
  }
}
