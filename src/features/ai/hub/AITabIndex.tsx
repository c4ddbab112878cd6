import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { aiColors } from "../look";
import { useNotebooks } from "../notebooks/NotebookContext";
import { NotebookSelectorScreen } from "../selector/NotebookSelectorScreen";
import { TalyxHubScreen } from "./TalyxHubScreen";

export function AITabIndex() {
  const { isLoading, activeNotebookId } = useNotebooks();
  // Someone who went back to the selector stays there, whichever notebook becomes active, until they open one.
  const [wentBack, setWentBack] = useState(false);
  if (wentBack && !isLoading && !activeNotebookId) setWentBack(false);

  if (isLoading) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator size="large" color={aiColors.accent} aria-label="Cargando cuadernos" />
      </View>
    );
  }
  if (activeNotebookId && !wentBack) return <TalyxHubScreen onBackToSelector={() => setWentBack(true)} />;
  return <NotebookSelectorScreen onNotebookSelected={() => setWentBack(false)} />;
}

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: "center", justifyContent: "center" } });
