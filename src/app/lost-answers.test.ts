/** Whatever the player changes: however the answer fails, the app ends where the server is, and tells of no failure. */
import { afterAll, afterEach, expect, it, vi } from "vitest";
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { hasAcceptedLatestMarketing } from "#accounts/consents/consents-state.ts";
import {
  hasPublicVipLevel,
  togglePublicVipLevel,
  updatePublicVipLevelOnServer,
} from "#accounts/settings/public-vip-level-thunks.ts";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { selectUserMysteriesByMysteryId } from "#bonuses/mysteries/mysteries-state.ts";
import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import { InAppSurveys } from "#bonuses/surveys/in-app-surveys-thunks.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import {
  selectPointsForArcadeRoom,
  selectSubmissionsForArcadeRoom,
} from "#competitions/arcade-room/arcade-room-state.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { ArcadeSubmission } from "#competitions/arcade-room/submit-points-thunks.ts";
import { selectCurrentTour } from "#competitions/slot-tours/slot-tours-state.ts";
import { TourLife } from "#competitions/slot-tours/tour-life-thunks.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { VideoAdService } from "#device/video-ads/video-ads-thunks.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { AvatarThunks } from "#profile/avatars/avatars-thunks.ts";
import { AvatarSelectors } from "#profile/avatars-state.ts";
import { selectCurrentUser, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import type { Disturbance } from "#server/control.ts";
import { askToBeFriends, SOCIABLE_ID } from "#server/people/friends.ts";
import type { Player } from "#server/people/players.ts";
import { giveVoucher } from "#server/shop/vouchers.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { editTeam, updateTeamDescription } from "#teams/create/edit-team-thunks.ts";
import { fetchMembers } from "#teams/fetch-teams-thunks.ts";
import { createTeam, joinOrSwitchTeam, leaveTeam } from "#teams/join/team-membership-thunks.ts";
import { kickMember, promoteMember } from "#teams/overview/members/team-member-thunks.ts";
import { TeamSelectors } from "#teams/team-selectors.ts";
import { selectMembersForTeam } from "#teams/teams-state.ts";
import { selectUserHighrollerBundles } from "#vip/highroller/highroller-bundles-state.ts";
import { HighrollerBundleActions } from "#vip/highroller/highroller-bundles-thunks.ts";
import { openServer } from "./lost-answers-fixture.ts";

// However long a pause the app asks for, it takes about 1 ms. That is shorter than the rounds of
// settle, which could otherwise take a pause between two requests for the end.
vi.mock("#core/time/wait.ts", () => ({
  wait: () => new Promise((resolve) => setTimeout(resolve, 1)),
}));

/**
 * One server and one world serve all the tests of this file; what keeps them apart is that each
 * logs in a new player.
 */
const server = await openServer();
const { world, control } = server;
afterEach(control.calm);
afterAll(server.stop);

const PAGE = "<!doctype html><title>Welcome to our hotel</title>";
/**
 * The keys end the names of the tests. PAGE can't be parsed as JSON, with or without the status of
 * an error, while "{}" can, but lacks every field the app might look for.
 */
const failures: Record<string, Disturbance> = {
  "is lost": { cut: true },
  "breaks off": { answer: { text: "" } },
  "is a web page": { answer: { text: PAGE } },
  "tells nothing": { answer: { text: "{}" } },
  "is a gateway’s": { answer: { status: 502, text: PAGE } },
};

/** A part of the server's world: how the player looks at it, and what the app shows of it. */
interface Subject {
  /**
   * Left out where the requests of a login already bring all that shows reads.
   */
  look?: (player: Player) => AppThunk<Promise<unknown>>;
  /**
   * Compared with toEqual, so it picks the few values that matter, and their order counts.
   */
  shows: (state: RootState, player: Player) => unknown;
}

const friends: Subject = {
  look: () => (dispatch) => {
    dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
    return dispatch(FriendsThunks.fetchCurrentTabData());
  },
  shows: (state) => [
    FriendsSelectors.friendIds(state),
    FriendsSelectors.pendingRequestUserIds(state).toArray(),
  ],
};

const ownTeam: Subject = {
  // Without a team the id and the rest are undefined, so that joining, founding and leaving all
  // show as a change.
  shows(state) {
    const { id, name, isPublic, description } = TeamSelectors.current(state) ?? {};
    return [selectCurrentUserTeamId(state), id, name, isPublic, description];
  },
};
const members: Subject = {
  // The team's id comes from the server's player, not from the app's state.
  look: (player) => fetchMembers(player.user.teamId ?? 0),
  shows: (state, player) =>
    [...(selectMembersForTeam(player.user.teamId ?? 0)(state)?.values() ?? [])].map(({ userId, role }) => [
      userId,
      role,
    ]),
};
/** The player's own team, with somebody else in it. */
const foundTeam = (player: Player) => {
  // The player's id keeps the name apart from those of other tests in the shared world. The player
  // comes before the second member, which otherMember relies on when it takes the last.
  const team = world.teams.found(`Owls ${player.user.id}`, "owl", true, player);
  world.teams.add(team, world.players.add("en"));
};
const otherMember = ({ user }: Player) => world.teams.of(user.id)?.members.at(-1)?.userId ?? 0;
const joinTeamOfOthers = (player: Player) => world.teams.add(otherTeam(), player);
/**
 * Founds another team with each call, numbered by how many there are already.
 */
const otherTeam = () =>
  world.teams.found(`Larks ${world.teams.all().length}`, "owl", true, world.players.add("en"));

/**
 * The last of the started rooms, or 0 if the app knows of none. winPoints likewise gives its
 * points in the last one on the server.
 */
const roomId = (state: RootState) => ArcadeRoomSelectors.startedArcadeRooms(state).at(-1)?.id ?? 0;
const room: Subject = {
  look: () => (dispatch, getState) => dispatch(ArcadeRoomThunks.fetchEnrichmentData(roomId(getState()))),
  // While no submissions are loaded the second value is undefined, which is not the same as 0.
  shows: (state) => [
    selectPointsForArcadeRoom(roomId(state))(state),
    selectSubmissionsForArcadeRoom(roomId(state))(state)?.length,
  ],
};
const winPoints = (player: Player) => {
  control.openArcadeRoom(4);
  world.arcadeRooms.currentFor(player).at(-1)?.points.set(player, 500);
};

const faces: Subject = {
  shows: (state) => [
    selectCurrentUser(state).avatarUrl,
    AvatarSelectors.selectCollection(state).map(({ id }) => id),
  ],
};
/** One of the player's, counted from the newest. */
const showFace =
  (place: number): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // The place is looked up when the thunk is dispatched, so doing it twice shows the same face
    // only if the collection keeps its order.
    const face = AvatarSelectors.selectCollection(getState())[place];
    // Without this, a missing face would look like an app that does nothing.
    if (!face?.avatar) throw new Error("The player has no such face");
    return dispatch(AvatarThunks.activateAvatar(face.avatar, face.id, "avatar_info"));
  };

