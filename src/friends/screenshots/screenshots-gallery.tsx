/*
 * Shows the screenshot views side by side with made-up data, without a server or a device.
 * withPictures fills the store, and the views read from it as they do in the app. The ids handed
 * to the scenes must exist there, or the creator view renders nothing.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import { uiReducer } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { UploadedScreenshotRecord } from "../friends-records.ts";
import { ScreenshotGallery } from "./gallery/gallery.tsx";
import ScreenshotConsumerView from "./view/screenshot-view-consumer.tsx";
import ScreenshotCreatorView from "./view/screenshot-view-creator.tsx";

/**
 * The id becomes the day of pinning, so 4 (2030-01-04) hangs before 1 (2030-01-01). This works for
 * the ids 1 to 9 only, as 10 would give 2030-01-010.
 */
const pinned = (id: number): UploadedScreenshotRecord => ({
  id,
  takenAt: "2030-01-01",
  uploadedAt: `2030-01-0${id}`,
  votesCount: 7,
  viewsCount: 120,
  pictureUrl: pictureUrl("lobby-bg"),
  shareUrl: "https://quillora.example",
  userId: 2,
  slotData: { gameId: 5, gameName: "Foxfire Falls" },
});

/** Its file is missing here. */
const uploading = { id: "A", gameId: 5, imageName: "", takenAt: Date.UTC(2031, 0), isUploading: true };

/**
 * The keys repeat the ids of the records, as the reducers would have it. The tab is switched by
 * the real reducer.
 */
const withPictures = (state: RootState) =>
  state
    .update("screenshots", (screenshots) => ({
      ...screenshots,
      localScreenshots: { A: uploading },
      uploadedScreenshots: { 1: pinned(1), 2: pinned(2), 3: pinned(3), 4: pinned(4) },
      consumerScreenshot: pinned(1),
    }))
    .update("ui", (ui) =>
      uiReducer(ui, UiActions.changeNavigationTab({ target: "screenshotGallery", tab: "pinwall" })),
    );

/**
 * The constant type keeps overlayType a literal, as the props demand, and not just any text.
 */
const own = { overlayType: "screenshot-view-creator", isInEnterTransition: false } as const;

/** The pinwall, and the pictures one by one: the player's own, one on its way to the pinwall, and that of another player. */
export default function ScreenshotsGallery() {
  return (
    <WithState change={withPictures}>
      <Scene>
        <ScreenshotGallery isInEnterTransition={false} />
      </Scene>
      <Scene>
        <ScreenshotCreatorView {...own} screenshotId="2" isPinwallMode />
      </Scene>
      <Scene>
        <ScreenshotCreatorView {...own} screenshotId="A" isPinwallMode={false} />
      </Scene>
      <Scene>
        <ScreenshotConsumerView />
      </Scene>
    </WithState>
  );
}
