/*
 * Builds the column of settings that closes the profile. Most rows only hand over to a modal, a
 * route, a dialog or the in-app browser, while the reminder rows manage themselves in their own
 * component. Signing out is the one longer task started here, and its button shows that it is
 * running.
 */
import { StyleSheet, Text, View } from "react-native";
import { signOut } from "@/backend/identity/signOut";
import { settings } from "@/backend/settings/settings";
import { LEGAL_PAGES, type LegalPage } from "@/features/account/legal/legalPages";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { useNavigate } from "@/navigation/useNavigate";
import { showAlert } from "@/platform/dialogs";
import { openInAppBrowser } from "@/platform/links";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { ReminderSettings } from "./ReminderSettings";
import { SettingsButton, settingsStyles } from "./SettingsButton";

/**
 * The path is appended to the site's host as it is, so the slash between them has to come from one
 * of the two settings. Typing the argument as LegalPage keeps a misspelt page from compiling.
 */
const openLegalPage = (page: LegalPage) => openInAppBrowser(settings.hosts.site + LEGAL_PAGES[page]);

// The backend has no service that deletes an account, so nothing is sent.
const showFarewell = () =>
  showAlert("Lamentamos mucho que te vayas, te mandaremos un correo cuando se elimine tu cuenta.");

export function FooterProfile() {
  const navigate = useNavigate();
  const { openFeatureRequest } = useModalNavigation();
  // The wrapper supplies both the press handler and the busy flag, so the button's loading state
  // follows the sign-out itself and needs no state here.
  const signingOut = useSingleRun(signOut);

  // The notice borrows the shape and row styles to line up with the buttons around it, but only
  // the nested words respond to a press. They are a Text inside a Text so that they wrap with the
  // sentence, and the explicit {" "} keeps the space that JSX would drop at the line end.
  return (
    <View style={styles.footer}>
      <SettingsButton
        text="💡 Sugerir una función"
        color={colors.mint}
        letterColor={colors.black}
        onPress={openFeatureRequest}
      />
      <ReminderSettings />
      <SettingsButton text="🎨 Ícono de la app" onPress={() => navigate.open("/(modals)/app-icon")} />
      <View style={[settingsStyles.shape, settingsStyles.row, styles.note]}>
        <Text style={[textStyles.body, styles.noteText]}>
          Si quieres eliminar tu cuenta, favor de hacer{" "}
          <Text role="link" onPress={showFarewell} style={styles.link}>
            click aquí
          </Text>
        </Text>
      </View>
      <SettingsButton text="Cerrar Sesión" loading={signingOut.busy} onPress={signingOut.run} />
      <SettingsButton text="Términos y condiciones" onPress={() => openLegalPage("terms")} />
      <SettingsButton text="Aviso de privacidad" onPress={() => openLegalPage("privacy")} />
    </View>
  );
}

/**
 * The link sets only font and colour, because nested text inherits its size and line height from
 * the sentence.
 */
const styles = StyleSheet.create({
  footer: { marginTop: 30, paddingHorizontal: 24 },
  note: { justifyContent: "center", paddingHorizontal: 56 },
  noteText: { fontSize: 13, lineHeight: 19, textAlign: "center" },
  link: { fontFamily: fonts.bold, color: colors.mint },
});
