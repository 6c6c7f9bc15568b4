/** The slides of the lobby's carousel, in their order. */
import { createSelector } from "@reduxjs/toolkit";
import { AnnouncementSelectors } from "#bonuses/announcements/announcement-selectors.ts";
import type {
  AnnouncementRecord,
  BonusRecipeAnnouncementRecord,
  InAppSurveyRecord,
} from "#bonuses/promotion-records.ts";
import type { ArcadeRoomRecord } from "#competitions/arcade-room/arcade-room-records.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import type { SlotBattleRecord, SpinOffRecord } from "#competitions/competition-records.ts";
import { selectDisplayedSlotBattle } from "#competitions/slot-battle/slot-battle-selectors.ts";
import { SlotTourSelectors, type SpecialTour } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { selectSpinOff } from "#competitions/spin-off/spin-off-selectors.ts";
import { MAX_ALLOWED_SKYSCRAPER_ANNOUNCEMENTS } from "#core/constants.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { UserVoucherRecord } from "#shop/shop-records.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { type ActiveGameFeature, GameFeatureSelectors } from "../game-features/game-features-selectors.ts";

/**
 * Maps each type of slide to its data. `slide` and `SkyscraperSlide` both derive from it, so a new
 * kind of slide starts with an entry here.
 */
interface SlideData {
  "slot-battle": SlotBattleRecord;
  "arcade-room": ArcadeRoomRecord;
  "spin-off": SpinOffRecord;
  "in-app-survey": { survey: InAppSurveyRecord; voucher: UserVoucherRecord };
  "slot-tour": SpecialTour;
  announcement: AnnouncementRecord;
  "announcement-content": BonusRecipeAnnouncementRecord;
  "game-feature": ActiveGameFeature;
}

/** Told apart by its `type`. */
export type SkyscraperSlide = {
  /**
   * Builds one pair per key and then takes the union of them, so a check of `type` also narrows
   * `data`. A single object type with two unions would lose that link.
   */
  [Type in keyof SlideData]: { type: Type; data: SlideData[Type] };
}[keyof SlideData];

/**
 * Keeps the order of the vouchers. A voucher whose survey isn't in the state gives no slide, and
 * two vouchers for one survey give two.
 */
const surveysWithVouchers = createSelector(
  [VoucherSelectors.selectSurveyVouchers, (state: RootState) => state.get("inAppSurveys").entities],
  (vouchers, surveys) =>
    vouchers.flatMap((voucher) => {
      const survey = surveys.get(voucher.target.id);
      return survey ? [{ survey, voucher }] : [];
    }),
);

/**
 * Takes the type first, so that the result can be passed straight to `map` and TypeScript checks
 * the data against that type.
 */
const slide =
  <Type extends keyof SlideData>(type: Type) =>
  (data: SlideData[Type]) => ({ type, data });

export const skyscrapers = createSelector(
  [
    selectDisplayedSlotBattle,
    ArcadeRoomSelectors.startedArcadeRooms,
    selectSpinOff,
    surveysWithVouchers,
    SlotTourSelectors.specialTourForSkyscraper,
    AnnouncementSelectors.selectSkyscraperAnnouncements,
    GameFeatureSelectors.skyscrapers,
  ],
  (battle, rooms, spinOff, surveys, tour, announcements, features): SkyscraperSlide[] => {
    // Events are all shown, whatever their number; the limit only bears on the announcements
    // further down.
    const events: SkyscraperSlide[] = [
      ...(battle ? [slide("slot-battle")(battle)] : []),
      ...rooms.map(slide("arcade-room")),
      ...(spinOff ? [slide("spin-off")(spinOff)] : []),
      ...surveys.map(slide("in-app-survey")),
      ...(tour ? [slide("slot-tour")(tour)] : []),
    ];
    // With a limit of 8, no events and 2 features leave room for 6 announcements. Seven events and
    // 2 features would give -1, and `slice(0, -1)` would then keep all announcements but the last,
    // so the room must not fall below zero.
    const room = Math.max(0, MAX_ALLOWED_SKYSCRAPER_ANNOUNCEMENTS - events.length - features.length);
    // Features come last although their places were set aside before the announcements were cut.
    // Announcements are dropped from the end of their list, and the presence of `bonusRecipeId`
    // alone decides which of the two kinds a slide is.
    return [
      ...events,
      ...announcements
        .slice(0, room)
        .map((announcement) =>
          "bonusRecipeId" in announcement
            ? slide("announcement-content")(announcement)
            : slide("announcement")(announcement),
        ),
      ...features.map(slide("game-feature")),
    ];
  },
);
