/*
 * Shows what the player sees while waiting: spinners, texts, covered content, an install bar and a
 * countdown. The looks come partly from the spinner stylesheet and partly from small tables, whose
 * keys decide what is drawn. The spinner of a whole page stands apart at the end, in a `Scene`
 * with its caption.
 */
import { t } from "#core/i18n/i18n.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import spinners from "#styles/icons/loader-content.module.css";
import { CountdownView } from "../status/countdown-view.tsx";
import { ContentHiddenLoader } from "./content-hidden-loader.tsx";
import { InstallProgressBar } from "./install-progress-bar.tsx";
import { Loader } from "./loader.tsx";
import { LoaderContent } from "./loader-content.tsx";
import classes from "./loaders-gallery.module.css";
import { LoadingText } from "./loading-text.tsx";

/**
 * `loader-page` is left out of the small samples, because it is shown with the paragraph that has
 * to follow it directly to become its caption.
 */
const { "loader-page": _, ...small } = spinners;
/**
 * These are components and not elements, and are drawn without props.
 */
const others = { Loader, LoadingText };

export default function LoadersGallery() {
  // The install bar stands at 40 percent, which `InstallProgressBar` turns into a shift of -60%.
  // The countdown gets the same 247 seconds twice, so that the long and the short format can be
  // compared.
  return (
    <>
      <Specimens title="Spinner" of={small}>
        {(look) => (
          <div className={classes.room}>
            <LoaderContent styleCSS={look} />
          </div>
        )}
      </Specimens>
      <Specimens title="With words" of={others}>
        {(name) => {
          // The capital letter is needed: JSX would take a lowercase name for an HTML tag.
          const Component = others[name];
          return <Component />;
        }}
      </Specimens>
      <Specimens title="Over content that isn't ready" of={{ ready: false, waiting: true }}>
        {(state) => (
          <div className={classes.room}>
            <ContentHiddenLoader isHidden={state === "waiting"}>{t("common.claim")}</ContentHiddenLoader>
          </div>
        )}
      </Specimens>
      <Specimens title="An install" of={{ default: 0, failed: 0 }}>
        {(look) => (
          <div className={classes.bar}>
            <InstallProgressBar styleCSS={look} progress={40} />
          </div>
        )}
      </Specimens>
      <Specimens title="Time left" of={{ long: false, short: true }}>
        {(name) => <CountdownView secondsRemaining={247} shortFormat={name === "short"} />}
      </Specimens>
      <Scene>
        <LoaderContent />
        <p>{t("overlays.teamMissionsOverview.mission.loading")}</p>
      </Scene>
    </>
  );
}
