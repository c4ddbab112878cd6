import { useFocusEffect } from "expo-router";
import { HOME } from "./routes";
import { useNavigate } from "./useNavigate";

/** The screen of "/". A link can open it over a running app, where a redirect would add a second set of tabs. */
export function IndexScreen() {
  const navigate = useNavigate();
  useFocusEffect(() => void navigate.backTo(HOME));
  return null;
}
