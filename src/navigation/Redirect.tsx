import { useFocusEffect } from "expo-router";
import type { Route } from "./routes";
import { useNavigate } from "./useNavigate";

/** Leads away as soon as this screen is in front: back to `href` when it lies beneath, and otherwise in place of this. */
export function Redirect({ href }: { href: Route }) {
  const navigate = useNavigate();
  useFocusEffect(() => void navigate.backTo(href));
  return null;
}
