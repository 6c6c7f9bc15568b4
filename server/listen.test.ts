/*
 * Starts a real game server and asks it over HTTP, as a browser would. The tests share one server,
 * which serves a temporary folder with a single page and is stopped after the last of them.
 */
import { mkdtemp, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, it } from "vitest";
import { startGameServer } from "./listen.ts";

let server: Awaited<ReturnType<typeof startGameServer>>;

beforeAll(async () => {
  const folder = await mkdtemp(join(tmpdir(), "quillora-"));
  await writeFile(join(folder, "index.html"), "the app");
  server = await startGameServer({ files: folder });
});
afterAll(() => server.stop());

const statusOf = async (path: string) => (await fetch(server.address + path)).status;

it("serves the app, and nothing from outside its folder", async () => {
  expect(await (await fetch(`${server.address}/?lc=de`)).text()).toBe("the app");
  // The first path keeps its encoded slashes on the way to the server. In the second, fetch itself
  // resolves the "%2e%2e" steps, so "/etc/passwd" is what arrives.
  const outside = ["/..%2f..%2f..%2f..%2fetc%2fpasswd", "/%2e%2e/%2e%2e/%2e%2e/etc/passwd", "/missing.js"];
  expect(await Promise.all(outside.map(statusOf))).toEqual([404, 404, 404]);
  // A lone "%" can't be decoded, and that failure is answered with 400 instead of 404.
  expect(await statusOf("/%")).toBe(400);
});

it("takes a free port when the wanted one is taken", async () => {
  // Listening on a port in use fails, and the server then tries again with port 0, for which the
  // system picks a free one.
  const second = await startGameServer({ port: Number(new URL(server.address).port) });
  expect(second.address).not.toBe(server.address);
  await second.stop();
});

it("has every page and picture that its answers link to", async () => {
  const ask = async (path: string) =>
    JSON.stringify(await (await fetch(`${server.address}/v2/${path}`)).json());
  const answers = (await ask("games/4")) + (await ask("consents/texts?language=de"));
  // Searching the JSON as text finds links at any depth. The set drops repeated ones, so the count
  // below is of different links.
  const links = [...new Set(answers.match(/http[^"]+\.(webp|html)/g))];
  expect(links).toHaveLength(22);
  expect((await Promise.all(links.map((link) => fetch(link)))).map(({ status }) => status)).toEqual(
    links.map(() => 200),
  );
});

it("obeys a developer's commands", async () => {
  const command = { method: "POST", body: JSON.stringify([{ application: { friendLimit: 3 } }]) };
  await fetch(`${server.address}/control/changeSettings`, command);
  expect(await (await fetch(`${server.address}/v2/settings`)).json()).toMatchObject({
    application: { friend_limit: 3 },
  });
  // Plain objects inherit "constructor", so this makes sure that an inherited name is not taken
  // for a command.
  expect((await fetch(`${server.address}/control/constructor`, command)).status).toBe(404);
});
