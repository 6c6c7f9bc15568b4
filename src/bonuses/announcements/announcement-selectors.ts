import { createSelector } from "@reduxjs/toolkit";
import type { AnnouncementRecord } from "#core/data/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { VoucherSelectors } from "#shop/voucher-selectors.ts";

const selectAnnouncements = (state: RootState) => state.get("announcements");

const isOnline = ({ secondsUntilOffline, loadedAt }: AnnouncementRecord, now: number) =>
  1000 * secondsUntilOffline > now - loadedAt;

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
      const isOpen = state === "active" && vouchers.has(id);
      return isOpen && announcement?.type === "skyscraper" && announcement.imageUrl ? [announcement] : [];
    });
    return [...news, ...invitations].sort((one, other) => one.priority - other.priority);
  },
);

export const AnnouncementSelectors = { selectSkyscraperAnnouncements };
