import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { BootupThunks } from "#core/start/bootup-thunks.ts";
import { MessagePage } from "#core/start/pages/message-page.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";

/** Shows when the device has no account that it may open by itself. */
export default function Login() {
  const dispatch = useAppDispatch();
  const [isStarting, setIsStarting] = useState(false);
  const playAsGuest = async () => {
    setIsStarting(true);
    await dispatch(BootupThunks.playAsGuest());
    setIsStarting(false);
  };
  const button = (
    <Button styleCSS={isStarting ? "medium-loading" : "medium-green"} onAction={playAsGuest}>
      {t("common.playNow")}
    </Button>
  );
  return (
    <MessagePage scene="funfair-characters" title={t("pages.login.welcome")} button={button}>
      <p>
        <Markup text="pages.login.connect.guest" />
      </p>
    </MessagePage>
  );
}
