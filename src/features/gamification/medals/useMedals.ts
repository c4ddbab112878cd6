import { useEffect, useEffectEvent } from "react";
import { createNewMedal, getUserMedalAndStats } from "@/backend/gamification/medals";
import type { MedalItem } from "@/backend/user/profileRecords";
import type { ProfileValues, UserProfileForm } from "@/session/profileForm";
import { useUser } from "@/session/UserContext";
import { useProfileChange } from "@/session/useProfileChange";
import { useSingleRun } from "@/ui/useSingleRun";

// The profile holds the medals, so that the grid and the leaderboard's strip agree on what has been claimed.

const medalsOf = (form: UserProfileForm) => form.medals.value || [];

function finishedCount(stats: ProfileValues["userStats"]): number {
  if (!stats) return 0;
  return typeof stats === "number" ? stats : (stats.finishedTotalContent ?? 0);
}

function withClaims(medals: MedalItem[], claimed: MedalItem[]): MedalItem[] {
  return medals.map((medal) => (claimed.some(({ id }) => id === medal.id) ? { ...medal, haveMedal: true } : medal));
}

/** The user's medals as last known, loaded afresh once. A failed load leaves them as they are. */
export function useMedals() {
  const { user, email } = useUser();
  const changeProfile = useProfileChange();
  const finished = finishedCount(user.data.userStats.value);

  const refresh = useEffectEvent(async (mail: string) => {
    const { user_medals, userStats } = await getUserMedalAndStats(mail);
    if (userStats === null) return;
    // A claim may have been stored since the list was read.
    changeProfile((form) => {
      const claimed = medalsOf(form).filter((medal) => medal.haveMedal);
      return { userStats, medals: withClaims(user_medals, claimed) };
    });
  });
  useEffect(() => {
    if (email) void refresh(email);
  }, [email]);

  return { medals: medalsOf(user.data), isLocked: (medal: MedalItem) => finished < (medal.finishedTotalContent ?? 0) };
}

/** Gives the action that claims a medal. After a failure the medal stays new, and can be claimed again. */
export function useMedalClaim(medal: MedalItem): () => void {
  const changeProfile = useProfileChange();
  return useSingleRun(async () => {
    if (await createNewMedal(medal)) changeProfile((form) => ({ medals: withClaims(medalsOf(form), [medal]) }));
  }).run;
}
