import { type Complete, pluck } from "#core/utils/app-utils.ts";

/** How the lobby is dressed up, at Christmas for example. */
export interface UiThemeRecord {
  lobbyBackgroundImageUrl?: string | null;
}

export const mapApiUiTheme = (theme: UiThemeRecord): Complete<UiThemeRecord> =>
  pluck(theme, ["lobbyBackgroundImageUrl"]);
