import { router } from "expo-router";
import { PromptLink } from "../forms/PromptLink";

export function RecoverLink() {
  return (
    <PromptLink
      question="¿Olvidaste tu contraseña?"
      action="Recuperar"
      onPress={() => router.push("/(auth)/forgot-password")}
    />
  );
}
