/** Screens named by a type and its data. The compiler holds the data to the type. */
import type { None, OverlayData, PopupData, UiEntry } from "./ui-records.ts";

/** Nothing for a type without data; optional when all its data is. */
type DataArgument<Data> = None extends Data ? [data?: Data] : [data: Data];

/** Turns a function of an entry into one of the entry's type and data. */
const byType =
  <All>() =>
  <Result>(use: (entry: UiEntry<All>) => Result) =>
  <Type extends keyof All>(type: Type, ...[data]: DataArgument<All[Type]>) =>
    use({ type, data: (data ?? {}) as All[Type] });

export const forOverlay = byType<OverlayData>();
export const forPopup = byType<PopupData>();
