import { Component, type ReactNode } from 'react';
import { ErrorUpload } from '~/utils/errorUpload';

export interface ErrorBoundaryProps {
  /** Names the part in the report. */
  name: string;
  /** Stands in place of what could not be drawn. */
  fallback?: ReactNode;
  children?: ReactNode;
}

interface State {
  failed: boolean;
  /** What was drawn or tried last. */
  children?: ReactNode;
}

export const failureReport = (name: string, error: unknown) => `组件${name}-----${error}`;

/**
 * Keeps a failure in the drawing of its children to their own place, and reports it. They are tried again as soon as
 * their owner draws them anew, so a recycled row recovers with its next record.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  state: State = { failed: false };
  private report?: string;

  static getDerivedStateFromError = (): Partial<State> => ({ failed: true });

  static getDerivedStateFromProps = ({ children }: ErrorBoundaryProps, state: State): State | null =>
    children === state.children ? null : { failed: false, children };

  componentDidCatch(error: unknown) {
    const report = failureReport(this.props.name, error);
    if (report !== this.report) ErrorUpload(report);
    this.report = report;
  }

  render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}
