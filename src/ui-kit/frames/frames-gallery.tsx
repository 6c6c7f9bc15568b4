/*
 * Draws samples of the framed boxes, messages and progress displays, with fixed data in place of a
 * real team, player or game. Plain looks are passed on as `styleCSS`, while missions and levels
 * are ready-made elements looked up by the key that the function child receives. The amounts are
 * chosen to reach the different branches of the components, among them a failed mission, a total
 * beyond the goal and a game that is undefined.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import messageBox from "#styles/boxes/message-box.module.css";
import { CharactersAndFruitsBox } from "./characters-and-fruits-box.tsx";
import classes from "./frames-gallery.module.css";
import { GoldenFrame } from "./golden-frame.tsx";
import { LevelUpProgressBar } from "./level-up-progress-bar.tsx";
import { LinkedJackpotBanner } from "./linked-jackpot-banner.tsx";
import { MessageBox } from "./message-box.tsx";
import { MissionGameBackgroundHeader } from "./mission-game-background-header.tsx";
import { ProgressFrame } from "./progress-frame.tsx";

/**
 * Only the keys matter here. They go to `GoldenFrame` as `styleCSS`, so each has to be one of its
 * looks.
 */
const frames = { gold: "", popups: "", "less-radius": "", "more-radius": "" };
/**
 * Kept apart from the plain looks because these also go to `LinkedJackpotBanner`, which accepts
 * series names only, and because their frames come in two card shapes.
 */
const jackpots = { prismVault: "", runeVault: "", emberVault: "", harborVault: "" };
/**
 * Takes `content-container` out, so that the remaining class names can serve as the looks of a
 * `MessageBox`. Without this it would be offered as a message of its own.
 */
const { "content-container": _, ...messages } = messageBox;

/**
 * `as const` keeps `missionState` the literal "started". As a plain string it wouldn't fit the
 * mission's state type.
 */
const amounts = { finalGoalAmount: 5_000_000, missionState: "started" } as const;
/**
 * The shared amounts are spread first, so a later prop replaces them, as `missionState` does for
 * the failed mission. Against the goal of 5,000,000 the bars get widths of 12%, 38%, 82% and 180%;
 * the last shows what happens when a team collects more than the goal. The bonus takes no amounts
 * at all.
 */
const missions = {
  "first goal": (
    <ProgressFrame
      {...amounts}
      progressFrameType="mission"
      currentGoalStage="firstGoal"
      collectedAmount={600_000}
    />
  ),
  "second goal": (
    <ProgressFrame
      {...amounts}
      progressFrameType="mission"
      currentGoalStage="secondGoal"
      collectedAmount={1_900_000}
    />
  ),
  "failed at the final goal": (
    <ProgressFrame
      {...amounts}
      progressFrameType="mission"
      currentGoalStage="finalGoal"
      collectedAmount={4_100_000}
      missionState="failed"
    />
  ),
  "more than all": (
    <ProgressFrame
      {...amounts}
      progressFrameType="mission"
      currentGoalStage="finalGoal"
      collectedAmount={9_000_000}
    />
  ),
  "bonus of the second goal": <ProgressFrame progressFrameType="bonus" currentGoalStage="secondGoal" />,
};

/**
 * One sample for each `type`. The bars are filled to 62.5%, 82% and about 13.3%. In the last one
 * the next level is 2001 and not 1501, since it stands for the gem at the end of the bar and
 * needn't follow the current level directly.
 */
const levels = {
  team: <LevelUpProgressBar type="team" levelId={9} nextLevelId={10} points={1250} pointsRequired={2000} />,
  xp: (
    <LevelUpProgressBar
      type="xp"
      levelId={998}
      nextLevelId={999}
      points={98_400_000}
      pointsRequired={120_000_000}
    />
  ),
  "legendary-xp": (
    <LevelUpProgressBar
      type="legendary-xp"
      levelId={1500}
      nextLevelId={2001}
      points={120_000}
      pointsRequired={900_000}
    />
  ),
};

/**
 * The undefined entry still has a key, so it gets its own sample: a header without colour or
 * picture that shows its children all the same.
 */
const games = {
  "with its picture": { id: 1, backgroundColor: "#2a0f4a", loadingImageUrl: pictureUrl("lobby-bg") },
  "not loaded yet": undefined,
};

export default function FramesGallery() {
  // In the row of a series the first and third frames leave out the card size and so fall back to
  // "portrait"; only the middle one asks for "square".
  return (
    <>
      <Specimens title="Frames" of={frames}>
        {(look) => (
          <GoldenFrame styleCSS={look}>
            <div className={classes.framed} />
          </GoldenFrame>
        )}
      </Specimens>
      <Specimens title="Linked jackpots" of={jackpots}>
        {(series) => (
          <div className={classes.series}>
            <GoldenFrame styleCSS={series}>
              <div className={classes.portrait} />
            </GoldenFrame>
            <GoldenFrame styleCSS={series} linkedGameCardSize="square">
              <div className={classes.square} />
            </GoldenFrame>
            <GoldenFrame styleCSS={series}>
              <div className={classes.portrait} />
            </GoldenFrame>
            <LinkedJackpotBanner styleCSS={series} />
          </div>
        )}
      </Specimens>
      <Specimens title="Messages" of={messages}>
        {(look) => (
          <MessageBox styleCSS={look} title={t("overlays.gameOutro.loginBox.secureAccount.title")}>
            <h3>{t("common.dailyBonus")}</h3>
            <p>{t("overlays.teamMissionsOverview.mission.nextMission")}</p>
          </MessageBox>
        )}
      </Specimens>
      <Specimens title="Nothing here yet" of={{ "no events": "" }}>
        {() => (
          <div className={classes.company}>
            <CharactersAndFruitsBox>
              <h1>{t("overlays.events.empty")}</h1>
            </CharactersAndFruitsBox>
          </div>
        )}
      </Specimens>
      <Specimens title="How far a team has come" of={missions}>
        {(mission) => missions[mission]}
      </Specimens>
      <Specimens title="To the next level" of={levels}>
        {(level) => <div className={classes.level}>{levels[level]}</div>}
      </Specimens>
      <Specimens title="The game of a mission" of={games}>
        {(game) => (
          <div className={classes.mission}>
            <MissionGameBackgroundHeader game={games[game]}>
              <GoldenFrame>
                <div className={classes.square} />
              </GoldenFrame>
              <h1>{t("overlays.teamMissionsOverview.mission.yourMission")}</h1>
            </MissionGameBackgroundHeader>
          </div>
        )}
      </Specimens>
    </>
  );
}
