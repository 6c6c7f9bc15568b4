import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { SystemThunks } from "#core/system/system-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "./message-page.tsx";

export function RestartButton() {
  const dispatch = useAppDispatch();
  return (
    <Button styleCSS="big" onAction={() => dispatch(SystemThunks.appRestart())}>
      {t("warning.retry")}
    </Button>
  );
}

/** For what nobody has foreseen. */
export const UnexpectedError = () => (
  <MessagePage title={t("error.title")} button={<RestartButton />}>
    <p>{t("popups.unexpectedError.description")}</p>
  </MessagePage>
);
