/*
 * Sends the player to the app store and, unlike the outage pages, has no timer that tries again.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { openAppStore } from "#device/open-app-store.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";

/**
 * It has to be the default export, because `lazy` in root-screen.tsx takes the component from
 * there.
 */
export default function UpdateRequired() {
  const dispatch = useAppDispatch();
  const button = (
    <Button styleCSS="big" onAction={() => dispatch(openAppStore())}>
      {t("popups.updateRecommended.gotoAppStore")}
    </Button>
  );
  return (
    <MessagePage title={t("popups.updateRecommended.title")} button={button}>
      <p>
        <Markup text="warning.updateRequired" />
      </p>
    </MessagePage>
  );
}
