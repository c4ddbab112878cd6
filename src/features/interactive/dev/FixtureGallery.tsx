import { useState } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { getChapterTypeLabel } from "@/features/minigames/registry";
import { ignore } from "@/lib/errors";
import { useHardwareBack } from "@/navigation/useHardwareBack";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { ExitButton } from "../NoticePage";
import { ChapterStage } from "../player/ChapterStage";
import { ProgressHeader } from "../player/ProgressHeader";
import { type Fixture, miniGameDevFixtures, miniGameWebComponentInventory } from "./fixtures";

export function FixtureGallery() {
  const { top, bottom } = useSafeAreaInsets();
  const [tried, setTried] = useState<Fixture | null>(null);
  useHardwareBack();
  if (tried) return <Trial fixture={tried} onLeave={() => setTried(null)} />;

  return (
    <FlatList
      data={miniGameDevFixtures}
      keyExtractor={({ type }) => type}
      style={styles.screen}
      contentContainerStyle={[styles.list, { paddingTop: top + 20, paddingBottom: bottom + 20 }]}
      ListHeaderComponent={
        <View style={styles.header}>
          <ExitButton />
          <Text style={textStyles.title}>MiniGame Dev</Text>
        </View>
      }
      renderItem={({ item }) => (
        <Pressable role="button" onPress={() => setTried(item)} style={styles.row}>
          <Text style={textStyles.strong}>{item.type}</Text>
          <Text style={textStyles.caption}>
            {item.group} · {item.notes}
            {miniGameWebComponentInventory.includes(item.type) ? "" : " Not in the web edition."}
          </Text>
        </Pressable>
      )}
    />
  );
}

/** One chapter outside any run: nothing is counted, saved or sent. */
function Trial({ fixture: { type, settings }, onLeave }: { fixture: Fixture; onLeave: () => void }) {
  const { user } = useUser();
  return (
    <View style={styles.screen}>
      <ChapterStage
        productData={{ type, id: `dev-${type}`, productId: "dev" }}
        title={getChapterTypeLabel(type)}
        settings={settings}
        reviewMode={false}
        userData={user}
        viewedProduct={null}
        resolvedCertificateTemplate={null}
        onNextClick={onLeave}
        onAnswer={ignore}
        setChapterCustomData={ignore}
        completedChapter={async () => undefined}
        findRun={async () => null}
        fireAnalyticsEvent={async () => undefined}
      />
      <ProgressHeader
        progressPercent={0}
        points={0}
        reviewMode={false}
        onExit={onLeave}
        certificateAction={{ ready: false, downloading: false, download: ignore }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MINI_COLORS.ink },
  list: { gap: 8, paddingHorizontal: 20 },
  header: { alignItems: "center", gap: 14, marginBottom: 12 },
  row: { gap: 4, padding: 14, borderRadius: 14, backgroundColor: colors.hairline },
});
