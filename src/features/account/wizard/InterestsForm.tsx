import { useState } from "react";
import { updateUserInterests } from "@/backend/user/interests";
import type { InterestTag } from "@/backend/user/profileRecords";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { useProfileChange } from "@/session/useProfileChange";
import { ChipInput } from "@/ui/profileFields/ChipInput";
import { useSingleRun } from "@/ui/useSingleRun";
import { StepButton } from "./StepButton";

export function InterestsForm() {
  const stored = useUser().user.data.interests.value;
  const changeProfile = useProfileChange();
  const leave = useNavigate().close;
  // A choice holds for the stored list that it began from; a newly loaded one takes its place.
  const [choice, setChoice] = useState<{ from: InterestTag[]; tags: InterestTag[] } | null>(null);
  const chosen = choice?.from === stored ? choice.tags : stored;

  const { busy, run: finish } = useSingleRun(async () => {
    const interests = await updateUserInterests(chosen, stored);
    changeProfile(() => ({ interests }));
    leave();
  });

  return (
    <>
      <ChipInput interests={chosen} setInterests={(tags) => setChoice({ from: stored, tags })} />
      <StepButton text="Terminar" loading={busy} onPress={finish} />
    </>
  );
}
