import { Component, type ErrorInfo, type PropsWithChildren } from 'react';

import { notify } from '@/utils/notify';

import { ServerError } from '../ServerError';

/** Keeps a failure while something is drawn to that part of the app, and lets the customer try again. */
export class ErrorBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error, _info: ErrorInfo): void {
    notify(error, 'ErrorBoundary');
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <ServerError resetError={() => this.setState({ hasFailed: false })} />;
  }
}
