/*
 * Puts the search bar above an endless list of hits and, when given a playlist, lets each row add
 * its hit to it. A submitted query goes from the bar to the shared search, and to this screen,
 * which scrolls the list to the top and hands the query to the hits for retries. The hits fade in
 * whenever the set on show changes.
 */
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type Ref, useEffect, useRef, useState } from "react";
import { Keyboard, StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from "react-native-reanimated";
import { SafeAreaView } from "react-native-safe-area-context";
import { colors } from "@/ui/theme/colors";
import { CatalogSearch, type SearchHit, useHitList } from "./CatalogSearch";
import { createPlaylistAdder, type PlaylistAdder } from "./playlistAdder";
import { SearchBar } from "./SearchBar";
import { SearchRow } from "./SearchRow";

/** With `playlist`, the JSON text of a playlist, every hit can be added to it. */
export function SearchScreen({ playlist }: { playlist?: string }) {
  const list = useRef<FlashListRef<SearchHit>>(null);
  // Created once per mount, because the adder counts the playlist's entries as it goes and a new
  // one would start from the old count. A later change of the playlist prop is not picked up.
  const [add] = useState(() => (playlist ? createPlaylistAdder(playlist) : undefined));
  const [query, setQuery] = useState("");

  function onSearch(words: string) {
    setQuery(words);
    // Without this, the new results would appear at the offset where the old ones were left.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  return (
    <SafeAreaView edges={["top"]} style={styles.screen}>
      <CatalogSearch filters={`status:1 ${add ? "AND NOT type:Playlist" : ""}`} hitsPerPage={50}>
        <SearchBar onSearch={onSearch} />
        <InfiniteHits ref={list} query={query} add={add} />
      </CatalogSearch>
    </SafeAreaView>
  );
}

type HitsProps = { ref: Ref<FlashListRef<SearchHit>>; query: string; add?: PlaylistAdder };

function InfiniteHits({ ref, query, add }: HitsProps) {
  const hits = useHitList(query);
  // A text of all the ids in order, so the effect below compares content: a render with the same
  // hits does not fade, while a new order or an appended page does.
  const shown = hits.data.map(hits.keyExtractor).join();
  const opacity = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // Drops to transparent at once, then fades in over 100 ms. It also runs on mount, when opacity
  // is still 0, so even an empty list and its message become visible.
  useEffect(() => {
    opacity.set(withSequence(withTiming(0, { duration: 0 }), withTiming(1, { duration: 100 })));
  }, [shown, opacity]);

  return (
    <Animated.View style={[styles.screen, fading]}>
      <FlashList
        {...hits}
        ref={ref}
        renderItem={({ item }) => <SearchRow key={item.objectID} item={item} add={add} />}
        keyboardShouldPersistTaps="handled"
        // A browser would take any scroll for a drag, also the one that new results cause under a user who types.
        onScrollBeginDrag={Keyboard.dismiss}
        contentContainerStyle={styles.hits}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ink },
  hits: { paddingBottom: 32 },
});
