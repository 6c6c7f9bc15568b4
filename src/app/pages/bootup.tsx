import { t } from "#core/i18n/i18n.ts";
import { selectBootupErrorType, selectShouldShowReloadButton } from "#core/start/bootup-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";
import { FirstPage } from "./first-page.tsx";
import { RestartButton, UnexpectedError } from "./unexpected-error.tsx";
import { useRetry } from "./use-retry.ts";

/** Shows while the app starts. A start that takes long or has failed can be begun again. */
export function Bootup() {
  const errorType = useAppSelector(selectBootupErrorType);
  const isTakingLong = useAppSelector(selectShouldShowReloadButton);
  if (errorType === "UNEXPECTED") return <FailedStart />;
  if (errorType === "PAGE_MISSING") return <UnexpectedError />;
  if (errorType === "SESSION_OVER") return <SessionOver />;
  return <FirstPage>{isTakingLong && <RestartButton />}</FirstPage>;
}

/** What nobody has foreseen may also pass by itself. */
function FailedStart() {
  useRetry(30);
  return <UnexpectedError />;
}

/** Waits for the player, who may have gone on playing elsewhere. */
export const SessionOver = () => (
  <MessagePage title={t("error.title")} button={<RestartButton />}>
    <p>{t("popups.unauthorizedError.description")}</p>
  </MessagePage>
);
