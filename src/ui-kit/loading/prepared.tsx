import { type ComponentType, lazy, memo, useState } from "react";

/**
 * A component whose code comes by itself, as with `lazy`. Where `prepare` has fetched it in time it is drawn at once:
 * what is lazy React holds back for 300 ms, even when it has come already.
 */
export function prepared<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const late = lazy(load);
  let ready: ComponentType<Props> | undefined;

  /** Nobody has to wait for it. What doesn't come now is asked for again when it is to be shown. */
  const prepare = () =>
    load().then(
      (module) => {
        ready = module.default;
      },
      () => {},
    );
  const component = memo((props: Props) => {
    // While it shows, it stays the same component.
    const [Shown] = useState(() => ready ?? late);
    return <Shown {...props} />;
  });
  return Object.assign(component, { prepare });
}
