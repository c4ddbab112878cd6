/*
 * Lays a black page over its parent with a message and the ways out of it. Continuing is offered
 * in every case, so missing media cannot trap the user; the retry button appears only when the
 * caller passes `onRetry`.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { ContinueBar } from "./ContinueBar";
import { PrimaryButton } from "./PrimaryButton";

type Props = { message: string; onContinue: () => void; onRetry?: () => void };

/** Covers a chapter whose video or picture cannot be had, which would block the game. */
export function Unavailable({ message, onContinue, onRetry }: Props) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.page]}>
      <Text style={styles.message}>{message}</Text>
      {onRetry && <PrimaryButton label="Reintentar" tone="light" onPress={onRetry} style={styles.retry} />}
      <ContinueBar centered onContinue={onContinue} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.black, justifyContent: "center", gap: 24, padding: 24 },
  message: { fontSize: 17, fontWeight: "600", textAlign: "center", color: colors.white },
  retry: { alignSelf: "center", minWidth: 150, borderRadius: 26 },
});
