/*
 * Displays the timed bonus in its various states for the gallery. The overlay is drawn once for
 * each entry in a table of changes, laid over a sample bonus in a store of its own. The smaller
 * parts, such as hints, bars and the video box, are drawn directly from props, one specimen for
 * each key of their table. To show another state, add an entry to the table it belongs to.
 */
import { Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import { t } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { someTimedBonus, withBonuses } from "../bonus-fixture.ts";
import type { BonusRecord } from "../bonus-records.ts";
import { BonusPromotionType } from "../promotion-records.ts";
import { TIMED_BONUS_BOX_TYPE_ORDER, type TimedBonusBoxType } from "./hints/timed-bonus-box-selectors.ts";
import { TimedBonusHint } from "./hints/timed-bonus-hint.tsx";
import { VideoBox } from "./parts/video-box.tsx";
import bars from "./reminder-bar.module.css";
import { ReminderBar } from "./reminder-bar.tsx";
import TimedBonusOverlay from "./timed-bonus-overlay.tsx";

/**
 * Higher priority means a shorter wait and more friends: priority 0 gives 240 minutes and 4
 * friends, priority 1 gives 180 and 8. The upgrade hints thus have a better level to point to.
 */
const level = (key: VipLevelRecord["key"], priority: number): VipLevelRecord => ({
  key,
  priority,
  points: 100,
  freeGames: false,
  cashBackPercent: 10,
  timedBonusIntervalMinutes: 240 - 60 * priority,
  timedBonusMaxFriends: 4 + 4 * priority,
});
/**
 * Keys each level by its own key field. The scenes apply it again before they put in their bonus.
 */
const withLevels = (state: RootState) =>
  state.update("vip", (vip) =>
    vip.set("levels", Map([level("none", 0), level("bronze", 1)].map((each) => [each.key, each]))),
  );

/**
 * Each entry overrides only the fields it names. "not yet" is the one that leads to the countdown,
 * which starts at 33 minutes and 20 seconds, counted from when this module loads. The satisfies
 * clause checks the fields and still keeps the narrow types of the values.
 */
const changes = {
  "with friends": {},
  "on its way": { claimState: "CLAIMING" },
  "without friends": { activeFriends: [], inactiveFriends: [] },
  "with a promotion": { credits: 130_000, videoAdWatched: true },
  "not yet": { claimState: "UNCLAIMABLE", claimableAtDeviceTime: Date.now() + 2_000_000 },
} satisfies Record<string, Partial<BonusRecord<"timed">>>;

/**
 * The two promotions differ in type alone, so any difference between their specimens comes from
 * it.
 */
const promotion = (type: BonusPromotionType) => ({
  id: 1,
  key: "",
  state: "",
  priority: 1,
  percentage: 50,
  bonusType: "timed",
  type,
});
/**
 * The keys serve as names of the specimens and for looking up the promotion; "none" shows the bar
 * without one.
 */
const promotions = {
  none: undefined,
  "more credits": promotion(BonusPromotionType.CREDITS),
  "a shorter wait": promotion(BonusPromotionType.INTERVAL_REDUCTION),
};
/**
 * Only the keys matter: they are compared with "watched" and "loading", and "to watch" matches
 * neither, which leaves the play button.
 */
const films = { "to watch": 0, loading: 0, watched: 0 };

/**
 * Built from the order of turns, so a new hint shows up here by itself. The zeros are mere
 * filling.
 */
const hints: { [Type in TimedBonusBoxType]?: 0 } = Object.fromEntries(
  TIMED_BONUS_BOX_TYPE_ORDER.map((type) => [type, 0]),
);

/**
 * The hints are drawn by type without asking the selector, so even those that would exclude each
 * other for one player appear side by side.
 */
export default function TimedBonusGallery() {
  return (
    <WithState change={withLevels}>
      {Object.entries(changes).map(([name, change]) => (
        <WithState
          key={name}
          change={(state) => withBonuses({ ...someTimedBonus, ...change })(withLevels(state))}
        >
          <Scene>
            <TimedBonusOverlay />
          </Scene>
        </WithState>
      ))}
      <Specimens title="Hints while the player waits" of={hints}>
        {(boxType) => <TimedBonusHint boxType={boxType} />}
      </Specimens>
      <Specimens title="The time until then" of={promotions}>
        {(look) => (
          <ReminderBar styleCSS="promotion" timedBonusPromotion={promotions[look]}>
            {t("common.timedBonus")}
          </ReminderBar>
        )}
      </Specimens>
      <Specimens title="A reminder" of={bars}>
        {(look) => (
          <>
            {[false, true].map((isSet) => (
              <ReminderBar key={`${isSet}`} styleCSS={look} button={{ isSet, onAction: () => {} }}>
                {t("common.timedBonus")}
              </ReminderBar>
            ))}
          </>
        )}
      </Specimens>
      <Specimens title="A film that adds to the bonus" of={films}>
        {(look) => (
          <VideoBox videoCredits={10_000} videoWatched={look === "watched"} isLoading={look === "loading"} />
        )}
      </Specimens>
    </WithState>
  );
}
