import { useEffect, useEffectEvent, useRef } from "react";
import type { FieldErrors } from "react-hook-form";
import { StyleSheet, Text, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigate } from "@/navigation/useNavigate";
import { showAlert } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { CloseButton } from "@/ui/CloseButton";
import { ProfileGate } from "@/ui/ProfileGate";
import { useBringIntoView } from "@/ui/useBringIntoView";
import { profileStyles } from "../look";
import { EditInputs, REQUIRED_FIELDS } from "./EditInputs";
import { type ProfileEntries, useProfileDraft } from "./useProfileDraft";

export function ProfileEditModal() {
  const close = useNavigate().close;
  const { page, column, bringIntoView } = useBringIntoView();
  const fields = useRef(new Map<string, View | null>());
  const draft = useProfileDraft(close, showFirst);
  const { bottom } = useSafeAreaInsets();
  // The profile is otherwise read at the app's start, and another device may have changed it since.
  const reload = useEffectEvent(useUser().reloadProfile);
  useEffect(() => void reload(), []);

  function showFirst(problems: FieldErrors<ProfileEntries>) {
    const first = REQUIRED_FIELDS.find((name) => problems[name]);
    if (first) void bringIntoView(fields.current.get(first));
  }

  function askToClose() {
    if (!draft.changed) return close();
    showAlert("Cambios sin guardar", "Tienes cambios que no se han guardado. ¿Deseas salir sin guardar?", [
      { text: "Seguir editando", style: "cancel" },
      { text: "Salir sin guardar", style: "destructive", onPress: close },
    ]);
  }

  return (
    <View style={styles.sheet}>
      <View style={styles.grabBar} />
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text role="heading" style={[profileStyles.heavy, styles.title]}>
            Editar Perfil
          </Text>
          <Text style={[profileStyles.light, styles.subtitle]}>Actualiza tu información</Text>
        </View>
        <CloseButton onPress={askToClose} />
      </View>
      <ProfileGate darkMode={false}>
        <KeyboardAwareScrollView
          ref={page}
          bottomOffset={120}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom: bottom + 32 }}
        >
          <View ref={column} style={styles.content}>
            <EditInputs draft={draft} fieldRef={(name, view) => void fields.current.set(name, view)} />
          </View>
        </KeyboardAwareScrollView>
      </ProfileGate>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: "#f2f4f6" },
  grabBar: { width: 36, height: 5, alignSelf: "center", marginTop: 6, borderRadius: 3, backgroundColor: "#c4c8cc" },
  header: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 20, paddingVertical: 14 },
  titles: { flex: 1, gap: 2 },
  title: { fontSize: 22 },
  subtitle: { fontSize: 14, color: "#555b61" },
  content: { gap: 14, paddingHorizontal: 16 },
});
