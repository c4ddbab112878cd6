import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactElement } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { getProductIcon } from "@/ui/productIcon";
import { brandGradient, colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { entryTitle, kindOf } from "../playlistProductKinds";
import type { Entry } from "./usePlaylist";

type Props = {
  playlistData: Entry[];
  handlePress: (entry: Entry) => void;
  header: ReactElement;
  footer: ReactElement | null;
};

export function PlaylistProducts({ playlistData, handlePress, header, footer }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      data={playlistData}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <EntryRow entry={item} onPress={() => handlePress(item)} />}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 32 }]}
    />
  );
}

function EntryRow({ entry, onPress }: { entry: Entry; onPress: () => void }) {
  const { productType, link, label } = kindOf(entry.productType);
  const title = entryTitle(entry);
  // A lesson opens within its course.
  const opens = productType !== null && Boolean(link === "lesson" ? entry.lesson?.course : entry[link]);
  const picture = link === "lesson" ? undefined : entry[link]?.square_thumbnail?.url;

  return (
    <Pressable
      role="button"
      aria-label={`${title}, ${label}`}
      disabled={!opens}
      onPress={onPress}
      style={({ pressed }) => [styles.row, (pressed || !opens) && styles.dimmed]}
    >
      {picture ? (
        <Image source={picture} contentFit="cover" transition={500} style={styles.tile} />
      ) : (
        <LinearGradient colors={brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.tile}>
          {getProductIcon(productType, 32)}
        </LinearGradient>
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <View style={styles.chip}>
          <Text style={styles.kind}>{label}</Text>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { width: "100%", maxWidth: 640, alignSelf: "center", paddingHorizontal: 20, paddingTop: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 14, paddingVertical: 8 },
  dimmed: { opacity: 0.55 },
  tile: { width: 70, height: 70, alignItems: "center", justifyContent: "center", borderRadius: 10 },
  texts: { flex: 1, alignItems: "flex-start", gap: 6 },
  title: { ...textStyles.label, fontSize: 15, lineHeight: 20 },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderRadius: 10, borderColor: colors.grey },
  kind: { ...textStyles.caption, fontSize: 11 },
});
