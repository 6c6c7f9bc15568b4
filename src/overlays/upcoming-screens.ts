/**
 * The screens that are still to be built, by the feature that will own them. A player who taps on the way to one hears
 * that it is coming; those that would open by themselves wait in their stacks, unseen. Whoever builds a screen takes it
 * off here; the compiler then asks for its route.
 */
import type { OverlayType, PopupType } from "./ui-records.ts";

export const upcomingOverlays = {} as const satisfies Record<string, readonly OverlayType[]>;

export const upcomingPopups = {} as const satisfies Record<string, readonly PopupType[]>;

type TypesIn<Features> = {
  [Feature in keyof Features]: Features[Feature] extends readonly (infer Type)[] ? Type : never;
}[keyof Features];
export type UpcomingOverlay = TypesIn<typeof upcomingOverlays>;
export type UpcomingPopup = TypesIn<typeof upcomingPopups>;

const waitingOverlays: ReadonlySet<OverlayType> = new Set(
  Object.values<readonly OverlayType[]>(upcomingOverlays).flat(),
);
const waitingPopups: ReadonlySet<PopupType> = new Set(
  Object.values<readonly PopupType[]>(upcomingPopups).flat(),
);

export const isOverlayBuilt = (type: OverlayType) => !waitingOverlays.has(type);
export const isPopupBuilt = (type: PopupType) => !waitingPopups.has(type);
