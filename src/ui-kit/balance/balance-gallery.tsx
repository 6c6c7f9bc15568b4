/*
 * Shows the credits and the tickets in each of their looks, with amounts from one digit to many.
 * Every amount gets a `WithState` of its own that changes the player, since `Credits` and
 * `Tickets` take their numbers from the store and not from props.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import { withPlayer } from "../player-fixture.ts";
import classes from "./balance-gallery.module.css";
import { Credits } from "./credits.tsx";
import ticketFields from "./tickets.module.css";
import { Tickets } from "./tickets.tsx";

/**
 * Only the names count here: each is handed on as `styleCSS`, so it has to be a `CreditsLook`.
 */
const creditFields = { "top-bar": 0, "title-bar": 0, "slot-ui": 0, "tickets-and-credits": 0 };
/**
 * The last has 14 digits, the most that still keep the 60 % minimum; with separators, as the top
 * bar counts, it has 18 characters and may shrink to 50 %.
 */
const balances = [0, 12_500, 9_876_543, 1_234_567_890, 98_765_432_109_876];

export default function BalanceGallery() {
  return (
    <>
      <Specimens title="The player's credits" of={creditFields}>
        {(look) => (
          <div className={classes.fields}>
            {balances.map((credits) => (
              <WithState key={credits} change={withPlayer({ credits })}>
                <div className={classes.field}>
                  <Credits styleCSS={look} />
                </div>
              </WithState>
            ))}
          </div>
        )}
      </Specimens>
      <Specimens title="The player's tickets" of={ticketFields}>
        {(look) => (
          <div className={classes.fields}>
            {[3, 123_456].map((tickets) => (
              <WithState key={tickets} change={withPlayer({ tickets })}>
                <div className={classes.field}>
                  <Tickets styleCSS={look} />
                </div>
              </WithState>
            ))}
          </div>
        )}
      </Specimens>
    </>
  );
}
