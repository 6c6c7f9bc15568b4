import { Component, type ReactNode } from "react";
import { beginAgain } from "#core/start/begin-again.ts";
import { UnexpectedError } from "./pages/unexpected-error.tsx";

interface ScreenGuardProps {
  onError: (error: unknown) => void;
  children: ReactNode;
}

/** When a screen can't be drawn or fetched, the app begins again: by itself, or sooner if the player wants it. */
export class ScreenGuard extends Component<ScreenGuardProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
    beginAgain();
  }

  override render() {
    return this.state.hasFailed ? <UnexpectedError /> : this.props.children;
  }
}