const tables: Subject = { shows: selectUserHighrollerBundles };
const tours: Subject = { shows: (state) => selectCurrentTour(state)?.id };
const vouchers: Subject = { shows: (state) => [...selectVouchersById(state).keys()] };
/** Those that wait for the player, and what they are worth. */
const bonuses: Subject = {
  shows: (state) =>
    [...selectBonusEntities(state).values()]
      .filter(({ claimState }) => claimState === "CLAIMABLE")
      .map(({ id, credits }) => [id, credits]),
};
const mysteries: Subject = { shows: (state) => [...selectUserMysteriesByMysteryId(state).values()] };
const news: Subject = { shows: hasAcceptedLatestMarketing };
const vipStatus: Subject = { shows: hasPublicVipLevel };

/**
 * The toggle is dispatched before the server is told, and only the promise of the request is
 * returned for the test to await.
 */
const hideVipStatus = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch(togglePublicVipLevel());
  return dispatch(updatePublicVipLevelOnServer(true));
};

interface Change {
  /**
   * Tells control.disturb which request to spoil. The method is part of it where the path alone
   * would not do: changing and founding a team both go to v2/teams, one with PUT and the other
   * with POST.
   */
  request: string;
  /** What it changes. */
  of: Subject;
  /**
   * Runs on the server's player before the app logs in, so the app learns of it with its first
   * requests.
   */
  given?: (player: Player) => unknown;
  /**
   * Called only after the first look, so ids that given has made can be read from the player.
   */
  act: (player: Player) => AppThunk<Promise<unknown>>;
}

const requestOf = (player: Player) => player.friendRequests.at(-1)?.id ?? 0;
const askedByLuca = (player: Player) => askToBeFriends(SOCIABLE_ID, player, world);

