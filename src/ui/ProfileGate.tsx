import type { PropsWithChildren } from "react";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "./loading/LoadFailure";
import { LoadingView } from "./loading/LoadingView";
import { colors } from "./theme/colors";
import { useSingleRun } from "./useSingleRun";

/** Holds back whatever shows or changes the profile until it has been read, since an unread one looks like an empty one. */
export function ProfileGate({ darkMode = true, children }: PropsWithChildren<{ darkMode?: boolean }>) {
  const { profileStatus, reloadProfile } = useUser();
  const retry = useSingleRun(reloadProfile);

  if (profileStatus === "read" || profileStatus === "none") return children;
  if (profileStatus === "loading" || retry.busy) return <LoadingView color={darkMode ? colors.white : colors.black} />;
  return <LoadFailure message="No pudimos cargar tu perfil." darkMode={darkMode} onRetry={retry.run} />;
}
