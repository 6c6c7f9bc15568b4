/** What players change among each other, for tests: friends, teams, and how they show themselves. */
import { vi } from "vitest";
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import {
  hasPublicVipLevel,
  togglePublicVipLevel,
  updatePublicVipLevelOnServer,
} from "#accounts/settings/public-vip-level-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { friendAddedNotice } from "#friends/friends-actions.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { selectFriends } from "#friends/friends-state.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { confirmDeleteScreenshots } from "#friends/screenshots/delete-screenshots-thunks.ts";
import { ScreenshotPlugin } from "#friends/screenshots/screenshot-plugin.ts";
import { ScreenshotThunks } from "#friends/screenshots/screenshot-thunks.ts";
import {
  ScreenshotsSlice,
  selectConsumerScreenshot,
  selectLocalScreenshots,
  selectUploadedScreenshots,
} from "#friends/screenshots/screenshots-state.ts";
import { likeScreenshot } from "#friends/screenshots/view/like-screenshot-thunks.ts";
import { AvatarThunks } from "#profile/avatars/avatars-thunks.ts";
import { AvatarSelectors } from "#profile/avatars-state.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { selectCurrentUser, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { dropAvatars } from "#server/people/avatars.ts";
import { askToBeFriends, SOCIABLE_ID, tellAccepted } from "#server/people/friends.ts";
import type { Player } from "#server/people/players.ts";
import {
  changeVisibility,
  setVisibilityOnServer,
  updateTeamDescription,
} from "#teams/create/edit-team-thunks.ts";
import { fetchMembers } from "#teams/fetch-teams-thunks.ts";
import { createInviteLink } from "#teams/join/team-invitation-thunks.ts";
import { joinOrSwitchTeam, leaveTeam } from "#teams/join/team-membership-thunks.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { TeamMissionOperations } from "#teams/missions/team-mission-thunks.ts";
import {
  demoteMember,
  kickMember,
  promoteMember,
  sendFriendRequestToMember,
} from "#teams/overview/members/team-member-thunks.ts";
import { TeamSelectors } from "#teams/team-selectors.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { selectMembersForTeam } from "#teams/teams-state.ts";
import { type Change, type Subject, server } from "./player-fixture.ts";

/**
 * Taken once, when the module loads: the helpers below all change this same world. Names of teams
 * and link tokens contain an id or a count, which keeps them apart from one player to the next.
 */
const { world } = server;

export const friends: Subject = {
  // The order matters: the news comes first, then the tab is opened, and only then is the data of
  // the current tab fetched.
  look: () => (dispatch) => {
    // Without news they aren't asked for again.
    dispatch(friendAddedNotice());
    dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
    return dispatch(FriendsThunks.fetchCurrentTabData());
  },
  shows: (state) => [
    FriendsSelectors.friendIds(state),
    state.get("friends").get("requestsCount"),
    FriendsSelectors.pendingRequestUserIds(state).toArray(),
    FriendsSelectors.acceptedRequestIds(state).toArray(),
  ],
};

/**
 * Tells only whether some friend is called, not which one. It has no `look`, so the change itself
 * has to fetch the friends.
 */
const calls: Subject = {
  shows: (state) => selectFriends(state).some(({ pokeStatus }) => pokeStatus === "POKED"),
};

/**
 * Without a team the fallback to an empty object leaves the last four undefined, so “no team” can
 * be compared like any other state.
 */
export const ownTeam: Subject = {
  shows(state) {
    const { id, name, isPublic, description } = TeamSelectors.current(state) ?? {};
    return [selectCurrentUserTeamId(state), id, name, isPublic, description];
  },
};
const teamLink: Subject = { shows: (state) => state.get("teams").inviteLink };
/**
 * The team is read from the player at the moment of each call, so after a change of team both
 * functions follow to the new one. 0 stands in for no team, and an unknown team shows as an empty
 * list.
 */
export const members: Subject = {
  look: (player) => fetchMembers(player.user.teamId ?? 0),
  shows: (state, player) =>
    [...(selectMembersForTeam(player.user.teamId ?? 0)(state)?.values() ?? [])].map(
      ({ userId, role, inviteStatus }) => [userId, role, inviteStatus],
    ),
};
/** The player's own team, with somebody else in it. */
export const foundTeam = (player: Player) => {
  // The player with id 12 gets “Owls 12”, a public team. The second member is added without a
  // role, unlike the one in `letHelp`.
  const team = world.teams.found(`Owls ${player.user.id}`, "owl", true, player);
  world.teams.add(team, world.players.add("en"));
};
/**
 * Takes the last entry of the member list, so whoever a change is to be about has to be added
 * last. Without a team it gives 0.
 */
