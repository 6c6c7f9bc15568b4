/*
 * Asks the player to confirm the unlocking of a bundle's next level, naming the level and its
 * price in tickets. Both come from the details as they were at the first render, and the same
 * level number goes into the request. So what is confirmed is what was shown, whatever the store
 * says by then.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { HighrollerBundleActions } from "../highroller-bundles-thunks.ts";
import { useGetUserHighrollerBundleDetails } from "../highroller-hooks.ts";
import classes from "./unlock-highroller-bundle.module.css";

/** Asks before tickets are spent on a level. */
export default function UnlockHighrollerBundlePopup({
  highrollerBundleId,
}: PopupProps<"unlock-highroller-bundle">) {
  const dispatch = useAppDispatch();
  // What was asked stays, also while the popup goes and the level is unlocked already.
  const [details] = useState(useGetUserHighrollerBundleDetails(highrollerBundleId));
  // 0 stands for no next level or no details; the popup then gets no unlock action.
  const number = details?.nextHighrollerLevel ?? 0;
  const hide = () => dispatch(UiActions.hidePopup("unlock-highroller-bundle", { highrollerBundleId }));
  // The number is fixed: if the popup opened for level 2 and that gets unlocked meanwhile, a tap
  // still asks for 2 and not for 3. Hiding comes first, so the popup doesn't wait for the answer.
  const unlock = () => {
    hide();
    dispatch(HighrollerBundleActions.unlockHighrollerBundle(highrollerBundleId, number));
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      buttonTextKey="common.unlock"
      onAction={number ? unlock : undefined}
      onActionCloseBtn={hide}
    >
      <h1>{t("popups.unlockBundle.header", { number })}</h1>
      <div className={classes.description}>
        <p>
          <Markup
            text="popups.unlockBundle.body"
            values={{ bundleLevel: number }}
            spans={{
              number: () => <TicketAmount key="tickets" value={details?.nextLevelTicketsPrice ?? 0} />,
            }}
          />
        </p>
      </div>
    </PopupShellNew>
  );
}
