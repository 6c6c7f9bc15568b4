/** Screens are fetched when they are first needed. One that can't be fetched or drawn makes way again. */
import { Component, type ComponentType, type ReactNode, useEffect, useState } from "react";
import { LoaderContent } from "#ui-kit/status/loader-content.tsx";

/** Names the module of a screen, whose default export is the screen itself. */
export type ScreenModule<Props> = () => Promise<{ default: (props: Props) => ReactNode }>;

/** The data as props. A screen without data takes none. */
export type DataProps<Data> = string extends keyof Data ? unknown : Data;

/** A module from a table whose lines hold each screen to its own props. */
export type AnyScreenModule = ScreenModule<never>;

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

type LazyScreenProps = {
  load: AnyScreenModule;
  props: object;
  /** Called when the screen can't show. */
  onFailure: () => void;
};

export const LazyScreen = ({ onFailure, ...screen }: LazyScreenProps) => (
  <FailureGuard onFailure={onFailure}>
    <FetchedScreen {...screen} />
  </FailureGuard>
);

function FetchedScreen({ load, props }: Omit<LazyScreenProps, "onFailure">) {
  const [failure, setFailure] = useState<{ error: unknown }>();
  const [, setHasArrived] = useState(false);
  const Screen = fetched.get(load);
  useEffect(() => {
    fetchScreen(load).then(
      () => setHasArrived(true),
      (error: unknown) => setFailure({ error }),
    );
  }, [load]);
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

class FailureGuard extends Component<{ onFailure: () => void; children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch() {
    this.props.onFailure();
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
