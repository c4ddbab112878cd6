import { useState } from "react";
import { Keyboard, Platform } from "react-native";
import { sendFeedback } from "@/backend/user/feedback";
import { describeDevice } from "@/platform/device";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { showSuccessToast, showToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";

export const KINDS = ["Nueva categoría", "Función", "Mejora", "Error"] as const;

const showFailure = (message: string) => showToast(message, { background: colors.error });

function deviceFacts() {
  const device = describeDevice();
  return {
    appVersion: device.appVersion ?? "desconocida",
    device: `${device.modelName ?? "desconocido"} (${Platform.OS} ${device.osVersion ?? ""})`.trim(),
  };
}

export function useFeatureRequest(onSent: () => void) {
  const userEmail = useUser().email ?? "";
  const [kind, setKind] = useState<string>(KINDS[0]);
  const [text, setText] = useState("");

  function chooseKind(chosen: string) {
    haptic("light");
    setKind(chosen);
  }

  const { busy: sending, run: handleSubmit } = useSingleRun(async () => {
    haptic("medium");
    const message = text.trim();
    if (!message) return showFailure("Escribe tu sugerencia primero.");
    Keyboard.dismiss();
    const sent = await sendFeedback({ message, type: kind, userEmail, ...deviceFacts() });
    if (!sent) return showFailure("No pudimos enviar tu sugerencia. Intenta de nuevo.");
    onSent();
    showSuccessToast("¡Gracias! Recibimos tu sugerencia.");
  });

  return { kind, chooseKind, text, setText, sending, handleSubmit };
}
