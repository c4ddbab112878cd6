/*
 * Lays out one item's comments as a sheet, with the composer fixed above a list that scrolls in
 * the remaining height. Without a screen owner the composer is left out, while the list is
 * rendered either way.
 */
import { StyleSheet, View } from "react-native";
import { useScreenOwner } from "@/session/screenOwner";
import { SheetHeader } from "@/ui/SheetHeader";
import { colors } from "@/ui/theme/colors";
import { CommentComposer } from "./CommentComposer";
import { CommentList } from "./CommentList";
import { useComments } from "./useComments";

export function CommentsModal({ productId, productType }: { productId: string; productType: string }) {
  // While their sign-in has expired, the form keeps what they were writing, and leads them to renew it.
  const owner = useScreenOwner();
  // Called once here and passed to both children. A second call in either would keep its own log,
  // and a comment sent from the composer could miss the list.
  const thread = useComments(productId, productType);
  return (
    <View style={styles.sheet}>
      <SheetHeader title="Comentarios" />
      {owner !== null && <CommentComposer thread={thread} style={styles.composer} />}
      <CommentList thread={thread} contentStyle={styles.list} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.black },
  composer: {
    paddingHorizontal: 16,
    paddingBottom: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.hairline,
  },
  list: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 48 },
});
