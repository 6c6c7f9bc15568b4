/** Whatever the player changes stays so, also when answers to earlier questions and changes come later. */
import { expect, it, vi } from "vitest";
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { likeScreenshot } from "#friends/screenshots/view/like-screenshot-thunks.ts";
import { updateTeamDescription } from "#teams/create/edit-team-thunks.ts";
import { joinOrSwitchTeam } from "#teams/join/team-membership-thunks.ts";
import {
  changesAmongPlayers,
  openTeam,
  otherTeam,
  showFace,
  showVipStatus,
} from "./changes-among-players-fixture.ts";
import { ownChanges, wantMails, wantMessages } from "./own-changes-fixture.ts";
import { type Change, enter, server } from "./player-fixture.ts";

// Keeps the pauses of the app down to a millisecond, so that waiting between attempts doesn't slow
// the tests.
vi.mock("#core/time/wait.ts", () => ({
  wait: () => new Promise((resolve) => setTimeout(resolve, 1)),
}));

const changes = { ...changesAmongPlayers, ...ownChanges };

it.each(Object.entries(changes))("minds no older answer when the player %s", async (_, change) => {
  // The question is asked before the change and not after it, so its answer can still hold the old
  // state when it comes. What is shown once all is settled has to equal what a new look brings.
  const { player, dispatch, shown, look, lookAnew, askBeforehand } = await enter(change);
  await look();
  await askBeforehand();
  await dispatch(change.act(player));
  await server.settle();
  expect(shown()).toEqual(await lookAnew());
});

/** What the player says first, and last. */
const lastWords: Record<string, AppThunk<Promise<unknown>>[]> = {
  "shows another face": [showFace(0), showFace(1), showFace(2)],
  "takes another name": ["Owl", "Lark"].map(LoginFlow.updateName),
  "hides the VIP status": [showVipStatus(false), showVipStatus(true)],
  "describes the team": ["Owls", "Larks"].map(updateTeamDescription),
  "closes the team": [openTeam(false), openTeam(true)],
  "goes to another team": [otherTeam(), otherTeam()].map(({ id: teamId }) =>
    joinOrSwitchTeam({ type: "switch", teamId }),
  ),
  "likes a picture": [true, false, true].map(likeScreenshot),
  "agrees to news": [ConsentThunks.acceptMarketing("preferences"), ConsentThunks.revokeMarketing()],
  "wants messages": [wantMessages(true), wantMessages(false)],
  "wants mails": [wantMails(true), wantMails(false)],
};

it.each(Object.entries(lastWords))(
  "keeps the last word of a player who %s more than once",
  async (what, acts) => {
    // Every key of `lastWords` has to be one of `changes` too. The cast hides a misspelt one from
    // the compiler.
    const change = changes[what] as Change;
    for (const how of [
      { delayMs: 100, afterwards: true },
      { cut: true, afterwards: true },
      { cut: true },
    ] as const) {
      const { dispatch, shown, look, lookAnew } = await enter(change);
      await look();
      // Only the first matching request is disturbed, by a delay or a cut, while the later ones go
      // through. That's how an earlier word could come to be the last.
      server.control.disturb(change.request, { ...how, times: 1 });
      // All are dispatched at once, none waiting for the one before.
      await Promise.all(acts.map((act) => dispatch(act)));
      await server.settle();
      // Kept before the new look, which may change what is shown. Saying the last word once more
      // must then change nothing; if an earlier one had won, it would.
      const after = shown();
      expect(after).toEqual(await lookAnew());
      // It was the last one that has stayed.
      for (const act of acts.slice(-1)) await dispatch(act);
      expect(shown()).toEqual(after);
    }
  },
);

it("lets no friend wait for the answer about another", async () => {
  const { player } = await enter(changes["calls a friend"] as Change);
  player.friendIds.push(9008);
  // The call to 9004 is held up and the one to 9008 isn't, so the order turns round only if the
  // second doesn't queue behind the first.
  server.control.disturb("/poke", { delayMs: 300, times: 1 });
  const called: number[] = [];
  await Promise.all([9004, 9008].map((id) => ApiClient.pokeFriend(id).then(() => called.push(id))));
  expect(called).toEqual([9008, 9004]);
});

it("begins the next tour, also a special one, after the end of the last", async () => {
  for (const next of ["begins a tour", "begins a special tour"]) {
    const { act, of, given = () => {} } = changes[next] as Change;
    const end = changes["ends a tour"] as Change;
    const { player, dispatch, shown, errors } = await enter({
      of,
      // Both changes need their preparation, since the player is to end one tour and begin
      // another.
      given: (player) => [given(player), end.given?.(player)],
    });
    const ended = shown().subject;
    server.control.disturb("/end", { delayMs: 100, times: 1 });
    // Both are sent together while the end is delayed. The result has to be a number other than
    // that of the ended tour, with no error on the way.
    await Promise.all([end, { act }].map((change) => dispatch(change.act(player))));
    expect([errors(), shown().subject]).toEqual([[], expect.any(Number)]);
    expect(shown().subject).not.toBe(ended);
  }
});
