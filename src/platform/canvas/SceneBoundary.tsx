import { Component, type ReactNode } from 'react';
import { crash } from '../crash';

type Props = {
  children: ReactNode;
  instead: (onRetry: () => void) => ReactNode;
  onFailed: () => void;
};

/** A scene that can't be drawn takes nothing else with it. */
export class SceneBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    crash.report(error, { tags: { component: 'Scene' } });
    this.props.onFailed();
  }

  render() {
    const { children, instead } = this.props;
    return this.state.hasFailed ? instead(() => this.setState({ hasFailed: false })) : children;
  }
}
