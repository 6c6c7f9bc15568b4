/** The logins that lead to the player's account. */
import type { ConnectBonusType } from "#bonuses/bonus-records.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { mapApiProfiles } from "#profile/player-records.ts";
import { THANKED_LOGINS } from "./connect-storage.ts";
import { type ProfilesByType, profilesReceive } from "./profiles-actions.ts";
import {
  areProfilesKnown,
  selectEmailProfileNotificationChannels,
  selectRewardedProfiles,
} from "./profiles-state.ts";

const answers = new AnswerOrder();

export const fetchProfiles = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const takeAnswer = answers.ask();
  const answer = await ApiClient.fetchProfiles();
  if (!takeAnswer()) return;
  const byType = mapApiProfiles(answer.profiles).map((profile) => [profile.type, profile]);
  const profiles: ProfilesByType = Object.fromEntries(byType);
  if (profiles.email && NamedTimers.isUnderWay("NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER"))
    profiles.email.notificationChannels = selectEmailProfileNotificationChannels(getState());
  dispatch(profilesReceive({ profiles }));
};

/** A request has changed one: an answer that is on its way may not know that yet. */
export const hearOfProfile = () => answers.hear();

/** They come a moment after the login, or not at all when that answer got lost. */
export const fetchMissingProfiles = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!areProfilesKnown(getState())) await dispatch(fetchProfiles());
};

/** With each login to the game. When a login was connected, the answer that was to bring the thanks may have got lost. */
export const catchUpWithLogins = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(fetchProfiles());
  const unthanked = findUnthanked(getState());
  if (!unthanked.length) return;
  const { thankForLogin } = await import("./thank-for-login-thunks.ts");
  await Promise.all(unthanked.map(({ id, type }) => dispatch(thankForLogin(`${type}_profile_connect`, id))));
};

function findUnthanked(state: RootState) {
  const thankedIds = LocalStore.getList(THANKED_LOGINS, []);
  const hasBonus = (type: ConnectBonusType) =>
    selectBonusEntities(state).some((bonus) => bonus.type === type);
  return selectRewardedProfiles(state).filter(
    ({ id, type }) => !thankedIds.includes(id) && !hasBonus(`${type}_profile_connect`),
  );
}
