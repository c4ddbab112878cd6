/*
 * Fills the screen with a logo and a line that types and erases words in an endless loop. The
 * whole animation is laid out once, as a flat list of frames, when the module loads. Typewriter
 * keeps only an index into that list and moves on after each frame's stay.
 */
import logo from "@assets/images/logos/mark.png";
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

const WORDS = ["Cursos ", "Cirugías ", "Pláticas médicas ", "Artículos ", "Casos clínicos "];
const TYPING_PACE = 80;
const ERASING_PACE = 60;
const READING_PAUSE = 600;

/** Every state of the line, with how long it stays. */
const FRAMES = WORDS.flatMap((word) => {
  // "Cursos " has seven characters with its space, so this gives seven beginnings, from the empty
  // text to "Cursos". The way back leaves out the empty one, because the next word starts with it:
  // 7 + 1 + 6 = 14 frames.
  const beginnings = Array.from(word, (_, length) => word.slice(0, length));
  return [
    ...beginnings.map((text) => ({ text, stay: TYPING_PACE })),
    { text: word, stay: READING_PAUSE },
    ...beginnings
      .slice(1)
      .reverse()
      .map((text) => ({ text, stay: ERASING_PACE })),
  ];
});

function Typewriter({ color }: { color: string }) {
  const [index, setIndex] = useState(0);
  useEffect(() => {
    // Each new index sets one timer for the next step, and the remainder leads from the last frame
    // back to the first.
    const timer = setTimeout(() => setIndex((index + 1) % FRAMES.length), FRAMES[index]?.stay);
    return () => clearTimeout(timer);
  }, [index]);
  // The leading space keeps the line's height while the word is empty.
  return <Text style={[styles.word, { color }]}> {FRAMES[index]?.text}</Text>;
}

export function OzmiLoadingView({ darkMode = true }: { darkMode?: boolean }) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Cargando"
      style={[styles.screen, { backgroundColor: darkMode ? colors.ink : colors.white }]}
    >
      <Image source={logo} style={styles.logo} />
      <Typewriter color={darkMode ? colors.white : colors.black} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", gap: 20 },
  logo: { width: 84, height: 84 },
  word: { fontFamily: fonts.light, fontSize: 20 },
});
