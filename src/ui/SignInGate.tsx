/*
 * Decides what stands in place of gated content from two facts about the session: whether its
 * profile status is settled, and whether the user is logged in. While the status is unsettled it
 * draws only ProfileGate in a black frame. After that it shows one sentence and one button. A
 * press hands the session and the navigator to requireCompleteProfile, so the wording is chosen
 * here and the next step there.
 */
import { StyleSheet, Text, View } from "react-native";
import { requireCompleteProfile } from "@/navigation/requireCompleteProfile";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "./OzmiButton";
import { ProfileGate } from "./ProfileGate";
import { colors } from "./theme/colors";
import { textStyles } from "./theme/text";

/**
 * Keys are compared exactly, letter case included. A kind without an entry gets the general
 * sentence chosen in OzmiBlur.
 */
const COMPLETION_MESSAGES = new Map([
  ["Surgery", "Completa tu registro para seguir viendo esta cirugía"],
  ["Quiz", "Completa tu registro para seguir viendo este caso"],
  ["Talk", "Completa tu registro para seguir viendo esta plática"],
  ["Webinar", "Completa tu registro para seguir viendo esta sesión"],
]);

/** Stands in for content that needs a signed-in user with a complete profile, and offers the missing step. */
export function OzmiBlur({ productType }: { productType?: string | null }) {
  const navigate = useNavigate();
  const session = useUser();
  // Until the profile has been read, a signed-in user looks like a guest.
  if (session.profileStatus === "loading" || session.profileStatus === "unread") {
    // The frame is 250 high and the prompt below is at least 250, so what follows on the page does
    // not move up when one replaces the other.
    return (
      <View style={styles.frame}>
        <ProfileGate />
      </View>
    );
  }

  const completion =
    COMPLETION_MESSAGES.get(productType ?? "") ?? "Completa tu registro para seguir viendo este contenido";
  // `gate` must come after `frame`: its automatic height replaces the fixed 250, which lets a long
  // sentence or large type stretch the box.
  return (
    <View style={[styles.frame, styles.gate]}>
      <Text style={[textStyles.label, styles.message]}>
        {session.userIsLogged ? completion : "Regístrate gratis o inicia sesión"}
      </Text>
      <OzmiButton
        text={session.userIsLogged ? "Ir a registro" : "Ir a perfil"}
        color={colors.mint}
        onPress={() => requireCompleteProfile(session, navigate)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: "100%", height: 250, backgroundColor: colors.black },
  gate: { height: "auto", minHeight: 250, justifyContent: "center", padding: 20, backgroundColor: "rgba(0,0,0,0.85)" },
  message: { marginBottom: 10, fontSize: 16, textAlign: "center" },
});
