/*
 * Shows the bubbles one after another around a sample element, in two rounds of wording. A single
 * tap counter drives everything: it picks the place and the bubble from the list, decides whether
 * the user counts as established, and keys the state. Every stop uses the type LOBBY_GAME, because
 * WithHighlight compares only the type and gets its bubble as a separate property.
 */
import { type ComponentType, useState } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import {
  HighrollerBundleSlotHighlight,
  HighrollerBundleSlotLevelHighlight,
  HighrollerLobbyFilterHighlight,
  HighrollerWelcomeBundleHighlight,
  UnlockBundleButtonHighlight,
} from "./bubbles/highroller-highlights.tsx";
import { LobbyGameHighlightContent } from "./bubbles/lobby-game-highlight-content.tsx";
import {
  EditUsernameButtonHighlight,
  LobbyProfileItemHighlight,
  PlayerProfileAvatarsTabHighlight,
} from "./bubbles/profile-highlights.tsx";
import { HighlightLayer } from "./highlight-layer.tsx";
import classes from "./highlights-gallery.module.css";
import type { HighlightData } from "./highlights-records.ts";
import { WithHighlight } from "./with-highlight.tsx";

/**
 * The place is a class that positions the sample; "game" serves two bubbles.
 */
const stops: readonly [place: keyof typeof classes, bubble: ComponentType<HighlightData>][] = [
  ["game", LobbyGameHighlightContent],
  ["profile-item", LobbyProfileItemHighlight],
  ["edit-username", EditUsernameButtonHighlight],
  ["avatars-tab", PlayerProfileAvatarsTabHighlight],
  ["lobby-filter", HighrollerLobbyFilterHighlight],
  ["game", HighrollerBundleSlotHighlight],
  ["level", HighrollerBundleSlotLevelHighlight],
  ["unlock", UnlockBundleButtonHighlight],
  ["welcome-bundle", HighrollerWelcomeBundleHighlight],
];

const message = "A lucky star shines over this game today!";

/** A tap on the lifted element leads to the next one: first as for new players, then as for established ones. */
export default function HighlightsGallery() {
  const [tapCount, setTapCount] = useState(0);
  // With nine stops, a count of 10 gives 10 % 9 = 1, the profile item again, now for established
  // users. The remainder stays within the list, so the fallback only satisfies the type.
  const [place, bubble] = stops[tapCount % stops.length] ?? ["game", LobbyGameHighlightContent];
  const data = { message, isEstablishedUser: tapCount >= stops.length };
  // The tap also ends the highlight in the store, so a new key mounts WithState afresh with a
  // record for the next stop.
  return (
    <WithState key={tapCount} change={(state) => state.set("highlights", [{ type: "LOBBY_GAME", data }])}>
      <div className={classes[place]}>
        <WithHighlight type="LOBBY_GAME" highlightContentComponent={bubble}>
          <div className={classes.element}>
            <TouchClick onAction={() => setTapCount(tapCount + 1)}>next</TouchClick>
          </div>
        </WithHighlight>
      </div>
      <HighlightLayer />
    </WithState>
  );
}
