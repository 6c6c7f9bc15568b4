// @vitest-environment jsdom
import { beforeEach, expect, it } from "vitest";
import { show } from "#ui-kit/page-fixture.tsx";
import { Cover, Layer } from "./covers.tsx";

/**
 * Taken from the props of Cover, as covers.tsx keeps the names of its layers to itself.
 */
type Over = Parameters<typeof Cover>[0]["over"];

/** A page, an overlay and a popup, each with a game and a field of its own, under the given covers. */
const screens = (...covers: Over[]) => (
  <>
    {(["page", "overlay", "popup"] as const).map((name) => (
      <Layer key={name} name={name}>
        <iframe title={name} id={name} />
        <input id={`field of ${name}`} />
      </Layer>
    ))}
    {covers.map((over) => (
      <Cover key={over} over={over} />
    ))}
  </>
);

const find = (id: string) => document.getElementById(id);
const focused = () => document.activeElement?.id;
/**
 * The layers with no inert element around them, from the bottom to the top.
 */
const free = () => ["page", "overlay", "popup"].filter((id) => !find(id)?.closest("[inert]"));

let screen: ReturnType<typeof show>;
/**
 * A cover that goes updates the layers only in a microtask, so the result can be read only after
 * this wait.
 */
const cover = async (...covers: Over[]) => {
  screen.render(screens(...covers));
  await Promise.resolve();
};
beforeEach(() => {
  document.body.replaceChildren();
  screen = show(screens());
});

it("takes the focus from what is covered, and gives it back when that is free again", async () => {
  find("page")?.focus();
  await cover("page");
  // The body has the focus now, and its id is empty.
  expect([free(), focused()]).toEqual([["overlay", "popup"], ""]);
  find("overlay")?.focus();
  // "highlight" lies above "overlay" and below "popup", so only the popup stays free.
  await cover("page", "highlight");
  expect([free(), focused()]).toEqual([["popup"], ""]);

  await cover("page");
  expect([free(), focused()]).toEqual([["overlay", "popup"], "overlay"]);
  await cover("highlight");
  // Page and overlay come free together, and both remember a focus. The page entered first and
  // gets its own back; the overlay then finds the focus taken.
  await cover();
  expect([free(), focused()]).toEqual([["page", "overlay", "popup"], "page"]);
});

it("leaves the focus to whoever has taken it meanwhile, and opens no keyboard by itself", async () => {
  find("page")?.focus();
  await cover("page");
  find("popup")?.focus();
  await cover();
  expect(focused()).toBe("popup");

  // A text field is :read-write, so it isn't focused again.
  find("field of page")?.focus();
  await cover("page");
  await cover();
  expect(focused()).toBe("");
});
