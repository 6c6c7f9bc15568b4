import { type InboundTask, wayTo } from "#chrome/inbound/inbound-records.ts";
import { selectIsBootupComplete } from "#core/start/bootup-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { SELF_COMING_OVERLAY_TYPES, SELF_COMING_POPUP_TYPES } from "#overlays/place-lists.ts";
import { findWayToShop } from "#overlays/reactions/purchase-reactions.ts";
import type { ShowAction } from "#overlays/ui-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";

const WAYS_TO_TEAM_TABS = {
  mission: "team-missions",
  team: "team",
  league: "team-leagues",
  "league-ladder-overview": "team-leagues",
};

const SELF_COMING_TYPES: readonly string[] = [...SELF_COMING_OVERLAY_TYPES, ...SELF_COMING_POPUP_TYPES];

/** Another run of the app shows the screen once more, or goes to it as a link would. What comes by itself needs no way. */
export function findWayBackToScreen(state: RootState, show: ShowAction): InboundTask | undefined {
  // The login page and the like are there before all others.
  if (!selectIsBootupComplete(state)) return undefined;
  const screen = show.payload;
  switch (screen.type) {
    case "game-intro":
      return wayTo("in_app_link", `games/${screen.data.gameId}`);
    case "purchase-payment-details":
    case "purchase-payment-method":
      return findWayToShop(selectUi(state));
    case "slot-tours-tutorial":
      return wayTo("overlay", "slot-tours-hub");
    case "team-missions-no-member":
    case "team-missions-tutorial":
      return wayTo("overlay", "team");
    case "team-overview-tabs":
      return wayTo("overlay", WAYS_TO_TEAM_TABS[state.get("uiTeams").get("navigationTab").member]);
    // They show what only this run has asked for.
    case "game-outro":
    case "screenshot-view-consumer":
    case "team":
    case "team-invitation-received":
      return undefined;
  }
  if (SELF_COMING_TYPES.includes(screen.type)) return undefined;
  // A screen closes with the data that it was opened with, also where these say nothing. Storages keep no such keys.
  const kept: unknown = JSON.parse(JSON.stringify(show, (_, value) => value ?? null));
  return { target: "screen", value: undefined, params: { show: kept } };
}
