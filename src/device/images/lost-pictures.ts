/**
 * A browser asks only once for a picture of a style sheet. What gets lost on a bad line, such as the cross that closes
 * an overlay, would be missing on all screens until the app's next start.
 */
import { wait } from "#core/time/wait.ts";
import { loadPicture } from "./load-picture.ts";

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

const lost = new Set<string>();

export function watchForLostPictures() {
  new PerformanceObserver((requests) => {
    const isTrying = lost.size > 0;
    for (const request of requests.getEntries()) if (isLostPicture(request)) lost.add(request.name);
    if (!isTrying) void bringBack();
  }).observe({ type: "resource", buffered: true });
}

/** Nothing has come of it, not even a refusal. */
const isLostPicture = (request: PerformanceEntry) =>
  request instanceof PerformanceResourceTiming &&
  request.initiatorType === "css" &&
  request.name.startsWith(location.origin) &&
  request.name.endsWith(".webp") &&
  !request.responseStatus &&
  !request.decodedBodySize;

async function bringBack() {
  for (let pause = FIRST_PAUSE_MS; lost.size > 0; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    await wait(pause);
    const found: string[] = [];
    const fetch = (url: string) => loadPicture(url).then(() => void found.push(url));
    await Promise.allSettled([...lost].map(fetch));
    for (const url of found) lost.delete(url);
    if (found.length > 0) drawAnew(found.map(toFileName));
  }
}

const toFileName = (url: string) => url.slice(url.lastIndexOf("/") + 1);

/** A rule that is given its picture anew looks for it again. */
function drawAnew(fileNames: readonly string[]) {
  for (const { style } of [...document.styleSheets].flatMap(rulesOf)) {
    const picture = style.backgroundImage;
    if (!fileNames.some((name) => picture.includes(name))) continue;
    style.backgroundImage = "";
    style.backgroundImage = picture;
  }
}

function rulesOf(group: CSSStyleSheet | CSSGroupingRule): CSSStyleRule[] {
  return [...readRules(group)].flatMap((rule) => {
    if (rule instanceof CSSStyleRule) return [rule];
    return rule instanceof CSSGroupingRule ? rulesOf(rule) : [];
  });
}

/** A sheet that got lost itself doesn't let anybody look inside. */
function readRules(group: CSSStyleSheet | CSSGroupingRule): Iterable<CSSRule> {
  try {
    return group.cssRules;
  } catch {
    return [];
  }
}
