import { useEffect, useState } from "react";
import { loadRankings, type Rankings } from "./leaderboards";

/** Null while they load, which is once for each opening of the screen. */
export function useRankings(): Rankings | null {
  const [rankings, setRankings] = useState<Rankings | null>(null);
  useEffect(() => {
    void loadRankings(new Date()).then(setRankings);
  }, []);
  return rankings;
}
