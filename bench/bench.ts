/**
 * `npm run bench`: the figures that the built app is held to. All are ratios, or small enough for any machine, but for
 * the seconds on a cheap phone: they need one that has nothing else to do.
 */
import { close, closePage, openPage, server } from "./browser.ts";
import { measureGameEvent } from "./game-event.ts";
import { offerManyGames } from "./many-games.ts";
import { measureScrolling } from "./scroll.ts";
import { measureStart, type Visit } from "./start.ts";

const start = (await measureStart()).first.ratio;
const cheapPhone = await measureStart({ onCheapPhone: true });

const page = await openPage();
await offerManyGames(page);
await page.goto(server.address);
await page.locator("[class*=get-more-slots-button] button").click();
await page.waitForFunction(() => document.querySelectorAll("[class*=game-spacer]").length > 290);
const frames = await measureScrolling(page);
const gameEvent = await measureGameEvent(page);
await closePage(page);
await close();

const describeVisit = ({ seconds, ratio }: Visit) =>
  `${seconds.toFixed(1)} s, ${ratio.toFixed(2)} × a bare page with the same requests`;

const figures = [
  {
    name: "Start to a usable lobby, against a bare page with the same requests",
    figure: `${start.toFixed(2)} ×`,
    goal: "at most 1.5 ×",
    isMet: start <= 1.5,
  },
  {
    name: "The first start on a cheap phone and a slow line",
    figure: describeVisit(cheapPhone.first),
    goal: "below 4 s",
    isMet: cheapPhone.first.seconds < 4,
  },
  {
    name: "The second",
    figure: describeVisit(cheapPhone.second),
    goal: "below 2 s",
    isMet: cheapPhone.second.seconds < 2,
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
];
for (const { name, figure, goal, isMet } of figures) {
  console.log(`${isMet ? "✓" : "✗"} ${name}: ${figure} (${goal})`);
}
