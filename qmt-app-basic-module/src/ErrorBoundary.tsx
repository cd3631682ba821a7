import { Component, type ErrorInfo, type ReactNode } from 'react';
import { BugsnagHelper } from './BugsnagHelper';
import { ErrorView } from './ErrorView';

interface Props {
  children: ReactNode;
  /** Goes from the error page to the main screen. */
  onLeave: () => void;
}

/** Shows the error page if its children throw while they render, and reports the error. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    BugsnagHelper.notify(new Error(`${error.message}${componentStack ?? ''}`, { cause: error }));
  }

  render() {
    return this.state.hasError ? <ErrorView pressEvent={this.props.onLeave} /> : this.props.children;
  }
}
