/*
 * Lays out the sending of documents: instructions, picked files, buttons to add more, a count, a
 * progress bar and the send button. All of its state comes in through `list`, the result of
 * useUploads, and presses go back to the functions in it. While a send runs the bar is shown and
 * the send button is disabled.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { Markdown } from "@/ui/markdown/Markdown";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Heading } from "../application/Page";
import { diplomaColors } from "../look";
import { PickButtons } from "./PickButtons";
import { pickDocument, pickImage } from "./pickUpload";
import { UploadRow } from "./UploadRow";
import { MAX_FILES } from "./uploads";
import type { useUploads } from "./useUploads";

/**
 * Stands in when the program has no text of its own; `||` also replaces an empty string. The limit
 * is written out here and in the notice below, so both must change along with MAX_FILES.
 */
const INSTRUCTIONS = " Por favor sube los documentos requeridos para tu aplicación (máximo 5 archivos).";

type Props = { requiredDocuments: string | null; list: ReturnType<typeof useUploads> };

/**
 * A row's index is both its key and what removeUpload takes, so a file picked twice can lose one
 * copy and keep the other. At MAX_FILES the pick buttons give way to the notice, and removing a
 * row brings them back.
 */
export function UploadForm({ requiredDocuments, list }: Props) {
  // `progress` is a percentage from 0 to 100, used as it stands for the bar's width, its label and
  // its aria value.
  const { uploads, sending, progress } = list;
  return (
    <>
      <Heading>Subir Documentos</Heading>
      <Markdown text={requiredDocuments || INSTRUCTIONS} styles={instructionsLook} />
      {uploads.length > 0 && (
        <View style={styles.rows}>
          {uploads.map((upload, index) => (
            <UploadRow key={index} upload={upload} onRemove={() => list.removeUpload(index)} />
          ))}
        </View>
      )}
      {uploads.length < MAX_FILES ? (
        <PickButtons onDocument={() => void list.add(pickDocument)} onImage={() => void list.add(pickImage)} />
      ) : (
        <Text style={styles.limit}>Has alcanzado el máximo de 5 archivos.</Text>
      )}
      <Text style={styles.count}>{`${uploads.length} de ${MAX_FILES} archivos`}</Text>
      {sending && (
        <View role="progressbar" aria-label="Envío de archivos" aria-valuenow={progress}>
          <View style={styles.track}>
            <View style={[styles.fill, { width: `${progress}%` }]} />
          </View>
          <Text style={styles.percentage}>{`${progress}%`}</Text>
        </View>
      )}
      <OzmiButton
        uppercase
        text={sending ? "Enviando..." : "Enviar Archivos"}
        icon={!sending && <Ionicons name="cloud-upload-outline" size={20} color={colors.black} />}
        disabled={sending || uploads.length === 0}
        onPress={list.handleSubmit}
      />
    </>
  );
}

const instructionsLook = StyleSheet.create({
  body: { fontSize: 16, textAlign: "center" },
});

const styles = StyleSheet.create({
  rows: { gap: 8 },
  limit: { ...textStyles.label, color: diplomaColors.waiting, textAlign: "center" },
  count: { ...textStyles.caption, fontSize: 14, textAlign: "center" },
  track: { height: 8, overflow: "hidden", borderRadius: 4, backgroundColor: colors.raised },
  fill: { flex: 1, backgroundColor: diplomaColors.done },
  percentage: { ...textStyles.caption, marginTop: 6, textAlign: "right" },
});
