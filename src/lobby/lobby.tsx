import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { getLevelNumber } from "#profile/legendary-levels.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import coin from "#styles/icons/coin-icon.module.css";
import star from "#styles/icons/xp-star.module.css";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./lobby.module.css";

/** Greets the player with what is theirs. */
export default function Lobby() {
  const { credits } = useAppSelector(selectCurrentUser);
  const levelId = useAppSelector(LevelSelectors.levelId);
  return (
    <Background styleCSS="funfair-bootup">
      <VerticallyCenteredBox>
        <div className={classes.greeting}>
          <img src={pictureUrl("logo-blob")} alt="" />
          <h1>{t("pages.login.welcome")}</h1>
          <div className={classes.belongings}>
            <div className={classes.level}>
              {t("common.yourLevel")}
              <span className={star.big}>{getLevelNumber(levelId)}</span>
            </div>
            <div className={coin["big-coin"]}>{formatCredits(credits)}</div>
          </div>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
