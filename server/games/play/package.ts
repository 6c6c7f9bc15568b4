/** What the game's package and the address of its page tell the game about itself. */
import type { Language } from "#core/i18n/locale-data.ts";
import type { GameUiType, Supplier } from "#lobby/state/game-records.ts";
import type { Feature } from "../slot-machine.ts";
import type { SlotTexts } from "../slot-texts.ts";

/** The package's script begins with it. */
export interface SlotPackage {
  title: string;
  hue: number;
  uiType: GameUiType;
  supplier: Supplier;
  feature: Feature;
  texts: Record<Language, SlotTexts>;
  /** Outlines in a field of 256 by 256. */
  icons: Record<IconName, string>;
}

export type IconName = "spin" | "more" | "less" | "info" | "autoplay" | "back" | "next" | "close";

declare global {
  interface Window {
    SLOT_PACKAGE: SlotPackage;
  }
}

export const about = window.SLOT_PACKAGE;

/** The folder of the package. */
const folder = new URL(".", (document.currentScript as HTMLScriptElement).src);
export const fileAddress = (name: string) => new URL(name, folder).href;

const address = new URLSearchParams(location.search);
export const visit = {
  session: address.get("session") ?? "",
  server: address.get("server") ?? "",
  /** A total bet. */
  bet: Number(address.get("bet")),
  language: address.get("language") ?? "en",
  isSoundOn: address.get("sound") !== "off",
};

const texts =
  Object.entries(about.texts).find(([language]) => language === visit.language)?.[1] ?? about.texts.en;

export const say = (name: keyof SlotTexts, values: Record<string, string | number> = {}) =>
  texts[name].replace(/\{\{(\w+)\}\}/g, (_, value: string) => `${values[value]}`);

const numbers = new Intl.NumberFormat(visit.language, { useGrouping: true, maximumFractionDigits: 0 });
export const credits = (amount: number) => numbers.format(amount);

const shortNumbers = new Intl.NumberFormat(visit.language, { notation: "compact", maximumFractionDigits: 2 });
/** Where room is short. */
export const shortCredits = (amount: number) =>
  amount < 100_000 ? credits(amount) : shortNumbers.format(amount);
