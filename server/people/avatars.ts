/** The avatars among which the players choose: classics that all have, and those that come with the levels. */
import type { avatarsApi } from "#profile/avatars/avatars-api.ts";
import type { ApiUserAvatar } from "#profile/profile-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { wordsFor } from "../words.ts";
import type { Player } from "./players.ts";

/** Each with the colour of its ground. */
export const faces = {
  lion: 275,
  fox: 165,
  panda: 340,
  "tiger-face": 205,
  koala: 30,
  owl: 225,
  unicorn: 185,
  "monkey-face": 120,
  "cat-face": 300,
  "dragon-face": 15,
  "rabbit-face": 330,
  "polar-bear": 220,
  octopus: 180,
  peacock: 40,
  parrot: 265,
  turtle: 35,
  swan: 240,
  penguin: 195,
  "horse-face": 150,
  otter: 200,
  "mouse-face": 285,
  duck: 260,
  flamingo: 170,
  frog: 310,
  wolf: 10,
  bear: 140,
  raccoon: 45,
  crab: 210,
  honeybee: 290,
  giraffe: 245,
  alien: 320,
  snail: 190,
  hedgehog: 130,
  zebra: 25,
  robot: 350,
  sloth: 155,
  beaver: 235,
};
export type Face = keyof typeof faces;
/**
 * The position here, plus one, is the id of a face for the app: lion is 1, fox is 2. It also sets
 * the order in which faces drop. New faces therefore belong at the end of `faces`.
 */
const names = Object.keys(faces) as Face[];

const CLASSICS: Face[] = ["fox", "lion", "panda", "owl"];
/** Avatars drop with this level and each one that is so many further. */
const FIRST_LEVEL = 3;
/**
 * With the first at level 3, the next come at 8, 13 and 18.
 */
const LEVELS_BETWEEN = 5;
const CHOICES = 3;

/** An avatar of the player, or some of which the player may still take one. */
export interface UserAvatar {
  id: number;
  /**
   * Missing as long as the player hasn't chosen from the drop.
   */
  face?: Face;
  selectedAt?: string;
  /**
   * Stays after the choice, so that its other faces are not offered again.
   */
  drop?: { levelId: number; faces: Face[] };
}

/**
 * The user 7 gets 7000 for the fox up to 7003 for the owl, all with a face from the start.
 */
export const classicAvatarsOf = (userId: number, selectedAt: string): UserAvatar[] =>
  CLASSICS.map((face, index) => ({ id: 1000 * userId + index, face, selectedAt }));

/** What a level-up brings beside its credits. */
export function dropAvatars({ user: { id, levelId }, avatars }: Player) {
  if ((levelId - FIRST_LEVEL) % LEVELS_BETWEEN !== 0) return {};
  // Counts the faces the player has and all that were ever offered, taken or not.
  const known = new Set(avatars.flatMap(({ face, drop }) => [face, ...(drop?.faces ?? [])]));
  // Takes the next in the order of `faces`: after the classics, the first drop offers tiger-face,
  // koala and unicorn. The 33 other faces last for eleven drops of three, and then a level brings
  // none.
  const choices = names.filter((name) => !known.has(name)).slice(0, CHOICES);
  if (choices.length === 0) return {};
  // Goes on counting where the classics end, so user 7 with four avatars gets 7004. This stays
  // unique only while no avatar is removed from the list and a player has at most 1000.
  const avatarDropId = 1000 * id + avatars.length;
  avatars.push({ id: avatarDropId, drop: { levelId, faces: choices } });
  return { avatarDropId };
}

/** One drawing serves all sizes. */
export const avatarUrls = (name: "avatar" | "image", origin: string, face: Face | undefined) => {
  // Without a face both addresses are undefined.
  const url = face && `${origin}/pictures/avatars/${face}.webp`;
  return { [`${name}2xUrl`]: url, [`${name}4xUrl`]: url };
};

export const faceOf = ({ avatars, activeAvatarId }: Player) =>
  avatars.find(({ id }) => id === activeAvatarId)?.face;

function toAnswer({ id, face, selectedAt, drop }: UserAvatar, { player, origin }: Call): ApiUserAvatar {
  const inWords = wordsFor(player);
  const avatar = (face: Face) => ({
    id: names.indexOf(face) + 1,
    type: drop ? "Avatar::Image" : "Avatar::Legacy",
    ...avatarUrls("image", origin, face),
  });
  // An open drop has an `avatarDrop` but no `avatar`, a classic the reverse, and a drop already
  // chosen from has both.
  return {
    id,
    selectedAt,
    avatar: face ? avatar(face) : undefined,
    avatarDrop: drop && {
      title: inWords({ en: `Level ${drop.levelId}`, de: `Level ${drop.levelId}` }),
      description: inWords({
        en: `Discovered on the way to level ${drop.levelId}.`,
        de: `Entdeckt auf dem Weg zu Level ${drop.levelId}.`,
      }),
      avatars: drop.faces.map(avatar),
    },
  };
}

/**
 * Searches only the player's own avatars, so the id of somebody else's gives 404.
 */
const findAvatar = ({ player, params }: Call) =>
  player.avatars.find(({ id }) => id === Number(params.userAvatarId)) ?? refuse(404, "unknown_avatar");

export const avatarOperations: Operations = {
  "GET v2/user_avatars": (call): AnswerOf<typeof avatarsApi.fetchUserAvatars> => ({
    userAvatars: call.player.avatars.map((avatar) => toAnswer(avatar, call)),
  }),

  /** Who has chosen already keeps that one: the answer may have got lost. */
  "POST v2/user_avatars/:userAvatarId/choice"(call): AnswerOf<typeof avatarsApi.chooseAvatar> {
    const avatar = findAvatar(call);
    if (!avatar.face) {
      // Only a face from this very drop is accepted, and `avatarId` must arrive as a number, since
      // the comparison is strict. A refusal throws before the assignment, so the drop stays open
      // for another try.
      avatar.face =
        avatar.drop?.faces.find((face) => names.indexOf(face) + 1 === call.body.avatarId) ??
        refuse(422, "unknown_avatar");
      avatar.selectedAt = new Date().toISOString();
    }
    return { userAvatar: toAnswer(avatar, call) };
  },

  "POST v2/user_avatars/:userAvatarId/activate"(call) {
    const { id, face } = findAvatar(call);
    // A drop from which nothing was chosen has no face to show yet.
    if (!face) refuse(422, "unknown_avatar");
    call.player.activeAvatarId = id;
  },
};
