/*
 * Decides when the loading cover may go, from two timers and the session's state. The same minimum
 * wait also holds back the platform's warm-up.
 */
import { useEffect, useState } from "react";
import { warnAs } from "@/lib/log";
import { warmUpPlatform } from "@/platform/warmUp";
import { useUser } from "@/session/UserContext";
import { BrandedLoadingOverlay } from "./BrandedLoadingOverlay";

const MINIMUM_MS = 600;
const MAXIMUM_MS = 2500;

function useHasPassed(milliseconds: number): boolean {
  const [passed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return passed;
}

/** Covers the first screens while the session loads and the start-up routing settles. */
export function LoadingGate() {
  const { loadingUserData } = useUser();
  const minimumPassed = useHasPassed(MINIMUM_MS);
  const maximumPassed = useHasPassed(MAXIMUM_MS);
  useEffect(() => {
    if (minimumPassed) warmUpPlatform().catch(warnAs("[startup] the platform could not be warmed up"));
  }, [minimumPassed]);
  // A session loaded after 300 ms uncovers the app at 600, one loaded after 1000 ms at 1000, and
  // one still loading at 2500. From then on, a later load cannot bring the cover back.
  return <BrandedLoadingOverlay isReady={maximumPassed || (minimumPassed && !loadingUserData)} />;
}
