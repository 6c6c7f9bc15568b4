/** What the slot games say. What the app says too, they take from its texts, so that both use the same words. */
import { LANGUAGES, type Language } from "#core/i18n/locale-data.ts";
import { appTextsIn } from "../app-texts.ts";

/** A text's name here, and in the app's table. */
const shared = {
  placeBet: "game.slotui.placeBet",
  goodLuck: "game.slotui.goodLuck",
  win: "game.slotui.win",
  featureWin: "game.slotui.featureWin",
  freeGame: "game.slotui.freeGames",
  outOfCredits: "game.slotui.spin.button.outOfCredits",
  max: "game.slotui.max.button",
  collect: "game.slotui.spin.button.collect",
  spin: "game.spin.button",
} as const;

/**
 * The type makes sure that no language is missing, but not that each has the same names, so a new
 * text must be added to all of them by hand. English sets the names for SlotTexts and is what
 * rulesIn falls back to. The place for {{number}} must stay in every translation. The ten lines,
 * three stars and ten free games are written out in words, so they must be changed along with the
 * rules of play. In "climbing", the first win counts twice, the second three times, the third four
 * times.
 */
const own = {
  en: {
    bet: "Bet",
    freeGames: "Free games",
    freeGamesWon: "{{number}} free games!",
    start: "Tap to start",
    doubleOrNothing: "Double or nothing?",
    gone: "Puff! All gone.",
    lines: "Ten lines pay from left to right.",
    wild: "WILD stands for every symbol but the star.",
    stars: "Three stars anywhere bring ten free games.",
    threefold: "In free games every win counts three times.",
    wildReels: "In free games each WILD fills its whole reel.",
    climbing: "In free games wins count twice, and once more after each win.",
  },
  de: {
    bet: "Einsatz",
    freeGames: "Freispiele",
    freeGamesWon: "{{number}} Freispiele!",
    start: "Tippen und los",
    doubleOrNothing: "Doppelt oder nichts?",
    gone: "Puff! Alles weg.",
    lines: "Zehn Linien zahlen von links nach rechts.",
    wild: "WILD steht für jedes Symbol außer dem Stern.",
    stars: "Drei Sterne, egal wo, bringen zehn Freispiele.",
    threefold: "In Freispielen zählt jeder Gewinn dreifach.",
    wildReels: "In Freispielen füllt jedes WILD seine ganze Walze.",
    climbing: "In Freispielen zählen Gewinne doppelt, und nach jedem Gewinn einmal mehr.",
  },
  el: {
    bet: "Ποντάρισμα",
    freeGames: "Δωρεάν γύροι",
    freeGamesWon: "{{number}} δωρεάν γύροι!",
    start: "Πάτα για να ξεκινήσεις",
    doubleOrNothing: "Διπλά ή τίποτα;",
    gone: "Πουφ! Όλα χάθηκαν.",
    lines: "Δέκα γραμμές πληρώνουν από αριστερά προς τα δεξιά.",
    wild: "Το WILD αντικαθιστά κάθε σύμβολο εκτός από το αστέρι.",
    stars: "Τρία αστέρια οπουδήποτε φέρνουν δέκα δωρεάν γύρους.",
    threefold: "Στους δωρεάν γύρους κάθε κέρδος μετράει τρεις φορές.",
    wildReels: "Στους δωρεάν γύρους κάθε WILD γεμίζει όλο τον τροχό του.",
    climbing: "Στους δωρεάν γύρους τα κέρδη μετράνε διπλά, και μία φορά παραπάνω μετά από κάθε κέρδος.",
  },
  es: {
    bet: "Apuesta",
    freeGames: "Giros gratis",
    freeGamesWon: "¡{{number}} giros gratis!",
    start: "Toca para empezar",
    doubleOrNothing: "¿Doble o nada?",
    gone: "¡Puf! Todo perdido.",
    lines: "Diez líneas pagan de izquierda a derecha.",
    wild: "WILD sustituye a todos los símbolos menos a la estrella.",
    stars: "Tres estrellas en cualquier lugar dan diez giros gratis.",
    threefold: "En los giros gratis cada premio cuenta triple.",
    wildReels: "En los giros gratis cada WILD llena todo su rodillo.",
    climbing: "En los giros gratis los premios cuentan doble, y una vez más tras cada premio.",
  },
  fr: {
    bet: "Mise",
    freeGames: "Spins gratuits",
    freeGamesWon: "{{number}} spins gratuits !",
    start: "Touche pour lancer",
    doubleOrNothing: "Quitte ou double ?",
    gone: "Pouf ! Tout envolé.",
    lines: "Dix lignes paient de gauche à droite.",
    wild: "WILD remplace tous les symboles sauf l’étoile.",
    stars: "Trois étoiles n’importe où donnent dix spins gratuits.",
    threefold: "Pendant les spins gratuits, chaque gain compte triple.",
    wildReels: "Pendant les spins gratuits, chaque WILD remplit tout son rouleau.",
    climbing: "Pendant les spins gratuits, les gains comptent double, et une fois de plus après chaque gain.",
  },
  it: {
    bet: "Puntata",
    freeGames: "Giri gratis",
    freeGamesWon: "{{number}} giri gratis!",
    start: "Tocca per iniziare",
    doubleOrNothing: "Doppio o niente?",
    gone: "Puff! Tutto sparito.",
    lines: "Dieci linee pagano da sinistra a destra.",
    wild: "WILD sostituisce ogni simbolo tranne la stella.",
    stars: "Tre stelle ovunque danno dieci giri gratis.",
    threefold: "Nei giri gratis ogni vincita vale tre volte.",
    wildReels: "Nei giri gratis ogni WILD riempie tutto il suo rullo.",
    climbing: "Nei giri gratis le vincite valgono doppio, e una volta in più dopo ogni vincita.",
  },
  ro: {
    bet: "Miză",
    freeGames: "Rotiri gratis",
    freeGamesWon: "{{number}} rotiri gratis!",
    start: "Atinge ca să începi",
    doubleOrNothing: "Dublu sau nimic?",
    gone: "Puf! S-a dus tot.",
    lines: "Zece linii plătesc de la stânga la dreapta.",
    wild: "WILD ține locul oricărui simbol, în afară de stea.",
    stars: "Trei stele oriunde aduc zece rotiri gratis.",
    threefold: "La rotirile gratis fiecare câștig contează triplu.",
    wildReels: "La rotirile gratis fiecare WILD își umple toată rola.",
    climbing: "La rotirile gratis câștigurile contează dublu și încă o dată după fiecare câștig.",
  },
  tr: {
    bet: "Bahis",
    freeGames: "Bedava spinler",
    freeGamesWon: "{{number}} bedava spin!",
    start: "Başlamak için dokun",
    doubleOrNothing: "Ya hep ya hiç?",
    gone: "Puf! Hepsi gitti.",
    lines: "On çizgi soldan sağa öder.",
    wild: "WILD, yıldız dışında her sembolün yerine geçer.",
    stars: "Herhangi bir yerdeki üç yıldız on bedava spin getirir.",
    threefold: "Bedava spinlerde her kazanç üç kat sayılır.",
    wildReels: "Bedava spinlerde her WILD bütün makarasını doldurur.",
    climbing: "Bedava spinlerde kazançlar iki kat sayılır, her kazançtan sonra bir kat daha.",
  },
} satisfies Record<Language, Record<string, string>>;

