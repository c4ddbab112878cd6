import { createContext, use } from "react";
import type { UserProfileForm } from "./profileForm";

export interface SessionUser {
  data: UserProfileForm;
  /** Whether `avg` has reached 100. */
  completed: boolean;
  /** How complete the profile is, from 0 to 100. */
  avg: number;
  /** True until a profile has been loaded, so also while nobody is signed in. */
  loading: boolean;
}

export interface SessionFacts {
  user: SessionUser;
  /** The signed-in user's address, by which records name them. Null whenever `userIsLogged` is false. */
  email: string | null;
  /** A user is signed in and the profile load has ended. */
  userIsLogged: boolean;
  /**
   * "signIn" after a sign-in in this run of the app, "userLogged" after a stored sign-in was restored. It is "signOut"
   * also while a stored one waits for the network: only the identity event "signedOut" tells of a real sign-out.
   */
  authStatus: "signOut" | "signIn" | "userLogged";
  /** "unread": a sign-in is stored, but `user` is blank because its record could not be read. The session keeps trying. */
  profileStatus: "none" | "loading" | "unread" | "read";
  /** True at start until the first restore has ended, and during the load that follows a sign-in. */
  loadingUserData: boolean;
  /** The fields that registration asks for are filled. */
  userDataCompleted: boolean;
  /** The user has accepted the privacy notice, or does not need to. */
  acceptPrivacyPolicy: boolean;
}

/** The changed form, or a function that makes it from the current one. */
export type ProfileEdit = UserProfileForm | ((current: UserProfileForm) => UserProfileForm);

export interface Session extends SessionFacts {
  offlineMode: boolean;
  /** Reads the profile again now. Never rejects. */
  reloadProfile: () => Promise<void>;
  /** Stores a changed profile and works out its completeness again. */
  validateUserData: (form: ProfileEdit) => void;
  setAcceptPrivacyPolicy: (accepted: boolean) => void;
}

export const UserContext = createContext<Session | null>(null);

export function useUser(): Session {
  const session = use(UserContext);
  if (!session) throw new Error("useUser needs a UserProvider above it");
  return session;
}
