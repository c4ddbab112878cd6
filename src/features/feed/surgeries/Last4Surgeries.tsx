/*
 * Lists the first surgeries of a collection as cards, each with a still, a badge, the texts and a
 * button that opens it. The order is that of the collection: nothing is sorted here. While it
 * loads, as many placeholder cards take their place.
 */
import { StyleSheet, Text, View } from "react-native";
import { Skeleton } from "@/ui/loading/Skeleton";
import { TeachersComponent } from "@/ui/teachers/TeachersComponent";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { FeedCollections } from "../state/feedState";
import { NewSurgeryBadge, OpenSurgeryButton, SurgeryStill } from "./SurgeryStill";

/**
 * `limit` is an upper bound: with 4, a collection of three gives three cards, and an empty one
 * gives a block without cards.
 */
export function Last4Surgeries({ products, limit = 4 }: { products: FeedCollections["surgeries"]; limit?: number }) {
  // The placeholders are identical and never change order, so their index is enough of a key.
  if (products.loading) return Array.from({ length: limit }, (_, index) => <SkeletonCard key={index} />);
  return (
    <View style={styles.block}>
      {products.data.slice(0, limit).map((surgery) => (
        <View key={surgery.id} style={styles.card}>
          <SurgeryStill surgery={surgery} isBanner time={15.1} />
          <NewSurgeryBadge color={colors.white} />
          <View style={styles.texts}>
            <Text style={textStyles.heading}>{surgery.title}</Text>
            <TeachersComponent isDark isFeed author={surgery.doctor} teachers={surgery.teachers} />
            <Text style={[textStyles.body, styles.description]}>{surgery.desc}</Text>
            <OpenSurgeryButton id={surgery.id} />
          </View>
        </View>
      ))}
    </View>
  );
}

function SkeletonCard() {
  return (
    <View style={styles.skeleton}>
      <Skeleton height={200} />
      <Skeleton height={20} style={styles.firstLine} />
      <Skeleton height={20} width="60%" style={styles.secondLine} />
      <Skeleton height={10} width="50%" />
      <Skeleton height={10} width="60%" />
      <Skeleton height={10} width="70%" />
      <Skeleton height={30} width="50%" />
    </View>
  );
}

/**
 * The skeleton centres its bars. The second one overrides that and starts at the left, like the
 * end of a title that runs over two lines.
 */
const styles = StyleSheet.create({
  block: { marginTop: 40 },
  card: { marginTop: 20 },
  texts: { padding: 20 },
  description: { fontSize: 13, lineHeight: 19 },
  skeleton: { alignItems: "center", gap: 5, paddingHorizontal: 10, paddingBottom: 40 },
  firstLine: { marginTop: 5 },
  secondLine: { alignSelf: "flex-start", marginBottom: 9 },
});
