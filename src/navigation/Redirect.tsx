import { useFocusEffect } from "expo-router";
import type { Route } from "./routes";
import { useNavigate } from "./useNavigate";

/**
 * Leads to `href`, the first page of this screen's stack, as soon as this screen is in front. What lies between goes too:
 * it may lead there as well, and each such screen would cost a press of Back.
 */
export function Redirect({ href }: { href: Route }) {
  const navigate = useNavigate();
  useFocusEffect(() => void navigate.startOver(href));
  return null;
}
