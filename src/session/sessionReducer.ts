/*
 * Works out who is signed in and how much of the profile has been read, as one state with one name
 * at a time. Sign-in events set that name directly, a load goes through afterLoad, and edits or a
 * privacy answer count only once the user's record has been read. Whatever sets a form passes
 * through withForm, so the completion figures cannot drift from it. factsOf then flattens the
 * state for screens, with GUEST filling in where the state holds no user.
 */
import type { MedalItem } from "@/backend/user/profileRecords";
import type { UserData } from "@/backend/user/userData";
import { getDataUserAvg, isCompleted, userInfoCompleted } from "./completeness";
import { EMPTY_PROFILE_FORM, type UserProfileForm, withProfileValues } from "./profileForm";
import type { ProfileEdit, SessionFacts } from "./UserContext";

/** What one load came back with. Whatever it could not read is blank. */
export interface LoadedProfile {
  user: UserData;
  medals: MedalItem[];
  /** How far it got: to the user's record, only to the identity service, or nowhere. */
  reached: "record" | "identity" | "nothing";
}

interface SignedOut {
  /** In "unreachable" a sign-in is stored, but no service has answered for it yet. */
  name: "starting" | "signingIn" | "unreachable" | "nobody";
}

/**
 * Only this half of the union has `user`, so `"user" in state` tells the two halves apart.
 */
interface SignedIn extends Pick<SessionFacts, "user" | "userDataCompleted" | "acceptPrivacyPolicy"> {
  name: "profileUnread" | "profileRead";
  authStatus: "signIn" | "userLogged";
}

export type SessionState = SignedOut | SignedIn;

export type SessionAction =
  | { type: "signedIn" | "signedOut" | "nothingStored" }
  | { type: "loaded"; profile: LoadedProfile }
  | { type: "profileEdited"; form: ProfileEdit }
  | { type: "privacyAnswered"; accepted: boolean };

/** Since then, signing up has included accepting the privacy notice. */
const NOTICE_IN_SIGN_UP_SINCE = Date.parse("2024-03-13T06:00:00Z");

/**
 * A missing or unreadable createdAt parses to NaN, which is never less than the limit, so that
 * user passes. For an account from before the limit, any number passes, even 0, while a missing
 * value does not.
 */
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

function initUserData({ user, medals, reached }: LoadedProfile, authStatus: SignedIn["authStatus"]): SignedIn {
  return {
    name: reached === "record" ? "profileRead" : "profileUnread",
    authStatus,
    ...withForm(withProfileValues(EMPTY_PROFILE_FORM, { ...user, email: user.mail, medals })),
    acceptPrivacyPolicy: validateTerms(user),
  };
}

/**
 * The same load means different things by state. With "nothing" reached, a fresh sign-in still
 * becomes "profileUnread", since the user has just signed in, while a stored one becomes
 * "unreachable". Once there is a user, a load that falls short of the record never replaces what
 * is held.
 */
function afterLoad(state: SessionState, profile: LoadedProfile): SessionState {
  const isRead = profile.reached === "record";
  switch (state.name) {
    case "starting":
    case "unreachable":
    case "nobody":
      return profile.reached === "nothing" ? { name: "unreachable" } : initUserData(profile, "userLogged");
    case "signingIn":
      return initUserData(profile, "signIn");
    case "profileUnread":
      return isRead ? initUserData(profile, state.authStatus) : state;
    case "profileRead": {
      if (!isRead) return { ...state, authStatus: "userLogged" };
      // An empty list may mean that the medals could not be read, so the ones already shown stay.
      const medals = profile.medals.length > 0 ? profile.medals : state.user.data.medals.value || [];
      return initUserData({ ...profile, medals }, "userLogged");
    }
  }
}

/** A screen's save can end after its user has signed out, so an edit names its user. */
function takesEdit(state: SessionState, form: UserProfileForm): state is SignedIn {
  return state.name === "profileRead" && form.email.value === state.user.data.email.value;
}

export function sessionReducer(state: SessionState, action: SessionAction): SessionState {
  switch (action.type) {
    case "signedIn":
      return { name: "signingIn" };
    case "signedOut":
      return { name: "nobody" };
    // A sign-in that the session knows of ends only by "signedOut".
    case "nothingStored":
      return state.name === "starting" || state.name === "signingIn" ? { name: "nobody" } : state;
    case "loaded":
      return afterLoad(state, action.profile);
    case "profileEdited": {
      // This check comes first because an edit given as a function needs the current form.
      if (!("user" in state)) return state;
      const form = typeof action.form === "function" ? action.form(state.user.data) : action.form;
      // An edit function that hands back the very form it was given changes nothing, and the same
      // state object is returned.
      return form !== state.user.data && takesEdit(state, form) ? { ...state, ...withForm(form) } : state;
    }
    case "privacyAnswered":
      return state.name === "profileRead" ? { ...state, acceptPrivacyPolicy: action.accepted } : state;
  }
}

/**
 * "unreachable" counts as a guest too, as its state has no user. Its profileStatus, "unread", is
 * what tells it from "nobody".
 */
const GUEST = {
  user: { data: EMPTY_PROFILE_FORM, completed: false, avg: 0, loading: true },
  authStatus: "signOut",
  userDataCompleted: false,
  acceptPrivacyPolicy: false,
} as const;

const PROFILE_STATUS = {
  starting: "loading",
  signingIn: "loading",
  unreachable: "unread",
  nobody: "none",
  profileUnread: "unread",
  profileRead: "read",
} as const;

/** The state as screens read it. */
export function factsOf(state: SessionState): SessionFacts {
  const userIsLogged = "user" in state;
  const { user, authStatus, userDataCompleted, acceptPrivacyPolicy } = userIsLogged ? state : GUEST;
  const profileStatus = PROFILE_STATUS[state.name];
  return {
    user,
    email: userIsLogged ? user.data.email.value : null,
    userIsLogged,
    authStatus,
    profileStatus,
    loadingUserData: profileStatus === "loading",
    userDataCompleted,
    acceptPrivacyPolicy,
  };
}
