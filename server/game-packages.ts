/** The games' packages. Browsers run a game from its folder, `/games/7/`; phones fetch all of it at `/games/7`. */
import { type CatalogueGame, catalogue } from "./game-catalogue.ts";
import { gamePictureFile } from "./game-picture-files.ts";
import { zip } from "./zip.ts";

export async function gameFileAt(pathname: string) {
  // Without a match both parts are undefined; Number then gives NaN, and no game is found. The
  // name is missing when the whole package is wanted. It can't contain a slash, so there are no
  // folders within a package.
  const [, gameId, name] = /^\/games\/(\d+)(?:\/([\w.-]+))?$/.exec(pathname) ?? [];
  const game = catalogue.find(({ id }) => id === Number(gameId));
  if (!game) return undefined;
  const files = await packageOf(game);
  return name ? files[name] : zip(files);
}

async function packageOf(game: CatalogueGame): Promise<Record<string, string | Buffer>> {
  // These keys are the names in the path as well as in the zip. The page refers to "scene.webp" by
  // its bare name, so the two must stay alike.
  return { "index.html": pageOf(game), "scene.webp": await gamePictureFile(game, "scene", 4) };
}

const pageOf = ({ title, hue }: CatalogueGame) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>
    body { margin: 0; height: 100vh; overflow: hidden; background: hsl(${hue} 60% 10%) }
    div { height: 100%; background: url(scene.webp) 50% 80% / cover; animation: breathe 6s ease-in-out infinite alternate }
    @keyframes breathe { to { transform: scale(1.04) } }
  </style>
  <div></div>
</html>`;
