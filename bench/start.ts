/** How long it takes from the address to a lobby that can be used. */
import type { Page, Request } from "playwright-core";
import { closePage, median, openPage, server } from "./browser.ts";

const ROUNDS = 7;

declare global {
  interface Window {
    /** Milliseconds after the page was asked for. */
    readyAt?: number;
  }
}

/** A request, and the one whose answer it had to wait for, by its place. */
interface Link {
  url: string;
  options: { method: string; headers: Record<string, string>; body: string | null };
  after: number;
}

/** The time against a bare page that makes the same chain of requests and shows nothing. */
export async function measureStart() {
  const ratios: number[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const { time, chain } = await openApp();
    const ratio = time / (await openBarePage(chain));
    // In the first round the server and the browser warm up.
    if (round > 0) ratios.push(ratio);
  }
  return median(ratios);
}

async function openApp() {
  const page = await openPage();
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.querySelector("[class*=game-spacer] [role=button]")) window.readyAt ??= performance.now();
    }).observe(document, { subtree: true, childList: true });
  });
  const requests: Request[] = [];
  page.on("requestfinished", (request) => requests.push(request));
  await page.goto(server.address);
  const time = await readyTime(page);
  const chain = await linksOf(requests, time + (await page.evaluate(() => performance.timeOrigin)));
  await closePage(page);
  return { time, chain };
}

async function openBarePage(chain: readonly Link[]) {
  const page = await openPage();
  const address = `${server.address}/bare`;
  const script = `(${follow})(${JSON.stringify(chain)})`;
  await page.route(address, (route) =>
    route.fulfill({ contentType: "text/html", body: `<!doctype html><script>${script}</script>` }),
  );
  await page.goto(address);
  const time = await readyTime(page);
  await closePage(page);
  return time;
}

/** Runs on the bare page. */
async function follow(chain: readonly Link[]) {
  const answers: Promise<unknown>[] = [];
  for (const { url, options, after } of chain) {
    const earlier = answers[after] ?? Promise.resolve();
    answers.push(earlier.then(() => fetch(url, options)).then((answer) => answer.text()));
  }
  await Promise.all(answers);
  window.readyAt = performance.now();
}

async function readyTime(page: Page) {
  const time = await page.waitForFunction(() => window.readyAt);
  return (await time.jsonValue()) ?? Number.NaN;
}

/**
 * All that was answered in time, in the order in which it was asked for: so each request comes after the one that it
 * waited for.
 */
async function linksOf(requests: readonly Request[], readyAt: number) {
  const spans = requests
    .map((request) => {
      const { startTime, responseEnd } = request.timing();
      return { request, start: startTime, end: startTime + responseEnd };
    })
    .filter(({ end }) => end <= readyAt)
    .sort((one, other) => one.start - other.start);
  return Promise.all(
    spans.map(async ({ request, start }): Promise<Link> => {
      const answered = spans.filter(({ end }) => end <= start).sort((one, other) => other.end - one.end);
      return {
        url: request.url(),
        options: { method: request.method(), headers: await request.allHeaders(), body: request.postData() },
        after: answered[0] ? spans.indexOf(answered[0]) : -1,
      };
    }),
  );
}
