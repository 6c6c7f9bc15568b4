/** Where a task leads. Its value comes from outside and can be anything. */
import { receiveVerificationTokenAndConnect } from "#accounts/connect/email-connect-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isOneOf, isText, lookUp } from "#core/utils/shapes.ts";
import { isWebAddress, UrlOpener } from "#device/url-opener.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { GameFeatureSelectors } from "#lobby/state/game-features-selectors.ts";
import { selectGameListEntryById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VoucherCodes } from "#shop/voucher-codes-thunks.ts";
import type { InboundTask } from "./inbound-records.ts";
import { InboundTaskError } from "./inbound-task-error.ts";

/** Throws when the task leads nowhere. */
export const openInboundTarget =
  (task: InboundTask): AppThunk =>
  (dispatch) => {
    const open = lookUp(targets, task.target);
    if (!open) throw new InboundTaskError(task);
    dispatch(open(task));
  };

/** "games/7" and the like. A game that isn't offered to the player stays closed. */
const openGame =
  ({ value, params }: InboundTask): AppThunk =>
  (dispatch, getState) => {
    const gameId = Number.parseInt(value?.split("/")[1] ?? "", 10);
    if (!selectGameListEntryById(gameId)(getState())) return;
    dispatch(
      GameHighlight.highlightOrStartGame({
        gameId,
        gameStartOrigin: "inboundLink",
        gameMode: GameFeatureSelectors.perGameId(getState()).has(gameId) ? "feature" : undefined,
        message: isText(params?.message) ? params.message : undefined,
      }),
    );
  };

const openPage =
  (task: InboundTask): AppThunk =>
  () => {
    if (!task.value || !isWebAddress(task.value)) throw new InboundTaskError(task);
    UrlOpener.openExternalURL(task.value);
  };

const isOverlay = isOneOf(
  "events",
  "partner-apps",
  "piggy-bank",
  "preferences",
  "shop",
  "timed-bonus",
  "vip-lounge",
);

const openOverlay =
  (task: InboundTask): AppThunk =>
  (dispatch) => {
    if (!isOverlay(task.value)) throw new InboundTaskError(task);
    dispatch(UiActions.showOverlay(task.value));
  };

const redeemCode =
  (task: InboundTask): AppThunk =>
  (dispatch) => {
    if (!task.value) throw new InboundTaskError(task);
    dispatch(VoucherCodes.createUserVoucherFromCode(task.value));
  };

/** The link of an e-mail, which proves that the address is the player's. */
const connectEmail =
  ({ value }: InboundTask): AppThunk =>
  (dispatch) => {
    if (value) dispatch(receiveVerificationTokenAndConnect(value));
  };

const targets: Record<string, (task: InboundTask) => AppThunk> = {
  email: connectEmail,
  in_app_link: openGame,
  web: openPage,
  overlay: openOverlay,
  link_bonus: redeemCode,
  voucher_code: redeemCode,
};
