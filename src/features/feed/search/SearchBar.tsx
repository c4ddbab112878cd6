/*
 * Holds the search field, with its back button and clear button, and sends the words to the
 * surrounding search. Typing changes only the local draft; submitting or clearing passes through
 * search, which updates the field, the shared query and the parent together. It must sit below an
 * InstantSearch provider, since useSearchBox reads from it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { useSearchBox } from "react-instantsearch-core";
import { Pressable, StyleSheet, TextInput, View } from "react-native";
import { BackButton } from "@/navigation/BackButton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

/** Searches when the text is submitted or cleared, never while it is typed. */
export function SearchBar({ onSearch }: { onSearch: (query: string) => void }) {
  const { query, refine } = useSearchBox();
  // The shared query only seeds the draft. Later changes to it from elsewhere do not reach the
  // field.
  const [text, setText] = useState(query);

  // Setting the text matters when clearing, where the words differ from the draft; on submit they
  // are already equal. The parent needs its own copy of the words because useHitList compares it
  // with the last answered query when retrying.
  function search(words: string) {
    setText(words);
    refine(words);
    onSearch(words);
  }

  return (
    <View style={styles.row}>
      <BackButton />
      <View style={styles.box}>
        <Ionicons name="search" size={16} color={colors.grey} />
        <TextInput
          autoFocus
          aria-label="Buscar en el catálogo"
          placeholder="Buscar por título, autor o tema..."
          placeholderTextColor={colors.grey}
          selectionColor={colors.mint}
          returnKeyType="search"
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => search(text)}
          style={styles.text}
        />
        {text !== "" && (
          <Pressable role="button" aria-label="Borrar búsqueda" hitSlop={6} onPress={() => search("")}>
            <Ionicons name="close-circle" size={18} color={colors.grey} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * In a browser, minWidth 0 lets the input shrink below its natural width, so the clear button
 * stays inside the box.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 6, paddingLeft: 8, paddingRight: 16, paddingVertical: 10 },
  box: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: colors.raised,
  },
  text: {
    flex: 1,
    minWidth: 0,
    height: 42,
    color: colors.white,
    fontFamily: fonts.light,
    fontSize: 14,
  },
});
