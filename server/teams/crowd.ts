/** They fill the teams. Nobody has met them before. */
import { type Face, faces } from "../people/avatars.ts";
import type { Person } from "../people/people.ts";
import { foundedTeams, KNOWN_TEAMS } from "./team-list.ts";

const FIRST_ID = 20_001;
const VIP_LEVELS = ["none", "none", "bronze", "silver", "gold", "platinum"] as const;

const names = (
  "Mila Otis Ferida Jonas Chloé Dimitra Radu Inés Emre Pia Luigi Nadia Oskar Selma Bruno Αννα Tomasz Yara Hugo " +
  "Elif Rosalie Σταύρος Finn Carmen Ilinca Gustav Leyla Marco Zoë Petra Kenji Olivia Sorin Defne Paul Νίκη Amara"
).split(" ");
const homes = [
  "DE Kassel",
  "GR Βόλος",
  "FR Nantes",
  "ES Murcia",
  "IT Parma",
  "RO Brașov",
  "TR Muğla",
  "GB Leeds",
];
const animals = Object.keys(faces) as Face[];

/** A stand-in for chance that deals out the same at every start. */
const pick = <Item>(items: readonly Item[], place: number) => items[place % items.length] as Item;

/** Players of one team are of about the same level; the first leads it, and the second helps. */
const membersOf = ({ id: teamId, levelId }: (typeof foundedTeams)[number]) =>
  Array.from({ length: 5 + ((teamId * 7) % 4) + levelId }, (_, place) => {
    const seed = 31 * teamId + 11 * place;
    const initial = String.fromCharCode(65 + ((7 * seed) % 26));
    return {
      name: `${pick(names, seed)} ${initial}.`,
      face: pick(animals, 3 * seed),
      levelId: Math.round(8 * levelId ** 2 + 4 + 3 * levelId * (((seed * 5) % 9) / 4)),
      vipLevelKey: pick(VIP_LEVELS, seed),
      home: pick(homes, seed),
      teamId,
      memberRole: place === 0 ? "admin" : place === 1 ? "coadmin" : "member",
      isBlocked: false,
    } as const;
  });

export const crowd: readonly Person[] = foundedTeams
  .slice(KNOWN_TEAMS)
  .flatMap(membersOf)
  .map((person, index) => ({ id: FIRST_ID + index, ...person }));
