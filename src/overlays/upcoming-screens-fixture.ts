/** Tests know the whole house, also the rooms that are still to be built. */
import { vi } from "vitest";

vi.mock("./upcoming-screens.ts", async (importOriginal) => ({
  ...(await importOriginal<typeof import("./upcoming-screens.ts")>()),
  isOverlayBuilt: () => true,
  isPopupBuilt: () => true,
}));
