/*
 * Runs actions through the real uiReducer and compares what is open afterwards. A case opens its
 * screens, sends one action, and expects the same entries as a fresh state in which only the last
 * list was opened.
 */
import { describe, expect, it } from "vitest";
import { overlayShow, popupShow } from "../ui-actions.ts";
import { forOverlay, forPopup } from "../ui-entries.ts";
import { uiReducer } from "../ui-state.ts";

export const popup = forPopup(popupShow);
export const overlay = forOverlay(overlayShow);

type AnyAction = { type: string; payload?: unknown };
export const reduce = (...actions: AnyAction[]) =>
  actions.reduce(uiReducer, uiReducer(undefined, { type: "" }));

/** What is open, oldest first. */
export const open = (...actions: AnyAction[]) => {
  const ui = reduce(...actions);
  // Both stacks hold the newest first, hence the reversing. Overlays come before popups, whichever
  // opened earlier.
  return [...ui.get("overlays").reverse(), ...ui.get("popups").reverse()];
};

/** What was open before, what happens, and what is open then. */
export type Case = [before: AnyAction[], type: string, payload: unknown, after: AnyAction[]];

export const testReactions = (cases: Record<string, Case[]>) =>
  describe.each(Object.entries(cases))("%s", (_, group) => {
    it.each(group)("case %#", (before, type, payload, after) => {
      expect(open(...before, { type, payload }), type).toStrictEqual(open(...after));
    });
  });
