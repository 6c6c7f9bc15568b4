/*
 * Builds small controls with fixed contents and puts them on one page, to be looked at side by
 * side. Three records hold ready elements under a label, and each goes to `Specimens` together
 * with a function that takes an entry out of the same record by its key. The label buttons, the
 * link and the picture button get no `onAction`, so a tap on them calls nothing.
 */
import { t } from "#core/i18n/i18n.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import { CloseButton } from "./close-button.tsx";
import { LabelButton } from "./label-button.tsx";
import { ShrinkAnimation } from "./shrink-animation.tsx";
import classes from "./small-controls-gallery.module.css";
import { TextClick } from "./text-click.tsx";
import { TouchClickSelectableIcon } from "./touch-click-selectable-icon.tsx";

const toLadder = t("overlays.teamLeagues.divisionOverview.ladder.button");

/**
 * Apart from "default, checked", a key repeats the `styleCSS` that its pill has. That one is the
 * default look with a tick, and needs no `buttonStyle` because the tick replaces the button.
 */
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

const links = {
  TextClick: <TextClick>{t("popups.loginEmail.footer.sendAgain")}</TextClick>,
};

/**
 * One element serves all three entries below. An element is only a description, so each place that
 * renders it gets a node of its own.
 */
const picture = <div className={classes.entry} />;
/**
 * Only the first entry contains a touch target. The other two show the bare animation wrapper.
 */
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
      <Specimens title="Links" of={links}>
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
