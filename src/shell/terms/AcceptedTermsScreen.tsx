/*
 * Asks the user to accept a new privacy notice and records the answer before letting them go on.
 * The form holds one boolean, which the Controller passes to the checkbox, and its rule supplies
 * the message that FieldError shows beneath. Pressing the button validates first, then records the
 * acceptance, then updates the user context, and last goes back to the home route. A failed record
 * ends that chain with a toast and leaves the form in place for another try.
 */
import { Controller, useForm } from "react-hook-form";
import { StyleSheet, Text, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { settings } from "@/backend/settings/settings";
import { recordPrivacyAcceptance } from "@/backend/user/privacyAcceptance";
import { HOME } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { openInAppBrowser } from "@/platform/links";
import { useUser } from "@/session/UserContext";
import { CentredScroll } from "@/ui/CentredScroll";
import { Checkbox } from "@/ui/Checkbox";
import { FieldError } from "@/ui/FieldError";
import { GradientText } from "@/ui/GradientText";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { showErrorToast } from "@/ui/toast/toast";

export function AcceptedTermsScreen() {
  const navigate = useNavigate();
  const { setAcceptPrivacyPolicy } = useUser();
  // react-hook-form counts a `false` boolean as missing, so the `required` rule below fails until
  // the box is ticked.
  const { control, handleSubmit, formState } = useForm({ defaultValues: { termsAccepted: false } });

  // The callback runs only when the rule passes; otherwise the field error appears and nothing is
  // sent. `isSubmitting` stays true until the returned promise settles, which keeps the button
  // loading and so deaf to a second press.
  const accept = handleSubmit(async () => {
    // The time is taken when the valid form is submitted, not when the box was ticked.
    if (!(await recordPrivacyAcceptance(new Date()))) {
      showErrorToast("Error al procesar tu solicitud, inténtalo más tarde.", colors.error);
      return;
    }
    // Set only after the record has succeeded, so a failure cannot leave the context saying
    // accepted while the user is still on this screen.
    setAcceptPrivacyPolicy(true);
    navigate.backTo(HOME);
  });

  return (
    <SafeAreaView edges={["top"]} style={styles.screen}>
      <CentredScroll contentStyle={styles.content}>
        <GradientText role="heading" text="Aviso de privacidad" style={styles.title} />
        <Controller
          control={control}
          name="termsAccepted"
          rules={{ required: "Debe aceptar el nuevo aviso de privacidad para continuar usando Ozmi." }}
          render={({ field, fieldState }) => (
            <View>
              <View style={styles.row}>
                <Checkbox
                  label="Acepto el nuevo aviso de privacidad."
                  checked={field.value}
                  onChange={field.onChange}
                />
                <Text style={styles.text}>
                  Acepto el nuevo
                  <Text
                    role="link"
                    style={styles.link}
                    onPress={() => openInAppBrowser(`${settings.hosts.legalSite}/aviso-de-privacidad`)}
                  >
                    {" aviso de privacidad."}
                  </Text>
                </Text>
              </View>
              <FieldError name={field.name} errors={{ [field.name]: fieldState.error }} style={styles.error} />
            </View>
          )}
        />
        <OzmiButton
          text="Aceptar"
          color={colors.mint}
          letterColor="black"
          loading={formState.isSubmitting}
          onPress={accept}
        />
      </CentredScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "black" },
  content: { gap: 24, paddingHorizontal: 24 },
  title: { fontFamily: fonts.bold, fontSize: 30 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 12 },
  text: { flexShrink: 1, color: "white", fontFamily: fonts.light, fontSize: 15 },
  link: { color: colors.mint, fontFamily: fonts.medium },
  error: { marginTop: 12, textAlign: "center" },
});
