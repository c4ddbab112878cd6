/*
 * Lays out the studio pane: tabs and source notices on top, an error if there is one, the content
 * of the active tab, and the generate button. The studio context holds the tab, the running job
 * and the error, while this component keeps the state of the options sheet. Podcasts start
 * straight from the button. Flashcards and infographics go through the sheet first, and start when
 * it is confirmed.
 */
import { use, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import Animated, { FadeInUp } from "react-native-reanimated";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { isChosen } from "../sources/state/sourceRules";
import { TalyxDocumentTextContext, useTalyxDocuments } from "../sources/state/TalyxDocumentsContext";
import { TalyxDismissibleError } from "../TalyxDismissibleError";
import { GenerateButton } from "./GenerateButton";
import { DEFAULT_CHOICES } from "./options";
import { StudioContent } from "./StudioContent";
import { SourceBanner, StayOpenWarning } from "./StudioNotices";
import { StudioTabBar } from "./StudioTabBar";
import { GenerationOptionsModal } from "./sheet/GenerationOptionsModal";
import { useTalyxStudio } from "./state/TalyxStudioContext";
import { TABS } from "./tabs";

export function TalyxStudioScreen() {
  const { generating, error, activeStudioTab: tab, ...studio } = useTalyxStudio();
  const sources = useTalyxDocuments();
  const sourceText = use(TalyxDocumentTextContext);
  const [showsOptions, setShowsOptions] = useState(false);
  // Kept here rather than in the sheet, so the choices survive closing it and are shared by both
  // tabs that use it.
  const [choices, setChoices] = useState(DEFAULT_CHOICES);

  // A source counts only if it is both ready and chosen. An empty result disables the generate
  // button.
  const sourceNames = sources.readyDocuments.filter(({ id }) => isChosen(sources, id)).map(({ name }) => name);
  const busyLabel = generating === "podcast" ? "Generando podcast..." : "Generando... no cierres la app";

  // Starts a podcast at once, since it has no options. For the other tabs it only opens the sheet,
  // and handleConfirm does the rest.
  function handleGenerate() {
    if (tab === "podcasts") void studio.createPodcast(sourceText);
    else setShowsOptions(true);
  }

  function handleConfirm() {
    // What remains in look is template, aspectRatio and colorScheme. A key added to the choices
    // would also land there, and so reach createInfographic, unless it is taken out here.
    const { count, difficulty, ...look } = choices;
    setShowsOptions(false);
    // Podcasts never open the sheet, so the other branch means infographics.
    if (tab === "flashcards") void studio.createFlashcards(sourceText, { count, difficulty });
    else void studio.createInfographic(sourceText, look);
  }

  return (
    <View style={styles.pane}>
      <ScrollView alwaysBounceVertical={false} style={styles.top} contentContainerStyle={styles.header}>
        <StudioTabBar activeTab={tab} onTabChange={studio.setActiveStudioTab} />
        <SourceBanner names={sourceNames} />
        {generating && <StayOpenWarning />}
      </ScrollView>
      {error !== null && (
        <Animated.View entering={FadeInUp.duration(220)} style={styles.error}>
          <TalyxDismissibleError message={error} onClose={studio.clearError} textStyle={styles.centred} />
        </Animated.View>
      )}
      <View style={styles.content}>
        <StudioContent sourceNames={sourceNames} />
      </View>
      <View style={styles.footer}>
        <GenerateButton
          label={generating ? busyLabel : TABS[tab].action}
          isBusy={generating !== null}
          disabled={generating !== null || sourceNames.length === 0}
          onPress={handleGenerate}
        />
      </View>
      <GenerationOptionsModal
        visible={showsOptions}
        tab={tab}
        choices={choices}
        onChoose={(choice) => setChoices((current) => ({ ...current, ...choice }))}
        onClose={() => setShowsOptions(false)}
        onConfirm={handleConfirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { flex: 1, paddingBottom: TAB_BAR_HEIGHT + 8 },
  top: { flexGrow: 0 },
  header: { gap: 10, paddingHorizontal: 16, paddingVertical: 6 },
  error: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 6 },
  centred: { textAlign: "center" },
  // With large text on a small phone the sources above scroll, and leave room for what went wrong and this much.
  content: { flex: 1, minHeight: 160 },
  footer: { paddingHorizontal: 16, paddingTop: 6 },
});
