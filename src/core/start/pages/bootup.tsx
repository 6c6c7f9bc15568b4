import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { selectBootupErrorType, selectShouldShowReloadButton } from "../bootup-state.ts";
import classes from "./bootup.module.css";
import { RestartButton, UnexpectedError } from "./unexpected-error.tsx";

/** Shows while the app starts. A start that takes long or has failed can be begun again. */
export function Bootup() {
  const hasFailed = useAppSelector(selectBootupErrorType) === "UNEXPECTED";
  const isTakingLong = useAppSelector(selectShouldShowReloadButton);
  if (hasFailed) return <UnexpectedError />;
  return (
    <Background styleCSS="funfair-bootup">
      <VerticallyCenteredBox>
        <div className={classes.bootup}>
          <h1>{t("loading.description")}</h1>
          {isTakingLong && <RestartButton />}
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
