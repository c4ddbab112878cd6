import { useNavigate } from "@/navigation/useNavigate";

/** Closes one of the notebook's sheets. One that a notification started the app with leads to the AI tab. */
export function useCloseViewer(): () => void {
  const navigate = useNavigate();
  return () => navigate.backOr("/(tabs)/ai");
}
