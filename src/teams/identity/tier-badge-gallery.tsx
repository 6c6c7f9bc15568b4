/*
 * Renders a badge for each tier twice: first with the divider beside the title, then with the
 * divider on the medal's rim and a rank from the table below.
 */
import { Specimens } from "#gallery/specimens.tsx";
import { TierBadge } from "./tier-badge.tsx";

/**
 * The numbers are ranks and matter to the second group only. TierBadge treats 0 as no rank, so
 * novice and champion keep the emblem there.
 */
const tiers = { novice: 0, apprentice: 1, challenger: 2, master: 12, champion: 0, hero: 3, elite: 100 };

export default function TierBadgeGallery() {
  return (
    <>
      <Specimens title="Tiers of the team league" of={tiers}>
        {(tierName) => <TierBadge tierName={tierName} divider={2} dividerPosition="text" shouldRenderTitle />}
      </Specimens>
      <Specimens title="With the team's rank" of={tiers}>
        {(tierName) => (
          <TierBadge
            tierName={tierName}
            divider={1}
            rank={tiers[tierName]}
            dividerPosition="border"
            shouldRenderTitle
          />
        )}
      </Specimens>
    </>
  );
}
