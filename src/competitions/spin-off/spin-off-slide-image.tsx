import { useAppSelector } from "#core/store/hooks.ts";
import type { LookOf } from "#styles/looks.ts";
import classes from "./spin-off-logo.module.css";
import { selectSpinOff } from "./spin-off-selectors.ts";

type SpinOffSlideImageProps = { styleCSS: Exclude<LookOf<typeof classes>, "default" | "themed"> };

/** The contest's name as it is painted. A contest may bring its own. */
export function SpinOffSlideImage({ styleCSS }: SpinOffSlideImageProps) {
  const logoUrl = useAppSelector(selectSpinOff)?.overlayLogoImageUrl;
  return (
    <div className={classes[styleCSS]}>
      {logoUrl ? (
        <img className={classes.themed} src={logoUrl} alt="" />
      ) : (
        <div className={classes.default} />
      )}
    </div>
  );
}
