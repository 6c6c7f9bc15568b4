import { t } from "#core/i18n/i18n.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";

/** Shows while the player goes over to another account. The account flow takes it away again, also when it fails. */
const UserSwitchLoader = ({ loadingText }: OverlayProps<"user-switch-loader">) => (
  <Background styleCSS="grey">
    <TitleBar styleCSS="yellow">{t("overlays.preferences.title")}</TitleBar>
    <LoaderContent />
    <p>{loadingText}</p>
  </Background>
);

export default UserSwitchLoader;
