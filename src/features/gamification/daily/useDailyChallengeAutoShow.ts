import { useIsFocused, usePathname } from "expo-router";
import { useEffect, useRef } from "react";
import { warnAs } from "@/lib/log";
import { useNavigate } from "@/navigation/useNavigate";
import { getDateString } from "../clock";
import { readShownDay, storeShownDay } from "./caseCache";
import { useDailyChallenge } from "./DailyChallengeContext";

const HOME_PATHS = ["/(tabs)", "/(tabs)/index", "/", "/index"];
const DELAY_MS = 400;

/** Opens a case that nobody has seen over the home tab, at most once while the caller stays mounted. */
export function useDailyChallengeAutoShow(): void {
  const navigate = useNavigate();
  const { loading, dailyCaseData, answered } = useDailyChallenge();
  const path = usePathname();
  // A second tab shell can be pushed over this one, and only one of them may open the sheet.
  const focused = useIsFocused();
  const done = useRef(false);
  const due = focused && HOME_PATHS.includes(path) && !loading && dailyCaseData !== null && !answered;

  useEffect(() => {
    if (!due || done.current) return;
    let wanted = true;

    async function checkAndShow() {
      const shownOn = await readShownDay();
      if (!wanted) return;
      done.current = true;
      const today = getDateString(new Date());
      if (shownOn === today) return;
      await storeShownDay(today);
      navigate.open("/(modals)/daily-challenge");
    }

    const timer = setTimeout(() => checkAndShow().catch(warnAs("[DailyChallenge] could not be offered")), DELAY_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [due, navigate]);
}
