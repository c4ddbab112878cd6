import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { initialsOf } from "@/lib/initials";
import { useUser } from "@/session/UserContext";
import { Avatar } from "@/ui/Avatar";
import { CommentForm } from "./CommentForm";
import type { Comments } from "./useComments";

type Props = {
  thread: Comments;
  /** The player's narrow panel: a small avatar, and a form that stays editable while it sends. */
  isQIA?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The viewer's avatar beside the form for a new comment. */
export function CommentComposer({ thread, isQIA, style }: Props) {
  const { name, family_name, photo } = useUser().user.data;
  return (
    <View style={[styles.row, style]}>
      <Avatar
        size={isQIA ? 30 : 50}
        initials={initialsOf(name.value, family_name.value)}
        photo={photo.value ? photo.value.url : undefined}
      />
      <View style={styles.form}>
        <CommentForm submitLabel="Comentar" handleSubmit_={thread.addComment} locksWhileSending={!isQIA} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  form: { flex: 1 },
});
