/*
 * Holds what the piggy bank film says in each language, with the place of the arrow beside the
 * lines that ask for a tap.
 */
import type { Language } from "#core/i18n/locale-data.ts";

interface Words {
  /** Under the piggy bank, in two lines, and the place of the arrow beside the first. */
  tap: { text: string; arrowX: number };
  /**
   * The arrow has a place of its own here, since the first line may be shorter or longer than in
   * `tap`: in German it moves from -210.75 to -150.75, in Turkish from -110.75 to -160.75.
   */
  tapAgain: { text: string; arrowX: number };
  /** Around what the piggy bank has brought. */
  above?: string;
  /**
   * Word order decides which of the two is there: German has both, Turkish only this one, the
   * other languages only `above`.
   */
  below?: string;
  ok: string;
}

/**
 * The type asks for an entry per `Language`, so a new language doesn't compile before its words
 * are here. The `\n` in a text parts its two lines.
 */
export const words: Record<Language, Words> = {
  en: {
    tap: { text: "Tap the piggy\nto break it!", arrowX: -112.8 },
    tapAgain: { text: "Tap the piggy\nagain!", arrowX: -112.8 },
    above: "You’ve won",
    ok: "OK",
  },
  de: {
    tap: { text: "Tippe auf das Sparschwein,\num es zu zerbrechen!", arrowX: -210.75 },
    tapAgain: { text: "Tippe noch einmal\nauf das Sparschwein!", arrowX: -150.75 },
    above: "Du hast",
    below: "gewonnen!",
    ok: "OK",
  },
  el: {
    tap: { text: "Πάτησε τον κουμπαρά\nγια να τον σπάσεις!", arrowX: -210.75 },
    tapAgain: { text: "Πάτησε τον κουμπαρά\nάλλη μια φορά!", arrowX: -210.75 },
    above: "Κέρδισες",
    ok: "OK",
  },
  es: {
    tap: { text: "¡Toca la hucha de cerdito\npara romperla!", arrowX: -210.75 },
    tapAgain: { text: "¡Toca otra vez la hucha\nde cerdito!", arrowX: -180.75 },
    above: "Has ganado",
    ok: "OK",
  },
  fr: {
    tap: { text: "Appuie sur la tirelire\npour la casser !", arrowX: -151.75 },
    tapAgain: { text: "Appuie à nouveau\nsur la tirelire !", arrowX: -151.75 },
    above: "Tu as gagné",
    ok: "OK",
  },
  it: {
    tap: { text: "Tocca il salvadanaio\nper romperlo!", arrowX: -151.75 },
    tapAgain: { text: "Tocca di nuovo il\nsalvadanaio!", arrowX: -151.75 },
    above: "Hai vinto",
    ok: "OK",
  },
  ro: {
    tap: { text: "Atinge pușculița\nca să o spargi!", arrowX: -130.75 },
    tapAgain: { text: "Atinge pușculița\nîncă o dată!", arrowX: -160.75 },
    above: "Ai câștigat",
    ok: "OK",
  },
  tr: {
    tap: { text: "Kırmak için\nkumbaraya dokun!", arrowX: -110.75 },
    tapAgain: { text: "Kumbaraya bir kez\ndaha dokun!", arrowX: -160.75 },
    below: "kazandın!",
    ok: "Tamam",
  },
};
