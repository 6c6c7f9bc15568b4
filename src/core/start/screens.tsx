import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import type { createAppStore } from "#core/store/store.ts";
import { RootScreen } from "./root-screen.tsx";

/** Draws the app in the place of the first page. */
export function showScreens(store: ReturnType<typeof createAppStore>) {
  createRoot(document.getElementById("root") as HTMLElement).render(
    <Provider store={store}>
      <RootScreen />
    </Provider>,
  );
}
