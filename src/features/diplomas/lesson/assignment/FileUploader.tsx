/*
 * Lists the chosen files and offers the pick buttons while there is room for more. The list
 * belongs to the parent: adding or removing hands a whole new array to onChange, and the change
 * shows once it comes back as `files`.
 */
import { StyleSheet, Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { PickButtons } from "../../upload/PickButtons";
import { UploadRow } from "../../upload/UploadRow";
import type { Upload } from "../../upload/uploads";
import { pickDocument, pickImage } from "./pickWork";

type Props = { files: readonly Upload[]; maxUploads: number; onChange: (files: Upload[]) => void };

export function FileUploader({ files, maxUploads, onChange }: Props) {
  // A cancelled or refused pick arrives as null and leaves the list as it was.
  const add = (file: Upload | null) => file && onChange([...files, file]);
  return (
    <View style={styles.uploader}>
      {files.map((file) => (
        <UploadRow key={file.uri} upload={file} onRemove={() => onChange(files.filter((other) => other !== file))} />
      ))}
      {files.length < maxUploads && (
        <PickButtons onDocument={() => pickDocument(files).then(add)} onImage={() => pickImage().then(add)} />
      )}
      <Text style={styles.counter}>{`${files.length} de ${maxUploads} archivos`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  uploader: { gap: 10 },
  counter: { ...textStyles.caption, textAlign: "center" },
});