const changes: Record<string, Change> = {
  "accepts a friend": {
    request: "/accept",
    of: friends,
    given: askedByLuca,
    act: (player) => FriendsThunks.acceptFriendRequest(requestOf(player)),
  },
  "declines a friend": {
    request: "/decline",
    of: friends,
    given: askedByLuca,
    act: (player) => FriendsThunks.declineFriendRequest(requestOf(player)),
  },
  "parts from a friend": {
    request: "DELETE v2/friends",
    of: friends,
    // Nothing is given here, so this relies on a new player having a friend from the start.
    act: (player) => FriendsThunks.remove(player.friendIds[0] ?? 0),
  },
  "changes the team": {
    request: "PUT v2/teams",
    of: ownTeam,
    given: foundTeam,
    act: ({ user }) => editTeam({ name: `Larks ${user.id}`, avatarKey: "lion", isPublic: false }),
  },
  "describes the team": {
    request: "PUT v2/teams",
    of: ownTeam,
    given: foundTeam,
    act: () => updateTeamDescription("Night owls"),
  },
  "promotes a member": {
    request: "/promote",
    of: members,
    given: foundTeam,
    act: (player) => promoteMember(otherMember(player)),
  },
  "sends a member away": {
    request: "/kick",
    of: members,
    given: foundTeam,
    act: (player) => kickMember(otherMember(player)),
  },
  "joins a team": {
    request: "/join",
    of: ownTeam,
    // The team is founded when act is called, after the app's first look.
    act: () => joinOrSwitchTeam({ type: "join", teamId: otherTeam().id }),
  },
  "founds a team": {
    request: "POST v2/teams",
    of: ownTeam,
    act: ({ user }) =>
      createTeam({ name: `Finches ${user.id}`, avatarKey: "owl", isPublic: true, isCreatingForFree: false }),
  },
  "leaves the team": { request: "/leave", of: ownTeam, given: joinTeamOfOthers, act: leaveTeam },
  "shows another face": { request: "/activate", of: faces, act: ({ user }) => showFace((user.id + 1) % 4) },
  "unlocks a table": {
    request: "/unlock",
    of: tables,
    act: () => HighrollerBundleActions.unlockHighrollerBundle(3, 1),
  },
  "begins a tour": {
    request: "POST v2/user_slot_tours",
    of: tours,
    act: () => TourLife.startStandardTour(5),
  },
  "hands in points": {
    request: "/user_submissions",
    of: room,
    given: winPoints,
    // The room is read from the app's state on dispatch, the same way as the subject finds the one
    // it shows.
    act: () => (dispatch, getState) => dispatch(ArcadeSubmission.submit(roomId(getState()))),
  },
  "looks for a hidden bonus": {
    request: "/user_mysteries",
    of: mysteries,
    given: (player) => world.mysteries.hide(player, 2),
    act: ({ mysteries: [hidden] }) =>
      MysteryThunks.startMysteryFromVoucher(hidden?.mystery.id ?? 0, hidden?.voucher.id ?? 0),
  },
  "collects a bonus": {
    request: "/claim",
    of: bonuses,
    given: (player) => world.bonuses.grant(player, "compensation"),
    // Collects whichever bonus waits first, which need not be the one just granted.
    act: ({ bonuses: { waiting } }) => BonusClaims.claimById(waiting[0]?.id ?? 0),
  },
  "opens a present": {
    request: "/bonus",
    of: bonuses,
    act: () => BonusClaims.startBonusRecipe(1, 0),
  },
  "answers a survey": {
    request: "/finish",
    of: bonuses,
    // The survey is finished with a voucher that has been redeemed before, so its state is set as
    // soon as it is given.
    given: (player) => Object.assign(giveVoucher(player, "InAppSurvey", 1), { state: "REDEEMED" }),
    act: ({ vouchers: [voucher] }) => InAppSurveys.finish(1, voucher?.id ?? 0),
  },
  "watches a film": {
    request: "/watched",
    of: bonuses,
    given(player) {
      // The same id that act reports.
      player.videoAdId = 1;
      world.bonuses.grant(player, "timed", { claimableAt: undefined });
    },
    act: () => VideoAdService.report({ videoAdId: 1 }),
  },
  "types a code": {
    request: "POST v2/user_vouchers",
    of: vouchers,
    act: () => VoucherCodes.createUserVoucherFromCode("STORY"),
  },
  "agrees to news": {
    request: "PUT v2/consents",
    of: news,
    act: () => ConsentThunks.acceptMarketing("preferences"),
  },
  "hides the VIP status": { request: "public_vip_level", of: vipStatus, act: hideVipStatus },
};

