/**
 * A player without patience or plan: touches, keys, pauses, a bad line, and news at any moment. A seed always brings the
 * same tries; what comes of them also depends on the moment.
 */
import type { Page } from "playwright-core";
import type { BonusType } from "#bonuses/bonus-records.ts";
import type { Player } from "#server/people/players.ts";
import {
  accountOf,
  fingersOn,
  followLinks,
  letTimePass,
  PHONE,
  saveDetails,
  server,
  setHidden,
} from "./player.ts";

/** Numbers from 0 to below 1. */
function createDice(seed: number) {
  let state = seed;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (end: number) => Math.floor(roll() * end);
  return { below, pick: <Item>(items: readonly Item[]) => items[below(items.length)] as Item };
}

interface Place {
  x: number;
  y: number;
}

/** What takes a touch, in its middle, also in a game; of all that, or of what looks and reads like one of the words. */
const touchable = (page: Page, words = "") =>
  page.evaluate(findTouchable, words).catch((error: Error): Place[] => {
    // The page is just giving way to another, as to a bank's.
    if (error.message.includes("because of a navigation")) return [];
    throw error;
  });

function findTouchable(words: string) {
  const lookAt = (sheet: Document, left: number, top: number): Place[] =>
    [...sheet.querySelectorAll("button, [role=button], input, select, label, a, iframe")].flatMap(
      (element) => {
        const box = element.getBoundingClientRect();
        const x = box.x + box.width / 2;
        const y = box.y + box.height / 2;
        const onTop = sheet.elementFromPoint(x, y);
        if (!onTop || !(element.contains(onTop) || onTop.contains(element))) return [];
        if (element instanceof HTMLIFrameElement)
          return element.contentDocument ? lookAt(element.contentDocument, left + box.x, top + box.y) : [];
        const parts = [element, ...element.querySelectorAll("*")].map((part) => part.getAttribute("class"));
        const isMeant = new RegExp(words, "i").test(`${parts.join()} ${element.textContent}`);
        return isMeant ? [{ x: left + x, y: top + y }] : [];
      },
    );
  return lookAt(document, 0, 0);
}

/** Puts away all that lies over the lobby, as a player would who has had enough. */
export async function findHome(page: Page) {
  const isHome = () =>
    page.evaluate(() => {
      const middle = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
      return Boolean(middle?.closest("[class*=scrollable-wrapper_lobby]"));
    });
  const { press, lift } = await fingersOn(page);
  for (let patience = 60; patience > 0 && !(await isHome()); patience--) {
    const waysOut = await touchable(page, "close|home|cancel|later|\\bno\\b");
    // Now and then what looks like a way out isn't one, and the player has to follow what is being shown.
    const places = waysOut.length > 0 && patience % 3 > 0 ? waysOut : await touchable(page);
    const { x, y } = places[patience % places.length] ?? { x: 400, y: 20 };
    await press(1, x, y);
    await lift(1);
    await page.waitForTimeout(1000);
  }
  return isHome();
}

/** Some things take several touches in a row, as a payment or a tour. */
const WAYS_ON = "€|\\bpays?\\b|confirm|proceed|claim|join|start";
const KEYS = ["Escape", "Enter", "Tab", "Space", "ArrowRight", "ArrowLeft", "a", "1"];
const BONUSES: BonusType[] = ["compensation", "level_up", "daily", "timed"];
const REQUESTS = ["v2/", "GET v2/", "POST ", "games/", "bonuses", "purchase", "realtime"];
const PAUSE_MINUTES = [0.1, 1, 10, 180];
const WORDS = ["Flo", "15112345678", "flo@example.com", "<b>{{name}}</b>"];
/** To what else takes luck to find. */
const LINKS = [
  ...["events", "friends-find", "piggy-bank", "shop", "slot-battle", "slot-tours-hub", "spin-off"],
  ...["team-leagues", "team-missions", "vip-lounge"],
].map((screen) => `overlay=${screen}`);
const GAMES = [2, 3, 4, 7, 26].map((id) => `in_app_link=games/${id}`);
const CONTEST = { running: 20, counting: 1, decided: 20 };