const otherMember = ({ user }: Player) => world.teams.of(user.id)?.members.at(-1)?.userId ?? 0;
/**
 * Adds one more member, as a coadmin, and does nothing for a player without a team. `foundTeam`
 * therefore has to run first.
 */
const letHelp = ({ user }: Player) => {
  const team = world.teams.of(user.id);
  if (team) world.teams.add(team, world.players.add("en"), "coadmin");
};
export const joinTeamOfOthers = (player: Player) => world.teams.add(otherTeam(), player);
/**
 * Each call founds another team, with a newly added player as its founder. The name takes the
 * number of teams so far: with five in the world the next is “Larks 5”, and the one after it
 * “Larks 6”.
 */
export const otherTeam = () =>
  world.teams.found(`Larks ${world.teams.all().length}`, "owl", true, world.players.add("en"));

/**
 * The last request in the list, which has to be the one that `askedByLuca` has just brought about.
 * 0 if there is none.
 */
const requestOf = (player: Player) => player.friendRequests.at(-1)?.id ?? 0;
const askedByLuca = (player: Player) => askToBeFriends(SOCIABLE_ID, player, world);

/**
 * Choosing a new face changes the collection and activating one changes the address of the
 * picture, so both are compared, the collection by its ids in order.
 */
const faces: Subject = {
  shows: (state) => [
    selectCurrentUser(state).avatarUrl,
    AvatarSelectors.selectCollection(state).map(({ id }) => id),
  ],
};
/** One of the player's, counted from the newest. */
export const showFace =
  (place: number): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // The place is looked up at dispatch, not when the thunk is made, so thunks made before any
    // player has entered work too. “shows another face” asks for places 0 to 3, for example 2 for
    // the player 9005, because 9006 % 4 is 2. A missing face throws, since a change that quietly
    // did nothing would let a test pass without testing anything.
    const face = AvatarSelectors.selectCollection(getState())[place];
    if (!face?.avatar) throw new Error("The player has no such face");
    return dispatch(AvatarThunks.activateAvatar(face.avatar, face.id, "avatar_info"));
  };

const vipStatus: Subject = { shows: hasPublicVipLevel };
const name: Subject = { shows: (state) => selectCurrentUser(state).name };
const mission: Subject = { shows: (state) => TeamMissionSelectors.current(state)?.summoned };

const PICTURE = "data:image/jpeg;base64,AAAA";
// This and the stub below are set up as soon as the module is imported, so a test file gets them
// without a call of its own.
vi.spyOn(ScreenshotPlugin, "getScreenshotUrl").mockResolvedValue(PICTURE);
// Stands in for the browser's reader: whatever is to be read, the result is the same picture.
vi.stubGlobal(
  "FileReader",
  class {
    result = PICTURE;
    onload = () => {};
    /**
     * The handler is called in a microtask and looked up only then. Code that sets `onload` just
     * after calling `readAsDataURL` is therefore still heard; a direct call would reach the empty
     * default.
     */
    readAsDataURL = () => queueMicrotask(() => this.onload());
  },
);

/** One picture hangs there, and has the number of its player. */
const pinwall: Subject = {
  // `shows` gives only the ids of the pictures, as strings, because they are the keys of an
  // object.
  look: () => ScreenshotThunks.fetchUploadedScreenshots(),
  shows: (state) => Object.keys(selectUploadedScreenshots(state)),
};
/**
 * The picture takes the player's id as its own, which is how the changes below can name it without
 * looking it up. A second call for the same player would make two pictures with one id.
 */
const pin = ({ pinwall, user: { id } }: Player) =>
  pinwall.push({
    id,
    userId: id,
    gameId: 4,
    gameName: "",
    pictureUrl: "",
    takenAt: "2030-01-01T00:00:00Z",
    uploadedAt: "2030-01-01T00:00:00Z",
    viewsCount: 0,
    likedBy: new Set(),
    isDeleted: false,
  });
