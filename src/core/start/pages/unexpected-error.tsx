/*
 * Offers a restart, as a lone button that other start pages can use too, and as a page that says
 * what went wrong. Both lead to the same thunk.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { SystemThunks } from "#core/system/system-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { selectBootupErrorType } from "../bootup-state.ts";
import { MessagePage } from "./message-page.tsx";

export function RestartButton() {
  const dispatch = useAppDispatch();
  return (
    <Button styleCSS="big" onAction={() => dispatch(SystemThunks.appRestart())}>
      {t("warning.retry")}
    </Button>
  );
}

/** For what nobody has foreseen. It also tells why the app can't begin again. */
export function UnexpectedError() {
  // Comparing inside the selector gives a boolean, so a change between two other error types
  // doesn't render the page again.
  const isPageMissing = useAppSelector((state) => selectBootupErrorType(state) === "PAGE_MISSING");
  // Chooses whom to blame for a missing page: the server while the device is online, otherwise the
  // connection.
  const { isOnline } = useAppSelector(selectSystem);
  return (
    <MessagePage title={t("error.title")} button={<RestartButton />}>
      <p>
        {isPageMissing ? (
          <Markup text={isOnline ? "warning.serverDown" : "warning.clientOffline"} />
        ) : (
          t("popups.unexpectedError.description")
        )}
      </p>
    </MessagePage>
  );
}
