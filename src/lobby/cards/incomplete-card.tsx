/** The card of a game whose package is on its way. */
import { useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { LocalGameFiles } from "#device/local-games/local-game-files.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import type { LocalGameStatus } from "#device/local-games/local-game-records.ts";
import { selectLocalGame } from "#device/local-games/local-game-state.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import type { GameRecord } from "../state/game-records.ts";
import type { GameCardType } from "../state/lobby-layout.ts";
import { Container } from "./card-picture.tsx";
import { Content, IncompleteError, Installing } from "./install-panels.tsx";

interface IncompleteContentProps {
  game: GameRecord;
  gameMode: GameMode;
  status: LocalGameStatus | undefined;
}

type IncompleteCardProps = IncompleteContentProps & { gameCardType?: GameCardType | "mystery-highlight" };

/**
 * The picture doesn't depend on the status, so it stays as it is while the panels over it change.
 */
export const IncompleteCard = ({ gameCardType, ...content }: IncompleteCardProps) => (
  <>
    <Container game={content.game} gameCardType={gameCardType} styleCSS="card-incomplete" />
    <IncompleteContent {...content} />
  </>
);

/**
 * Chooses the panel by the install's status, and takes the figures in it from the events of the
 * install. The hooks run for each status, also for those that show no figures.
 */
function IncompleteContent({ game, gameMode, status }: IncompleteContentProps) {
  const gameId = game.id;
  const dispatch = useAppDispatch();
  const { totalSize, downloadProgress, unzipProgress } = useInstallProgress(gameId);
  // Only changes the wording: a game in this list is being updated, another is being loaded for
  // the first time.
  const isInstalledOnDevice = useAppSelector((state) =>
    selectLocalGame(state).get("sessionInstalledIds").includes(gameId),
  );
  // An empty or missing series name both mean that there is no banner to keep clear of.
  const isLinkedJackpot = !!game.linkedSeriesName;
  const cancel = () => LocalGameInstaller.cancelGameInstall(gameId);

  switch (status) {
    // There is no progress to tell yet, so the bar stays at 0, but the player can already step out
    // of the queue.
    case "INSTALL_QUEUED":
      return (
        <Content title={t("games.download.waiting")} onCancel={cancel} isLinkedJackpot={isLinkedJackpot} />
      );
    case "DOWNLOADING":
      return (
        <Installing
          title={t(isInstalledOnDevice ? "games.download.update" : "games.download.loading")}
          progress={downloadProgress}
          totalSize={totalSize}
          onCancel={cancel}
          isLinkedJackpot={isLinkedJackpot}
        />
      );
    // Gets no cancel, so the cross disappears at this step. The size is left out too, as it
    // belongs to the download.
    case "EXTRACTING":
      return (
        <Installing
          title={t("games.download.unzip")}
          progress={unzipProgress}
          isLinkedJackpot={isLinkedJackpot}
        />
      );
    // The cross now discards the error, as there is no running install to cancel. A retry always
    // counts as begun from the lobby, whatever started the first attempt, and keeps the card's
    // game mode.
    case "ERROR":
      return (
        <IncompleteError
          title={t("games.download.error")}
          onDiscard={() => dispatch(LocalGameInstaller.discardGameInstallError(gameId))}
          onReload={() =>
            dispatch(LocalGameInstaller.installGame({ gameId, gameStartOrigin: "lobby", gameMode }))
          }
          isLinkedJackpot={isLinkedJackpot}
        />
      );
    // With any other status, or none, only the picture remains.
    default:
      return null;
  }
}

/** What the install has told since the card shows it. */
function useInstallProgress(gameId: number) {
  // Events sent before the card was there are not caught up on. All three figures therefore begin
  // at 0 and stay so until the next event, and a size of 0 isn't shown.
  const [totalSize, setTotalSize] = useState(0);
  const [downloadProgress, setDownloadProgress] = useState(0);
  const [unzipProgress, setUnzipProgress] = useState(0);
  // The event names carry the game's id, so the progress of another install doesn't reach this
  // card. Each setter serves directly as the listener, which works because React keeps the same
  // setter between renders: the cleanup hands over the very functions that were registered.
  useEffect(() => {
    LocalGameFiles.on(`totalSize:${gameId}`, setTotalSize);
    LocalGameFiles.on(`download:${gameId}`, setDownloadProgress);
    LocalGameFiles.on(`unzip:${gameId}`, setUnzipProgress);
    return () => {
      LocalGameFiles.off(`totalSize:${gameId}`, setTotalSize);
      LocalGameFiles.off(`download:${gameId}`, setDownloadProgress);
      LocalGameFiles.off(`unzip:${gameId}`, setUnzipProgress);
    };
  }, [gameId]);
  return { totalSize, downloadProgress, unzipProgress };
}
