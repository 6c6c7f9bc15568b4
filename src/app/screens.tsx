import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { RootScreen } from "./root-screen.tsx";
import type { createAppStore } from "./store/store.ts";

/** Draws the app in the place of the first page. */
export function showScreens(store: ReturnType<typeof createAppStore>) {
  createRoot(document.getElementById("root") as HTMLElement).render(
    <Provider store={store}>
      <RootScreen />
    </Provider>,
  );
}
