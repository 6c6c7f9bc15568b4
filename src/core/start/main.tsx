/** The entry of the app. It shows the first page, which needs little, and fetches the rest meanwhile. */
import "#styles/page.css";
import { createRoot } from "react-dom/client";
import { LOCALE } from "#core/constants.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { wait } from "#core/time/wait.ts";
import { Device } from "#device/device.ts";
import { FirstPage } from "./pages/first-page.tsx";
import { catchOpenUrl } from "./pending-url.ts";

const RELOAD_INTERVAL_MS = 5000;

const page = createRoot(document.getElementById("root") as HTMLElement);

async function start() {
  const firstPage = showFirstPage();
  const { startApp } = await import("./start-app.tsx").finally(() => firstPage);
  await startApp(page);
}

async function showFirstPage() {
  await Device.whenReady();
  await I18n.initialize(await Device.getLocale(), LOCALE);
  page.render(<FirstPage />);
}

/** Without its texts or its own files the app can't go on. It says so, and begins again when they can be had. */
async function beginAgain(error: unknown) {
  console.error(error);
  page.render(
    <FirstPage>
      <p>
        <Markup text={navigator.onLine ? "warning.serverDown" : "warning.clientOffline"} />
      </p>
    </FirstPage>,
  );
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
