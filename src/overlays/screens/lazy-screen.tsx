/** Screens are fetched when they are first needed. One that can't be fetched or drawn makes way again. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { type ComponentType, type ReactNode, useEffect, useState } from "react";
import { runAnnouncements } from "#bonuses/announcements/run-announcements-thunks.ts";
import { fetchBonusesLater } from "#bonuses/fetch-bonuses-later.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { loadCode } from "#device/load-code.ts";
import { loadPatiently } from "#device/load-patiently.ts";
import { FailureGuard } from "#ui-kit/loading/failure-guard.tsx";
import type { ShowAction } from "../ui-actions.ts";
import { UiActions } from "../ui-thunks.ts";
import { ScreenOnItsWay } from "./screen-on-its-way.tsx";

/** Names the module of a screen, whose default export is the screen itself. */
export type ScreenModule<Props> = () => Promise<{ default: (props: Props) => ReactNode }>;

/** The data as props. A screen without data takes none. */
export type DataProps<Data> = string extends keyof Data ? unknown : Data;

/** A module from a table whose lines hold each screen to its own props. */
export type AnyScreenModule = ScreenModule<never>;

/** So long after it couldn't be shown, the screen of a bonus is tried again. */
const NEXT_ATTEMPT_SECONDS = 300;

const fetched = new Map<AnyScreenModule, ComponentType>();

/** A screen that has been fetched shows at once. After a failure the next call tries again. */
async function fetchScreen(load: AnyScreenModule) {
  if (!fetched.has(load)) fetched.set(load, (await load()).default as ComponentType);
}

/** Fetches beforehand what waits for its turn. */
export function useFetchedScreens<Entry extends { type: string }>(
  waiting: Iterable<Entry>,
  getModule: (type: Entry["type"]) => AnyScreenModule | undefined,
) {
  useEffect(() => {
    for (const { type } of waiting) {
      const load = getModule(type);
      // A screen that can't be fetched now is fetched again when it shows.
      if (load) fetchScreen(load).catch(() => {});
    }
  }, [waiting, getModule]);
}

type FetchedScreenProps = { load: AnyScreenModule; props: object; show: ShowAction };

/** Draws a screen that the one action shows, or closes it by the other when it can't be drawn. */
export function LazyScreen({ hide, ...screen }: FetchedScreenProps & { hide: UnknownAction }) {
  const dispatch = useAppDispatch();
  const close = () => {
    dispatch(hide);
    fetchBonusesLater(NEXT_ATTEMPT_SECONDS);
  };
  const giveUp = (error: unknown) => {
    dispatch(ErrorHandler.log(error));
    close();
    dispatch(UiActions.showPopup("unexpected-error"));
  };
  const goOnWithout = () => {
    close();
    // What still waits for the player is offered again as soon as it can be drawn.
    loadPatiently(() => fetchScreen(screen.load)).then(
      () => {
        fetchBonusesLater(1);
        dispatch(runAnnouncements("update"));
      },
      () => {},
    );
  };
  return (
    <FailureGuard onFailure={giveUp}>
      <FetchedScreen {...screen} onClose={goOnWithout} />
    </FailureGuard>
  );
}

function FetchedScreen({ load, props, show, onClose }: FetchedScreenProps & { onClose: () => void }) {
  const [failure, setFailure] = useState<{ error: unknown }>();
  const [, setHasArrived] = useState(false);
  const [wish] = useState(show);
  const Screen = fetched.get(load);
  useEffect(() => {
    loadCode(() => fetchScreen(load), wish).then(
      () => setHasArrived(true),
      (error: unknown) => setFailure({ error }),
    );
  }, [load, wish]);
  if (failure) throw failure.error;
  return Screen ? <Screen {...props} /> : <ScreenOnItsWay onClose={onClose} />;
}

const keys = new WeakMap<object, number>();
let lastKey = 0;

/** Two entries are two screens, also when they have one type: neither finds what the other has left behind. */
export function keyOf(entry: object) {
  const key = keys.get(entry) ?? ++lastKey;
  keys.set(entry, key);
  return key;
}
