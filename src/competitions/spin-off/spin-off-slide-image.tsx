import { useAppSelector } from "#core/store/hooks.ts";
import type { LookOf } from "#styles/looks.ts";
import { useMendedSource } from "#ui-kit/pictures/use-mended-source.ts";
import classes from "./spin-off-logo.module.css";
import { selectSpinOff } from "./spin-off-selectors.ts";

type SpinOffSlideImageProps = { styleCSS: Exclude<LookOf<typeof classes>, "default" | "themed"> };

/** The contest's name as it is painted. A contest may bring its own, which needs the line. */
export function SpinOffSlideImage({ styleCSS }: SpinOffSlideImageProps) {
  const logoUrl = useAppSelector(selectSpinOff)?.overlayLogoImageUrl;
  const { source, onError } = useMendedSource(logoUrl ?? undefined);
  return (
    <div className={classes[styleCSS]}>
      {source ? (
        <img className={classes.themed} src={source} alt="" onError={onError} />
      ) : (
        <div className={classes.default} />
      )}
    </div>
  );
}
