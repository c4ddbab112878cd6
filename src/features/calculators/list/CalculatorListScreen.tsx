/*
 * Lists the calculators, narrowed by a search text and a specialty chip. Those two are the only
 * state: the list on show is worked out from both at every redraw and never stored, so it cannot
 * fall out of step with them. A press on a card opens the detail page.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { FlatList, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from "react-native";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { fonts } from "@/ui/theme/fonts";
import { calculatorList } from "../definitions/catalogue";
import type { CalculatorDefinition } from "../engine/model";
import { chosenFrame, framed, palette } from "../palette";
import { CalculatorCard } from "./CalculatorCard";
import { type CategoryId, calculatorCategories, filterCalculators } from "./filterCalculators";

export function CalculatorListScreen() {
  const navigate = useNavigate();
  const [search, setSearch] = useState("");
  // "all" is a category of the filter but not a specialty, so no calculator carries it.
  const [category, setCategory] = useState<CategoryId>("all");

  // Route params should stay small and plain, so only the id and the name travel, not the
  // definition itself.
  function openCalculator({ id, name }: CalculatorDefinition) {
    navigate.open({ pathname: "/(tabs)/categories/calculator-detail", params: { calculatorId: id, title: name } });
  }

  // Search and chip apply together, and clearing the text leaves the chosen specialty in place.
  // initialNumToRender covers the whole catalogue, so the cards come in one pass and not in the
  // default first batch of ten. keyboardShouldPersistTaps lets the first tap on a card open it
  // while the keyboard is up; otherwise that tap would only close the keyboard.
  return (
    <View style={styles.screen}>
      <View style={styles.search}>
        <Ionicons name="search" size={18} color={palette.muted} />
        <TextInput
          aria-label="Buscar calculadora"
          placeholder="Buscar calculadora..."
          placeholderTextColor={palette.muted}
          returnKeyType="search"
          value={search}
          onChangeText={setSearch}
          style={styles.searchText}
        />
        {search !== "" && (
          <Pressable role="button" aria-label="Borrar búsqueda" hitSlop={10} onPress={() => setSearch("")}>
            <Ionicons name="close-circle" size={18} color={palette.muted} />
          </Pressable>
        )}
      </View>
      <SpecialtyChips selected={category} onSelect={setCategory} />
      <FlatList
        data={filterCalculators(category, search)}
        initialNumToRender={calculatorList.length}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CalculatorCard calculator={item} onPress={() => openCalculator(item)} />}
        ListEmptyComponent={<Text style={styles.empty}>No se encontraron calculadoras</Text>}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.cards}
      />
    </View>
  );
}

/**
 * A row of chips of which one is selected. The choice belongs to the screen, which passes it in
 * and is told of a press, so the chips and the list below share one value.
 */
function SpecialtyChips({ selected, onSelect }: { selected: CategoryId; onSelect: (id: CategoryId) => void }) {
  // The radiogroup role sits on an outer view, so that it groups the chips whatever the scroll
  // view reports about itself. Like the list, the row accepts taps while the search keyboard is
  // open.
  return (
    <View role="radiogroup" aria-label="Especialidad">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.chips}
      >
        {calculatorCategories.map(({ id, label }) => (
          <Pressable
            key={id}
            role="radio"
            aria-label={label}
            aria-checked={id === selected}
            onPress={() => {
              haptic("light");
              // Pressing the selected chip sends the same id again, which leaves the state as it
              // was. The way back to the full list is the chip for "all", not a second press.
              onSelect(id);
            }}
            style={[styles.chip, id === selected && chosenFrame]}
          >
            <Text style={[styles.chipText, id === selected && styles.chosenText]}>{label}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The list's bottom padding adds the tab bar's height, so that the last card can be scrolled clear
 * of it. In chip, the radius comes after the framed spread and so replaces any that it sets.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.background },
  search: {
    ...framed,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginHorizontal: 16,
    marginTop: 8,
    paddingHorizontal: 12,
  },
  searchText: { flex: 1, height: 44, color: "white", fontSize: 15 },
  chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  chip: { ...framed, borderRadius: 18, paddingHorizontal: 14, paddingVertical: 8 },
  chipText: { color: palette.muted, fontFamily: fonts.medium, fontSize: 13 },
  chosenText: { color: palette.accent },
  cards: { gap: 10, paddingHorizontal: 16, paddingBottom: TAB_BAR_HEIGHT + 20 },
  empty: { marginTop: 48, color: palette.muted, fontSize: 15, textAlign: "center" },
});
