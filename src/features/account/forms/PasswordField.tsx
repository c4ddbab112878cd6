/*
 * Wraps the shared text field with a button that shows or hides what was typed.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import type { FieldValues } from "react-hook-form";
import { Pressable } from "react-native";
import { colors } from "@/ui/theme/colors";
import { TextField, type TextFieldProps } from "./TextField";

/** Keeps the password exactly as typed, white space included. */
export function PasswordField<Values extends FieldValues>(props: TextFieldProps<Values>) {
  // Each field has its own state and starts hidden, so revealing one leaves a second untouched.
  const [hidden, setHidden] = useState(true);
  // Label and icon tell what a press will do, not the present state.
  const eye = (
    <Pressable
      role="button"
      aria-label={hidden ? "Mostrar contraseña" : "Ocultar contraseña"}
      hitSlop={12}
      onPress={() => setHidden(!hidden)}
    >
      <Ionicons name={hidden ? "eye-outline" : "eye-off-outline"} size={20} color={colors.textMuted} />
    </Pressable>
  );
  // A passed `autoComplete` replaces the preset, but a passed `rightIcon` would remove the toggle.
  return (
    <TextField
      autoComplete="current-password"
      autoCapitalize="none"
      secureTextEntry={hidden}
      rightIcon={eye}
      {...props}
    />
  );
}
