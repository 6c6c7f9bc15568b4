import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import classes from "./bundle-loader.module.css";

/** Keeps the player from choosing before there is something to choose. The way out lies above it. */
export const BundleLoader = () => (
  <div className={classes.layer}>
    <LoaderContent styleCSS="loader-page" />
  </div>
);
