import { type ComponentType, lazy, Suspense } from "react";
import type { HighlightData } from "./highlights-records.ts";

/** Few players are ever shown one, so its code comes only then. When it can't come, the element shines alone. */
export function lateBubble(load: () => Promise<ComponentType<HighlightData>>) {
  const Bubble = lazy(async () => ({ default: await load().catch(() => Nothing) }));
  return (data: HighlightData) => (
    <Suspense>
      <Bubble {...data} />
    </Suspense>
  );
}

const Nothing = (_: HighlightData) => null;
