/*
 * Shows the survey's page in a frame and listens for its message that the player has completed it,
 * upon which InAppSurveys.finish reports the answers and brings the bonus. The loader is up until
 * the page has loaded, and again while the report is under way. Closing the overlay by its button
 * reports nothing.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { isRecord } from "#core/utils/shapes.ts";
import { isWebAddress } from "#device/url-opener.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import classes from "./in-app-survey.module.css";
import { InAppSurveys } from "./in-app-surveys-thunks.ts";

/** The page of an outside service. All that it tells us is that the player has answered everything. */
export default function InAppSurvey({ surveyId, voucherId }: OverlayProps<"in-app-survey">) {
  const dispatch = useAppDispatch();
  const surveyUrl = useAppSelector((state) => state.get("inAppSurveys").entities.get(surveyId)?.surveyUrl);
  const frame = useRef<HTMLIFrameElement>(null);
  /** First for the page, in the end for the bonus. */
  const [isWaiting, setIsWaiting] = useState(true);

  // As an effect event it sees the current surveyId and voucherId, though the listener is
  // registered only once. Any window may post messages here, so the source must be this very
  // frame; a null source is turned away first, since a frame without a window would equal it.
  const hear = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    if (!source || source !== frame.current?.contentWindow) return;
    if (isRecord(data) && data.zohosurvey_respondentStatus === "completed") {
      setIsWaiting(true);
      // finish deals with a failed report itself, so the loader goes away after a failure too.
      dispatch(InAppSurveys.finish(surveyId, voucherId)).then(() => setIsWaiting(false));
    }
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener("message", listener);
    return () => window.removeEventListener("message", listener);
  }, []);

  // A frame without an address can also fire load, for its blank page, so a load counts only once
  // surveyUrl is known.
  return (
    <Background styles={classes} styleCSS="funfair-bootup">
      <CloseButton
        styleCSS="overlay"
        shouldUseSimpleButton
        onAction={() => dispatch(UiActions.hideOverlay("in-app-survey", { surveyId, voucherId }))}
      />
      <div className={classes.loader}>{isWaiting && <LoaderContent />}</div>
      <iframe
        ref={frame}
        className={classes.frame}
        title="survey"
        src={surveyUrl && isWebAddress(surveyUrl) ? surveyUrl : undefined}
        allow="geolocation"
        onLoad={() => surveyUrl && setIsWaiting(false)}
      />
    </Background>
  );
}
