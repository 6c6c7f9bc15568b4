/*
 * Shows the status tab, the benefits and three popups of the VIP area with made-up data. The list
 * of keys yields the level records, and as() turns a status key into a change of state that a
 * WithState applies for what it encloses. Five statuses get the two tabs, and silver gets the
 * popups.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import type { VipStatusKey } from "#profile/player-records.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { Benefits } from "../benefits/benefits.tsx";
import VipDowngradeConfirmPopup from "../popups/vip-downgrade-confirm-popup.tsx";
import VipDowngradeWarningPopup from "../popups/vip-downgrade-warning-popup.tsx";
import VipLevelUpPopup from "../popups/vip-level-up-popup.tsx";
import { vipLevelsReceive, vipStatusReceive } from "../vip-actions.ts";
import type { VipLevelRecord, VipStatusRecord } from "../vip-records.ts";
import { vipReducer } from "../vip-state.ts";
import { StatusTab } from "./status-tab.tsx";

/**
 * The order matters: the index becomes the priority, and the entry after a key counts as its next
 * level.
 */
const keys = ["none", "bronze", "silver", "gold", "platinum", "ruby", "diamond", "black"] as const;
/**
 * Cash back begins at silver: priorities 0 and 1 give 0, silver gives 5 and black, at priority 7,
 * gives 30.
 */
const levels = keys.map(
  (key, priority): VipLevelRecord => ({
    key,
    priority,
    points: 100 * priority,
    cashBackPercent: 5 * Math.max(0, priority - 1),
    freeGames: priority > 2,
    timedBonusMaxFriends: 5 * priority,
    timedBonusIntervalMinutes: 60,
    dailyBonusFactor: priority / 10,
  }),
);

/**
 * Fields in "more" win, as they are spread last. For black the lookup runs past the end of the
 * keys, so its next level is undefined.
 */
const as = (vipLevelKey: VipStatusKey, more?: Partial<VipStatusRecord>) => (state: RootState) => {
  const status: VipStatusRecord = {
    vipLevelKey,
    points: 30,
    nextBonusCredits: 12_000_000,
    nextDowngradeAt: "2099-01-31",
    nextVipLevelKey: keys[keys.indexOf(vipLevelKey) + 1],
    ...more,
  };
  // The VIP part is built by running both actions through the real reducer, starting from the
  // state that is there, with the levels before the status.
  return state
    .update("system", (system) => ({ ...system, platform: "android" as const }))
    .update("vip", (vip) =>
      [vipLevelsReceive({ levels }), vipStatusReceive({ status })].reduce(vipReducer, vip),
    );
};

/**
 * A negative number means that the time for the warning has come. Ruby gets this one, the other
 * four statuses a bonus ahead.
 */
const ending = { secondsRemainingUntilDowngradeWarning: -1 };
const withBonusAhead = { nextBonusAvailableAt: "2099-01-01" };

/** The lounge for players of each kind, and what tells them that their status changes. */
export default function LoungeGallery() {
  return (
    <>
      {(["none", "bronze", "platinum", "ruby", "black"] as const).map((status) => (
        <WithState key={status} change={as(status, status === "ruby" ? ending : withBonusAhead)}>
          <Scene>
            <Background styleCSS="vip">
              <StatusTab vipStatus={status} />
            </Background>
          </Scene>
          <Scene>
            <Background styleCSS="vip">
              <Benefits vipStatus={status} />
            </Background>
          </Scene>
        </WithState>
      ))}
      <WithState change={as("silver")}>
        <VipLevelUpPopup />
        <VipDowngradeWarningPopup />
        <VipDowngradeConfirmPopup />
      </WithState>
    </>
  );
}
