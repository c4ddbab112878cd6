/*
 * Renders the landing page, with the sign-in and sign-up forms folded under their buttons. Both
 * forms are mounted from the start, and a single state value decides which of them is laid out, so
 * at most one is open. Sending is left to the forms themselves. Once the user is signed in, the
 * leave hook moves on to the tabs, provided that this screen has the focus.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { Keyboard, Pressable, StyleSheet, Text, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { SafeAreaView } from "react-native-safe-area-context";
import { settings } from "@/backend/settings/settings";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useLeaveWhenSignedIn } from "../forms/useLeaveWhenSignedIn";
import { TermsLine } from "../legal/TermsLine";
import { SignIn } from "../signIn/SignIn";
import { SignUp } from "../signUp/SignUp";
import { ImageLoader } from "./ImageLoader";
import { RectangleButton } from "./RectangleButton";

type Panel = "signIn" | "signUp";

const VIDEO_LINK = "¿Qué es Ozmi? Ver Video";

export function FirstScreen() {
  const navigate = useNavigate();
  useLeaveWhenSignedIn();
  // Null means that both panels are closed. One value for the two panels rules out having both
  // open at once.
  const [open, setOpen] = useState<Panel | null>(null);

  function toggle(panel: Panel) {
    // The focused input may sit in the panel that is about to be hidden, so the keyboard is put
    // away first.
    Keyboard.dismiss();
    // With signIn open, pressing signIn again gives null and closes it, while pressing signUp
    // swaps the panels in one update.
    setOpen(open === panel ? null : panel);
  }

  function openPromotionalVideo() {
    const video = `${settings.hosts.promotionalMedia}/videos/Pitch.mov`;
    // The player screen receives the complete video address as a route parameter, put together
    // from the configured media host at the moment of the press.
    navigate.open({
      pathname: "/video-fullscreen",
      params: { itemId: "TrailerInicio", title: "TrailerInicio", video },
    });
  }

  return (
    <SafeAreaView edges={["top"]} style={styles.screen}>
      <KeyboardAwareScrollView
        bottomOffset={80}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <ImageLoader />
        <View style={styles.column}>
          <Text role="heading" style={[textStyles.title, styles.title]}>
            Bienvenido a Ozmi
          </Text>
          <Text style={[textStyles.body, styles.claim]}>
            Ozmi es la plataforma de educación en salud más completa en español.
          </Text>
          <RectangleButton
            text="Iniciar Sesión"
            color="black"
            letterColor="white"
            borderWidth={1}
            aria-expanded={open === "signIn"}
            onPress={() => toggle("signIn")}
          />
          <View style={open !== "signIn" && styles.closed}>
            <SignIn />
          </View>
          <RectangleButton
            text="Regístrate gratis"
            aria-expanded={open === "signUp"}
            onPress={() => toggle("signUp")}
          />
          <View style={open !== "signUp" && styles.closed}>
            <SignUp />
          </View>
          <Pressable role="link" aria-label={VIDEO_LINK} onPress={openPromotionalVideo} style={styles.video}>
            <Text style={textStyles.strong}>{VIDEO_LINK}</Text>
            <Ionicons name="play-circle" size={18} color={colors.white} />
          </Pressable>
          <TermsLine action="suscribirte" />
        </View>
      </KeyboardAwareScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  content: { flexGrow: 1, justifyContent: "center" },
  column: { gap: 12, paddingHorizontal: 28, paddingTop: 16, paddingBottom: 48 },
  title: { fontSize: 24, textAlign: "center" },
  claim: { marginBottom: 16, lineHeight: 21, textAlign: "center" },
  // A closed form keeps what was typed, and is out of reach of the keyboard and the screen reader.
  closed: { display: "none" },
  video: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8, paddingVertical: 14 },
});
