/** Keeps the game packages: downloads, unpacks, measures and removes them, and tells how it goes. */
import type { Emitter } from "#core/utils/emitter.ts";
import type { GameVersionRecord } from "#lobby/state/game-records.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { browserGameFiles } from "./browser-game-files.ts";
import { developmentGameFiles } from "./development-game-files.ts";
import type { LocalGameVersion } from "./local-game-records.ts";
import { nativeGameFiles } from "./native-game-files.ts";

/** Each game's card hears of its own game. Percents come a few times a second, and 100 may never come. */
export type GameFileEvents = {
  [name: `totalSize:${number}`]: [megabytes: number];
  [name: `download:${number}` | `unzip:${number}`]: [percent: number];
  /** In bytes; missing when the folder can't be read. */
  READ_GAME_FILE_SIZE: [size: { gameId: number; fileSize: number | undefined }];
  DELETE_GAME: [gameId: number];
};

export interface GameFiles extends Pick<Emitter<GameFileEvents>, "on" | "off"> {
  /** Before all others. */
  initialize(): Promise<void>;
  /** What is installed, by game id. */
  getVersions(): Promise<Record<number, LocalGameVersion>>;
  removePreviousVersions(gameId: number): Promise<void>;
  createDownloadsDirectory(gameId: number): Promise<void>;
  /** Never rejects. */
  deleteDownloadsDirectory(gameId: number): Promise<void>;
  download(gameId: number, gameVersionId: number, url: string): Promise<void>;
  /** The download's promise then rejects. */
  abortDownload(url: string): void;
  /** Unpacks what was downloaded and settles with the name of the game's folder. */
  unzip(gameId: number, gameVersionId: number): Promise<string>;
  /** Where the game's frame finds its files. */
  getUrl(game: { gameDirectoryName: string; gameVersion: GameVersionRecord }): string;
  /** Where the device's sound player does. */
  getPath(folderName: string): string;
  /** Settles with the installed games that aren't listed. The sizes that aren't known follow as events. */
  getUnavailableGameIdsAndReadFileSizes(
    listedGameIds: readonly number[],
    measuredGameIds: readonly number[],
  ): Promise<number[]>;
  deleteGames(gameIds: readonly number[]): Promise<void>;
  /** Nobody looks at the sizes any more. What the player wants removed still goes. */
  abortReadFileSizes(): void;
}

export const LocalGameFiles = selectByPlatform<GameFiles>(
  nativeGameFiles,
  browserGameFiles,
  developmentGameFiles,
);
