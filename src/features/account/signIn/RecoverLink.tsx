/*
 * Renders the prompt that takes a user without a password to the screen that requests a code.
 */
import { useNavigate } from "@/navigation/useNavigate";
import { PromptLink } from "../forms/PromptLink";

export function RecoverLink() {
  const navigate = useNavigate();
  return (
    <PromptLink
      question="¿Olvidaste tu contraseña?"
      action="Recuperar"
      onPress={() => navigate.open("/(auth)/forgot-password")}
    />
  );
}
