/** What the features do when the server pushes an event: their own lines, in the order given here. */
import { bonusReactions } from "#bonuses/bonuses-realtime.ts";
import { arcadeRoomReactions } from "#competitions/arcade-room/arcade-room-realtime.ts";
import { slotBattleReactions } from "#competitions/slot-battle/slot-battle-realtime.ts";
import { slotTourReactions } from "#competitions/slot-tours/slot-tours-realtime.ts";
import type { RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { friendsReactions } from "#friends/friends-realtime.ts";
import { lobbyReactions } from "#lobby/lobby-realtime.ts";
import { profileReactions } from "#profile/profile-realtime.ts";
import { shopReactions } from "#shop/shop-realtime.ts";
import { teamLeagueReactions } from "#teams/league/team-league-realtime.ts";
import { teamMissionReactions } from "#teams/missions/team-mission-realtime.ts";
import { teamReactions } from "#teams/teams-realtime.ts";
import { vipReactions } from "#vip/vip-realtime.ts";

/**
 * The order of this array counts, not that of the imports: teamLeagueReactions is imported before
 * teamMissionReactions, yet stands last. A new realtime file needs an entry here as well as its
 * import. The test of these lists only searches the text for the path, so it is content with an
 * import whose reactions never get into the array.
 */
export const featureReactions: readonly RealtimeReactions[] = [
  lobbyReactions,
  profileReactions,
  bonusReactions,
  shopReactions,
  vipReactions,
  friendsReactions,
  teamReactions,
  teamMissionReactions,
  arcadeRoomReactions,
  slotBattleReactions,
  slotTourReactions,
  teamLeagueReactions,
];
