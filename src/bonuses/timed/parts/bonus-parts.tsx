/*
 * Lines up the parts of a timed bonus, with a plus sign before each one after the player's level.
 * Everything shown comes from the bonus record, apart from whether a film can be watched or is
 * playing, which comes from the store. Active and inactive friends get a bubble each if there are
 * some, and the invitation takes their place only when both lists are empty.
 */
import type { ReactNode } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { selectIsVideoAdShowing } from "#device/video-ads/video-ads-state.ts";
import { VideoAdService } from "#device/video-ads/video-ads-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import type { BonusRecord } from "../../bonus-records.ts";
import { BonusSelectors } from "../../bonus-selectors.ts";
import classes from "./bonus-parts.module.css";
import { FriendsBubble } from "./friends-bubble.tsx";
import { FriendsBonusHint } from "./no-friends-box.tsx";
import { VideoBox } from "./video-box.tsx";
import { XpBox } from "./xp-box.tsx";

/** What the timed bonus is made of, and what could be in it as well. */
export function BonusParts({ bonus }: { bonus: BonusRecord<"timed"> }) {
  const dispatch = useAppDispatch();
  // The record may lack credits for the film, which then count as 0.
  const { activeFriends, inactiveFriends, friendCredits, videoAdCredits = 0, videoAdWatched } = bonus;
  // Both must hold: the bonus offers a film and the device can play one. A film already watched
  // keeps its box without this, so its credits stay visible.
  const canWatchVideo = useAppSelector(
    (state) => BonusSelectors.isVideoAdPartOfTimedBonusAvailable(state) && DeviceCapabilities.videoAds(state),
  );
  const isVideoShowing = useAppSelector(selectIsVideoAdShowing);
  const findFriends = () => dispatch(PlayerProfileThunks.showOverlayWithFriendsTab("find"));
  return (
    <div className={classes.parts}>
      <XpBox userLevelId={bonus.userLevelId} levelCredits={bonus.levelCredits} />
      {activeFriends.length > 0 && (
        <Addition isActive>
          <FriendsBubble state="active" count={activeFriends.length} friendCredits={friendCredits} />
        </Addition>
      )}
      {inactiveFriends.length > 0 && (
        <Addition>
          <FriendsBubble state="inactive" count={inactiveFriends.length} friendCredits={friendCredits} />
        </Addition>
      )}
      {activeFriends.length + inactiveFriends.length === 0 && (
        <Addition>
          <FriendsBonusHint activeFriendCredits={friendCredits} onFind={findFriends} />
        </Addition>
      )}
      {(videoAdWatched || canWatchVideo) && (
        <Addition isActive={videoAdWatched}>
          <VideoBox
            videoCredits={videoAdCredits}
            videoWatched={videoAdWatched}
            isLoading={isVideoShowing}
            showVideoAd={() => dispatch(VideoAdService.playVideoAd("timed_bonus"))}
          />
        </Addition>
      )}
    </div>
  );
}

/**
 * Puts the plus sign before its content. The active look marks what is in the bonus already, the
 * plain one what could still be added.
 */
const Addition = ({ isActive = false, children }: { isActive?: boolean; children: ReactNode }) => (
  <>
    <div className={classes[isActive ? "plus-active" : "plus"]} />
    {children}
  </>
);
