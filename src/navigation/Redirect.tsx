import { useFocusEffect } from "expo-router";
import type { Route } from "./routes";
import { useNavigate } from "./useNavigate";

/**
 * Leads away as soon as this screen is in front: to the one beneath it, where the user may have been writing, and from
 * the first of its stack to `href`. If the one beneath is closed to the user too, it leads on in the same way.
 */
export function Redirect({ href }: { href: Route }) {
  const navigate = useNavigate();
  useFocusEffect(() => void navigate.backWithin(href));
  return null;
}
