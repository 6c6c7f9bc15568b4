/** The slot tours: what each is called, how it looks, and how its games lie on the map. */
import type { PicturedGame } from "../lobby/game-catalogue.ts";

export interface SlotTour extends PicturedGame {
  description: string;
  goalCount: 3 | 4 | 5;
  /** Of the map's sidebar. */
  colour: string;
  /** In tickets. Players get to these with a voucher; the others cost what the player likes to spend. */
  ticketCost?: number;
}

export const slotTours: readonly SlotTour[] = [
  {
    id: 1,
    title: "Island Hopping",
    description: "Three islands, one boat, and whoever gets there first keeps the coconuts.",
    goalCount: 3,
    colour: "#0f5f74",
    place: "sea",
    hue: 195,
    cast: "sailboat desert-island coconut",
  },
  {
    id: 2,
    title: "Desert Caravan",
    description: "Four stops between two wells. The camels know where the gold is.",
    goalCount: 4,
    colour: "#8a4a16",
    place: "desert",
    hue: 205,
    cast: "camel cactus amphora",
  },
  {
    id: 3,
    title: "Polar Expedition",
    description: "Five flags wait in the snow. Bring warm socks and a warm heart.",
    goalCount: 5,
    colour: "#22528c",
    place: "snow",
    hue: 210,
    cast: "penguin sled snowman",
  },
  {
    id: 4,
    title: "Stardust Safari",
    description: "Three planets in one evening, and back before the milk turns.",
    goalCount: 3,
    colour: "#3d2a80",
    place: "space",
    hue: 255,
    cast: "rocket ringed-planet alien-monster",
    ticketCost: 3,
  },
  {
    id: 5,
    title: "Sweet Tooth Street",
    description: "Four bakeries on one road. Nobody has ever walked past all of them.",
    goalCount: 4,
    colour: "#93285c",
    place: "road",
    hue: 320,
    cast: "cupcake doughnut lollipop",
    ticketCost: 8,
  },
];
