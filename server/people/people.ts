/** The players whom everybody can meet. Lists, profiles and contests draw on them. */
import type { VipStatusKey } from "#profile/player-records.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import { crowd } from "../teams/crowd.ts";
import type { Face } from "./avatars.ts";

/**
 * Without a role, the person is an ordinary member: `[2]` comes to the same as `[2, "member"]`.
 */
type Membership = [teamId: number, memberRole?: MemberRole];

/**
 * Gives everything but the id, which the list below adds by position. Whoever is in no team still
 * gets the role "member", so the role means something only where `teamId` is set.
 */
const person = (
  name: string,
  face: Face | undefined,
  levelId: number,
  vipLevelKey: VipStatusKey,
  /** The country's code and the town. */
  home: string,
  [teamId, memberRole = "member"]: Membership | [] = [],
) => ({ name, face, levelId, vipLevelKey, home, teamId, memberRole, isBlocked: false });

/**
 * Ids follow the order of the list: Lucky Luca, at index 6, gets 9001 + 6 = 9007, the very id by
 * which screenshots.ts lets him like pictures. A person put in before him, or moved, would shift
 * the ids of all who follow, so new ones belong at the end.
 */
const FIRST_ID = 9001;

/**
 * Inside the closing `map`, `person` is the finished entry and no longer the function that made
 * it.
 */
export const people: readonly Person[] = [
  // They are every new player's friends.
  person("Amélie", "rabbit-face", 86, "gold", "FR Lyon", [1, "admin"]),
  person("Kofi", "lion", 142, "platinum", "GH Accra", [1, "coadmin"]),
  person("Ioana", "owl", 37, "silver", "RO Cluj", [2]),
  person("Sven-Ole", "polar-bear", 12, "none", "DK Aarhus"),

  person("Γιώργος", "octopus", 264, "ruby", "GR Θεσσαλονίκη", [1]),
  person("Ayşe", "peacock", 98, "gold", "TR İzmir", [3, "admin"]),
  person("Lucky Luca", "fox", 55, "bronze", "IT Bologna", [1]),
  person("Ximena", "parrot", 1204, "black", "MX Oaxaca", [4, "admin"]),
  person("Granny Turbo", "turtle", 999, "diamond", "GB Whitby", [4, "coadmin"]),
  person("Jo", undefined, 3, "none", "CH Chur"),
  person("Maximiliane-Theresa", "swan", 61, "silver", "AT Graz", [2, "admin"]),
  person("Pip", "penguin", 19, "none", "NZ Napier", [5]),
  person("Dragoș", "dragon-face", 310, "platinum", "RO Sibiu", [4]),
  person("Noor", "unicorn", 73, "bronze", "NL Utrecht", [2, "coadmin"]),
  person("Ελένη", "cat-face", 45, "bronze", "CY Λεμεσός", [1]),
  person("Mateo", "horse-face", 128, "gold", "AR Rosario", [3]),
  person("Saoirse", "otter", 205, "ruby", "IE Galway", [5, "admin"]),
  person("Button", "mouse-face", 28, "none", "GB Bath"),
  person("Wim & Wilma", "duck", 167, "gold", "BE Gent", [3, "coadmin"]),
  person("Zeynep", "flamingo", 512, "diamond", "TR Ankara", [4]),
  person("Baptiste", "frog", 9, "none", "RE Saint-Denis"),
  person("Freya", "wolf", 340, "platinum", "NO Bodø", [6, "admin"]),
  person("Paco", "bear", 22, "none", "ES Cádiz", [5]),
  person("Aunt Marmalade", "raccoon", 418, "ruby", "GB Dundee", [6]),
  person("Rúben", "crab", 80, "silver", "PT Faro", [2]),
  person("Ana-Maria", "honeybee", 33, "bronze", "RO Iași", [5]),
  person("Chidi", "giraffe", 111, "gold", "NG Enugu", [3]),
  person("Κατερίνα", "koala", 59, "silver", "GR Χανιά", [2]),
  person("Rocket Rosa", "alien", 1998, "black", "DE Bremen", [4]),
  person("Tuan", "panda", 47, "none", "VN Huế", [1]),
  person("Efe", "tiger-face", 15, "none", "TR Bursa"),
  person("Giulia", "snail", 230, "platinum", "IT Trieste", [6, "coadmin"]),
  person("Mr. Pickles", "hedgehog", 66, "bronze", "US Duluth", [5]),
  person("Lourdes", "zebra", 93, "silver", "PH Cebu", [3]),
  person("Théo", "robot", 184, "gold", "CA Québec", [6]),
  person("Håkan", "sloth", 51, "none", "SE Kiruna", [6]),
  // The house no longer lets her in, and shows her to nobody.
  { ...person("Shady Sadie", "beaver", 44, "none", "US Reno"), isBlocked: true },
].map((person, index) => ({ id: FIRST_ID + index, ...person }));

export interface Person {
  id: number;
  name: string;
  /**
   * Without a face, the profile carries no avatar at all.
   */
  face: Face | undefined;
  levelId: number;
  vipLevelKey: VipStatusKey;
  /**
   * The code comes first, then a space: profiles.ts splits there, so "FR Lyon" becomes the country
   * "FR" and the town "Lyon".
   */
  home: string;
  /** Where the person is when the server starts. */
  teamId: number | undefined;
  memberRole: MemberRole;
  /**
   * Blocked people stay in the list and keep their ids, so whoever shows people has to ask for
   * this.
   */
  isBlocked: boolean;
}

/**
 * Looks among the named people first, then in the crowd, so a named person wins if an id occurs in
 * both. Blocked people are found too; profiles.ts filters them out afterwards.
 */
export const findPerson = (userId: number): Person | undefined =>
  people.find(({ id }) => id === userId) ?? crowd.find(({ id }) => id === userId);
