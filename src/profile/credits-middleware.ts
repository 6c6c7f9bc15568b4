/**
 * Keeps the player's credits true. They come with the server's answers, by pushed events and from the running game, and one
 * may overtake another. The last word shows at once. If it leaves a doubt, the server is asked once more when all have been
 * quiet for a while. Spins alone leave none.
 */
import { isAction, type UnknownAction } from "@reduxjs/toolkit";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { changesBalance } from "#core/state/balance-action.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameStateName } from "#game/bridge/game-wrapper-state.ts";
import { wrapperSpin } from "#game/bridge/wrapper-actions.ts";
import { currentUserBalancesReceive, currentUserCreditUpdate } from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

const QUIET_MS = 3000;

export const creditsMiddleware: AppMiddleware = ({ dispatch, getState }) => {
  const credits = () => selectCurrentUser(getState()).credits;
  /** What the server said when it was last asked. A spin changes it. */
  let asked: number | undefined;
  /** What it has pushed last since then: pushed events keep their order. */
  let pushed: number | undefined;
  /** Something has been bought or won since then, and its answer may have been on its way for long. */
  let isAnswered = false;
  let quiet: ReturnType<typeof setTimeout> | undefined;
  /** On a slow line the next spin overtakes the answer. After each of these it takes a longer pause to ask again. */
  let quietMs = QUIET_MS;

  const makeSureLater = () => {
    clearTimeout(quiet);
    quiet = setTimeout(makeSure, quietMs);
  };
  function makeSure() {
    if (selectGameStateName(getState()) === "Spinning") return makeSureLater();
    const doAllAgree = [asked, pushed].every((told) => told === undefined || told === credits());
    if (!isAnswered && doAllAgree) return;
    quietMs *= 2;
    dispatch(fetchBonuses());
  }

  return (next) => (action) => {
    const before = credits();
    const result = next(action);
    if (wrapperSpin.match(action)) asked = undefined;
    const teller = isAction(action) && findTeller(action);
    if (!teller) return result;

    if (teller === "question") [asked, pushed, isAnswered, quietMs] = [credits(), undefined, false, QUIET_MS];
    if (teller === "push") pushed = credits();
    if (teller === "answer") isAnswered = true;
    if (teller !== "game" && credits() !== before) GameWrapper.refreshBalance();
    makeSureLater();
    return result;
  };
};

function findTeller(action: UnknownAction) {
  if (currentUserCreditUpdate.match(action)) return action.payload.isPushed ? "push" : "game";
  if (currentUserBalancesReceive.match(action) && action.payload.isNewest) return "question";
  return changesBalance(action) ? "answer" : undefined;
}
