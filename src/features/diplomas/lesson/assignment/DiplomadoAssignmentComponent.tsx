/*
 * Draws the card of an assignment lesson: the instructions or the notice that the deadline has
 * passed, the deadline, the picker with its send button, and the state of work already handed in.
 * It keeps no state of its own. useAssignment decides what may be uploaded or replaced, while the
 * status and grade come from props.userData, which the upload updates through the props.
 */
import { StyleSheet, Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { bodyStyles } from "../bodyStyles";
import type { LessonBodyProps } from "../lessonBody";
import { LONG_DATE } from "../lessonRules";
import { GRADED, statusLabel } from "./assignmentRules";
import { FileUploader } from "./FileUploader";
import { useAssignment } from "./useAssignment";

export function DiplomadoAssignmentComponent(props: LessonBodyProps) {
  // For a finished record canUpload and canReplace are never both true. Confirming askToReplace
  // swaps the replace button for the picker.
  const { open, deadline, files, canUpload, canReplace, upload, handleFilesChange, askToReplace } =
    useAssignment(props);
  // The status block stays while a replacement is being chosen, since finished remains true.
  const { finished, status, grade } = props.userData;

  return (
    <View style={bodyStyles.card}>
      <Text style={bodyStyles.paragraph}>
        {open
          ? "Completa el trabajo según las instrucciones y sube tu trabajo abajo."
          : "La fecha límite para subir esta tarea ya pasó."}
      </Text>
      <Text style={bodyStyles.detail}>
        {`Fecha límite: ${deadline?.toLocaleString("es-ES", LONG_DATE) ?? "Sin fecha límite"}`}
      </Text>
      {canUpload && <FileUploader files={files} maxUploads={1} onChange={handleFilesChange} />}
      {canUpload && files.length > 0 && <OzmiButton text="Subir archivo" loading={upload.busy} onPress={upload.run} />}
      {finished && (
        <View style={styles.status}>
          {canReplace && (
            <OzmiButton text="Subir nuevo archivo" marginTop={0} marginVertical={8} onPress={askToReplace} />
          )}
          <Text style={[textStyles.strong, bodyStyles.accent]}>✔ Tarea completada</Text>
          <Text style={textStyles.label}>{`Estatus: ${statusLabel(status)}`}</Text>
          {status === GRADED && <Text style={textStyles.label}>{`Calificación: ${grade ?? "-"}`}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  status: { gap: 8, marginTop: 4, paddingTop: 16, borderTopWidth: 1, borderTopColor: colors.hairline },
});
