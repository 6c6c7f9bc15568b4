import type { ReactNode } from "react";
import { ButtonWithHeadline } from "#bonuses/events/button-with-headline.tsx";
import { SpinOffSlideImage } from "#competitions/spin-off/spin-off-slide-image.tsx";
import { t } from "#core/i18n/i18n.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { WordArt } from "#ui-kit/pictures/word-art.tsx";
import type { SkyscraperSlide } from "../../state/skyscraper-selectors.ts";
import classes from "./image-with-decoration.module.css";

interface Picture {
  url: string | null | undefined;
  /** Where the copy on the device is kept. */
  cachePath: string;
  /** Shows until the copy is there. */
  placeholder?: ReactNode;
}

interface ImagesProps {
  image: Picture;
  /** A battle stands in spotlights; a spin-off has a picture of its own to fall back on. */
  type?: SkyscraperSlide["type"];
  shouldShowFooter: boolean;
  children?: ReactNode;
}

export interface ImageWithDecorationProps extends Omit<ImagesProps, "shouldShowFooter"> {
  button?: { text: string; onAction: () => void; headline?: ReactNode };
  artType?: keyof typeof artTexts;
  shouldShowFooter?: boolean;
}

const artTexts = {
  winner: { colour: "yellow", text: "skyscraper.slotbattle.winner" },
  "coming-soon": { colour: "sand", text: "skyscraper.slotbattle.comingsoon" },
} as const;

/** A slide of the carousel. Its children lie over the picture. */
export function ImageWithDecoration({
  button,
  artType,
  shouldShowFooter = true,
  children,
  ...images
}: ImageWithDecorationProps) {
  const art = artType && artTexts[artType];
  return (
    <div className={classes.slide}>
      {children}
      {art && (
        <div className={classes[artType]}>
          <WordArt styleCSS={art.colour}>{t(art.text)}</WordArt>
        </div>
      )}
      <Images {...images} shouldShowFooter={shouldShowFooter}>
        {button && <ButtonWithHeadline {...button} />}
      </Images>
    </div>
  );
}

/** The picture as a card, and once more as a faint ground behind it. */
const Images = ({ children, ...picture }: ImagesProps) => (
  <>
    <div className={classes.backdrop}>
      <Layers {...picture} image={{ ...picture.image, placeholder: undefined }} />
    </div>
    <div className={classes.card}>
      {children}
      {picture.type === "spin-off" && picture.image.url && <SpinOffSlideImage styleCSS="skyscraper" />}
      <Layers {...picture} />
    </div>
  </>
);

const Layers = ({ image: { url, cachePath, placeholder }, type, shouldShowFooter }: ImagesProps) => (
  <>
    <div className={classes.picture}>
      {url ? (
        <CachedImage src={url} cachePath={cachePath} placeholder={placeholder} />
      ) : (
        <div className={classes[type === "spin-off" ? "fallback-spin-off" : "fallback"]} />
      )}
    </div>
    {type === "slot-battle" && <div className={classes.spotlights} />}
    {(type || shouldShowFooter) && <div className={classes.footer} />}
  </>
);
