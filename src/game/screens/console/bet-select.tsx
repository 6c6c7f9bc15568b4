/*
 * Lists the bets of the game as buttons, marks the current one and sets the one that is tapped.
 * Whether the dialog is open is held by the parent; a choice, the close button or a touch outside
 * asks it to close. The dialog stays mounted when closed and only changes its class.
 */
import { formatCreditsForSlotUi } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectBets } from "#game/bridge/game-wrapper-selectors.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { useOutsideTouch } from "../use-outside-touch.ts";
import classes from "./bet-select.module.css";
import { SmallButtonPx } from "./small-button-px.tsx";

/** So many fit into rows of four. */
const SLIM_LIST = 16;

type BetSelectProps = { isOpen: boolean; setRenderBetSelect: (isOpen: boolean) => void };

/** The dialog in which the player chooses a bet. */
export function BetSelect({ isOpen, setRenderBetSelect }: BetSelectProps) {
  const bets = useAppSelector(selectBets);
  const currentBet = useAppSelector((state) => selectGameWrapper(state).bet);
  const { credits } = useAppSelector(selectCurrentUser);
  const close = () => setRenderBetSelect(false);
  // The three buttons of the console are listed beside the dialog because they toggle it
  // themselves. If they counted as outside, one tap could close it here and open it again through
  // the toggle.
  useOutsideTouch(isOpen, "#bet-select, #bet-button, #bet-controls, #max-bet-controls", close);
  // Sixteen bets still make the slim list, seventeen the wide one.
  return (
    <div className={classes[isOpen ? "open" : "closed"]}>
      <div id="bet-select" className={classes[bets.length > SLIM_LIST ? "wide" : "slim"]}>
        <div className={classes.close}>
          <TouchClick styleCSS="round-smaller-close-simple" onAction={close} />
        </div>
        <h2>{t("game.slotui.placeBet")}</h2>
        <div className={classes.bets}>
          {bets.map((bet) => (
            <SmallButtonPx
              key={bet}
              isChosen={bet === currentBet}
              isActive={bet <= credits}
              onAction={() => {
                // Sets the bet first and then closes, so a choice needs a single tap.
                GameWrapper.setBet(bet);
                close();
              }}
            >
              {formatCreditsForSlotUi(bet)}
            </SmallButtonPx>
          ))}
        </div>
      </div>
    </div>
  );
}
