/*
 * Works out from the announcements in the state which ones to show, which have run out and when
 * the next one will. Time is measured against the stored `updatedAt`, not the clock, so the
 * memoized results stay right until the state itself changes.
 */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import type { AnnouncementRecord } from "../promotion-records.ts";

const selectAnnouncements = (state: RootState) => state.get("announcements");

/**
 * The seconds count from `loadedAt`, and both times are in milliseconds: 60 seconds loaded at 0
 * leave 15 at 45,000.
 */
const secondsLeft = ({ secondsUntilOffline, loadedAt }: AnnouncementRecord, now: number) =>
  secondsUntilOffline - (now - loadedAt) / 1000;

/**
 * With exactly 0 seconds left an announcement is offline already.
 */
const isOnline = (announcement: AnnouncementRecord, now: number) => secondsLeft(announcement, now) > 0;

/** The next one to pop up, once it is known which ones the player has dealt with. */
const selectNextPopupAnnouncement = createSelector(
  [selectAnnouncements],
  ({ popup, clickedAnnouncementIds, updatedAt }) =>
    clickedAnnouncementIds &&
    [...popup.values()]
      .filter((announcement) => isOnline(announcement, updatedAt))
      .filter(({ id }) => !clickedAnnouncementIds.includes(id))
      .sort((one, other) => one.priority - other.priority)[0],
);

/**
 * Also gives popups that the player has dealt with, since the clicked ids play no part here.
 */
const selectOfflinePopupIds = createSelector([selectAnnouncements], ({ popup, updatedAt }) =>
  [...popup.values()].filter((announcement) => !isOnline(announcement, updatedAt)).map(({ id }) => id),
);

/** -1 when there is none. */
const selectSecondsUntilAnnouncementOffline = createSelector(
  [selectAnnouncements],
  ({ popup, skyscraper, updatedAt }) => {
    // Those that have run out are dropped, or they would hide the next one: of 30, -5 and 80
    // seconds, 30 is wanted.
    const seconds = [...popup.values(), ...skyscraper.values()]
      .map((announcement) => secondsLeft(announcement, updatedAt))
      .filter((left) => left > 0);
    // `Math.min` without arguments would give Infinity.
    return seconds.length ? Math.min(...seconds) : -1;
  },
);

/** The news on the lobby's carousel, and the invitations to bonuses that vouchers open. */
const selectSkyscraperAnnouncements = createSelector(
  [
    selectAnnouncements,
    (state: RootState) => state.get("bonusRecipes").entities,
    VoucherSelectors.selectBonusRecipeVouchersByTargetId,
  ],
  ({ skyscraper, updatedAt }, recipes, vouchers) => {
    const news = [...skyscraper.values()].filter((announcement) => isOnline(announcement, updatedAt));
    const invitations = [...recipes.values()].flatMap(({ id, state, announcement }) => {
      // The voucher is looked up by the id of the recipe. A recipe that isn't active invites
      // nobody, even with a voucher.
      const isOpen = state === "active" && vouchers.has(id);
      return isOpen && announcement?.type === "skyscraper" && announcement.imageUrl ? [announcement] : [];
    });
    // The lowest number comes first. With equal priority the news stay ahead of the invitations,
    // as the sort is stable.
    return [...news, ...invitations].sort((one, other) => one.priority - other.priority);
  },
);

export const AnnouncementSelectors = {
  selectNextPopupAnnouncement,
  selectOfflinePopupIds,
  selectSkyscraperAnnouncements,
  selectSecondsUntilAnnouncementOffline,
};
