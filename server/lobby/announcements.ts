/** News: on the lobby's carousel from the first day, in popups from the second one on. */
import type { announcementsApi } from "#bonuses/announcements/announcements-api.ts";
import type { AnnouncementType, ApiAnnouncement } from "#bonuses/promotion-records.ts";
import { pluck } from "#core/utils/app-utils.ts";
import type { AnswerOf, Call, Operations } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { type Words, wordsFor } from "../words.ts";
import type { StorySceneName } from "./game-picture-files.ts";

/**
 * The picked fields reach the answer as they are. The others are worked out by describe, which
 * chooses the player's language and turns scene names into addresses.
 */
interface News extends Pick<ApiAnnouncement, "target" | "value" | "showCloseButton"> {
  type: AnnouncementType;
  /** Players hear of it from this level on. */
  levelId?: number;
  picture: StorySceneName;
  firstLine?: Words;
  secondLine?: Words;
  buttonLabel?: Words;
  /** In the place of the game's slogan, where the button leads to a game. */
  message?: Words;
  /**
   * The end is the coming midnight in the server's time zone, since hour 24 rolls over to the next
   * day. Without this the answer has null as its end.
   */
  endsAtMidnight?: boolean;
  /**
   * The pages are in reading order. A page's id is 100 times that of the news plus its place, so
   * the parrot, with id 4, has pages 400, 401 and 402.
   */
  story?: { picture: StorySceneName; buttonText: Words }[];
}

/**
 * The order matters: an entry's place gives its id and priority, and popups come up in this order.
 * An entry put in the middle would shift the ids after it, and the ids that players have read
 * would then mean other news.
 */
const news = {
  "partner-apps": {
    type: "skyscraper",
    picture: "apps",
    buttonLabel: { en: "More games", de: "Mehr Spiele" },
    target: "overlay",
    value: "partner-apps",
  },
  bakery: {
    type: "skyscraper",
    levelId: 2,
    picture: "bakery",
    buttonLabel: { en: "Only today", de: "Nur heute" },
    target: "in_app_link",
    value: "games/9",
    message: { en: "Oven-fresh until midnight!", de: "Ofenfrisch bis Mitternacht!" },
    endsAtMidnight: true,
  },
  rocket: {
    type: "popup",
    levelId: 2,
    picture: "rocket",
    firstLine: { en: "Ready for take-off?", de: "Bereit zum Abheben?" },
    secondLine: { en: "Rocket to Nowhere has a seat for you.", de: "In der Rakete ist ein Platz für dich." },
    buttonLabel: { en: "Get in", de: "Einsteigen" },
    showCloseButton: true,
    target: "in_app_link",
    value: "games/12",
  },
  parrot: {
    type: "popup",
    levelId: 3,
    picture: "nest",
    showCloseButton: true,
    target: "in_app_link",
    value: "games/17",
    story: [
      { picture: "nest", buttonText: { en: "And then?", de: "Und dann?" } },
      { picture: "hatching", buttonText: { en: "Who is it?", de: "Wer ist das?" } },
      { picture: "hatched", buttonText: { en: "Meet him", de: "Zu ihm" } },
    ],
  },
  birthday: {
    type: "popup",
    levelId: 4,
    picture: "birthday",
    firstLine: { en: "It’s our birthday!", de: "Wir haben Geburtstag!" },
    secondLine: { en: "Thank you for playing with us.", de: "Danke, dass du mit uns spielst." },
    buttonLabel: { en: "Cheers!", de: "Zum Wohl!" },
    endsAtMidnight: true,
  },
} satisfies Record<string, News>;

export type NewsName = keyof typeof news;
/**
 * The same object under a wider type, so that optional fields such as levelId can be read from
 * every entry, even one that leaves them out.
 */
const allNews: Readonly<Record<NewsName, News>> = news;
const names = Object.keys(news) as NewsName[];

/**
 * Ids start at 1: "partner-apps" has 1, "bakery" 2 and "birthday" 5.
 */
