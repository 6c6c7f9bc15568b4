import type { ReactNode } from "react";
import classes from "./content-hidden-loader.module.css";
import { LoaderContent } from "./loader-content.tsx";

type ContentHiddenLoaderProps = { isHidden?: boolean; children?: ReactNode };

/** Shows a spinner over content that isn't ready to be seen. The content keeps its size and whatever it knows. */
export const ContentHiddenLoader = ({ isHidden = false, children }: ContentHiddenLoaderProps) => (
  <>
    {isHidden && <LoaderContent styleCSS="loader" />}
    <div className={isHidden ? classes.hidden : undefined}>{children}</div>
  </>
);
