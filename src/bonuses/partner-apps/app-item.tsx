/*
 * Draws one partner app with its icon, name and link mark, and sends a tap on to choosePartnerApp.
 * Whether the app can be reached follows from the platform in the store and the app's mobileOnly
 * flag. That one answer decides the tap, the press animation and the hint, so the three agree.
 */
import { useState } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { IconCircleChecked } from "#ui-kit/badges/icon-circle-checked.tsx";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Badges } from "#ui-kit/lists/badges.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import type { PartnerAppRecord } from "../promotion-records.ts";
import classes from "./app-item.module.css";
import { choosePartnerApp } from "./partner-apps-thunks.ts";

type AppItemProps = {
  partnerApp: PartnerAppRecord;
  /** Its place in the row. */
  index?: number;
};

/** One app: a tap leads to it, unless it only runs on another kind of device. */
export function AppItem({ partnerApp, index = 0 }: AppItemProps) {
  const { id, name, imageUrl, mobileOnly, userLinked } = partnerApp;
  const dispatch = useAppDispatch();
  // Only the browser puts an app out of reach, and only one that is marked as mobileOnly.
  const isOutOfReach = useAppSelector((state) => selectSystem(state).platform === "browser") && mobileOnly;
  // Kept in each item, so the loading badge appears just on the app that was tapped.
  const [isOnTheWay, setIsOnTheWay] = useState(false);
  const open = async () => {
    // The tap area stays in place for an app out of reach, so the tap has to be stopped here,
    // before the badge appears.
    if (isOutOfReach) return;
    setIsOnTheWay(true);
    // Waits for the thunk, so that the badge stays while the way to the app is prepared.
    await dispatch(choosePartnerApp(partnerApp));
    setIsOnTheWay(false);
  };
  // Out of reach, the app doesn't shrink under the finger, as nothing would follow.
  const app = (
    <ShrinkAnimation styleCSS={isOutOfReach ? "idle" : "shrink-transparent-active"}>
      <div className={classes.icon}>
        <CachedImage
          src={imageUrl ?? undefined}
          cachePath={replaceToken(ImageCachePaths.PARTNER_APP_ICON, "partnerAppId", id)}
        />
        {isOnTheWay && <Badges styleCSS="loading" />}
        {userLinked && (
          <div className={classes.linked}>
            <IconCircleChecked />
          </div>
        )}
      </div>
      <div className={classes.name}>{name}</div>
    </ShrinkAnimation>
  );
  // The hint stands beside the tap area and not in it, so asking for the explanation isn't a tap
  // on the app. A linked app goes without the hint, even in the browser, and shows its check mark
  // instead.
  return (
    <div className={classes.item}>
      <TouchClick nodeName="div" onAction={open} preventMouseMoveClicks>
        {app}
      </TouchClick>
      {isOutOfReach && !userLinked && (
        <TooltipPosition type="PARTNER_APPS_MOBILE_ONLY" index={index}>
          <div className={classes["mobile-only"]}>
            <span className={classes.questionmark} />
          </div>
        </TooltipPosition>
      )}
    </div>
  );
}
