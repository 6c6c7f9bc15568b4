/** Links that have opened the app, or have come while it ran. */
import type { AppThunk } from "#core/store/root-state.ts";
import { DisplayFactor } from "#core/system/system-records.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { lookUp } from "#core/utils/shapes.ts";
import type { DeepLinkData } from "#device/deep-link-service.ts";
import { isWebAddress } from "#device/url-opener.ts";
import type { InboundTask } from "./inbound-records.ts";
import { extractInboundTarget } from "./inbound-target.ts";
import { addInboundTask } from "./inbound-thunks.ts";
import { processInboundTasks } from "./process-inbound-tasks-thunks.ts";

/** Also without a link: each start makes the player known to the partner apps. */
export const handleDeepLink =
  (link: DeepLinkData = {}): AppThunk =>
  (dispatch, getState) => {
    const { target, value } = extractInboundTarget(link);
    if (target && (value || target === "affiliate")) {
      const params = buildDeepLinkParams(link, selectSystem(getState()).display?.imageFactor);
      dispatch(addInboundTask({ target, value, params }));
    }
    if (target !== "affiliate") dispatch(addInboundTask({ target: "affiliate" }));
    dispatch(processInboundTasks(["affiliate"]));
  };

/** What the link tells besides, by the target that it names itself: a voucher or a screenshot changes nothing there. */
const buildDeepLinkParams = (link: DeepLinkData, imageFactor?: DisplayFactor): InboundTask["params"] =>
  lookUp(paramsOfTargets, link.target)?.(link, imageFactor) ?? null;

const avatarOf = (link: DeepLinkData, imageFactor?: DisplayFactor) => {
  const url = imageFactor === DisplayFactor.Standard ? link.avatar_2x_url : link.avatar_4x_url;
  return url && isWebAddress(url) ? url : undefined;
};

const paramsOfTargets: Record<
  string,
  (link: DeepLinkData, imageFactor?: DisplayFactor) => Record<string, string | undefined>
> = {
  affiliate: (link) => ({ mirnRef: link.mirn_ref, mirnToken: link.mirn_token }),
  in_app_link: (link) => ({ message: link.message }),
  invite_link: (link, imageFactor) => ({
    userId: link.user_id,
    name: link.name,
    avatarUrl: avatarOf(link, imageFactor),
    facebookId: link.facebook_id,
  }),
  link_bonus: () => ({ source: "link" }),
  team_link: (link, imageFactor) => ({
    userName: link.name,
    avatarUrl: avatarOf(link, imageFactor),
    teamName: link.team_name,
    facebookId: link.facebook_id,
  }),
};
