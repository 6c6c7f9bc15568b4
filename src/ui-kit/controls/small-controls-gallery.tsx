import { t } from "#core/i18n/i18n.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import { Badges } from "./badges.tsx";
import { CloseButton } from "./close-button.tsx";
import { LabelButton } from "./label-button.tsx";
import { MicroButton } from "./micro-button.tsx";
import { ShowMoreButton } from "./show-more-button.tsx";
import { ShowMoreContributors } from "./show-more-contributors.tsx";
import { ShrinkAnimation } from "./shrink-animation.tsx";
import classes from "./small-controls-gallery.module.css";
import { TextClick } from "./text-click.tsx";
import { ToggleTabButton } from "./toggle-tab-button.tsx";
import { TouchClickSelectableIcon } from "./touch-click-selectable-icon.tsx";

const toLadder = t("overlays.teamLeagues.divisionOverview.ladder.button");

const pills = {
  default: <LabelButton description={toLadder} buttonStyle="round-league" />,
  "default, checked": <LabelButton description={toLadder} checked />,
  "default-light": <LabelButton styleCSS="default-light" description={toLadder} buttonStyle="round-league" />,
  "default-no-border": (
    <LabelButton
      styleCSS="default-no-border"
      description={t("overlays.preferences.account.profile.removeWarning.confirm.browser")}
      buttonStyle="mini-trash-white"
    />
  ),
  slim: (
    <LabelButton
      styleCSS="slim"
      description="https://invite.example/q/8Zk2pLw91x"
      buttonStyle="round-share-android"
    />
  ),
  "slim-mini-btn": (
    <LabelButton styleCSS="slim-mini-btn" description="Wolkenkratzerin_77" buttonStyle="mini-edit" />
  ),
  "slim-mini-btn-right": (
    <LabelButton
      styleCSS="slim-mini-btn-right"
      description={t("overlays.screenshotPinwall.localImages.header")}
      buttonStyle="mini-device"
    />
  ),
};

const corners = {
  "micro-add": <MicroButton styleCSS="micro-add" />,
  "micro-notify": <MicroButton styleCSS="micro-notify" />,
  "micro-radio": <MicroButton styleCSS="micro-radio" />,
  "micro-radio-checked": <MicroButton styleCSS="micro-radio-checked" />,
  loading: <Badges styleCSS="loading" />,
  waiting: <Badges styleCSS="waiting" />,
  error: <Badges styleCSS="error" />,
};

const links = {
  TextClick: <TextClick>{t("popups.loginEmail.footer.sendAgain")}</TextClick>,
  ShowMoreButton: <ShowMoreButton />,
  ShowMoreContributors: (
    <ShowMoreContributors
      text={t("overlays.teamMissionsOverview.mission.ranking.showAll")}
      showMore={() => {}}
    />
  ),
  ToggleTabButton: <ToggleTabButton textKey="overlays.friends.title" />,
};

const picture = <div className={classes.entry} />;
const pressed = {
  TouchClickSelectableIcon: <TouchClickSelectableIcon>{picture}</TouchClickSelectableIcon>,
  "shrink-transparent": <ShrinkAnimation styleCSS="shrink-transparent">{picture}</ShrinkAnimation>,
  "shrink-brightness-active": (
    <ShrinkAnimation styleCSS="shrink-brightness-active">{picture}</ShrinkAnimation>
  ),
};

export default function SmallControlsGallery() {
  return (
    <>
      <Specimens title="Label buttons" of={pills}>
        {(look) => pills[look]}
      </Specimens>
      <Specimens title="On the corner of an entry" of={corners}>
        {(look) => <div className={classes.entry}>{corners[look]}</div>}
      </Specimens>
      <Specimens title="Links and tabs" of={links}>
        {(name) => links[name]}
      </Specimens>
      <Specimens title="Pictures that yield to a press" of={pressed}>
        {(name) => pressed[name]}
      </Specimens>
      <Scene>
        <CloseButton styleCSS="overlay" shouldUseSimpleButton />
        <div className={classes.popup}>
          <CloseButton styleCSS="popup" />
        </div>
      </Scene>
    </>
  );
}
