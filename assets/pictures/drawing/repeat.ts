import { createElement, Fragment, type ReactNode } from "react";

/** A row of shapes in which none has a name of its own. */
export const repeat = (count: number, shape: (index: number) => ReactNode): ReactNode =>
  createElement(Fragment, null, ...Array.from({ length: count }, (_, index) => shape(index)));
