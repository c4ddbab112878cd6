/*
 * Creates one feed store per provider, fills it from the stored copy and from the network, and
 * hands it to the components below.
 */
import { createContext, type PropsWithChildren, use, useEffect, useState } from "react";
import { runDeferred } from "@/lib/runDeferred";
import { useStore } from "@/lib/store";
import { onReachabilityChange } from "@/platform/network";
import { createFeedStore } from "./feedStore";

const FeedContext = createContext<ReturnType<typeof createFeedStore> | null>(null);

export function FeedProvider({ children }: PropsWithChildren) {
  const [store] = useState(() => createFeedStore());
  // Starts false, so the first fetch waits until the network is reported reachable. Each later
  // return from offline to online fetches again, and going offline cancels a deferred fetch
  // through the effect's cleanup.
  const [online, setOnline] = useState(false);

  useEffect(() => runDeferred(store.restore).cancel, [store]);
  useEffect(() => onReachabilityChange(setOnline), []);
  useEffect(() => (online ? runDeferred(store.fetchFeedData).cancel : undefined), [online, store]);

  return <FeedContext value={store}>{children}</FeedContext>;
}

/** The feed's collections, with the reloads and `createSetter`, through which a list appends its pages. */
export function useFeed() {
  const store = use(FeedContext);
  if (!store) throw new Error("useFeed needs a FeedProvider above it");
  const { fetchFeedData, fetchQxFeedData, createSetter } = store;
  // useStore subscribes the caller to the state, while the functions are taken from the store as
  // they are.
  return { ...useStore(store), fetchFeedData, fetchQxFeedData, createSetter };
}