const picture: Subject = {
  // Asks for the picture by the id that `pin` gives it, so a change of this subject needs `pin` in
  // its `given`.
  look: ({ user }) => ScreenshotThunks.showScreenshotForConsumer(`${user.id}`),
  shows(state) {
    const { votesCount, isUpvoted } = selectConsumerScreenshot(state) ?? {};
    return [votesCount, isUpvoted];
  },
};

export const showVipStatus =
  (isPublic: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read before the toggle, for two reasons: the thunk for the server is given the old value,
    // and the store only knows how to flip. Without the early return, asking for a public status
    // that is public already would hide it.
    const before = hasPublicVipLevel(getState());
    if (before === isPublic) return;
    dispatch(togglePublicVipLevel());
    await dispatch(updatePublicVipLevelOnServer(before));
  };
export const openTeam =
  (isPublic: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // `team` is what the store held before the change, so the server thunk gets the old visibility
    // as its second argument, as in `showVipStatus`. Nothing is sent without a team or when the
    // team is already as wanted.
    const team = TeamSelectors.current(getState());
    if (!team || team.isPublic === isPublic) return;
    dispatch(changeVisibility(isPublic));
    await dispatch(setVisibilityOnServer(team.id, team.isPublic));
  };

/**
 * The keys complete the titles of tests and are also used to look changes up, so a renamed key has
 * to be renamed there too. `given` prepares the server's world, `act` makes the thunk to dispatch,
 * `of` says what to compare afterwards, and `request` is the part of the request by which a test
 * picks the one to disturb.
 */
