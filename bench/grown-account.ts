/** How soon the screens of an account that has grown for years can be read, against those of one that fills a screen. */
import type { Page } from "playwright-core";
import { faces } from "#server/people/avatars.ts";
import type { Player } from "#server/people/players.ts";
import { closePage, median, openPage, server } from "./browser.ts";

const ROUNDS = 7;
const SLOWDOWN = 4;

/** What is tapped, one after the other, and what can then be read. */
const SCREENS = {
  "lobby-footer-button_title": "user-details",
  navigation_friends: "friends-grid_drawn",
  navigation_avatar: "avatars-tab_avatar",
  navigation_pin: "gallery-headers_empty",
  "mini-pinwall": "screenshot_pinned-tile",
};

/** The sum of all screens' times, as a ratio. */
export async function measureGrownAccount() {
  const few = await openAccount({ friends: 12, avatars: 12, pictures: 12 });
  const many = await openAccount({ friends: 1000, avatars: 300, pictures: 500 });
  const ratios: number[] = [];
  // In the first round the browser compiles the screens.
  for (let round = 0; round <= ROUNDS; round++) {
    const time = await readScreens(few);
    const ratio = (await readScreens(many)) / time;
    if (round > 0) ratios.push(ratio);
  }
  await Promise.all([closePage(few), closePage(many)]);
  return median(ratios);
}

async function openAccount(size: { friends: number; avatars: number; pictures: number }) {
  const page = await openPage();
  await openLobby(page);
  const player = server.world.players.all().at(-1);
  if (player) grow(player, size);
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  return page;
}

async function openLobby(page: Page) {
  await page.goto(server.address);
  await page.locator("[class*=game-spacer] [role=button]").first().waitFor();
  await page.waitForLoadState("networkidle");
}

function grow(player: Player, size: Parameters<typeof openAccount>[0]) {
  const listOf = <Item>(length: number, make: (id: number) => Item) =>
    Array.from({ length }, (_, id) => make(id));
  const date = new Date().toISOString();
  const [face] = Object.keys(faces) as (keyof typeof faces)[];
  for (const gameId of [1, 2, 3]) player.biggestWins.set(gameId, 1000);
  player.friendIds = listOf(size.friends, () => server.world.players.add("en").user.id);
  player.avatars = listOf(size.avatars, (id) => ({ id, face, selectedAt: date }));
  player.pinwall = listOf(size.pictures, (id) => ({
    id,
    userId: player.user.id,
    gameId: 1,
    gameName: "",
    pictureUrl: `/pictures/avatars/${face}.webp`,
    takenAt: date,
    uploadedAt: date,
    viewsCount: 0,
    likedBy: new Set(),
    isDeleted: false,
  }));
}

/** From each tap until what it leads to is drawn. */
async function readScreens(page: Page) {
  await openLobby(page);
  let time = 0;
  for (const [tapped, read] of Object.entries(SCREENS)) {
    const waiting = page.evaluate(waitForScreen, `[class*=${read}]`);
    await page.locator(`[class*=${tapped}]`).first().click();
    time += await waiting;
  }
  return time;
}

const waitForScreen = (selector: string) =>
  new Promise<number>((resolve) => {
    const look = (tappedAt: number) => {
      if (document.querySelector(selector)) resolve(performance.now() - tappedAt);
      else requestAnimationFrame(() => look(tappedAt));
    };
    addEventListener("pointerup", ({ timeStamp }) => look(timeStamp), { capture: true, once: true });
  });
