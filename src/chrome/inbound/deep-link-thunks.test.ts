// @vitest-environment jsdom
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { DisplayFactor } from "#core/system/system-records.ts";
import type { DeepLinkData } from "#device/deep-link-service.ts";
import { handleDeepLink } from "./deep-link-thunks.ts";
import type { InboundTask } from "./inbound-records.ts";
import { selectQueuedInboundTasks } from "./inbound-state.ts";

/** What waits after the links have come, while the app starts. */
function follow(links: (DeepLinkData | undefined)[], imageFactor: DisplayFactor = DisplayFactor.High) {
  // `handleDeepLink` reads the display from the state to choose between the two avatar addresses
  // of a link, so the factor has to be there before the first link comes.
  const { store } = createFreeStore((state) =>
    state.update("system", (system) => ({
      ...system,
      display: { width: 800, height: 360, hasTabletLayout: false, imageFactor },
    })),
  );
  // The tasks are queued before the dispatch returns, so the state can be read without waiting for
  // anything.
  for (const link of links) store.dispatch(handleDeepLink(link));
  return selectQueuedInboundTasks(store.getState());
}

/**
 * This is how `taskOf` gives back a task that was added with its target alone: no value, and null
 * for the params.
 */
const affiliate: InboundTask = { target: "affiliate", value: undefined, params: null };
const inviter = {
  name: "Ada",
  user_id: "5",
  facebook_id: "f5",
  avatar_2x_url: "https://a.example/2x.png",
  avatar_4x_url: "https://a.example/4x.png",
};

// Rows without a task have no target or no value, so the affiliate task alone is left. In the
// voucher row the value comes from `voucher_code`, but the params are still built for
// `in_app_link`, which gives the message. In the last row `avatarOf` drops an address that is no
// web address, and an unset param never becomes part of the key.
it.each<[link: DeepLinkData | undefined, task?: InboundTask]>([
  [undefined],
  [{}],
  [{ target: "shop" }],
  [
    { target: "web", value: "a" },
    { target: "web", value: "a", params: null },
  ],
  [
    { target: "in_app_link", value: "games/7", message: "Hi", voucher_code: "V" },
    { target: "voucher_code", value: "V", params: { message: "Hi" } },
  ],
  [
    { target: "link_bonus", value: "A", voucher_code: "V", screenshot_id: "9" },
    { target: "pinwall", value: "9", params: { source: "link" } },
  ],
  [
    { target: "invite_link", value: "I", ...inviter },
    {
      target: "invite_link",
      value: "I",
      params: { userId: "5", name: "Ada", facebookId: "f5", avatarUrl: inviter.avatar_4x_url },
    },
  ],
  [
    { target: "team_link", value: "T", ...inviter, team_name: "Owls", avatar_4x_url: "javascript:alert(1)" },
    { target: "team_link", value: "T", params: { userName: "Ada", teamName: "Owls", facebookId: "f5" } },
  ],
])("queues for %j its task, and makes the player known to the partner apps", (link, task) => {
  // Coming twice, the link still leaves one entry for each task, since equal tasks share a key.
  // Its own task stands before the affiliate one, in the order of the dispatches.
  expect(follow([link, link])).toEqual(task ? [task, affiliate] : [affiliate]);
});

it("tells the partner apps once who has sent the player", () => {
  // A link with this target gets no bare affiliate task besides. The two would differ in their
  // params, so the queue would hold both.
  const link = { target: "affiliate", mirn_ref: "R", mirn_token: "T" };
  expect(follow([link])).toEqual([{ ...affiliate, params: { mirnRef: "R", mirnToken: "T" } }]);
});

it("takes the smaller face for a plain display", () => {
  const [task] = follow([{ target: "invite_link", value: "I", ...inviter }], DisplayFactor.Standard);
  expect(task?.params?.avatarUrl).toBe(inviter.avatar_2x_url);
});
