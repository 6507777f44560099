import { Component, type ReactNode } from 'react';

import { resolveService } from '#/services/serviceLocator';

import { FailedScreen } from './FailedScreen';

interface ScreenBoundaryProps {
  onRetry: () => void;
  children: ReactNode;
}

/** A screen that fails to load or to draw takes nothing else down with it. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    resolveService('ICrashlyticsService').recordError(error, 'ScreenBoundary');
  }

  private readonly retry = (): void => {
    this.props.onRetry();
    this.setState({ hasFailed: false });
  };

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    return <FailedScreen onRetry={this.retry} />;
  }
}
