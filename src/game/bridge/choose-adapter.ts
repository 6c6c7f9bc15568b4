/** The languages of the games. They come with the first game that is played: the lobby can do without them. */
import type { GameUiType, Supplier } from "#core/data/game-records.ts";
import { BrassmoorBrandedProtocol } from "./brassmoor-branded-protocol.ts";
import { BrassmoorClassicProtocol } from "./brassmoor-classic-protocol.ts";
import type { GameFrameAdapterClass } from "./game-frame-adapter.ts";

/** Nothing for a supplier whose games the app can't speak with yet. */
export function chooseAdapter(uiType: GameUiType, supplier: Supplier): GameFrameAdapterClass | undefined {
  if (supplier !== "brassmoor") return undefined;
  return uiType === "classic" ? BrassmoorClassicProtocol : BrassmoorBrandedProtocol;
}
