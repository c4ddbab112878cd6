import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { UploadRow } from "../../upload/UploadRow";
import type { Upload } from "../../upload/uploads";
import { pickDocument, pickImage } from "./pickWork";

const SOURCES = [
  { text: "Documento", icon: "document-outline", pick: pickDocument },
  { text: "Imagen", icon: "image-outline", pick: pickImage },
] as const;

type Props = { files: readonly Upload[]; maxUploads: number; onChange: (files: Upload[]) => void };

export function FileUploader({ files, maxUploads, onChange }: Props) {
  const add = (file: Upload | null) => file && onChange([...files, file]);
  return (
    <View style={styles.uploader}>
      {files.map((file) => (
        <UploadRow key={file.uri} upload={file} onRemove={() => onChange(files.filter((other) => other !== file))} />
      ))}
      {files.length < maxUploads && (
        <View style={styles.sources}>
          {SOURCES.map(({ text, icon, pick }) => (
            <OzmiButton
              key={text}
              text={text}
              isCourse
              fontSize={14}
              color={colors.raised}
              letterColor={colors.white}
              icon={<Ionicons name={icon} size={18} color={colors.white} />}
              onPress={() => pick(files).then(add)}
              style={styles.source}
            />
          ))}
        </View>
      )}
      <Text style={styles.counter}>{`${files.length} de ${maxUploads} archivos`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  uploader: { gap: 10 },
  sources: { flexDirection: "row", gap: 10 },
  source: { flex: 1, paddingHorizontal: 8 },
  counter: { ...textStyles.caption, textAlign: "center" },
});
