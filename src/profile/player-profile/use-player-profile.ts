import { useCallback, useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { LevelSelectors } from "../level-selectors.ts";
import { selectPlayerProfileById } from "../player-profiles-state.ts";
import type { PlayerProfileRecord } from "../profile-records.ts";
import { selectBiggestWins, userProfile } from "../profile-selectors.ts";
import { fetchData, type ProfileAnswer } from "./player-profile-data-thunks.ts";

/** What is known of a player, and how the question for more has ended; no answer while it is under way. */
export function usePlayerProfile(userId: number) {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState<ProfileAnswer>();
  const load = useCallback(async () => {
    setAnswer(undefined);
    setAnswer(await dispatch(fetchData(userId)));
  }, [dispatch, userId]);
  useEffect(() => void load(), [load]);

  const profile = useAppSelector(selectPlayerProfileById(userId));
  const ownProfile = useOwnProfile(profile);
  return { profile: ownProfile ?? profile, answer, load };
}

/** Of themselves players see what has changed since the server was asked: the name, the face, the level, a win. */
function useOwnProfile(profile: PlayerProfileRecord | undefined): PlayerProfileRecord | undefined {
  const user = useAppSelector(userProfile);
  const levelId = useAppSelector(LevelSelectors.levelId);
  const biggestWins = useAppSelector(selectBiggestWins);
  if (!profile || profile.userProfile.userId !== user.id) return;
  const { name, avatarUrl, publicVipLevel } = user;
  const avatar = { imageUrl: avatarUrl };
  // Who has hidden the VIP level sees that others don't see it.
  const vipLevelKey = publicVipLevel ? user.vipLevelKey : undefined;
  return {
    ...profile,
    biggestWins: [...biggestWins],
    userProfile: { ...profile.userProfile, name, avatar, levelId, vipLevelKey },
  };
}
