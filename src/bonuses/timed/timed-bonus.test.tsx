// @vitest-environment jsdom
import { Map } from "immutable";
import { Provider } from "react-redux";
import { beforeEach, expect, it } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { WithState } from "#app/store/store-fixture.tsx";
import { I18n, t } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { someTimedBonus, withBonuses } from "../bonus-fixture.ts";
import type { BonusRecord } from "../bonus-records.ts";
import { TimedBonusTeaser } from "./hints/timed-bonus-teaser.tsx";
import TimedBonusOverlay from "./timed-bonus-overlay.tsx";

// The texts have to be there before the tests run, since they compare what is drawn with the
// English wording.
await I18n.initialize("en");
// The last hint shown is kept in local storage, so a test would otherwise start from what an
// earlier one left behind.
beforeEach(() => localStorage.clear());

const price = { credits: 900, baseCredits: 900 };

// The expected text is the plain text of the elements run together: a base of 600 and a price of
// 900 give "600900". With equal amounts, 900 appears once.
it.each<[string, Partial<BonusRecord<"timed">>, string]>([
  [
    "as many friends as count",
    { ...price, inactiveFriends: [{ userId: 4 }] },
    "Maximum 4 friends count if you’re not a VIP. 900",
  ],
  ["one friend less", { ...price, inactiveFriends: [] }, "900"],
  ["a promotion", { ...price, baseCredits: 600, inactiveFriends: [] }, "600900"],
])("offers a bonus with %s", (_, change, text) => {
  // The limit of 4 set here is the number that the first row expects in its sentence.
  const level = { key: "none", priority: 0, timedBonusMaxFriends: 4 } as VipLevelRecord;
  const { page } = show(
    <WithState
      change={(state) =>
        withBonuses({ ...someTimedBonus, ...change })(state).update("vip", (vip) =>
          vip.set("levels", Map([[level.key, level]])),
        )
      }
    >
      <TimedBonusOverlay />
    </WithState>,
  );
  expect(page.querySelector("[class*=below-parts]")?.textContent).toBe(text + t("common.claim"));
});

it("gives another hint each time, also after the app has been closed", () => {
  const openAndClose = () => {
    // Each round gets a new store, so local storage is the one thing that can tell the second
    // round about the first. The restore has to come before the teaser is drawn, or it would begin
    // with the first hint again.
    const store = createAppStore([persistenceMiddleware]);
    store.dispatch(restoreStoredState("beforeFirstScreen"));
    const { page, leave } = show(
      <Provider store={store}>
        <TimedBonusTeaser />
      </Provider>,
    );
    const hint = page.querySelector("h2")?.textContent;
    leave();
    return hint;
  };
  expect([openAndClose(), openAndClose()]).toEqual([
    t("overlays.timedBonus.teaser.fanpage.headline"),
    t("overlays.timedBonus.teaser.hotDeal.headline"),
  ]);
});
