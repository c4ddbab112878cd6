/*
 * Draws one row of a comment thread and swaps its text for an edit form on demand. The row does
 * not hold the edit state: the thread has a single activeComment, and the row whose id matches it
 * shows a CommentForm filled with the current body. Editing, deleting and reporting go through the
 * thread's functions, and their result comes back to the row as a changed comment, or as its
 * absence from the list.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { initialsOf } from "@/lib/initials";
import { haptic } from "@/platform/haptics";
import { Avatar } from "@/ui/Avatar";
import { textStyles } from "@/ui/theme/text";
import { CommentForm } from "./CommentForm";
import { canChangeComment, type FormattedComment } from "./formattedComment";
import { TextAction } from "./TextAction";
import type { Comments } from "./useComments";

export function Comment({ comment, thread }: { comment: FormattedComment; thread: Comments }) {
  const { id, body, username, lastName, pais, grado, photo } = comment;
  // As activeComment is one value for the whole thread, pressing "Editar" on a second row closes
  // the form in the first. What was typed there is lost, because it lives in the state of the form
  // that unmounts.
  const { currentUserId, activeComment, setActiveComment, updateComment, deleteComment, reportComment } = thread;
  // Taken once, so that the controls do not vanish from under the user's finger.
  const [drawnAt] = useState(Date.now);

  // The haptic comes with the press, before deleteComment asks for confirmation, so it is felt
  // even if the user then backs out.
  function remove() {
    haptic("warning");
    deleteComment(id);
  }

  return (
    <View role="listitem" style={styles.row}>
      <Avatar size={30} initials={initialsOf(username, lastName)} photo={photo ? photo.url : undefined} />
      <View style={styles.column}>
        <Text style={[textStyles.strong, styles.name]}>{username ?? "Usuario Ozmi"}</Text>
        {pais && grado ? <Text style={textStyles.caption}>{`${pais}/${grado}`}</Text> : null}
        {activeComment?.id === id ? (
          <View style={styles.body}>
            <CommentForm
              submitLabel="Actualizar"
              initialText={body}
              handleSubmit_={(text) => updateComment(text, id)}
              handleCancel={() => setActiveComment(null)}
            />
          </View>
        ) : (
          <>
            <Text style={[textStyles.body, styles.body, styles.text]}>{body}</Text>
            <View style={styles.actions}>
              {currentUserId !== "" && <TextAction label="Reportar" onPress={() => reportComment(id)} />}
              {canChangeComment(comment, currentUserId, drawnAt) && (
                <>
                  <TextAction label="Editar" onPress={() => setActiveComment({ id, type: "editing" })} />
                  <TextAction label="Eliminar" onPress={remove} />
                </>
              )}
            </View>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10, paddingVertical: 8 },
  column: { flex: 1, gap: 1 },
  name: { fontSize: 13 },
  body: { marginTop: 4 },
  text: { fontSize: 14, lineHeight: 20 },
  actions: { flexDirection: "row", justifyContent: "space-between" },
});
