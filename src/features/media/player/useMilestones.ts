import type { VideoPlayer } from "expo-video";
import { useEffect, useRef } from "react";
import { keepProgress, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { VideoEvent } from "@/platform/analytics";
import { onReachabilityChange } from "@/platform/network";
import { milestoneAt, type PlaybackStatus, progressAt } from "./playbackRules";

const SAVED_KINDS = ["Surgery", "Talk", "Webinar", "Lesson"];

export type ProgressRecord = Pick<ViewedProduct, "id" | "productType">;

export type MilestoneProps<Progress extends ProgressRecord> = {
  /** The item's web path, which names it in the analytics events. */
  url?: string | null;
  /** The user's progress on the item. Without it nothing is saved. */
  viewedProduct?: Progress | null;
  /** Gets a copy of the record with the new position at each milestone. */
  setViewedProduct?: (record: Progress) => void;
};

/**
 * Gives the function that logs and saves each tenth of the media, the first time it is seen while online. One seen
 * offline is saved too, which holds it until it can be sent.
 */
export function useMilestones<Progress extends ProgressRecord>(
  player: VideoPlayer,
  { url, viewedProduct, setViewedProduct }: MilestoneProps<Progress>,
): (status: PlaybackStatus) => void {
  const seenOnline = useRef(new Set<number>());
  const seenOffline = useRef(new Set<number>());
  const online = useRef(false);

  useEffect(() => {
    seenOnline.current.clear();
    seenOffline.current.clear();
  }, [player]);
  useEffect(
    () =>
      onReachabilityChange((connected) => {
        online.current = connected;
      }),
    [],
  );

  return (status) => {
    const milestone = milestoneAt(status);
    const seen = online.current ? seenOnline.current : seenOffline.current;
    if (milestone === null || seenOnline.current.has(milestone) || seen.has(milestone)) return;
    seen.add(milestone);

    if (online.current && url && url !== "null") VideoEvent("Video", `Usuario ve ${url}`, url, `${milestone}%`);
    if (!viewedProduct || !SAVED_KINDS.includes(viewedProduct.productType)) return;
    const progress = progressAt(milestone, status.positionMillis);
    keepProgress({ id: viewedProduct.id, ...progress });
    setViewedProduct?.({ ...viewedProduct, ...progress });
  };
}
