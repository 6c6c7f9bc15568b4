/*
 * Plays the film of the breaking piggy bank, with the amounts passed in as URL props. It is
 * mounted while payment still runs, and isPaid brings it into view: at once if it has started,
 * otherwise behind a loader. When it finishes, the overlay is hidden; when it is aborted, a
 * message takes its place.
 */
import { useEffect, useState } from "react";
import { Animation } from "#animations/animation.tsx";
import { formatCredits } from "#core/i18n/formats.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { getVipPointsText } from "../deals/benefit-appendix.tsx";
import { ShopOverlayActions } from "../shop-overlay-thunks.ts";
import classes from "./breaking-piggy-bank.module.css";
import { PiggyWithBackground } from "./piggy-with-background.tsx";

type BreakingPiggyBankProps = {
  credits: number;
  vipPoints: number;
  isPaid: boolean;
};

/** All that was saved is the player's. It loads unseen while they pay, so that they can break it as soon as they have. */
export function BreakingPiggyBank({ credits, vipPoints, isPaid }: BreakingPiggyBankProps) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<"loading" | "started" | "failed">("loading");
  // An abort before payment is only remembered in state, and the effect acts on it when isPaid
  // turns true. An abort after payment has the same effect at once.
  const isMissed = isPaid && state === "failed";
  useEffect(() => {
    if (isMissed) dispatch(ShopOverlayActions.tellOfBrokenPiggyBank());
  }, [isMissed, dispatch]);
  return (
    <>
      {isPaid && state !== "started" && (
        <PiggyWithBackground>
          <LoaderContent styleCSS="loader" />
        </PiggyWithBackground>
      )}
      <div className={classes[isPaid && state === "started" ? "film" : "waiting-film"]}>
        <Animation
          animation="piggy-bank"
          urlProps={{
            vipPointsText: getVipPointsText(vipPoints),
            formattedCredits: formatCredits(credits),
          }}
          onStarted={() => setState("started")}
          onFinished={() => dispatch(ShopOverlayActions.hidePiggyBankOverlay())}
          onAborted={() => setState("failed")}
        />
      </div>
    </>
  );
}
