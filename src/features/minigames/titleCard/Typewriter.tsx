import { useEffect, useEffectEvent, useState } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";

/** In milliseconds: the wait for the first character, and the bounds of the wait for each further one. */
export type Pace = { first: number; shortest: number; longest: number };

type Props = {
  text: string;
  pace: Pace;
  /** A text that is waiting shows nothing, but already takes its room. */
  stage: "waiting" | "typing" | "typed";
  /** With the number of characters typed so far. */
  onCharacter: (count: number) => void;
  onEnd: () => void;
  role?: "heading";
  style: StyleProp<TextStyle>;
};

/** What is still to come is laid out unseen, so no word jumps to the next line while it is being typed. */
export function Typewriter({ text, pace, stage, onCharacter, onEnd, role, style }: Props) {
  const characters = [...text];
  const [count, setCount] = useState(0);
  const typeNext = useEffectEvent(() => {
    setCount(count + 1);
    onCharacter(count + 1);
    if (count + 1 >= characters.length) onEnd();
  });

  useEffect(() => {
    if (stage !== "typing") return;
    const delay = count === 0 ? pace.first : pace.shortest + Math.random() * (pace.longest - pace.shortest);
    const timer = setTimeout(() => typeNext(), delay);
    return () => clearTimeout(timer);
  }, [stage, count, pace]);

  const shown = stage === "typed" ? characters.length : count;
  return (
    <Text role={role} style={style}>
      {characters.slice(0, shown).join("")}
      {shown < characters.length && <Text style={styles.unseen}>{characters.slice(shown).join("")}</Text>}
    </Text>
  );
}

const styles = StyleSheet.create({
  // Android reads a transparent colour as none, and would draw the text in its parent's.
  unseen: { opacity: 0 },
});
