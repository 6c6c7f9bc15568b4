/*
 * Presents an unlocked game with its icon and takes the player straight into it. The game outro
 * state gives the id and the lobby the game. Card and button share one action, so a tap on either
 * does the same. If the game can't be found, nothing is rendered and useHideWhenOver is told that
 * the box is over.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import { selectGameOutro } from "../game-outro-state.ts";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import classes from "./game-unlocked-box.module.css";
import { useHideWhenOver } from "./use-hide-when-over.ts";

/** Leads on to the game that a new level has opened. */
export function GameUnlockedBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  const unlockedGameId = useAppSelector(selectGameOutro).get("unlockedGameId");
  // A hook can't be skipped, so a missing id is looked up as 0. This relies on there being no game
  // with the id 0.
  const game = useAppSelector(selectGameById(unlockedGameId ?? 0));
  useHideWhenOver(!game, gameId);
  if (!game) return null;
  // The game that the player comes from goes first, then the one to enter.
  const play = () => dispatch(GameOutroBoxActions.enterGame(gameId, game.id));
  return (
    <div className={classes.box}>
      <h2 className={classes.title}>{t("overlays.gameOutro.unlockGame.title")}</h2>
      <TouchClick nodeName="div" onAction={play}>
        <GoldenFrame>
          <div className={classes["card-container"]}>
            <CachedBackground
              styleCSS="round-corners"
              src={game.iconSquareUrl ?? undefined}
              cachePath={replaceToken(ImageCachePaths.GAME_ICON, "gameId", game.id)}
            />
          </div>
        </GoldenFrame>
      </TouchClick>
      <Button styleCSS="big" onAction={play}>
        {t("overlays.gameOutro.recommendedGameBox.button")}
      </Button>
    </div>
  );
}
