/*
 * Shows the shared screenshot that the store holds at the moment, with its owner and a like
 * button, and draws nothing while there is none. The like button is keyed by the picture's id, so
 * another picture starts with a button that isn't waiting.
 */
import { useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { useUserProfile } from "#profile/use-user-profile.ts";
import { UserProfile } from "#ui-kit/avatars/user-profile.tsx";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { selectConsumerScreenshot } from "../screenshots-state.ts";
import { likeScreenshot } from "./like-screenshot-thunks.ts";
import classes from "./screenshot-view.module.css";
import { ScreenshotView } from "./screenshot-view.tsx";

/** A picture that another player shares. */
export default function ScreenshotConsumerView() {
  const dispatch = useAppDispatch();
  const screenshot = useAppSelector(selectConsumerScreenshot);
  return (
    screenshot && (
      <ScreenshotView
        screenshot={screenshot}
        onClose={() => dispatch(UiActions.hideOverlay("screenshot-view-consumer"))}
      >
        <Owner userId={screenshot.userId} />
        <LikeButton key={screenshot.id} isLiked={screenshot.isUpvoted ?? false} />
      </ScreenshotView>
    )
  );
}

/**
 * The name stays blank as long as there is no profile for the user.
 */
const Owner = ({ userId }: { userId: number }) => (
  <div className={classes.owner}>
    <UserProfile userId={userId} styleCSS="extra-small" />
    <span>{useUserProfile(userId)?.name}</span>
  </div>
);

/**
 * Whether the picture is liked comes from outside, through `isLiked`; the button itself remembers
 * just that it waits.
 */
function LikeButton({ isLiked }: { isLiked: boolean }) {
  const dispatch = useAppDispatch();
  const [isWaiting, setIsWaiting] = useState(false);
  const like = async () => {
    setIsWaiting(true);
    // The thunk gets the state that is wanted, not the present one: a tap on a picture that isn't
    // liked passes true, a second one false.
    await dispatch(likeScreenshot(!isLiked));
    setIsWaiting(false);
  };
  return (
    <Button styleCSS={isWaiting ? "small-loading" : isLiked ? "small-green" : "small"} onAction={like}>
      <span className={classes.like}>
        <IconSolid styleCSS={isLiked ? "like" : "like-dark"} />
      </span>
    </Button>
  );
}
