/*
 * Plays the story of one announcement, which is looked up in the store by type and id. The button
 * of the last picture starts the announcement's task; the close button marks it as read. The
 * story's id is the key, so another story starts again at its first picture.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { selectAnnouncement } from "../../announcements/announcements-state.ts";
import { Announcements } from "../../announcements/announcements-thunks.ts";
import { StoryPopup } from "./story-popup.tsx";

type AnnouncementStoryPopupProps = PopupProps<"announcement-story">;

/** News told in pictures. */
export default function AnnouncementStoryPopup(props: AnnouncementStoryPopupProps) {
  const { announcementId, announcementType: type } = props;
  const dispatch = useAppDispatch();
  const announcement = useAppSelector(selectAnnouncement(type, announcementId));
  // Covers both an announcement that isn't in the store and one without a story.
  if (!announcement?.story) return null;
  return (
    <StoryPopup
      key={announcement.story.id}
      story={announcement.story}
      onAction={() => dispatch(Announcements.doTask(announcement, type))}
      onClose={() => dispatch(Announcements.setAsRead(announcementId, type))}
    />
  );
}
