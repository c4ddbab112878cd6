/*
 * Shows a certificate from a PDF file and lets the user pass it on. The file is read as Base64,
 * and the three possible outcomes of that reading choose between the waiting text, the failure and
 * the viewer. Both download buttons share one run, which works on the file's address and not on
 * the Base64 text.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { readBase64 } from "@/platform/files/fileSystem";
import { printPdf } from "@/platform/print";
import { canShareFiles, shareFile } from "@/platform/share";
import { PdfPillButton, PdfSheet } from "@/ui/pdf/PdfSheet";
import { PdfFailure, PdfWaiting } from "@/ui/pdf/PdfStatus";
import { PdfView } from "@/ui/pdf/PdfView";
import { looksLikePdf } from "@/ui/pdf/pdfSignature";
import { useRequest } from "@/ui/useRequest";
import { useSingleRun } from "@/ui/useSingleRun";

const PREPARING = "Preparando tu certificado…";
const DOWNLOAD = "Descargar certificado";

export function GameCertificateModal({ uri = "", title = "Certificado" }: { uri?: string; title?: string }) {
  const base64 = usePdfFile(uri);
  // One run serves the header and the footer button, so both show the same busy state.
  const { busy, run } = useSingleRun(() => passOn(uri));
  const insets = useSafeAreaInsets();
  const download = { icon: "tray-arrow-down", onPress: run, busy } as const;

  return (
    <PdfSheet title={title} action={{ ...download, label: "Descargar", disabled: !base64 }}>
      {base64 === undefined && <PdfWaiting text={PREPARING} />}
      {base64 === null && (
        <PdfFailure title="No se pudo mostrar el certificado" message="Vuelve a intentarlo desde la evaluación." />
      )}
      {base64 ? (
        <>
          <PdfView base64={base64} title={title} loadingText={PREPARING} />
          <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, 16) }]}>
            <PdfPillButton {...download} label={busy ? "Preparando…" : DOWNLOAD} />
          </View>
        </>
      ) : null}
    </PdfSheet>
  );
}

/** The file as Base64; undefined while it is being read, null when it is not a PDF that can be read. */
function usePdfFile(uri: string) {
  // Hooks cannot be conditional, so the request is made even for an empty address, and the next
  // line overrides its outcome.
  const { outcome } = useRequest(() => readBase64(uri), uri);
  // The address is tested before the loading state, so a sheet opened without one shows the
  // failure at once instead of waiting.
  if (!uri || outcome.status === "failed") return null;
  if (outcome.status === "loading") return undefined;
  return looksLikePdf(outcome.value) ? outcome.value : null;
}

async function passOn(uri: string) {
  try {
    const options = { mimeType: "application/pdf", dialogTitle: DOWNLOAD, UTI: "com.adobe.pdf" };
    // `await` covers whichever call is chosen, so a failure in sharing or in printing reaches the
    // catch below and ends in an alert.
    await ((await canShareFiles()) ? shareFile(uri, options) : printPdf(uri));
  } catch (error) {
    warn("[certificate] could not be shared", { error });
    showAlert("Error", "No pudimos preparar el certificado para descargar.");
  }
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: 20, paddingTop: 12 } });
