/*
 * Draws a module as a square gradient card, its number above a dark band with the title, and
 * leaves the press to the caller.
 */
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { RIGHTWARDS, rimGradient } from "../look";

type Props = { title: string | null; number: string; actionButton: () => void };

export function SquareRoundCard({ title, number, actionButton }: Props) {
  // An empty title falls back to the number just as null does.
  return (
    <Pressable role="button" aria-label={title || `Módulo ${number}`} onPress={actionButton}>
      <LinearGradient colors={rimGradient} {...RIGHTWARDS} style={styles.card}>
        <Text style={styles.number}>{number}</Text>
        <View style={styles.band}>
          <Text numberOfLines={4} style={styles.title}>
            {title}
          </Text>
        </View>
      </LinearGradient>
    </Pressable>
  );
}

/**
 * Four title lines of 19 and 28 of padding make 104, within the band's 122. The heights are
 * minimums, so enlarged system text can stretch the card.
 */
const styles = StyleSheet.create({
  card: { width: 175, minHeight: 175, justifyContent: "space-between", overflow: "hidden", borderRadius: 20 },
  number: { ...textStyles.title, marginTop: 11, marginLeft: 14, fontSize: 24 },
  band: { minHeight: 122, justifyContent: "center", padding: 14, backgroundColor: "rgba(20,20,20,0.92)" },
  title: { ...textStyles.strong, fontSize: 14, lineHeight: 19, textTransform: "uppercase" },
});
