/*
 * Shows the body of the document viewer for a PDF and for a source without a preview. A PDF is
 * read whole as base64, and the request's outcome decides between the waiting notice, the pages
 * and a failure notice. The failure and the missing preview both offer the same button to open the
 * file elsewhere, whose action the caller passes in.
 */
import { ScrollView, StyleSheet } from "react-native";
import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import { fileExists, readBase64 } from "@/platform/files/fileSystem";
import { OzmiButton } from "@/ui/OzmiButton";
import { PdfFailure, PdfWaiting } from "@/ui/pdf/PdfStatus";
import { PdfView } from "@/ui/pdf/PdfView";
import { useRequest } from "@/ui/useRequest";
import { EmptyNotice } from "../../EmptyNotice";
import { aiColors } from "../../look";
import type { TalyxDocument } from "../../storage/sourceRecords";

const LOADING_DOCUMENT = "Cargando documento...";

/**
 * Throws when the address is null, the file is gone or the read comes back blank, so that
 * PdfSource has one failure path for them and PdfView never gets a blank document.
 */
async function loadPdf(uri: string | null): Promise<string> {
  if (!uri || !fileExists(uri)) throw new Error("No se encontró el archivo PDF en el dispositivo.");
  const base64 = await readBase64(uri);
  if (!base64) throw new Error("No fue posible leer el contenido del PDF.");
  return base64;
}

type Sharing = { onShare: () => void };

function OpenElsewhere({ onShare }: Sharing) {
  return <OzmiButton text="Abrir con otra app" color={aiColors.accent} onPress={onShare} />;
}

export function PdfSource({ source: { uri, name }, onShare }: Sharing & { source: TalyxDocument }) {
  const { outcome } = useRequest(() => loadPdf(uri), uri ?? "");
  if (outcome.status === "loading") return <PdfWaiting text={LOADING_DOCUMENT} />;
  if (outcome.status === "loaded")
    return <PdfView base64={outcome.value} title={name || "Documento"} loadingText={LOADING_DOCUMENT} />;
  // Whatever is neither loading nor loaded ends here; the error is turned into a message, with the
  // fixed sentence passed along as its fallback.
  return (
    <PdfFailure
      title="No se pudo abrir el PDF"
      message={toTalyxUserMessage(outcome.error, "No pudimos cargar el PDF para previsualizarlo.")}
    >
      <OpenElsewhere onShare={onShare} />
    </PdfFailure>
  );
}

export function NoPreview({ onShare }: Sharing) {
  return (
    <ScrollView contentContainerStyle={styles.centre}>
      <EmptyNotice
        icon="file-hidden"
        title="Vista previa no disponible"
        hint="Este tipo de archivo no puede renderizarse dentro de Talyx IA."
      />
      <OpenElsewhere onShare={onShare} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ centre: { flexGrow: 1, justifyContent: "center", padding: 28 } });
