import { Component, type ReactNode } from "react";
import { UnexpectedError } from "./pages/unexpected-error.tsx";

/** When a screen can't be drawn or fetched, the player can still begin again. */
export class ScreenGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    return this.state.hasFailed ? <UnexpectedError /> : this.props.children;
  }
}
