/*
 * Asks for the current and the new password and sends both once the form validates. The outcome
 * appears only as an alert, on one path for success and refusal alike. Nothing here navigates or
 * resets the form, so the user stays on the screen with both fields filled.
 */
import { useForm } from "react-hook-form";
import { StyleSheet } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { changePassword } from "@/backend/identity/passwords";
import { showAlert } from "@/platform/dialogs";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { useSingleRun } from "@/ui/useSingleRun";
import { PasswordField } from "../forms/PasswordField";
import { newPasswordRule } from "../forms/textRules";

/** Changes the password of a user who is signed in and knows it. */
export function ChangePasswordScreenIn() {
  // These keys are the names that the two fields bind to, and setFocus finds the second field by
  // the same name.
  const { control, handleSubmit, setFocus } = useForm({ defaultValues: { oldPassword: "", newPassword: "" } });
  const { busy, run: submit } = useSingleRun(() =>
    handleSubmit(async ({ oldPassword, newPassword }) => {
      // Only the message is taken from the result, so the text itself has to tell the user whether
      // the change worked.
      const { message } = await changePassword(oldPassword, newPassword);
      showAlert(message);
    })(),
  );

  return (
    <KeyboardAwareScrollView
      bottomOffset={80}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.column}
    >
      <PasswordField
        control={control}
        name="oldPassword"
        label="Contraseña Actual"
        onNext={() => setFocus("newPassword")}
      />
      <PasswordField
        control={control}
        name="newPassword"
        label="Contraseña Nueva"
        autoComplete="new-password"
        rule={newPasswordRule("La contraseña debe tener minimo 8 caracteres.")}
        onSubmitEditing={submit}
      />
      <OzmiButton text="Guardar" color={colors.aqua} marginTop={16} loading={busy} onPress={submit} />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  column: { padding: 24 },
});
