/** The games' packages. Browsers run a game from its folder, `/games/7/`; phones fetch all of it at `/games/7`. */
import { zip } from "../zip.ts";
import { catalogue } from "./game-catalogue.ts";
import { paintSlotPictures } from "./game-picture-files.ts";

export async function gameFileAt(pathname: string) {
  const [, gameId, name] = /^\/games\/(\d+)(?:\/([\w.-]+))?$/.exec(pathname) ?? [];
  const game = catalogue.find(({ id }) => id === Number(gameId));
  if (!game) return undefined;
  // A browser asks for the pictures when the script has come, which takes a while to make as well.
  if (name === "jsout.js") paintSlotPictures(game);
  // The games come with a drawing kit and a compiler; a server on which nobody plays starts without.
  const { slotFiles } = await import("../games/slot-package.ts");
  const files = slotFiles(game);
  if (name) return files[name]?.();
  const contents = Object.entries(files).map(async ([name, make]) => [name, await make()] as const);
  return zip(Object.fromEntries(await Promise.all(contents)));
}
