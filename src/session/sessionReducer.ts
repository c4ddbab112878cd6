import type { MedalItem } from "@/backend/user/profileRecords";
import type { UserData } from "@/backend/user/userData";
import { getDataUserAvg, isCompleted, userInfoCompleted } from "./completeness";
import { EMPTY_PROFILE_FORM, type UserProfileForm, withProfileValues } from "./profileForm";
import type { ProfileEdit, SessionFacts, SessionUser } from "./UserContext";

export interface LoadedProfile {
  user: UserData;
  medals: MedalItem[];
  /** Why the user's record could not be read, if it could not. */
  error?: unknown;
}

export type SessionAction =
  | { type: "signedIn" | "signedOut" | "loadFailed" }
  | { type: "loaded"; authStatus: "signIn" | "userLogged"; profile: LoadedProfile }
  | { type: "userReplaced"; user: SessionUser }
  | { type: "profileEdited"; form: ProfileEdit }
  | { type: "privacyAnswered"; accepted: boolean }
  | { type: "reachabilityChanged"; connected: boolean };

const NOBODY: SessionUser = { data: EMPTY_PROFILE_FORM, completed: false, avg: 0, loading: true };

export const INITIAL_SESSION: SessionFacts = {
  user: NOBODY,
  userIsLogged: false,
  authStatus: "signOut",
  loadingUserData: true,
  userDataCompleted: false,
  acceptPrivacyPolicy: false,
  offlineMode: false,
};

/** Since then, signing up has included accepting the privacy notice. */
const NOTICE_IN_SIGN_UP_SINCE = Date.parse("2024-03-13T06:00:00Z");

function validateTerms({ createdAt, acceptPrivacyPolicy }: UserData): boolean {
  const signedUpBefore = Date.parse(createdAt ?? "") < NOTICE_IN_SIGN_UP_SINCE;
  return !signedUpBefore || typeof acceptPrivacyPolicy === "number";
}

function withForm(form: UserProfileForm) {
  const avg = getDataUserAvg(form);
  return {
    user: { data: form, avg, completed: isCompleted(avg), loading: false },
    userDataCompleted: userInfoCompleted(form),
  };
}

function initUserData({ user, medals }: LoadedProfile) {
  const form = withProfileValues(EMPTY_PROFILE_FORM, { ...user, email: user.mail, medals });
  return { ...withForm(form), acceptPrivacyPolicy: validateTerms(user) };
}

export function sessionReducer(state: SessionFacts, action: SessionAction): SessionFacts {
  const heldEmail = state.user.data.email.value;

  switch (action.type) {
    case "signedIn":
      return { ...state, loadingUserData: true };
    case "signedOut":
      return { ...state, user: NOBODY, userIsLogged: false, authStatus: "signOut", loadingUserData: false };
    case "loadFailed":
      return state.loadingUserData ? { ...state, loadingUserData: false } : state;
    case "loaded": {
      const { profile, authStatus } = action;
      const signedIn = { ...state, authStatus, userIsLogged: true, loadingUserData: false };
      const failedReload = profile.error !== undefined && profile.user.mail === heldEmail;
      return failedReload ? signedIn : { ...signedIn, ...initUserData(profile) };
    }
    // A screen's save can end after its user has signed out.
    case "userReplaced":
      return action.user.data.email.value === heldEmail ? { ...state, user: action.user } : state;
    case "profileEdited": {
      const form = typeof action.form === "function" ? action.form(state.user.data) : action.form;
      return form !== state.user.data && form.email.value === heldEmail ? { ...state, ...withForm(form) } : state;
    }
    case "privacyAnswered":
      return { ...state, acceptPrivacyPolicy: action.accepted };
    case "reachabilityChanged":
      return state.offlineMode === !action.connected ? state : { ...state, offlineMode: !action.connected };
  }
}
