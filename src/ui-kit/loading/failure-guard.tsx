/*
 * Catches errors thrown while its children are drawn, shows the fallback in their place and
 * reports the error.
 */
import { Component, type ReactNode } from "react";

interface FailureGuardProps {
  onFailure: (error: unknown) => void;
  /** Stands in for what can't be drawn or fetched. */
  fallback?: ReactNode;
  children: ReactNode;
}

export class FailureGuard extends Component<FailureGuardProps, { hasFailed: boolean }> {
  /**
   * Nothing here sets this back, so the children return only when the guard is mounted anew.
   */
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    this.props.onFailure(error);
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
