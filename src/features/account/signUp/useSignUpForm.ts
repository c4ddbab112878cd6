/*
 * Holds the sign-up form and sends it: the names are trimmed, the birth date is converted, and a
 * created account leads to the code confirmation. A refusal shows the message of the answer and a
 * thrown error the general one; both come out as false.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { signUp } from "@/backend/identity/signUp";
import type { PROFILE } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useRouteParams } from "@/navigation/useRouteParams";
import { Event } from "@/platform/analytics";
import { birthDateAttribute } from "@/ui/profileFields/birthDate";
import { showErrorToast, showUnexpectedFailure } from "@/ui/toast/toast";
import { type Credentials, openConfirmation } from "./confirmationRoute";

export interface SignUpValues extends Credentials {
  name: string;
  family_name: string;
  birthdate: Date;
  /**
   * Checked by the form, but not sent with the account.
   */
  terms: boolean;
}

/** The values of a new account, and what sends them. Only the fields that are on screen have their rules checked. */
export function useSignUpForm() {
  const navigate = useNavigate();
  const { fromScreen } = useRouteParams<"/(auth)/sign-up" | typeof PROFILE>();
  // The lazy initial state keeps one date for the life of the hook, where a plain new Date() would
  // differ on each render.
  const [today] = useState(() => new Date());
  const form = useForm<SignUpValues>({
    defaultValues: { email: "", password: "", name: "", family_name: "", birthdate: today, terms: false },
    shouldFocusError: false,
  });

  async function createAccount(values: SignUpValues): Promise<boolean> {
    const { email, password } = values;
    Event("SignUp", `${email} Clicked Sign Up`, "User Clicked Sign Up");
    const { successfull, message } = await signUp({
      email,
      password,
      name: values.name.trim(),
      family_name: values.family_name.trim(),
      birthdate: birthDateAttribute(values.birthdate),
    });
    if (successfull) {
      // Puts the default values back, so the password doesn't stay in a form that is still
      // mounted. The credentials were copied out above, so the next step still has them.
      form.reset(undefined, { keepFieldsRef: true });
      openConfirmation({ email, password }, navigate, Boolean(fromScreen));
    } else {
      showErrorToast(message);
    }
    return successfull;
  }

  /** Tells whether the account was created. The user has been told why not. */
  const sendSignUp = (values: SignUpValues) =>
    createAccount(values).catch(() => {
      showUnexpectedFailure();
      return false;
    });

  return { form, sendSignUp };
}
