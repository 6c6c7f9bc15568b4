/*
 * Renders a welcome with logo, heading, level and credits. It takes no props and dispatches
 * nothing: both figures come from selectors, so the greeting follows the store while it is on the
 * screen.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./lobby.module.css";

/** Greets the player with what is theirs. */
export default function Lobby() {
  // Selects the whole user and takes the credits from it, so another change to the user record can
  // render the greeting again too.
  const { credits } = useAppSelector(selectCurrentUser);
  // The level has a selector of its own and isn't taken from the user record above.
  const levelId = useAppSelector(LevelSelectors.levelId);
  return (
    <Background styleCSS="funfair">
      <VerticallyCenteredBox>
        <div className={classes.greeting}>
          <img src={pictureUrl("logo-blob")} alt="" />
          <h1>{t("pages.login.welcome")}</h1>
          <div className={classes.belongings}>
            {t("common.yourLevel")}
            <LevelStar levelId={levelId} />
            <CreditsWithCoin credits={credits} styleCSS="big-coin" />
          </div>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
