import { useRef } from "react";
import { signIn } from "@/backend/identity/signIn";
import { confirmSignUp_, signUp } from "@/backend/identity/signUp";
import { birthDateAttribute } from "@/ui/profileFields/birthDate";
import { showErrorToast } from "@/ui/toast/toast";

export interface ApplicationValues {
  email: string;
  password: string;
  confirmPassword: string;
  name: string;
  family_name: string;
  phone: string;
  birthdate: Date;
}

function report({ successfull, message }: { successfull: boolean; message: string }): boolean {
  if (!successfull) showErrorToast(message);
  return successfull;
}

/** The two steps by which a guest gets an account. Each tells whether it worked; the user has been told why not. */
export function useNewAccount() {
  // A code works once, so a refused sign-in is tried again without it.
  const confirmed = useRef(false);

  async function register({ email, password, name, family_name, birthdate }: ApplicationValues) {
    const person = { name: name.trim(), family_name: family_name.trim(), birthdate: birthDateAttribute(birthdate) };
    return report(await signUp({ email, password, ...person }));
  }

  async function confirmAndSignIn(code: string, { email, password }: ApplicationValues) {
    if (!confirmed.current) confirmed.current = report(await confirmSignUp_(code, email));
    return confirmed.current && report(await signIn(email, password));
  }

  return { register, confirmAndSignIn };
}
