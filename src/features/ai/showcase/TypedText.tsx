/*
 * Types a text out one character at a time once a delay has passed, by growing a counter that
 * slices the string.
 */
import { useEffect, useState } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { aiColors } from "../look";

const CHARACTER_MS = 18;

export function TypedText({ text, delay, style }: { text: string; delay: number; style?: StyleProp<TextStyle> }) {
  const [count, setCount] = useState(0);

  useEffect(() => {
    let ticks: ReturnType<typeof setInterval> | undefined;
    const start = setTimeout(() => {
      let typed = 0;
      ticks = setInterval(() => {
        typed += 1;
        setCount(typed);
        if (typed >= text.length) clearInterval(ticks);
      }, CHARACTER_MS);
    }, delay);
    // Cleanup can run before or after the delay has started the interval, so both are cleared;
    // `ticks` may still be undefined, which clearInterval accepts.
    return () => {
      clearTimeout(start);
      clearInterval(ticks);
    };
  }, [text, delay]);

  return (
    <Text style={style}>
      {text.slice(0, count)}
      {count < text.length && <Text style={styles.cursor}>▌</Text>}
    </Text>
  );
}

const styles = StyleSheet.create({ cursor: { color: aiColors.accent } });
