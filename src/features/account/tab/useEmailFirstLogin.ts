import { useState } from "react";
import { Keyboard, LayoutAnimation } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { useSingleRun } from "@/ui/useSingleRun";
import { sendSignIn } from "../signIn/sendSignIn";
import { useSignUpForm } from "../signUp/useSignUpForm";

const onValidationError = () => haptic("error");

/** The state of the two-step form. The mode and the typed values outlast a return to the e-mail step. */
export function useEmailFirstLogin() {
  const navigate = useNavigate();
  const { loadingUserData } = useUser();
  const { form, sendSignUp } = useSignUpForm();
  const [step, setStep] = useState<"email" | "credentials">("email");
  const [mode, setMode] = useState<"signIn" | "signUp">("signIn");

  function rearrange(change: () => void) {
    haptic("light");
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // The new fields start without messages, and get none until they are sent.
    form.reset(undefined, { keepValues: true });
    change();
  }

  async function handleContinue() {
    await form.handleSubmit(() => Keyboard.dismiss(), onValidationError)();
    if (!form.getFieldState("email").invalid) rearrange(() => setStep("credentials"));
  }

  function onSignIn() {
    Keyboard.dismiss();
    return form.handleSubmit((values) => sendSignIn(values, navigate, () => haptic("error")), onValidationError)();
  }

  function onSignUp() {
    return form.handleSubmit(async (values) => {
      const created = await sendSignUp(values);
      haptic(created ? "success" : "error");
      if (!created) return;
      // The form is empty now, and whoever comes back from the code starts with the e-mail again.
      setStep("email");
      setMode("signIn");
    }, onValidationError)();
  }

  const { busy, run: submit } = useSingleRun(async () => {
    if (!loadingUserData) await (mode === "signIn" ? onSignIn() : onSignUp());
  });

  return {
    form,
    step,
    mode,
    submitting: busy || loadingUserData,
    submit,
    handleContinue,
    goBackToEmail: () => rearrange(() => setStep("email")),
    switchToSignUp: () => rearrange(() => setMode("signUp")),
    switchToSignIn: () => rearrange(() => setMode("signIn")),
  };
}

export type EmailFirstState = ReturnType<typeof useEmailFirstLogin>;
