// One page of the gallery, alone on its screen: /src/gallery/stage.html?page=/src/…-gallery.tsx&language=de

import type { ComponentType } from "react";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { createAppStore } from "#app/store/store.ts";
import { I18n } from "#core/i18n/i18n.ts";
import "#styles/page.css";
import classes from "./stage.module.css";

/**
 * Maps each path to a function that imports the page, so no page is loaded until it is called.
 */
const pages = import.meta.glob<{ default: ComponentType }>("/src/**/*-gallery.tsx");
const params = new URLSearchParams(location.search);

// The language has to be ready before the page is imported, since a module may ask for texts while
// it loads.
await I18n.initialize(params.get("language") ?? "en");
/**
 * A path that isn't in the map gives undefined, and the screen stays empty.
 */
const page = await pages[params.get("page") ?? ""]?.();
if (page) {
  createRoot(document.body).render(
    <Provider store={createAppStore([])}>
      <div className={classes.stage}>
        <page.default />
      </div>
    </Provider>,
  );
}
