/*
 * Checks which team and spin-off screens are left open after an action. Each line gives what was
 * open, the type and payload of the action, and what is open then. The types are written out, so
 * renaming one in the program leaves its screens unchanged here and shows up as a difference.
 */
import { overlay, popup, testReactions } from "./reactions-fixture.ts";

// The two cases of CURRENT_USER_RECEIVE belong together: without a teamId the team's screens
// close, with teamId 3 they stay.
testReactions({
  "teams and spin-offs": [
    [
      [],
      "teams/kickMemberCoolDownError",
      { teamId: 3, userId: 5, secondsRemaining: 60 },
      [popup("team-kick-cooldown", { secondsRemaining: 60 })],
    ],
    [[overlay("team-overview-tabs"), popup("team-level")], "CURRENT_USER_RECEIVE", { user: { id: 1 } }, []],
    [[popup("team-level")], "CURRENT_USER_RECEIVE", { user: { id: 1, teamId: 3 } }, [popup("team-level")]],
    [
      [overlay("team-overview-tabs"), overlay("team-level-up")],
      "teams/teamLeaveSuccess",
      { teamId: 3, userId: 1 },
      [],
    ],
    [[overlay("edit-team")], "teams/teamUpdateSuccess", { team: { id: 3 } }, []],
    [
      [
        overlay("team-missions-no-member"),
        overlay("team-missions-invited", { teamId: 3 }),
        overlay("team", { teamId: 3 }),
        // The old team's celebration would name the new one.
        overlay("team-level-up"),
      ],
      "teams/teamChangeSuccess",
      { team: { id: 3 } },
      [overlay("team-missions-joined", { teamId: 3 })],
    ],
    [
      [overlay("team-missions-no-member")],
      "teams/teamCreateSuccess",
      { team: { id: 3 } },
      [overlay("team-missions-created")],
    ],
    [[overlay("spin-off")], "SPIN_OFF_NOTIFY_RETIRED", undefined, []],
    [[overlay("spin-off")], "SPIN_OFF_RESET", undefined, []],
  ],
});
