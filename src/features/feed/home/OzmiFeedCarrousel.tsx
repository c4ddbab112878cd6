/*
 * Shows one type of catalog content as a titled strip of cards that scrolls sideways, with a
 * header that opens the whole catalog of that type. The parent owns the collection and its loading
 * flag; from these the strip chooses between nothing at all, a row of skeletons and a recycled
 * list. The list hands its entries to a small item component, which picks the card by looking at
 * the fields an entry carries, not at the strip's type.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { FlashList } from "@shopify/flash-list";
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { Interactions } from "@/features/actions/Interactions";
import { type CatalogType, catalogRoute } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { CARD_RADIUS, FeedCard } from "@/ui/cards/FeedCard";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { PodcastCard } from "../catalog/PodcastCard";
import { CATALOG_TITLES, widthClass } from "../catalogTypes";
import { PlaylistFeedCard } from "../playlists/PlaylistFeedCard";
import type { FeedCollection, FeedItems } from "../state/feedState";

/**
 * Articles are left out, so a caller can't ask for a strip of them and the type checker reports
 * it.
 */
export type CarouselType = Exclude<CatalogType, "all_articles">;
type Item = FeedItems[CarouselType];

/**
 * Shared by the real cells and the skeletons, so the strip keeps its height when loaded cards
 * replace the placeholders.
 */
const CELL = { width: 200, height: 280 };

type Props = {
  type: CarouselType;
  product: FeedCollection<Item>;
  /** Inside the surgery preview's white panel, which brings its own spacing. */
  isQx?: boolean;
  /**
   * Cuts the work of the strip: 3 skeletons instead of 5, at most 8 entries, and a draw distance
   * of 160 instead of 300. A collection of 20 entries then shows its first 8, and the header still
   * leads to the rest.
   */
  lowPowerMode?: boolean;
};

export function OzmiFeedCarrousel({ type, product, isQx = false, lowPowerMode = false }: Props) {
  const navigate = useNavigate();
  // An empty collection hides the whole strip, header included, but not while it loads, when a
  // total of 0 may still change. The return has to stay below the hook, which must run on every
  // render.
  if (product.total === 0 && !product.loading) return null;
  const title = CATALOG_TITLES[type];
  const isPlaylists = type === "playlists";
  // Used for skeletons and list alike, so the first card doesn't shift sideways once loading ends.
  const inset = { paddingLeft: isQx ? 0 : 20, paddingRight: 8 };
  const faint = isPlaylists ? colors.ink : colors.textMuted;

  // Playlists get a white panel of their own, other strips a vertical margin, and a strip inside
  // the surgery preview neither.
  return (
    <View role="region" aria-label={title} style={isPlaylists ? styles.playlists : !isQx && styles.section}>
      <Pressable
        role="link"
        aria-label={`Ver todo: ${title}`}
        onPress={() => navigate.open(catalogRoute(type))}
        style={({ pressed }) => [styles.header, isQx && styles.qxHeader, pressed && styles.pressed]}
      >
        <Text style={[textStyles.heading, styles.title, isPlaylists && styles.dark]}>{title}</Text>
        <Text style={[styles.more, { color: faint }]}>Ver todo</Text>
        <Ionicons name="chevron-forward" size={14} color={faint} />
      </Pressable>
      {isPlaylists && (
        <Text style={styles.blurb}>
          Agrupa contenidos de valor sobre un tema en un mismo lugar. Descubre playlists de otros usuarios y comparte
          las tuyas.
        </Text>
      )}
      {product.loading ? (
        <View style={[styles.placeholders, inset]}>
          {Array.from({ length: lowPowerMode ? 3 : 5 }, (_, index) => (
            <Skeleton
              key={index}
              {...(isPlaylists ? { width: 130, height: 130, radius: 10 } : { ...CELL, radius: CARD_RADIUS })}
              color={isPlaylists || isQx ? colors.mist : undefined}
            />
          ))}
        </View>
      ) : (
        <FlashList
          horizontal
          data={lowPowerMode ? product.data.slice(0, 8) : product.data}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <CarouselItem item={item} lowPowerMode={lowPowerMode} />}
          drawDistance={lowPowerMode ? 160 : 300}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={inset}
        />
      )}
    </View>
  );
}

function CarouselItem({ item, lowPowerMode }: { item: Item; lowPowerMode: boolean }) {
  const { width } = useWindowDimensions();
  // The field checks narrow the union type: playlists leave here, podcasts are told apart below by
  // their release date, and what remains goes to the general card.
  if ("thumbnails" in item) {
    // The 10 added to the window width equals the right margin of the cell, so the gap is counted
    // before the width is divided: a window of 390 gives 400 divided by its width class.
    return (
      <View style={styles.playlistCell}>
        <PlaylistFeedCard item={item} width={(width + 10) / widthClass(width)} lowPowerMode={lowPowerMode} />
      </View>
    );
  }
  return (
    <View style={styles.cell}>
      {"release_date" in item ? (
        <PodcastCard element={item} />
      ) : (
        <FeedCard
          element={item}
          lowPowerMode={lowPowerMode}
          actions={<Interactions product={item} share readOnly isFeed />}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginVertical: 20 },
  playlists: {
    minHeight: 240,
    marginHorizontal: 20,
    marginTop: 20,
    marginBottom: 40,
    paddingTop: 18,
    borderRadius: 20,
    overflow: "hidden",
    backgroundColor: colors.white,
  },
  header: { flexDirection: "row", alignItems: "center", gap: 2, paddingHorizontal: 20, paddingBottom: 14 },
  qxHeader: { paddingBottom: 0 },
  pressed: { opacity: 0.6 },
  title: { flex: 1 },
  dark: { color: colors.ink },
  more: { fontFamily: fonts.light, fontSize: 13 },
  blurb: {
    marginTop: -6,
    paddingHorizontal: 20,
    paddingBottom: 14,
    color: colors.raised,
    fontSize: 12,
    lineHeight: 17,
  },
  placeholders: { flexDirection: "row", gap: 12, overflow: "hidden" },
  cell: { ...CELL, marginRight: 12 },
  playlistCell: { marginRight: 10 },
});
