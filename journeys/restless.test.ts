import { expect, it, onTestFinished, vi } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, openApp, sees, server } from "./player.ts";
import { findHome, playRestlessly } from "./restless-player.ts";

// For an hour's worth of it: SEED=7 TRIES=5000 npx vitest run --project journeys restless
const seed = Number(process.env.SEED ?? 1);
const tries = Number(process.env.TRIES ?? 120);
const LONGEST_TRY_MS = 5000;
/** Worth a report: a bad line, and a purchase called off that the server has ended or that was paid meanwhile. */
const NO_FAULT = /connection error|Failed to fetch|no answer|unprocessable_purchase/;

it(
  `lets a restless player find home, with the credits that the server knows (SEED=${seed} TRIES=${tries})`,
  async () => {
    vi.restoreAllMocks(); // Such a player meets wins of all kinds, too.
    server.world.bonuses.comeByThemselves = true;
    onTestFinished(() => {
      server.world.bonuses.comeByThemselves = false;
    });
    const page = await openApp({ hasTouch: true });
    const reports: string[] = [];
    page.on("console", (message) => {
      const text = message.text();
      if (text.includes("[Error report]") && !NO_FAULT.test(text)) reports.push(text);
    });
    await page.clock.install();
    await sees(page, texts["popup.welcomeBonus.claim"]);

    await playRestlessly(page, { seed, tries });
    server.control.calm();
    expect(await findHome(page)).toBe(true);
    const { user } = await accountOf(page);
    await sees(page, user.credits.toLocaleString("en"));
    expect(reports).toEqual([]);
  },
  60_000 + tries * LONGEST_TRY_MS,
);
