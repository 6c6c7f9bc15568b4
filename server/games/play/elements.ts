/** Short ways to make what the game's page is put together from. */
import { SYMBOLS } from "../slot-machine.ts";
import { about, type IconName } from "./package.ts";
import { playSound } from "./sounds.ts";

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className = "",
  ...children: (Node | string)[]
) {
  const made = document.createElement(tag);
  made.className = className;
  made.append(...children);
  return made;
}

export function button(className: string, content: Node | string, onTouch: () => void) {
  const made = element("button", className, content);
  made.onclick = () => {
    playSound("touch");
    onTouch();
  };
  // The browser clicks only for the first finger on the screen, and that may rest on the reels.
  made.onpointerup = ({ isPrimary }) => isPrimary || made.click();
  return made;
}

function shape(tag: string, attributes: Record<string, string>, ...children: Node[]) {
  const made = document.createElementNS("http://www.w3.org/2000/svg", tag);
  for (const [name, value] of Object.entries(attributes)) made.setAttribute(name, value);
  made.append(...children);
  return made;
}

export const icon = (name: IconName) =>
  shape("svg", { viewBox: "0 0 256 256", class: "icon" }, shape("path", { d: about.icons[name] }));

/** A winning line across the reels, whose rows are given. */
export const lineAcross = (rows: readonly number[]) =>
  shape(
    "svg",
    { viewBox: "0 0 50 30", preserveAspectRatio: "none", class: "line" },
    shape("polyline", { points: rows.map((row, reel) => `${10 * reel + 5},${10 * row + 5}`).join(" ") }),
  );

export const symbolPicture = (symbol: string) => {
  const picture = element("i", "symbol");
  showSymbol(picture, symbol);
  return picture;
};

export const showSymbol = (picture: HTMLElement, symbol: string) =>
  picture.style.setProperty("--place", `${SYMBOLS.indexOf(symbol)}`);