export const changesAmongPlayers: Record<string, Change> = {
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
  "sees who has accepted": {
    request: "/acknowledge",
    of: friends,
    // The first friend on the list is the one who has accepted, so the player needs a friend from
    // the start; 0 would name nobody.
    given: (player) => tellAccepted(player, player.friendIds[0] ?? 0),
    act: FriendsThunks.acknowledge,
  },
  "follows a friend's link": {
    request: "POST v2/invite_links",
    of: friends,
    // A new player is the inviter each time, and the token is put into the world before the thunk
    // exists: player 12 has “from-12”. Following the link and fetching the tab come one after the
    // other, so the list is asked for only when the friendship has been dealt with.
    act() {
      const { user, inviteTokens } = world.players.add("en");
      inviteTokens.push(`from-${user.id}`);
      const inviter = { userId: `${user.id}`, name: "Ada", avatarUrl: "" };
      return async (dispatch) => {
        await dispatch(FriendsThunks.followInviteLink(`from-${user.id}`, inviter));
        await dispatch(FriendsThunks.fetchCurrentTabData());
      };
    },
  },
  "calls a friend": {
    request: "/poke",
    of: calls,
    // The friends are fetched first, because the one to call is searched for in the store. Only a
    // friend whose state is “inactive” will do, and if there is none, no call is sent.
    act: () => async (dispatch, getState) => {
      await dispatch(FriendsThunks.fetch());
      const friend = selectFriends(getState()).find(({ state }) => state === "inactive");
      if (friend) await dispatch(FriendsThunks.poke(friend));
    },
  },
  "parts from a friend": {
    request: "DELETE v2/friends",
    of: friends,
    act: (player) => FriendsThunks.remove(player.friendIds[0] ?? 0),
  },
  "changes the team": {
    request: "PUT v2/teams",
    of: ownTeam,
    given: foundTeam,
    // Name and visibility both differ from what `foundTeam` has set: “Owls” becomes “Larks”, and
    // public becomes private. An answer from before the change would thus be noticed in either.
    act: ({ user }) =>
      TeamUiThunks.createOrEditTeam({
        mode: "edit",
        name: `Larks ${user.id}`,
        avatarKey: "lion",
        isPublic: false,
      }),
  },
  "describes the team": {
    request: "PUT v2/teams",
    of: ownTeam,
    given: foundTeam,
    act: () => updateTeamDescription("Night owls"),
  },
  "closes the team": { request: "PUT v2/teams", of: ownTeam, given: foundTeam, act: () => openTeam(false) },
  "summons the team": {
    request: "/summon",
    of: mission,
    given: foundTeam,
    // The id of the mission is read at dispatch, since the store knows it only after it has been
    // loaded. 0 is sent if there is no mission.
    act: () => (dispatch, getState) =>
      dispatch(TeamMissionOperations.summonTeamMembers(TeamMissionSelectors.current(getState())?.id ?? 0)),
  },
  "asks a member to be friends": {
    request: "v2/friend_requests/teams",
    of: members,
    given: foundTeam,
    act: (player) => sendFriendRequestToMember(otherMember(player)),
  },
  "demotes a member": {
    request: "/demote",
    of: members,
    // The order counts: `letHelp` needs the team, and its coadmin has to come last for
    // `otherMember` to pick that one. The member from `foundTeam` has been given no role to lose.
    given(player) {
      foundTeam(player);
      letHelp(player);
    },
    act: (player) => demoteMember(otherMember(player)),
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
    // The team is founded only when the change is made, so it's a new one for every call of `act`.
    act: () => joinOrSwitchTeam({ type: "join", teamId: otherTeam().id }),
  },
  "goes to another team": {
    request: "/switch",
    of: ownTeam,
    given: joinTeamOfOthers,
    // `given` has already put the player into one team of others, and this call founds a second
    // one to go to.
    act: () => joinOrSwitchTeam({ type: "switch", teamId: otherTeam().id }),
  },
  "founds a team": {
    request: "POST v2/teams",
    of: ownTeam,
    act:
      ({ user }) =>
      async (dispatch) => {
        // The balance below is read from the server's player only after the founding has been
        // awaited. Read any earlier, it would still be the one from before the cost.
        const choices = { name: `Finches ${user.id}`, avatarKey: "owl", isPublic: true };
        await dispatch(TeamUiThunks.createOrEditTeam({ ...choices, mode: "create" }));
        // The server pushes what that has cost.
        dispatch(currentUserCreditUpdate({ credits: user.credits }));
      },
  },
  "invites others into the team": {
    request: "POST v2/team_invite_links",
    of: teamLink,
    given: foundTeam,
    act: createInviteLink,
  },
  "leaves the team": { request: "/leave", of: ownTeam, given: joinTeamOfOthers, act: leaveTeam },
  "shows another face": { request: "/activate", of: faces, act: ({ user }) => showFace((user.id + 1) % 4) },
  "takes a new face": {
    request: "/choice",
    of: faces,
    // The level is set before the avatars drop, so that `dropAvatars` finds the player with it.
    given(player) {
      player.user.levelId = 63;
      dropAvatars(player);
    },
    // Takes the first avatar of the first open drop. The drops have to be in the store by then,
    // and if none is, this throws instead of leaving the test without a request.
    act: () => (dispatch, getState) => {
      const [drop] = AvatarSelectors.selectOpenDrops(getState());
      const [avatar] = drop?.avatarDrop?.avatars ?? [];
      if (!drop || !avatar) throw new Error("No face has dropped");
      return dispatch(AvatarThunks.chooseAvatar(drop.id, avatar));
    },
  },
  "takes another name": { request: "v2/user/name", of: name, act: () => LoginFlow.updateName("Night Owl") },
  "likes a picture": { request: "/like", of: picture, given: pin, act: () => likeScreenshot(true) },
  "takes a like back": {
    request: "/like",
    of: picture,
    // The like is put straight into the world, on the picture just pinned, so that there is one to
    // take back.
    given(player) {
      pin(player);
      player.pinwall.at(-1)?.likedBy.add(player.user.id);
    },
    act: () => likeScreenshot(false),
  },
  "takes a picture down": {
    request: "DELETE v2/screenshots",
    of: pinwall,
    given: pin,
    act: ({ user }) => confirmDeleteScreenshots(true, [`${user.id}`]),
  },
  "pins a picture": {
    request: "POST v2/screenshots",
    of: pinwall,
    // The upload is given only an id, so the picture has to be in the store beforehand. It's saved
    // just once, also when the thunk is dispatched again; its content comes from the stubs above,
    // not from a file.
    act: () => (dispatch, getState) => {
      const screenshot = { id: "A", gameId: 4, imageName: "one.jpg", takenAt: 1_900_000_000_000 };
      if (!selectLocalScreenshots(getState()).A)
        dispatch(ScreenshotsSlice.actions.saveLocalScreenshot({ screenshot }));
      return dispatch(ScreenshotThunks.uploadScreenshot("A"));
    },
  },
  "hides the VIP status": { request: "public_vip_level", of: vipStatus, act: () => showVipStatus(false) },
};
