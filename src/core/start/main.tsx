/** The entry of the app. It shows the first page, which needs little, and fetches the rest meanwhile. */
import "#styles/page.css";
import { createRoot } from "react-dom/client";
import { LOCALE } from "#core/constants.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { wait } from "#core/time/wait.ts";
import { Device } from "#device/device.ts";
import { FirstPage } from "./pages/first-page.tsx";
import { catchOpenUrl } from "./pending-url.ts";

const RELOAD_INTERVAL_MS = 5000;

async function start() {
  const [{ startApp }, page] = await Promise.all([import("./start-app.tsx"), showFirstPage()]);
  await startApp(page);
}

async function showFirstPage() {
  await Device.whenReady();
  await I18n.initialize(await Device.getLocale(), LOCALE);
  const page = createRoot(document.getElementById("root") as HTMLElement);
  page.render(<FirstPage />);
  return page;
}

/** Without its texts or its own files the app can't go on. It begins again when they can be had. */
async function beginAgain(error: unknown) {
  console.error(error);
  const canLoad = () =>
    fetch(location.href, { cache: "no-store" }).then(
      ({ ok }) => ok,
      () => false,
    );
  do await wait(RELOAD_INTERVAL_MS);
  while (!(await canLoad()));
  location.reload();
}

catchOpenUrl();
start().catch(beginAgain);
