/*
 * Offers a restart of the whole app when it can't go on, with a text chosen from the kind of start
 * error and the network state. The button dispatches `appRestart`, whereas the outage pages only
 * continue the start through `useRetry`.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectBootupErrorType } from "#core/start/bootup-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";

export function RestartButton() {
  const dispatch = useAppDispatch();
  return (
    <Button styleCSS="big" onAction={() => dispatch(appRestart())}>
      {t("warning.retry")}
    </Button>
  );
}

/** For what nobody has foreseen. It also tells why the app can't begin again. */
export function UnexpectedError() {
  // Only a missing page has its cause explained: online it reads as a server that is down, offline
  // as a lost network. Any other error gets the general text, whatever the network does.
  const isPageMissing = useAppSelector((state) => selectBootupErrorType(state) === "PAGE_MISSING");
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
