/*
 * Checks the player's state through the whole root reducer, so that actions from other domains
 * reach it as they do in the app. Each row of the table applies one action to the same logged-in
 * state and compares the complete user, which also catches a field that changes without being told
 * to. The other tests cover a second login and a block that comes before a login.
 */
import type { UnknownAction } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { slotTourStarted } from "#competitions/slot-tours/slot-tours-actions.ts";
import { userBlockedErrorReceive } from "#core/errors/user-block-actions.ts";
import { selectPushSubscriptions } from "#device/notifications/notifications-state.ts";
import { teamUserNotAMemberError, userTeamUnknownError } from "#teams/teams-actions.ts";
import {
  currentUserCreditUpdate,
  currentUserProfileUpdateSuccess,
  currentUserReceive,
} from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

const user = {
  id: 7,
  supportId: "Q7",
  levelId: 3,
  credits: 500,
  tickets: 9,
  name: "Ada",
  publicVipLevel: true,
  teamId: 40,
};
/**
 * An undefined state makes the reducers start from their initial values, so no player is known
 * here.
 */
const unknown = rootReducer(undefined, { type: "START" });
const device = { id: 5 };
const login = {
  authenticationToken: "token",
  user,
  device,
  userDevice: { notificationChannels: ["friends"] },
};
const loggedIn = rootReducer(unknown, currentUserReceive(login));

it.each<[name: string, action: UnknownAction, change: Partial<typeof user>]>([
  ["a balance without tickets", slotTourStarted({ user: { credits: 20 } }), { credits: 20 }],
  ["a balance of nothing", slotTourStarted({ user: { credits: 0, tickets: 0 } }), { credits: 0, tickets: 0 }],
  [
    "an empty name and a hidden VIP level",
    currentUserProfileUpdateSuccess({ name: "", publicVipLevel: false }),
    { publicVipLevel: false },
  ],
  ["another member who left", teamUserNotAMemberError({ teamId: 40, userId: 8 }), {}],
  ["the player who left", teamUserNotAMemberError({ teamId: 40, userId: 7 }), { teamId: undefined }],
  ["another team that is gone", userTeamUnknownError({ teamId: 41 }), {}],
  ["the player's team that is gone", userTeamUnknownError({ teamId: 40 }), { teamId: undefined }],
])("takes from %s what it says, and nothing else", (_, action, change) => {
  // `toEqual` treats an undefined key like an absent one, so the `lastMissionId` that leaveTeam
  // sets to undefined needs no mention in the rows.
  expect(selectCurrentUser(rootReducer(loggedIn, action))).toEqual({ ...user, ...change });
});

it("replaces the player with each login, but not what the login doesn't speak of", () => {
  // The credits go to 1 first, so that the 500 after the second login can only have come from its
  // payload.
  const changed = rootReducer(loggedIn, currentUserCreditUpdate({ credits: 1 }));
  const state = rootReducer(changed, currentUserReceive({ user, userDevice: {} }));
  const { user: newUser, ...rest } = state.get("currentUser");
  expect(newUser.credits).toBe(500);
  // The second login brings neither token nor device, so the first ones stay.
  expect(rest).toEqual({
    authenticationToken: "token",
    device,
    userDevice: { notificationChannels: [] },
  });
  // The channels of the first login are kept with the notifications, and a login that names none
  // leaves them there.
  expect(selectPushSubscriptions(state).toArray()).toEqual(["friends"]);
});

it("knows a blocked player's support id without a login", () => {
  const blocked = rootReducer(unknown, userBlockedErrorReceive({ errorData: { supportId: "Q7" } }));
  expect(selectCurrentUser(blocked).supportId).toBe("Q7");
});
