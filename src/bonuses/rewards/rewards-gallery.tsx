/*
 * Shows each set of rewards in the popup shell, once for a player on an ordinary level and once on
 * a legendary one, so that the row layouts of ExtendBonusReward can be compared by eye. The
 * shell's style is fixed to coins, so the rays don't follow the reward here.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import shell from "#styles/popups/shared-bonus-and-claim-success.module.css";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { ExtendBonusReward } from "./extend-bonus-reward.tsx";

const rewards = {
  credits: { credits: 25_000 },
  "credits and tickets": { credits: 25_000, tickets: 3 },
  "credits, experience and tickets": { credits: 1_250_000, levelXp: 50, tickets: 3 },
  everything: { credits: 25_000, levelXp: 50, tickets: 3, hasAvatar: true },
  "credits and avatar": { credits: 25_000, hasAvatar: true },
  experience: { levelXp: 1250 },
  "experience and avatar": { levelXp: 1250, hasAvatar: true },
  tickets: { tickets: 12 },
  "tickets and avatar": { tickets: 12, hasAvatar: true },
  avatar: { hasAvatar: true },
};

/**
 * The keys complete the headings. Level 1005 is legendary, which shows in "experience": there an
 * empty second row is kept.
 */
const players = { "of a bonus": 7, "of a bonus, on a legendary level": 1005 };

export default function RewardsGallery() {
  return Object.entries(players).map(([title, levelId]) => (
    <WithState key={title} change={withPlayer({ levelId })}>
      <Specimens title={`Rewards ${title}`} of={rewards}>
        {(name) => (
          <PopupShellNew styles={shell} styleCSS="popup-rays-coins">
            <ExtendBonusReward {...rewards[name]} />
          </PopupShellNew>
        )}
      </Specimens>
    </WithState>
  ));
}
