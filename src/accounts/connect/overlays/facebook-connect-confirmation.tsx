/*
 * Tells the player that the Facebook login is connected. CommonConnect gets no onClose, so the
 * button at the bottom is what leads on, and no transition flag, so the content is drawn at once.
 * The button hides whichever overlay is current, not one by name.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { useWayBack } from "../use-way-back.ts";
import { BoxContent, CommonConnect, Content, Welcome } from "./common-connect.tsx";

export default function FacebookConnectConfirmation() {
  const dispatch = useAppDispatch();
  useWayBack();
  return (
    <CommonConnect title={t("overlays.facebook.title")}>
      <Content>
        <BoxContent>
          <Welcome />
          <h2>{t("overlays.facebook.success.description")}</h2>
        </BoxContent>
        <Button styleCSS="medium" onAction={() => dispatch(UiActions.hideCurrentOverlay())}>
          {t("common.letsgo")}
        </Button>
      </Content>
    </CommonConnect>
  );
}
