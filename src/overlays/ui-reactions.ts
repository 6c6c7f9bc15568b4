/**
 * What opens and closes by itself when something happens elsewhere. Whoever sends the action needn't know that there
 * are popups. The lines stand in `reactions/`, by topic.
 */
import type { Action } from "@reduxjs/toolkit";
import { actionTable } from "#core/state/action-table.ts";
import { reactToAccounts } from "./reactions/account-reactions.ts";
import { reactToApp } from "./reactions/app-reactions.ts";
import { reactToBonuses } from "./reactions/bonus-reactions.ts";
import { reactToGames } from "./reactions/game-reactions.ts";
import { reactToPurchases } from "./reactions/purchase-reactions.ts";
import { reactToTeams } from "./reactions/team-reactions.ts";
import type { Change } from "./ui-stacks.ts";
import type { UiState } from "./ui-state.ts";

const changesFor = actionTable<UiState, readonly Change[]>((on) => {
  reactToAccounts(on);
  reactToApp(on);
  reactToBonuses(on);
  reactToGames(on);
  reactToPurchases(on);
  reactToTeams(on);
});

export const react = (ui: UiState, action: Action) =>
  (changesFor(ui, action) ?? []).reduce((next, change) => change(next), ui);
