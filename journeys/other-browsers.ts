/** Firefox, and WebKit, the engine of Safari. Their players look and tap: enough for what differs between browsers. */
import { spawn } from "node:child_process";
import puppeteer from "puppeteer-core";
import { wait } from "#core/time/wait.ts";
import { findProgram } from "../scripts/find-browser.ts";
import { PHONE } from "./player.ts";

export interface OtherBrowser {
  open(address: string): Promise<unknown>;
  /** What the function gives that runs in the page. */
  ask<Answer>(question: (...values: string[]) => Answer, ...values: string[]): Promise<Awaited<Answer>>;
  /**
   * In CSS pixels from the upper left of the page's visible part, as getBoundingClientRect gives
   * them.
   */
  tap(x: number, y: number): Promise<unknown>;
  close(): Promise<void>;
}

/**
 * Without the program the value is falsy, and so is the start below; the journey then skips that
 * browser.
 */
const firefox = findProgram("firefox", "firefox-esr");
/** WebKit shows its window on a screen that nobody sees. */
const [webKit, screen] = [findProgram("WebKitWebDriver"), findProgram("xvfb-run")];

/** A machine may have neither. */
export const otherBrowsers = [
  { name: "Firefox", start: firefox && (() => startFirefox(firefox)) },
  { name: "WebKit", start: webKit && screen && (() => startWebKit(screen, webKit)) },
];

async function startFirefox(executablePath: string): Promise<OtherBrowser> {
  const browser = await puppeteer.launch({
    browser: "firefox",
    executablePath,
    defaultViewport: PHONE,
    // A scaled display, as each Mac has it: there Firefox draws copies otherwise.
    extraPrefsFirefox: { "layout.css.devPixelsPerPx": "2.0" },
  });
  const page = await browser.newPage();
  return {
    open: (address) => page.goto(address),
    // The function travels as its source text, so it can use its arguments and the page's globals,
    // but nothing from around it.
    ask: (question, ...values) => page.evaluate<string[], typeof question>(question, ...values),
    tap: (x, y) => page.mouse.click(x, y),
    close: () => browser.close(),
  };
}

/** Journeys of another checkout may be under way, too. */
const PORT = 10_000 + (process.pid % 50_000);

async function startWebKit(screen: string, webKit: string): Promise<OtherBrowser> {
  // Detached, the child leads a process group of its own, which lets quit end the screen, the
  // driver and the browser's helpers in that group together.
  const driver = spawn(screen, ["--auto-servernum", webKit, `--port=${PORT}`], { detached: true });
  // Speaks the WebDriver protocol: the result, or the error with its message, lies under "value"
  // in each answer.
  async function order(method: string, path: string, parameters?: object) {
    const body = parameters && JSON.stringify(parameters);
    const answer = await fetch(`http://127.0.0.1:${PORT}/session${path}`, { method, body });
    const { value } = await answer.json();
    if (!answer.ok) throw new Error(value.message);
    return value;
  }
  // The driver needs a while until it listens, and until then fetch rejects. After the first try
  // come up to 50 more, 200 ms apart, so it gives up after 10 seconds at the earliest, with the
  // last error.
  const begin = (patience = 50): Promise<{ sessionId: string }> =>
    order("POST", "", { capabilities: {} }).catch(async (error) => {
      if (!patience) throw error;
      await wait(200);
      return begin(patience - 1);
    });
  // A negative number addresses the whole process group. There is no pid if the program couldn't
  // be spawned.
  const quit = () => void (driver.pid && process.kill(-driver.pid));
  // On failure nobody receives a close function, so the processes are ended here.
  const { sessionId } = await begin().catch((error) => {
    quit();
    throw error;
  });
  const session = `/${sessionId}`;
  await order("POST", `${session}/window/rect`, PHONE);
  return {
    open: (url) => order("POST", `${session}/url`, { url }),
    // The driver appends its callback as the last argument, and popping a copy of the arguments
    // finds it. The function's result is awaited first, so it may be a promise, but it must
    // survive JSON.
    ask: (question, ...args) =>
      order("POST", `${session}/execute/async`, {
        script: `const answer = [...arguments].pop(); Promise.resolve((${question})(...arguments)).then(answer);`,
        args,
      }),
    // Centres of elements may lie between pixels, so they are rounded: 187.5 becomes 188.
    tap: (x, y) =>
      order("POST", `${session}/actions`, {
        actions: [
          {
            type: "pointer",
            id: "mouse",
            actions: [
              { type: "pointerMove", x: Math.round(x), y: Math.round(y) },
              { type: "pointerDown", button: 0 },
              { type: "pointerUp", button: 0 },
            ],
          },
        ],
      }),
    // The processes end even if the session can't be closed properly.
    close: () => order("DELETE", session).finally(quit),
  };
}
