/*
 * Runs an application from form to record and tells the screen which view to show. A guest
 * registers, confirms the code and is signed in; a signed-in user skips all that. Both paths end
 * by setting `due`, and an effect records the application once the program is ready as well.
 * Recording then shows the success view, returns to the form on failure, or leaves the screen.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useForm } from "react-hook-form";
import type { Program } from "@/backend/diplomas/programs";
import { updateUserData } from "@/backend/user/profileUpdates";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { showToast, showUnexpectedFailure } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { detailRoute } from "../program/diplomaRoutes";
import { useMaster } from "../program/MasterContext";
import { useProgram } from "../program/useProgram";
import { type ApplicationValues, useNewAccount } from "./useNewAccount";

/**
 * Every text starts as "" and not undefined, so `trim` and the comparisons with "" work on
 * untouched fields.
 */
const NO_TEXTS = { email: "", password: "", confirmPassword: "", name: "", family_name: "", phone: "" };

/**
 * An empty phone is skipped, so it never overwrites a stored one. If the update reports false,
 * there is no toast and the application goes on without it.
 */
async function storePhone(phone: string) {
  if (phone === "" || !(await updateUserData("phone", phone))) return;
  showToast("Celular actualizado", { duration: "short", background: "green" });
}

/** Takes a user, or a guest who becomes one on the way, from the form to a recorded application. */
export function useApplication(itemId: string) {
  const { outcome, reload } = useProgram();
  const { applicationStatus, handleViewedProductChange } = useMaster();
  const { userIsLogged } = useUser();
  const account = useNewAccount();
  const navigate = useNavigate();
  const leave = () => void navigate.backOr(detailRoute(itemId));
  // Made once, so the default birth date stays the same object through later renders.
  const [today] = useState(() => new Date());
  const form = useForm<ApplicationValues>({
    defaultValues: { ...NO_TEXTS, birthdate: today },
    shouldFocusError: false,
  });
  const [view, setView] = useState<"form" | "confirm-code" | "success">("form");
  // The user has applied. Recording it waits for their progress record, which after a sign-in is still to come.
  const [due, setDue] = useState(false);

  const register = useSingleRun(async (values: ApplicationValues) => {
    if (await account.register(values)) setView("confirm-code");
  });

  // The form view is gone by now, but the form still holds the email and password that the sign-in
  // needs.
  const confirm = useSingleRun(async (code: string) => {
    if (await account.confirmAndSignIn(code, form.getValues())) setDue(true);
  });

  // The order matters: the status check comes before the phone is stored, so someone who applied
  // earlier leaves with nothing changed. With a review the status becomes "applied" and a stored
  // result shows the thanks; without one it becomes "joined" and the user goes back to the
  // program.
  async function record({ settings: { reviewAplicationRequired: reviewed } }: Program) {
    if (!userIsLogged) return showUnexpectedFailure();
    // Whoever signed in from this form may have applied, or been enrolled, long ago.
    if (applicationStatus) return leave();
    await storePhone(form.getValues("phone").trim());
    const outcome = await handleViewedProductChange(reviewed ? "applied" : "joined");
    if (outcome === "failed") {
      showUnexpectedFailure();
      setView("form");
    } else if (reviewed && outcome === "stored") setView("success");
    else leave();
  }

  // `due` is cleared however the recording ends. Left set, it would keep the screen loading, and a
  // new program object would set off the recording again.
  const recording = useSingleRun((program: Program) => record(program).finally(() => setDue(false)));
  // An effect event sees the latest render, so `record` reads the current login and status, not
  // those from when the user pressed the button.
  const startRecording = useEffectEvent(recording.run);
  const readyProgram = outcome.status === "ready" ? outcome.program : null;
  // Either condition may come last: a signed-in user usually has the program before pressing,
  // while after a sign-in the program can arrive later.
  useEffect(() => {
    if (due && readyProgram) startRecording(readyProgram);
  }, [due, readyProgram]);

  return {
    outcome,
    reload,
    form,
    view,
    isLoading: register.busy || confirm.busy || due,
    // A signed-in user's press skips `handleSubmit`, so no field is validated on that path.
    apply: () => (userIsLogged ? setDue(true) : void form.handleSubmit((values) => register.run(values))()),
    confirm: confirm.run,
  };
}
