/*
 * Shows the public playlists and the user's own as two pages side by side, each in a grid or a
 * list, with a button that opens the form for a new playlist. The page index is shared by the tabs
 * and the pager, so a tap and a swipe both end in setPage and keep the two in step. The layout
 * choice applies to both pages at once.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useNavigate } from "@/navigation/useNavigate";
import { Pager } from "@/ui/Pager";
import { PageFooter } from "@/ui/paging/PageFooter";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { widthClass } from "../catalogTypes";
import { EmptyList } from "../EmptyList";
import { PlaylistTabs, PlaylistTabsList } from "./IconSegments";
import { PlaylistFeedCard } from "./PlaylistFeedCard";
import { usePlaylistLists } from "./usePlaylistLists";

/**
 * Matched to the lists by position, so the order must stay that of usePlaylistLists and of the
 * segments in PlaylistTabs: public first, own second.
 */
const TEXTS = [
  { failure: "No pudimos cargar las playlists.", nothing: "Aún no hay playlists públicas." },
  { failure: "No pudimos cargar tus playlists.", nothing: "Aún no tienes playlists." },
];

export function PlaylistFeed() {
  const navigate = useNavigate();
  const lists = usePlaylistLists();
  const [page, setPage] = useState(0);
  const [layout, setLayout] = useState(0);
  const { width } = useWindowDimensions();
  const margin = 35 / widthClass(width);
  const isList = layout === 1;

  // The layout is part of each list's key, so switching it mounts a new list with its own column
  // count instead of changing numColumns on a live one; the scroll position starts over. In the
  // grid, odd indexes (1, 3, 5) fall in the second column and are pushed to its right edge. A
  // failure with no items is left to EmptyList, and the footer reports one only below items that
  // are already there, so it is not shown twice.
  return (
    <View style={styles.fill}>
      <View style={[styles.header, { marginHorizontal: margin }]}>
        <PlaylistTabs index={page} setIndex={setPage} />
        <PlaylistTabsList index={layout} setIndex={setLayout} />
      </View>
      <Pager index={page} onIndexChange={setPage} style={styles.fill}>
        {lists.map(({ items, loading, failed, loadingMore, loadMore, retry }, position) => (
          <FlashList
            key={`${position}-${layout}`}
            data={items}
            numColumns={isList ? 1 : 2}
            keyExtractor={({ id }) => id}
            renderItem={({ item, index }) => (
              <View style={!isList && index % 2 === 1 && styles.rightColumn}>
                <PlaylistFeedCard item={item} width={width} isList={isList} />
              </View>
            )}
            onEndReached={loadMore}
            ListEmptyComponent={<EmptyList {...TEXTS[position]} loading={loading} failed={failed} onRetry={retry} />}
            ListFooterComponent={
              <PageFooter loading={loadingMore} failed={failed && items.length > 0} onRetry={retry} />
            }
            maintainVisibleContentPosition={{ disabled: true }}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingHorizontal: margin, paddingTop: 20, paddingBottom: TAB_BAR_HEIGHT + 80 }}
          />
        ))}
      </Pager>
      <FloatingButton onPress={() => navigate.open("/playlist-form")} />
    </View>
  );
}

/**
 * The button spans from 20 to 76 above the tab bar height. The lists end with a padding of 80
 * above it, so the last row can scroll clear of the button.
 */
function FloatingButton({ onPress }: { onPress: () => void }) {
  return (
    <ScalePressable aria-label="Nueva playlist" onPress={onPress} style={styles.floating}>
      <Ionicons name="add" size={24} color={colors.black} />
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: "row",
    justifyContent: "space-between",
    paddingVertical: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.white,
  },
  rightColumn: { alignItems: "flex-end" },
  floating: {
    position: "absolute",
    right: 10,
    bottom: TAB_BAR_HEIGHT + 20,
    width: 56,
    height: 56,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 28,
    backgroundColor: colors.mint,
    boxShadow: "0 6px 16px rgba(0,0,0,0.5)",
  },
});
