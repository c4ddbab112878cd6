import { useState } from "react";
import { getUserEmail } from "@/backend/identity/currentUser";
import { createLike, deleteLike } from "@/backend/likes/likes";
import type { UserLike } from "@/backend/likes/userLike";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useSingleRun } from "@/ui/useSingleRun";
import type { ActionItem } from "./actionItem";
import { toCount } from "./counts";

export type Like = { liked: boolean; count: number; toggle: () => void };

type Heart = { origin: string; liked: boolean; count: number; record: UserLike | null | undefined };

/**
 * The state of one heart. `userLike` is the user's like, null for none, or left out by a screen that does not track
 * it: the heart then changes on screen only. Another item or another like starts it over.
 */
export function useLike(product: ActionItem, userLike?: UserLike | null): Like {
  const navigate = useNavigate();
  const origin = JSON.stringify([product.id, product.likes, userLike?.id, userLike === undefined]);
  const given: Heart = { origin, liked: Boolean(userLike), count: toCount(product.likes), record: userLike };
  const [held, setHeld] = useState(given);
  if (held.origin !== origin) setHeld(given);
  const heart = held.origin === origin ? held : given;

  const { run } = useSingleRun(async () => {
    haptic("light");
    const email = await getUserEmail().catch(() => null);
    if (email === null) return void navigate.open(SIGN_IN);

    const show = (next: Heart) => setHeld((current) => (current.origin === origin ? next : current));
    const flipped = { ...heart, liked: !heart.liked, count: Math.max(0, heart.count + (heart.liked ? -1 : 1)) };
    show(flipped);
    if (heart.record === undefined) return;

    const item = { id: product.id, type: product.type ?? null };
    const record = await (heart.record ? deleteLike(heart.record, item) : createLike(email, item));
    show(Boolean(record) === flipped.liked ? { ...flipped, record } : heart);
  });

  return { liked: heart.liked, count: heart.count, toggle: run };
}
