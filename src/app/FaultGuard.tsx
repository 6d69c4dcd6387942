import { Component, type ReactNode } from 'react';
import { reportError } from '@/platform/crashReports';
import { FaultPage } from './FaultPage';

interface FaultGuardProps {
  /** Returns to the page before the one that can't be drawn. */
  onBack?: () => void;
  children: ReactNode;
}

/**
 * Catches errors that are thrown while its children are drawn, reports them and shows `FaultPage`. The handler of
 * uncaught errors isn't told of them.
 */
export class FaultGuard extends Component<FaultGuardProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    reportError(error);
  }

  render() {
    return this.state.hasFailed ? <FaultPage onBack={this.props.onBack} /> : this.props.children;
  }
}
