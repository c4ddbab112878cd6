import { Platform, StyleSheet, Text, View } from "react-native";
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { canShareFiles, shareFile } from "@/platform/share";
import { PdfPillButton, PdfSheet } from "@/ui/pdf/PdfSheet";
import { PdfFailure, PdfWaiting } from "@/ui/pdf/PdfStatus";
import { PdfView } from "@/ui/pdf/PdfView";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { type LessonPdfSource, sanitizeFilename } from "./lessonPdfRules";
import { useLessonPdf } from "./useLessonPdf";

const SHARE = "Guardar o compartir PDF";

export function LessonPdfModal({ source, title = "Material" }: { source: LessonPdfSource; title?: string }) {
  const { state, retry } = useLessonPdf(source);
  const { busy, run } = useSingleRun(async () => (state.status === "ready" ? share(state.uri) : undefined));

  return (
    <PdfSheet
      title={sanitizeFilename(title)}
      action={{ icon: "share-variant", label: SHARE, onPress: run, busy, disabled: state.status !== "ready" }}
    >
      {state.status === "downloading" && <Downloading percent={state.percent} />}
      {state.status === "error" && (
        <PdfFailure title="No se pudo abrir el PDF" message={state.message}>
          {state.diagnostic ? <Diagnostic text={state.diagnostic} /> : null}
          <PdfPillButton icon="refresh" label="Reintentar" onPress={retry} />
        </PdfFailure>
      )}
      {state.status === "ready" && <PdfView base64={state.base64} title={title} />}
    </PdfSheet>
  );
}

function Downloading({ percent }: { percent: number }) {
  return (
    <PdfWaiting text="Descargando material">
      <Text style={[textStyles.body, styles.muted]}>{percent > 0 ? `${percent}%` : "Preparando descarga…"}</Text>
      <View role="progressbar" aria-label="Avance de la descarga" aria-valuenow={percent} style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
    </PdfWaiting>
  );
}

function Diagnostic({ text }: { text: string }) {
  return (
    <View style={styles.diagnostic}>
      <Text style={textStyles.label}>Respuesta del servidor</Text>
      <Text selectable numberOfLines={10} style={[styles.muted, styles.code]}>
        {text}
      </Text>
    </View>
  );
}

async function share(uri: string) {
  try {
    if (await canShareFiles()) await shareFile(uri, { mimeType: "application/pdf", dialogTitle: SHARE });
    else showAlert("No disponible", "Este dispositivo no soporta compartir archivos.");
  } catch (error) {
    warn("[Lesson] the PDF could not be shared", { error });
    showAlert("Error", "No pudimos preparar el archivo para compartir.");
  }
}

const styles = StyleSheet.create({
  muted: { color: colors.textMuted },
  track: { width: 220, height: 4, borderRadius: 2, overflow: "hidden", backgroundColor: colors.raised },
  fill: { height: "100%", backgroundColor: colors.mint },
  diagnostic: { alignSelf: "stretch", gap: 6, padding: 14, borderRadius: 12, backgroundColor: colors.surface },
  code: { fontFamily: Platform.OS === "ios" ? "Menlo" : "monospace", fontSize: 11, lineHeight: 16 },
});
