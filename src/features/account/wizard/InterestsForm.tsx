import { router } from "expo-router";
import { useState } from "react";
import { updateUserInterests } from "@/backend/user/interests";
import type { InterestTag } from "@/backend/user/profileRecords";
import { safeBack } from "@/navigation/safeBack";
import { withProfileValues } from "@/session/profileForm";
import { useUser } from "@/session/UserContext";
import { ChipInput } from "@/ui/profileFields/ChipInput";
import { useSingleRun } from "@/ui/useSingleRun";
import { StepButton } from "./StepButton";

export function InterestsForm() {
  const { user, validateUserData } = useUser();
  const stored = user.data.interests.value;
  // A choice holds for the stored list that it began from; a newly loaded one takes its place.
  const [choice, setChoice] = useState<{ from: InterestTag[]; tags: InterestTag[] } | null>(null);
  const chosen = choice?.from === stored ? choice.tags : stored;

  const { busy, run: finish } = useSingleRun(async () => {
    const interests = await updateUserInterests(chosen, stored);
    validateUserData(withProfileValues(user.data, { interests }));
    safeBack(router);
  });

  return (
    <>
      <ChipInput interests={chosen} setInterests={(tags) => setChoice({ from: stored, tags })} />
      <StepButton text="Terminar" loading={busy} onPress={finish} />
    </>
  );
}
