/** The languages of the games. They come with the first game that is played: the lobby can do without them. */
import type { GameUiType, Supplier } from "#lobby/state/game-records.ts";
import { BrassmoorBrandedProtocol } from "./brassmoor-branded-protocol.ts";
import { BrassmoorClassicProtocol } from "./brassmoor-classic-protocol.ts";
import type { GameFrameAdapterClass } from "./game-frame-adapter.ts";
import { OstrevoAdapter } from "./ostrevo-adapter.ts";
import { TessalineAdapter } from "./tessaline-adapter.ts";

/** Nothing for a supplier that only a newer app knows. */
export function chooseAdapter(uiType: GameUiType, supplier: Supplier): GameFrameAdapterClass | undefined {
  switch (supplier) {
    case "brassmoor":
      return uiType === "classic" ? BrassmoorClassicProtocol : BrassmoorBrandedProtocol;
    case "tessaline_play":
      return TessalineAdapter;
    case "ostrevo":
      return OstrevoAdapter;
    default:
      return undefined;
  }
}
