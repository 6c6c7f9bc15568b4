/**
 * What the player has done for a reward counts as soon as the server has heard of it. Behind a hotel's log-in page that
 * may take a while, so the device keeps it until then.
 */
import { isServerOut } from "#core/api/request.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isEither, isListOf, isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { fetchBonusesLater } from "./fetch-bonuses-later.ts";

/** All its questions are answered. */
export interface FinishedSurvey {
  surveyId: number;
  voucherId: number;
}

/** To its end. */
export interface WatchedFilm {
  videoAdId: number;
}

type Deed = FinishedSurvey | WatchedFilm;

const EARNED_REWARDS = storedKey(
  "EARNED_REWARDS",
  isListOf(
    isEither(
      isRecordWith<FinishedSurvey>({ surveyId: isNumber, voucherId: isNumber }),
      isRecordWith<WatchedFilm>({ videoAdId: isNumber }),
    ),
  ),
);

/** The player looks forward to it, and a server is rarely out for longer. */
const NEXT_REPORT_SECONDS = 10;

const nameOf = (deed: Deed) => ("voucherId" in deed ? `survey ${deed.voucherId}` : `film ${deed.videoAdId}`);

/** Those of which the server hasn't heard, as far as the app knows. */
const all = () => LocalStore.getList(EARNED_REWARDS, []);
const allBut = (deed: Deed) => all().filter((other) => nameOf(other) !== nameOf(deed));

export const EarnedRewards = {
  all,
  isUnheard: (deed: Deed) => allBut(deed).length < all().length,

  /** Gives the server's answer. A refusal is one, too; without any the server is told as soon as it is back. */
  async report<Answer>(deed: Deed, tell: () => Promise<Answer>) {
    LocalStore.setList(EARNED_REWARDS, [...allBut(deed), deed]);
    try {
      const answer = await tell();
      LocalStore.setList(EARNED_REWARDS, allBut(deed));
      return answer;
    } catch (error) {
      if (isServerOut(error)) fetchBonusesLater(NEXT_REPORT_SECONDS);
      else LocalStore.setList(EARNED_REWARDS, allBut(deed));
      throw error;
    }
  },
};
