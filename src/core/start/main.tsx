/** The entry of the app. */
import "#styles/page.css";
import { wait } from "#core/time/wait.ts";
import { Device } from "#device/device.ts";
import { catchOpenUrl } from "./open-url.ts";
import { startApp } from "./start-app.tsx";

const RELOAD_INTERVAL_MS = 5000;

/** Without its texts the app can't even say what is wrong. It begins again when its own files can be had. */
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
Device.whenReady().then(startApp).catch(beginAgain);
