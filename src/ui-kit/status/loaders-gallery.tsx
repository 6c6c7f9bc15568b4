/*
 * Shows the signs of waiting: the spinner in its looks, two loaders drawn without any props, a
 * loader over content, and last the spinner in its default look above a line of text.
 */
import { t } from "#core/i18n/i18n.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import spinners from "#styles/icons/loader-content.module.css";
import { ContentHiddenLoader } from "./content-hidden-loader.tsx";
import { Loader } from "./loader.tsx";
import { LoaderContent } from "./loader-content.tsx";
import classes from "./loaders-gallery.module.css";
import { LoadingText } from "./loading-text.tsx";

/**
 * Every class of the sheet but `loader-page` becomes a specimen in a small room.
 */
const { "loader-page": _, ...small } = spinners;
/**
 * The keys are the names and the values the components. One that has required props wouldn't fit,
 * as they are drawn without any.
 */
const others = { Loader, LoadingText };

export default function LoadersGallery() {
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
          // JSX can't take `others[name]` as a tag, and a lower-case name would mean an HTML
          // element, so the component needs a capitalised name first.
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
      <Scene>
        <LoaderContent />
        <p>{t("overlays.teamMissionsOverview.mission.loading")}</p>
      </Scene>
    </>
  );
}
