import { useEffect, useEffectEvent, useRef, useState } from "react";
import { ScrollView, StyleSheet, Text, TextInput, View } from "react-native";
import type { NoteContent } from "@/backend/notes/noteContent";
import { onBackground } from "@/platform/appState";
import { colors } from "@/ui/theme/colors";
import { noteStyles } from "./noteStyles";

type Ideas = NoteContent["keyIdeas"];

type Props = {
  ideas: Ideas;
  /** Typed but not added yet. */
  newIdea: string;
  setNewIdea: (text: string) => void;
  onChange: (ideas: Ideas) => void;
  onFocus: () => void;
  /** Also after an idea was added. */
  onLeave: () => void;
};

export function KeyIdeas({ ideas, newIdea, setNewIdea, onChange, onFocus, onLeave }: Props) {
  const list = useRef<ScrollView>(null);
  const newIdeaInput = useRef<TextInput>(null);
  // Rows keep their identity when one above them goes, so that the focus stays on the idea that was tapped.
  const [goneKeys, setGoneKeys] = useState<number[]>([]);
  const keys = Array.from({ length: ideas.length + goneKeys.length }, (_, key) => key).filter(
    (key) => !goneKeys.includes(key),
  );

  function removeEmptied() {
    if (ideas.every(({ value }) => value !== "")) return;
    setGoneKeys([...goneKeys, ...keys.filter((_, index) => ideas[index]?.value === "")]);
    onChange(ideas.filter(({ value }) => value !== ""));
  }

  // A phone leaves the cursor in its row while another app is in front: it must not come back in the next idea.
  const putAway = useEffectEvent(removeEmptied);
  useEffect(() => onBackground(() => putAway()), []);

  function leave() {
    removeEmptied();
    onLeave();
  }

  function add(text: string) {
    if (text !== "") onChange([...ideas, { value: text }]);
    setNewIdea("");
    onLeave();
  }

  return (
    <View style={noteStyles.section}>
      <Text style={noteStyles.heading}>Ideas principales</Text>
      <ScrollView
        ref={list}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
        style={styles.list}
      >
        {ideas.map(({ value }, index) => (
          <View key={keys[index]} style={styles.idea}>
            <View style={styles.bullet} />
            <TextInput
              {...keepsFocusOnSubmit}
              aria-label={`Idea principal ${index + 1}`}
              value={value}
              onChangeText={(text) => onChange(ideas.map((idea, other) => (other === index ? { value: text } : idea)))}
              onFocus={onFocus}
              onBlur={leave}
              onSubmitEditing={() => newIdeaInput.current?.focus()}
              returnKeyType="next"
              style={[noteStyles.text, styles.ideaText]}
            />
          </View>
        ))}
      </ScrollView>
      <TextInput
        {...keepsFocusOnSubmit}
        ref={newIdeaInput}
        aria-label="Nueva idea principal"
        placeholder="Agregar nueva palabra clave..."
        placeholderTextColor={colors.grey}
        value={newIdea}
        onChangeText={setNewIdea}
        // A phone corrects the last word as Return is pressed, and the correction is not drawn yet.
        onSubmitEditing={({ nativeEvent }) => add(nativeEvent.text)}
        returnKeyType="done"
        style={[noteStyles.text, noteStyles.field]}
      />
    </View>
  );
}

/** Phones read the first, browsers the second. */
const keepsFocusOnSubmit = { submitBehavior: "submit", blurOnSubmit: false } as const;

const styles = StyleSheet.create({
  list: { maxHeight: 150, flexGrow: 0 },
  idea: { flexDirection: "row", alignItems: "center", gap: 10, paddingLeft: 6 },
  bullet: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.black },
  ideaText: { flex: 1, paddingVertical: 7 },
});
