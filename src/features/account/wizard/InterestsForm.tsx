/*
 * Last step of the wizard, where the user picks interests; saving them closes the wizard.
 */
import { useNavigate } from "@/navigation/useNavigate";
import { useInterestChoice } from "@/session/useInterestChoice";
import { ChipInput } from "@/ui/profileFields/ChipInput";
import { useSingleRun } from "@/ui/useSingleRun";
import { StepButton } from "./StepButton";
import { showSaveFailure } from "./saveFailure";

export function InterestsForm() {
  const interests = useInterestChoice();
  const leave = useNavigate().close;

  // The screen closes only after a successful save. On failure it stays open with the chosen
  // interests, so the user can press again.
  const { busy, run: finish } = useSingleRun(async () => {
    if (await interests.save()) leave();
    else showSaveFailure();
  });

  return (
    <>
      <ChipInput interests={interests.chosen} setInterests={interests.setChosen} />
      <StepButton text="Terminar" loading={busy} onPress={finish} />
    </>
  );
}
