/** Screens are fetched when they are first needed. One that can't be fetched or drawn makes way again. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { Component, type ComponentType, type ReactNode, useEffect, useState } from "react";
import { fetchBonusesLater } from "#bonuses/fetch-bonuses-later.ts";
import { errorUnexpected } from "#core/errors/error-actions.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { canLoadPage } from "#core/start/begin-again.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { loadPatiently } from "#device/load-patiently.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { UiActions } from "../ui-thunks.ts";

/** Names the module of a screen, whose default export is the screen itself. */
export type ScreenModule<Props> = () => Promise<{ default: (props: Props) => ReactNode }>;

/** The data as props. A screen without data takes none. */
export type DataProps<Data> = string extends keyof Data ? unknown : Data;

/** A module from a table whose lines hold each screen to its own props. */
export type AnyScreenModule = ScreenModule<never>;

/** So long after it has failed, the screen of a bonus is tried again. */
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

type FetchedScreenProps = { load: AnyScreenModule; props: object };

/** Draws a screen, or closes it by the given action when it can't show. */
export function LazyScreen({ hide, ...screen }: FetchedScreenProps & { hide: UnknownAction }) {
  const dispatch = useAppDispatch();
  const giveUp = (error: unknown) => {
    dispatch(ErrorHandler.log(error));
    dispatch(hide);
    dispatch(UiActions.showPopup("unexpected-error"));
    fetchBonusesLater(NEXT_ATTEMPT_SECONDS);
  };
  return (
    <FailureGuard onFailure={giveUp}>
      <FetchedScreen {...screen} />
    </FailureGuard>
  );
}

function FetchedScreen({ load, props }: FetchedScreenProps) {
  const dispatch = useAppDispatch();
  const [failure, setFailure] = useState<{ error: unknown }>();
  const [, setHasArrived] = useState(false);
  const Screen = fetched.get(load);
  useEffect(() => {
    loadPatiently(() => fetchScreen(load)).then(
      () => setHasArrived(true),
      async (error: unknown) => {
        // Firefox asks for code that has once failed to come only on a new page. After a release there may be other code.
        if (await canLoadPage()) dispatch(errorUnexpected());
        setFailure({ error });
      },
    );
  }, [load, dispatch]);
  if (failure) throw failure.error;
  return Screen ? <Screen {...props} /> : <LoaderContent />;
}

const keys = new WeakMap<object, number>();
let lastKey = 0;

/** Two entries are two screens, also when they have one type: neither finds what the other has left behind. */
export function keyOf(entry: object) {
  const key = keys.get(entry) ?? ++lastKey;
  keys.set(entry, key);
  return key;
}

type FailureGuardProps = { onFailure: (error: unknown) => void; children: ReactNode };

class FailureGuard extends Component<FailureGuardProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    this.props.onFailure(error);
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
