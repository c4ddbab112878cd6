/*
 * Shows a product's comments in a side panel, with their count, a composer and the list.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { CommentComposer } from "@/features/comments/CommentComposer";
import { CommentList } from "@/features/comments/CommentList";
import { useComments } from "@/features/comments/useComments";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export function QIAComments({ productId, productType }: { productId: string; productType: string }) {
  // One thread feeds the count, the composer and the list, so they work on the same comments. The
  // composer is keyed by the product: another `productId` mounts a fresh one, and state held
  // inside it can't pass to the next product.
  const thread = useComments(productId, productType);
  return (
    <View style={styles.panel}>
      <View style={styles.header}>
        <Ionicons name="person" size={14} color={colors.white} aria-hidden />
        <Text role="heading" style={[textStyles.label, styles.count]}>{`${thread.comments.length} comentarios`}</Text>
      </View>
      <CommentComposer key={productId} thread={thread} isQIA />
      <CommentList thread={thread} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, gap: 10 },
  // The panel's close button stands at the end of the line.
  header: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 10, marginRight: 22 },
  count: { flexShrink: 1 },
});
