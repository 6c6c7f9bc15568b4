/** The entry of the app. What the player sees until it has come stands in index.html. */
import { Device } from "#device/device.ts";
import { startApp } from "./start-app.ts";

Device.whenReady().then(startApp).catch(window.failStart);
