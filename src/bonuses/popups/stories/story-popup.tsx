import { type ReactNode, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import type { StoryRecord } from "../../promotion-records.ts";
import { MaskedCachedImage } from "./masked-cached-image.tsx";
import { StoryButton, type StoryButtonProps } from "./story-button.tsx";
import classes from "./story-popup.module.css";

type StoryPopupProps = {
  story: StoryRecord;
  /** What the story leads to, behind its last picture. */
  onAction: () => void;
  /** Without it there is no close button: the way out leads through the story. */
  onClose?: () => void;
  /** For a story that the player has seen up to there. */
  startsAtEnd?: boolean;
  /** Draws the button under the last picture, in place of the plain one. */
  renderClaimButton?: (button: StoryButtonProps) => ReactNode;
};

/** Pictures to page through by one button. None shows before all have come, so none is missed. */
export function StoryPopup({
  story: { overlays },
  onAction,
  onClose,
  startsAtEnd = false,
  renderClaimButton = (button) => <StoryButton {...button} />,
}: StoryPopupProps) {
  const lastStep = overlays.length - 1;
  const [step, setStep] = useState(startsAtEnd ? lastStep : 0);
  const [loadedIds, setLoadedIds] = useState<ReadonlySet<number>>(new Set());
  const isComplete = overlays.every(({ id, imageUrl }) => !imageUrl || loadedIds.has(id));
  const isLastStep = step >= lastStep;
  const button = {
    buttonText: overlays[step]?.buttonText || t("common.ok"),
    onAction: isLastStep ? onAction : () => setStep(step + 1),
  };
  return (
    <>
      {onClose && <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={onClose} />}
      <div className={classes["story-container"]}>
        <div className={classes[isComplete ? "show" : "hide"]}>
          {overlays.map(({ id, imageUrl, maskUrl }, index) => (
            <div key={id} className={classes[index === step ? "show" : "hide"]}>
              <MaskedCachedImage
                src={imageUrl ?? undefined}
                cachePath={replaceToken(ImageCachePaths.STORY_OVERLAY_IMAGE, "overlayId", id)}
                maskUrl={maskUrl}
                onLoad={() => setLoadedIds((ids) => new Set(ids).add(id))}
              />
            </div>
          ))}
        </div>
        {!isComplete && <LoaderContent styleCSS="loader" />}
        <div className={classes[isComplete ? "show" : "late"]}>
          {isLastStep ? renderClaimButton(button) : <StoryButton key={step} {...button} />}
        </div>
      </div>
    </>
  );
}
