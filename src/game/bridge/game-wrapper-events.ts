/*
 * Holds the one emitter that its importers share, typed by event.
 */
import { Emitter } from "#core/utils/emitter.ts";
import type { GameWrapperEvents } from "./game-wrapper-records.ts";

export const gameWrapperEvents = new Emitter<GameWrapperEvents>();
