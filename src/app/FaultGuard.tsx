import { Component, type ReactNode } from 'react';
import { reportError } from '@/platform/crashReports';
import { FaultPage } from './FaultPage';

/** Reports a fault in drawing, of which the handler of uncaught errors never hears, and offers a new start. */
export class FaultGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    reportError(error);
  }

  render() {
    return this.state.hasFailed ? <FaultPage /> : this.props.children;
  }
}