/** What the app tells of a slot before it is played. */
export const rulesIn = (language?: string | null) =>
  Object.entries(own).find(([name]) => name === language)?.[1] ?? own.en;

/**
 * The nine names taken from the app and the twelve of the games' own. Note that freeGame and
 * freeGames are two different texts: the first comes from the app, the second from the table
 * above.
 */
export type SlotTexts = Record<keyof typeof shared | keyof typeof own.en, string>;

/**
 * Holds every language at once, so that one can be picked by its code.
 */
export type AllSlotTexts = Record<Language, SlotTexts>;

/**
 * A function and not a constant, so the app's texts are looked up when it is called and not when
 * the module loads. Object.fromEntries forgets which keys it was given; the cast puts them back,
 * but checks nothing at run time.
 */
export const slotTexts = () =>
  Object.fromEntries(LANGUAGES.map((language) => [language, textsOf(language)])) as AllSlotTexts;

/**
 * Joins the two sources for one language into a flat table, in which a game no longer sees where a
 * text came from.
 */
function textsOf(language: Language) {
  // Fetched once per language and then used for all shared names.
  const table = appTextsIn(language);
  // Swaps the app's long key for the short name: "win" is paired with what the app has under
  // "game.slotui.win" in this language.
  const taken = Object.entries(shared).map(([name, key]) => [name, table[key]]);
  // What comes later wins, so if a name were in both tables, the app's words would replace the
  // game's own. At present no name is in both.
  return { ...own[language], ...Object.fromEntries(taken) };
}
