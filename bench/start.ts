/** How long it takes from the address to a lobby that can be used. */
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page, Request } from "playwright-core";
import { closePage, median, openPage, openPageOf, server } from "./browser.ts";

const ROUNDS = 7;
/** On a cheap phone: 1.6 Mbit/s, and a processor that is four times slower. */
const LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
const SLOWDOWN = 4;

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

export interface Start {
  seconds: number;
  /** Against a bare page that makes the same chain of requests on the same line, and shows nothing. */
  ratio: number;
}

export async function measureStart({ onCheapPhone = false } = {}): Promise<Start> {
  const starts: Start[] = [];
  // In the first round the server and the browser warm up.
  for (let round = 0; round <= ROUNDS; round++) {
    const [page, barePage] = [await openPage(), await openPage()];
    await page.addInitScript(noteWhenReady);
    if (onCheapPhone) for (const each of [page, barePage]) await slowDown(each);
    const { seconds, chain } = await openApp(page);
    const ratio = seconds / (await openBarePage(barePage, chain));
    if (round > 0) starts.push({ seconds, ratio });
    await Promise.all([closePage(page), closePage(barePage)]);
  }
  return medianOf(starts);
}

/** On a cheap phone whose browser was closed since the first start: it has kept the files, and nothing that was compiled. */
export async function measureNextStart() {
  const starts: Start[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const folder = await mkdtemp(join(tmpdir(), "quillora-"));
    await openAnew(folder);
    starts.push(await openAnew(folder));
    await rm(folder, { recursive: true });
  }
  return medianOf(starts);
}

async function openAnew(folder: string) {
  const page = await openPageOf(folder);
  await page.addInitScript(noteWhenReady);
  await slowDown(page);
  const { seconds, chain } = await openApp(page);
  // What the lobby fetches after its start belongs to the visit, too.
  await page.waitForLoadState("networkidle");
  const ratio = seconds / (await openBarePage(page, chain));
  await closePage(page);
  return { seconds, ratio };
}

const medianOf = (starts: Start[]): Start => ({
  seconds: median(starts.map(({ seconds }) => seconds)),
  ratio: median(starts.map(({ ratio }) => ratio)),
});

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send("Network.enable");
  await session.send("Network.emulateNetworkConditions", LINE);
  await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
}

const noteWhenReady = () =>
  new MutationObserver(() => {
    if (document.querySelector("[class*=game-spacer] [role=button]")) window.readyAt ??= performance.now();
  }).observe(document, { subtree: true, childList: true });

async function openApp(page: Page) {
  const requests: Request[] = [];
  const remember = (request: Request) => requests.push(request);
  page.on("requestfinished", remember);
  await page.goto(server.address);
  const time = (await (await page.waitForFunction(() => window.readyAt)).jsonValue()) ?? Number.NaN;
  const chain = await linksOf(requests, time + (await page.evaluate(() => performance.timeOrigin)));
  page.off("requestfinished", remember);
  return { seconds: time / 1000, chain };
}

async function openBarePage(page: Page, chain: readonly Link[]) {
  await page.goto(`${server.address}/bare`);
  return page.evaluate(follow, chain);
}

/** Runs on the bare page, which the server doesn't know. */
async function follow(chain: readonly Link[]) {
  const answers: Promise<unknown>[] = [];
  for (const { url, options, after } of chain) {
    const earlier = answers[after] ?? Promise.resolve();
    answers.push(earlier.then(() => fetch(url, options)).then((answer) => answer.text()));
  }
  await Promise.all(answers);
  return performance.now() / 1000;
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
