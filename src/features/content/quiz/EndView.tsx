/*
 * Shows the score of a finished quiz with a colour, phrase and picture chosen by its percentage.
 * Once shown, it also marks the user's progress record as finished, if there is one.
 */
import congrats from "@assets/images/cases/congrats.png";
import medium from "@assets/images/cases/medium.png";
import wrong from "@assets/images/cases/wrong.png";
import { Image } from "expo-image";
import { useEffect } from "react";
import { ScrollView, StyleSheet, Text } from "react-native";
import { keepProgress, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { resultBand } from "./quizRules";

/**
 * Keyed by the values that `resultBand` returns, so a new band needs an entry here too.
 */
const BANDS = {
  wrong: { colorView: "#FF6347", phrase: "Sigue estudiando", image: wrong },
  medium: { colorView: "rgb(254,190,13)", phrase: "Sigue así", image: medium },
  congrats: { colorView: colors.aqua, phrase: "Felicidades", image: congrats },
};

type Props = {
  name: string;
  rightAnswers: number;
  questionsLength: number;
  /**
   * Null when no record is kept for this user, or while it is still being read.
   */
  viewedProduct: ViewedProduct | null;
  onHome: () => void;
};

export function EndView({ name, rightAnswers, questionsLength, viewedProduct, onHome }: Props) {
  // 7 of 10 is 70% and gives "congrats", 2 of 5 is 40% and gives "medium", and 3 of 8 is 37.5% and
  // gives "wrong".
  const { colorView, phrase, image } = BANDS[resultBand(rightAnswers, questionsLength)];

  // Runs again when the record changes, so one that arrives after the result is already on screen
  // is still marked.
  useEffect(() => {
    // A record that is already finished is not written again, and a quiz without cases, which
    // lands here at once, does not count as finished.
    if (!viewedProduct || viewedProduct.finished || questionsLength === 0) return;
    keepProgress({ id: viewedProduct.id, finished: true });
  }, [viewedProduct, questionsLength]);

  return (
    <ScrollView style={{ backgroundColor: colorView }} contentContainerStyle={styles.content}>
      <Image source={image} style={styles.image} />
      <Text role="heading" style={styles.greeting}>{`¡${phrase}, ${name || "Doctor"}!`}</Text>
      <Text style={styles.lead}>Este fue tu resultado: </Text>
      <Text style={[styles.greeting, styles.score]}>{` ${rightAnswers} de ${questionsLength} `}</Text>
      <OzmiButton text="Regresar a Inicio" color={colors.black} letterColor={colors.white} onPress={onHome} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 16, padding: 32 },
  image: { width: 200, height: 200 },
  greeting: { fontFamily: fonts.bold, fontSize: 26, textAlign: "center", color: colors.black },
  lead: { fontFamily: fonts.medium, fontSize: 17, color: colors.black },
  score: {
    overflow: "hidden",
    marginBottom: 12,
    paddingHorizontal: 28,
    paddingVertical: 14,
    borderRadius: 16,
    fontSize: 32,
    backgroundColor: colors.white,
  },
});
