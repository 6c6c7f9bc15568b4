/*
 * Tells the player that the piggy bank is full and leads to the overlay where it can be broken.
 * The close button only hides this overlay, while the green button goes on to the other one.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import classes from "./piggy-bank-full.module.css";
import { PiggyWithBackground } from "./piggy-with-background.tsx";

/** Nothing more goes into the piggy bank: it is time to break it. */
export default function PiggyBankFull() {
  const dispatch = useAppDispatch();
  const close = () => dispatch(UiActions.hideOverlay("piggy-bank-full"));
  // Hides this overlay before it shows the next, so the news doesn't stay open along with the
  // piggy bank.
  const openPiggyBank = () => {
    close();
    dispatch(UiActions.showOverlay("piggy-bank"));
  };
  return (
    <>
      <PiggyWithBackground isFull>
        <div className={classes.news}>
          <h1>{t("overlays.piggyBankFull.title")}</h1>
          <p>{t("overlays.piggyBankFull.description")}</p>
          <Button styleCSS="green" onAction={openPiggyBank}>
            {t("overlays.piggyBank.breakNow")}
          </Button>
        </div>
      </PiggyWithBackground>
      <CloseButton styleCSS="overlay" onAction={close} />
    </>
  );
}