/** Logs a player in, and watches how the app shows what is changed. */
async function enter({ of: subject, given }: Pick<Change, "of" | "given">) {
  // When given is undefined, logIn falls back on its own default, which does nothing.
  const { player, dispatch, getState, askAgain } = await server.logIn(given);
  const shown = () => {
    // Compared along with each subject, so that a price paid twice, or a reward the app hasn't
    // heard of, is noticed even where the subject looks right.
    const { credits, tickets } = selectCurrentUser(getState());
    return { credits, tickets, subject: subject.shows(getState(), player) };
  };
  const look = async () => {
    // The player is passed on as the server has it now, so a second look follows a team that has
    // changed in between.
    if (subject.look) await dispatch(subject.look(player));
    await server.settle();
    return shown();
  };
  return {
    player,
    dispatch,
    shown,
    look,
    /** As after another start. */
    async lookAnew() {
      // Asks again for all that comes with a login, but keeps the store: whatever these requests
      // don't bring stays as it was.
      await askAgain();
      return look();
    },
    // Goes by the names of the popups: one whose type lacks "error" isn't counted.
    errors: () => [...popupTypesAsList(getState())].filter((type) => type.includes("error")),
  };
}

// Each change meets each failure: 22 changes and 5 failures make 110 tests. The spread puts
// request, of, given and act beside the words for the name.
it.each(
  Object.entries(changes).flatMap(([what, change]) =>
    Object.entries(failures).map(([failure, how]) => ({ what, failure, how, ...change })),
  ),
)("ends where the server is when the player $what and the answer $failure", async (change) => {
  const { player, dispatch, shown, look, lookAnew, errors } = await enter(change);
  // Taken before the disturbance is set up, so that the failure can't hit the first look, and what
  // that look loads isn't mistaken for the change.
  const before = await look();
  // With afterwards the server does its work before the answer is spoilt; with times at 1, a
  // second try gets through.
  control.disturb(change.request, { ...change.how, afterwards: true, times: 1 });
  // The thunk has to deal with the failure itself: if its promise were rejected, the test would
  // fail here.
  await dispatch(change.act(player));
  await server.settle();
  // Reads the state without asking the server, so the app must have caught up by its own means.
  const after = shown();
  // Without this, a change that never happened would pass, as app and server would agree on the
  // old state.
  expect(after).not.toEqual(before);
  expect(errors()).toEqual([]);
  // lookAnew fetches everything afresh; if that alters nothing, the app was already showing what
  // the server has.
  expect(after).toEqual(await lookAnew());
});

const describeTeam = (description: string) => updateTeamDescription(description);

it.each<{
  what: string;
  request: string;
  of: Subject;
  given?: Change["given"];
  acts: AppThunk<Promise<unknown>>[];
}>([
  { what: "face", request: "/activate", of: faces, acts: [showFace(0), showFace(1), showFace(2)] },
  {
    what: "word on news",
    request: "PUT v2/consents",
    of: news,
    acts: [ConsentThunks.acceptMarketing("preferences"), ConsentThunks.revokeMarketing()],
  },
  {
    what: "description of the team",
    request: "PUT v2/teams",
    of: ownTeam,
    given: foundTeam,
    acts: [describeTeam("Owls"), describeTeam("Larks")],
  },
])("keeps the player's last $what when the answers to earlier ones are late or lost", async (change) => {
  // The first answer comes 100 ms late, gets lost after the server has done its work, or is cut
  // without afterwards. The late one still counts as under way, so settle outlasts it though its
  // own quiet time is only 30 ms.
  for (const how of [
    { delayMs: 100, afterwards: true },
    { cut: true, afterwards: true },
    { cut: true },
  ] as const) {
    // A new player for each way, so that nothing is left over from the one before.
    const { dispatch, shown, lookAnew } = await enter(change);
    control.disturb(change.request, { ...how, times: 1 });
    // All are dispatched in one go, none waiting for the answer to the one before. With times at
    // 1, just one of their requests is disturbed.
    await Promise.all(change.acts.map((act) => dispatch(act)));
    await server.settle();
    const after = shown();
    expect(after).toEqual(await lookAnew());
    // It was the last one that has stayed.
    await dispatch(change.acts.at(-1) as AppThunk<Promise<unknown>>);
    // Doing the last act once more must change nothing. Had an earlier one won, say the face at
    // place 0 over the one at place 2, this would now differ.
    expect(shown()).toEqual(after);
  }
});
