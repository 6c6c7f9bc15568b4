/*
 * Shows the daily bonus in the gallery in each state of its claim, and the reminder before and
 * after it is set. Every state of the claim gets a store of its own with the sample bonus changed
 * accordingly, because the screen reads the bonus from the store by its id. The reminder takes all
 * it needs as props, so it does without a store of its own and gets callbacks that do nothing.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { someDailyBonus, withBonuses } from "../bonus-fixture.ts";
import classes from "./daily-bonus.module.css";
import DailyBonus from "./daily-bonus.tsx";
import { DailyBonusReminder } from "./daily-bonus-reminder.tsx";

export default function DailyBonusGallery() {
  return (
    <>
      {(["CLAIMABLE", "CLAIMING", "CLAIMED"] as const).map((claimState) => (
        <WithState key={claimState} change={withBonuses({ ...someDailyBonus, claimState })}>
          <Scene>
            <DailyBonus bonusId={someDailyBonus.id} overlayType="daily-bonus" isInEnterTransition={false} />
          </Scene>
        </WithState>
      ))}
      {[false, true].map((isReminderSet) => (
        <Scene key={`${isReminderSet}`}>
          <Background styleCSS="funfair-daily-bonus">
            <VerticallyCenteredBox>
              <div className={classes["button-positioner"]}>
                <DailyBonusReminder
                  isReminderSet={isReminderSet}
                  onRemindMe={() => {}}
                  onContinue={() => {}}
                />
              </div>
            </VerticallyCenteredBox>
          </Background>
        </Scene>
      ))}
    </>
  );
}
