/*
 * Shows the partner apps overlay with two prepared lists: a mixed one with a linked app, and one
 * with apps for mobiles only. The apps are in the store from the start, so the list is drawn
 * without waiting for an answer.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import type { PartnerAppRecord } from "../promotion-records.ts";
import PartnerAppsOverlay from "./partner-apps-overlay.tsx";

const app = (id: number, name: string, details?: Partial<PartnerAppRecord>): PartnerAppRecord => ({
  id,
  name,
  externalId: "",
  imageUrl: `/partner-apps/${id}.webp`,
  ...details,
});

const forMobiles = [
  app(2, "Castle Cascade", { mobileOnly: true }),
  app(4, "Solitaire", { mobileOnly: true }),
];
const linked = app(1, "Pizza Poker", { userLinked: true });

export default function PartnerAppsGallery() {
  // The length serves as the key, 4 and 2 here, so the lists must differ in length.
  return [[linked, ...forMobiles, app(3, "Koi Pond Bingo")], forMobiles].map((entities) => (
    <WithState
      key={entities.length}
      change={(state) => state.set("partnerApps", { entities, mirnFactor: 0.05 })}
    >
      <Scene>
        <PartnerAppsOverlay />
      </Scene>
    </WithState>
  ));
}
