/*
 * Draws the plus button that opens the playlist menu for signed-in users and the sign-in screen
 * for the others.
 */
import Feather from "@expo/vector-icons/Feather";
import { isSignedIn } from "@/backend/identity/currentUser";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";
import { useSingleRun } from "@/ui/useSingleRun";
import { ActionButton } from "./ActionButton";

type Props = { handlePlaylistSnapPress?: () => void; size?: number; color?: string };

export function PlusButton({ handlePlaylistSnapPress, size = 20, color = colors.white }: Props) {
  const navigate = useNavigate();
  // The sign-in check is asynchronous, so it belongs to the single run along with what follows. A
  // signed-in press without a handler gives only the haptic.
  const { run } = useSingleRun(async () => {
    haptic("light");
    if (await isSignedIn()) handlePlaylistSnapPress?.();
    else navigate.open(SIGN_IN);
  });
  return (
    <ActionButton label="Menú de playlist" onPress={run}>
      <Feather name="plus" size={size} color={color} />
    </ActionButton>
  );
}
