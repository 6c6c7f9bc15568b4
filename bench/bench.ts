/** `npm run bench`: the figures that the built app is held to. All are ratios, or small enough for any machine. */
import { close, closePage, openPage, server } from "./browser.ts";
import { measureGameEvent } from "./game-event.ts";
import { measureGrownAccount } from "./grown-account.ts";
import { offerManyGames } from "./many-games.ts";
import { measureScrolling } from "./scroll.ts";
import { measureNextStart, measureStart, type Start } from "./start.ts";

/**
 * Each measurement is awaited before the next begins, so that they don't compete for the
 * processor.
 */
const start = await measureStart();
const cheapPhone = await measureStart({ onCheapPhone: true });
const nextStart = await measureNextStart();

const page = await openPage();
// Has to come before the page is opened, as routes catch only requests made after they are set.
await offerManyGames(page);
await page.goto(server.address);
await page.locator("[class*=get-more-slots-button] button").click();
// The scroll distance is read once at the start of the measurement, so nearly all games must be in
// the document by then.
await page.waitForFunction(() => document.querySelectorAll("[class*=game-spacer]").length > 290);
const frames = await measureScrolling(page);
/**
 * Uses the same page, with its games still shown. Scrolling has set the processor back to full
 * speed by now, so this figure is taken without a slowdown.
 */
const gameEvent = await measureGameEvent(page);
await closePage(page);
/**
 * Opens pages of its own in the shared browser and on the shared server, so both may close only
 * after it.
 */
const grownAccount = await measureGrownAccount();
await close();

const tell = ({ ratio, seconds }: Start) => `${ratio.toFixed(2)} ×, ${seconds.toFixed(1)} s here`;
/**
 * Goals are checked against unrounded values: a ratio of 2.504 is printed as "2.50 ×" and still
 * misses "at most 2.5 ×". A figure that is `NaN` meets no goal, as every comparison with it is
 * false.
 */
const figures = [
  {
    name: "Start to a usable lobby, against a bare page with the same requests",
    figure: tell(start),
    // A start that asks for less makes the bare page quicker, too: a worse figure needn't be a slower start.
    goal: "at most 2.5 ×",
    isMet: start.ratio <= 2.5,
  },
  {
    name: "The first start on a cheap phone and a slow line, against that",
    figure: tell(cheapPhone),
    goal: "at most 1.3 ×",
    isMet: cheapPhone.ratio <= 1.3,
  },
  {
    name: "The next start there, in a browser that was closed since",
    figure: tell(nextStart),
    goal: "at most 1.7 ×",
    isMet: nextStart.ratio <= 1.7,
  },
  {
    name: "Frames kept while 300 games scroll, processor slowed down 4 ×",
    figure: `${(100 * frames).toFixed(1)} %`,
    goal: "at least 95 %",
    isMet: frames >= 0.95,
  },
  {
    name: "A game's event, with 300 games in the lobby",
    figure: `${gameEvent.toFixed(2)} ms`,
    goal: "below 1 ms",
    isMet: gameEvent < 1,
  },
  {
    name: "The profile's screens with 1,000 friends, 300 avatars and 500 pictures, against a few of each",
    figure: `${grownAccount.toFixed(2)} ×`,
    goal: "at most 1.2 ×",
    isMet: grownAccount <= 1.2,
  },
];
for (const { name, figure, goal, isMet } of figures) {
  console.log(`${isMet ? "✓" : "✗"} ${name}: ${figure} (${goal})`);
}