export async function playRestlessly(page: Page, { seed, tries }: { seed: number; tries: number }) {
  const dice = createDice(seed);
  // The way out of the app leads to windows that would lie before it.
  let closing = Promise.resolve();
  page.context().on("page", (other) => {
    closing = other.close();
  });
  const { press, move, lift } = await fingersOn(page);
  const { width, height } = page.viewportSize() ?? PHONE;
  const somewhere = () => ({ x: dice.below(width), y: dice.below(height) });
  const onSomething = async (words?: string) => dice.pick([...(await touchable(page, words)), somewhere()]);

  async function touch(words?: string) {
    const { x, y } = await onSomething(words);
    for (let times = dice.pick([1, 1, 1, 2]); times > 0; times--) {
      await press(1, x, y);
      await lift(1);
    }
  }
  async function goOn() {
    for (let steps = 4; steps > 0; steps--) await touch(WAYS_ON);
  }
  async function touchWithTwoFingers() {
    const [one, other] = [await onSomething(), await onSomething()];
    await press(1, one.x, one.y);
    await press(2, other.x, other.y);
    await lift(1);
    await lift(2);
  }
  async function swipe() {
    const [from, to] = [somewhere(), somewhere()];
    await press(1, from.x, from.y);
    for (const part of [0.2, 0.6, 1])
      await move(1, from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part);
    await lift(1);
  }
  const wait = () => page.waitForTimeout(dice.below(1500));
  async function loseNetwork() {
    await page.context().setOffline(true);
    await touch();
    await wait();
    await page.context().setOffline(false);
  }
  const haveBadLine = async () =>
    server.control.disturb(dice.pick(REQUESTS), {
      ...dice.pick([{ cut: true as const }, { delayMs: 3000 }]),
      times: dice.below(4) + 1,
    });
  async function pause() {
    await setHidden(page, true);
    // The clock moves in all windows, and can't in one that is just closing.
    await closing;
    await letTimePass(page, dice.pick(PAUSE_MINUTES) * 60_000);
    await setHidden(page, false);
  }
  function rise(player: Player, levels: number) {
    player.user.levelId += levels;
    server.world.news.emit("NEWS", player, "level_up", {});
  }
  async function hearNews() {
    const player = await accountOf(page);
    const { control } = server;
    dice.pick([
      () => control.grantBonus(dice.pick(BONUSES), undefined, player),
      () => control.askToBeFriends(9001 + dice.below(40), player),
      () => control.joinTeam(dice.below(30) + 1, undefined, player),
      () => control.endVipStatusIn(dice.below(5) - 1, player),
      () => control.closeSockets(),
      () => rise(player, 1 + dice.below(5)),
      () => control.startSpinOff(CONTEST),
      () => control.startSlotBattle(CONTEST),
      () => control.openArcadeRoom(dice.below(5) + 1, CONTEST),
      () => control.endSlotTourIn(dice.below(20), player),
      () => control.winForMission(player.user.id, 10 ** dice.below(9)),
      () => {
        for (let turn = 0; turn < 3; turn++) control.turnLeague();
      },
      () => control.confirmPayment(player),
    ])();
  }

  const habits: [share: number, act: () => Promise<unknown>][] = [
    [56, () => touch()],
    [4, goOn],
    [5, touchWithTwoFingers],
    [10, swipe],
    [6, () => page.keyboard.press(dice.pick(KEYS))],
    [2, () => page.keyboard.type(dice.pick(WORDS))],
    [8, wait],
    [5, hearNews],
    [4, () => followLinks(page, dice.pick([...LINKS, ...GAMES]))],
    [3, haveBadLine],
    [1, loseNetwork],
    [2, pause],
    [1, () => page.reload()],
  ];
  const choices = habits.flatMap(([share, act]) => Array<typeof act>(share).fill(act));
  // Some know the app for long, and have more to touch. Some have paid before.
  rise(await accountOf(page), dice.pick([1, 10, 30]));
  if (dice.below(2)) await saveDetails(page);
  for (let left = tries; left > 0; left--) {
    await dice.pick(choices)();
    // Without a network the browser may have put its own page in the place of the app's.
    if (page.url().startsWith("chrome-error:")) await page.goto(server.address);
  }
}
