/** How smoothly three hundred games scroll on a processor that is four times slower. */
import { readFile, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { browser } from "./browser.ts";

const SLOWDOWN = 4;
/** In pixels a second, as after a good flick of the finger. */
const SPEED = 5000;

/** The share of the frames in which the strip has moved on. */
export async function measureScrolling(page: Page) {
  const session = await page.context().newCDPSession(page);
  const strip = page.locator("[class*=scrollable-wrapper_lobby]");
  const distance = await strip.evaluate((element) => {
    element.scrollLeft = 0;
    return element.scrollWidth - element.clientWidth;
  });
  await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  const events = await trace(page, () =>
    session.send("Input.synthesizeScrollGesture", {
      x: 500,
      y: 180,
      xDistance: -distance,
      speed: SPEED,
      gestureSourceType: "mouse",
      preventFling: true,
    }),
  );
  await session.send("Emulation.setCPUThrottlingRate", { rate: 1 });
  const count = (name: string) => events.filter((event) => event.name === name).length;
  return count("DrawFrame") / count("BeginFrame");
}

async function trace(page: Page, act: () => Promise<unknown>) {
  const path = join(tmpdir(), `frames-${process.pid}.json`);
  await browser.startTracing(page, { path, categories: ["disabled-by-default-devtools.timeline.frame"] });
  await act();
  await browser.stopTracing();
  const { traceEvents }: { traceEvents: { name: string }[] } = JSON.parse(await readFile(path, "utf8"));
  await rm(path);
  return traceEvents;
}
