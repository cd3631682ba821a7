import { Component, type ErrorInfo, type ReactNode } from 'react';
import { BugsnagHelper } from './BugsnagHelper';
import { ErrorView } from './ErrorView';

interface Props {
  children: ReactNode;
  /** Leaves the broken screen for the main one. */
  onLeave: () => void;
}

/** Draws the error page in place of a content that failed while it was drawn, and reports the failure. */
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