const idOf = (name: NewsName) => names.indexOf(name) + 1;

/** Brings it to the player once more, whatever the level. */
export function announce({ announcements }: Player, name: NewsName, changes?: Partial<ApiAnnouncement>) {
  // Ids go on after those of the fixed news: with five names, the first one given gets 6 and the
  // next 7. The id is set after the changes are spread, so a caller can't replace it. It stays
  // unique as long as nothing is taken out of the list.
  const { given } = announcements;
  given.push({ name, changes: { ...changes, id: names.length + given.length + 1 } });
}

/**
 * The id and priority are those of the fixed news. For news given by announce, the caller lays the
 * changes over this result.
 */
const describe = (name: NewsName, { player, origin }: Call): ApiAnnouncement => {
  const item = allNews[name];
  const id = idOf(name);
  const say = wordsFor(player);
  const pictureOf = (scene: StorySceneName) => `${origin}/pictures/stories/${scene}.webp`;
  return {
    ...pluck(item, ["target", "value", "showCloseButton"]),
    id,
    priority: id,
    firstLine: say(item.firstLine),
    secondLine: say(item.secondLine),
    buttonLabel: say(item.buttonLabel),
    message: say(item.message),
    imageUrl: pictureOf(item.picture),
    endingAt: item.endsAtMidnight ? new Date(new Date().setHours(24, 0, 0, 0)).toISOString() : null,
    story: item.story && {
      id,
      overlays: item.story.map(({ picture, buttonText }, step) => ({
        id: 100 * id + step,
        buttonText: say(buttonText),
        image2xUrl: pictureOf(picture),
        image4xUrl: pictureOf(picture),
      })),
    },
  };
};

/** One a day. On the first day there is enough to discover. */
function nextPopup(due: readonly NewsName[], { user, announcements }: Player) {
  // Days are compared as calendar days in the server's time zone, so a new one begins at midnight
  // and not after 24 hours.
  const today = new Date().toDateString();
  // Either day holds the popup back: the one on which the player was created or the one on which
  // news was last read. Without a creation date the player counts as one from 1970, so not as new.
  const hadEnough = [new Date(user.createdAt ?? 0).toDateString(), announcements.lastDay].includes(today);
  const next = due.find((name) => !announcements.readIds.includes(idOf(name)));
  return next && !hadEnough ? [next] : [];
}

export const announcementOperations: Operations = {
  "GET v2/announcements"(call): AnswerOf<typeof announcementsApi.fetchAnnouncements> {
    const { world, player, query } = call;
    const isAskedFor = (name: NewsName) => allNews[name].type === query.type;
    // When news doesn't come by itself in this world, only what announce has given is left. News
    // without a level is for everyone from level 1.
    const isDue = (name: NewsName) =>
      world.bonuses.comeByThemselves && (allNews[name].levelId ?? 1) <= player.user.levelId;
    const due = names.filter((name) => isAskedFor(name) && isDue(name));
    // Popups are cut down to one at most, while other types come all at once. News given by
    // announce skips the checks for level, day and reading, and its changes go last so that its
    // own id wins.
    return {
      announcements: [
        ...(query.type === "popup" ? nextPopup(due, player) : due).map((name) => describe(name, call)),
        ...player.announcements.given
          .filter(({ name }) => isAskedFor(name))
          .map(({ name, changes }) => ({ ...describe(name, call), ...changes })),
      ],
    };
  },

  "GET v2/announcement_clicks": ({ player }): AnswerOf<typeof announcementsApi.fetchAnnouncementClicks> => ({
    announcementClickedIds: player.announcements.readIds,
  }),

  "POST v2/announcements/:announcementId/read"({ player: { announcements }, params }) {
    // The id arrives as text and must become a number, because nextPopup looks for numbers and
    // would not find "3". Reading news of any type also sets the day, so it holds back the next
    // popup until tomorrow.
    announcements.readIds.push(Number(params.announcementId));
    announcements.lastDay = new Date().toDateString();
  },
};
