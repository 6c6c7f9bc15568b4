/*
 * Shows a guest the level reached and offers to register. The level from the store feeds both the
 * sentence and the star in the picture. The close button just hides the overlay, while the
 * register button hides it and opens the profile-connect popup in its place.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import images from "../register-required-images.module.css";
import classes from "./register-required-info.module.css";

/** After a level-up, reminds a guest of how much there is to lose by now. */
export default function RegisterRequiredInfo() {
  const dispatch = useAppDispatch();
  const level = useAppSelector(selectCurrentUserLevel);
  // Hidden by its own name, so another overlay that has become current in the meantime is not
  // closed by mistake.
  const close = () => dispatch(UiActions.hideOverlay("register-required-info"));
  const register = () => {
    // The overlay goes first, so that the popup isn't opened with this one still on the list.
    close();
    // The type REGISTER makes the popup begin with registration and not with the login, and gives
    // it the general hint as its text.
    dispatch(UiActions.showPopup("profile-connect", { type: "REGISTER" }));
  };
  return (
    <Background styleCSS="rays-green">
      <CloseButton styleCSS="overlay" onAction={close} />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <h1>{t("overlays.registerRequiredInfo.description", { level })}</h1>
          <div className={images.container}>
            <div className={images["slot-icons-level-star"]}>
              <div className={images["slot-icons"]} />
              <div className={images["star-container"]}>
                <LevelStar levelId={level} />
              </div>
            </div>
            <div className={images["arrow-right"]} />
            <div className={images["new-account"]} />
          </div>
        </div>
        <div className={classes.diamond}>
          <Button styleCSS="big" onAction={register}>
            {t("overlays.preferences.account.register.button")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
