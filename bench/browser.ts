/** The built app in a real browser, with a game server that offers as many games as wanted. */
import { fileURLToPath } from "node:url";
import { type BrowserContext, chromium, type Page } from "playwright-core";
import { startGameServer } from "#server/listen.ts";
import { findBrowser } from "../scripts/find-browser.ts";

const files = fileURLToPath(new URL("../dist", import.meta.url));
export const server = await startGameServer({ files });
// Players come to play at once.
server.world.bonuses.comeByThemselves = false;
const executablePath = findBrowser();
export const browser = await chromium.launch({ executablePath });
const phone = { locale: "en-US", viewport: { width: 800, height: 360 } };

/** Each page is that of a new player. */
export const openPage = async () => openIn(await browser.newContext(phone));

/** Whose browser keeps its things in the folder. It closes with the page. */
export const openPageOf = async (folder: string) =>
  openIn(await chromium.launchPersistentContext(folder, { executablePath, ...phone }));

async function openIn(context: BrowserContext) {
  // Functions that are handed to a page call this helper of the compiler's.
  await context.addInitScript({ content: "globalThis.__name = (value) => value" });
  return context.newPage();
}

export const closePage = (page: Page) => page.context().close();

export async function close() {
  await browser.close();
  await server.stop();
}

export const median = (values: number[]) =>
  values.sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;
