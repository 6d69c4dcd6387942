import { Component, type ReactNode } from 'react';
import { reportError } from '@/platform/crashReports';
import { FaultPage } from './FaultPage';

interface FaultGuardProps {
  /** Leads away from what can't be drawn. */
  onBack?: () => void;
  children: ReactNode;
}

/** Reports a fault in drawing, of which the handler of uncaught errors never hears, and offers a way on. */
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
