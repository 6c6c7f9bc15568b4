/** The entry of the app. What the player sees until it has come stands in index.html. */
import { createRoot } from "react-dom/client";
import { Device } from "#device/device.ts";
import { startApp } from "./start-app.tsx";

const page = createRoot(document.getElementById("root") as HTMLElement);

Device.whenReady()
  .then(() => startApp(page))
  .catch(window.failStart);
