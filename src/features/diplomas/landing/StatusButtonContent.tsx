import Feather from "@expo/vector-icons/Feather";
import { Pressable, StyleSheet, Text } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";
import { useMaster } from "../program/MasterContext";
import { statusContent } from "./statusButton";

/** The next step of the user's application. It fills the box that its host gives it. */
export function StatusButtonContent() {
  const navigate = useNavigate();
  const { programId, applicationStatus, statusLoading } = useMaster();
  if (statusLoading || !programId) return null;
  const { label, clock, color, route, params } = statusContent(applicationStatus);
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={!route}
      onPress={() =>
        route && navigate.open({ pathname: `/diploma/[id]/${route}`, params: { id: programId, ...params } })
      }
      style={({ pressed }) => [styles.button, { backgroundColor: color }, pressed && styles.pressed]}
    >
      {clock ? (
        <Feather name="clock" size={20} color={colors.black} />
      ) : (
        <Text maxFontSizeMultiplier={MEASURED} style={styles.label}>
          {label}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    padding: 10,
    borderRadius: 20,
    boxShadow: "0 2px 12px rgba(0,0,0,0.6)",
  },
  pressed: { opacity: 0.8 },
  label: {
    fontFamily: fonts.bold,
    fontSize: 10,
    letterSpacing: 0.4,
    color: colors.black,
    textAlign: "center",
    textTransform: "uppercase",
  },
});
