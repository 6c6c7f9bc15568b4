/** Which games this device can run, and where a finished slot battle puts its games. */
import type { SlotBattleRecord } from "#competitions/competition-records.ts";
import type { GameListEntryRecord, GameRecord } from "./game-records.ts";

const isSupported = (
  gameId: number,
  tags: readonly string[],
  blacklistedGameIds: readonly number[],
  supportsWebgl: boolean,
) => (supportsWebgl || tags.includes("supports_canvas")) && !blacklistedGameIds.includes(gameId);

const isGameSupported = (
  { id, tags }: Pick<GameRecord, "id" | "tags">,
  blacklistedGameIds: readonly number[],
  supportsWebgl: boolean,
) => isSupported(id, tags, blacklistedGameIds, supportsWebgl);

const isListEntrySupported = (
  { gameId, tags = [] }: Pick<GameListEntryRecord, "gameId" | "tags">,
  blacklistedGameIds: readonly number[],
  supportsWebgl: boolean,
) => isSupported(gameId, tags, blacklistedGameIds, supportsWebgl);

/** The games of a battle show while it runs and once it is decided, whatever their own status. */
const isVisibleInSlotBattle = (
  { id, status }: Pick<GameRecord, "id" | "status">,
  slotBattle?: Pick<SlotBattleRecord, "leftGameId" | "rightGameId" | "state">,
) =>
  slotBattle && (id === slotBattle.leftGameId || id === slotBattle.rightGameId)
    ? slotBattle.state === "active" || slotBattle.state === "finalised"
    : status === "active";

/** The place of a game that moves within the list: before the first one of a lower priority. */
const priorityInsertIndex = <Game extends Pick<GameRecord, "id" | "priority">>(
  games: readonly Game[],
  priority: number,
  game: Pick<GameRecord, "id">,
) => {
  const index = games
    .filter(({ id }) => id !== game.id)
    .findIndex((other) => other.priority !== 0 && other.priority < priority);
  return index === -1 ? games.length - 1 : index;
};

export const GameVisibility = {
  isGameSupported,
  isListEntrySupported,
  isVisibleInSlotBattle,
  priorityInsertIndex,
};
