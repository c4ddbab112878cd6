/*
 * Shows one source full screen, found by the route's id among the documents of the shared context.
 * Without a match, a notice with its own close button takes the place of the viewer. Otherwise
 * SourceViewer picks the PDF pages, the zoomable image or the no-preview notice, and hands one
 * share action to its header and to the views that offer it.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { warnAs } from "@/lib/log";
import { useRouteParams } from "@/navigation/useRouteParams";
import { showAlert } from "@/platform/dialogs";
import { displayUri, fileExists } from "@/platform/files/fileSystem";
import { canShareFiles, shareFile } from "@/platform/share";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { ZoomableImage } from "@/ui/zoom/ZoomableImage";
import { EmptyNotice } from "../../EmptyNotice";
import { RoundButton } from "../../RoundButton";
import type { TalyxDocument } from "../../storage/sourceRecords";
import { useCloseViewer } from "../../useCloseViewer";
import { FILE_TYPES } from "../sourceDisplay";
import { useTalyxDocuments } from "../state/TalyxDocumentsContext";
import { NoPreview, PdfSource } from "./SourceViews";

const IMAGE_HINT = "Pellizca o haz doble toque para ampliar. Desliza hacia abajo para cerrar.";
const PDF_HINT =
  "Usa Anterior/Siguiente y el zoom para leer el PDF con más detalle. Si hace falta, ábrelo en otra app.";

/**
 * Without an address it ends silently, and a device that cannot share gets an alert. Other
 * failures reject, so the caller has to catch them.
 */
async function openInAnotherApp({ uri, type }: TalyxDocument) {
  if (!uri) return;
  if (await canShareFiles()) await shareFile(uri, { mimeType: type, dialogTitle: "Abrir documento" });
  else showAlert("No disponible", "Este dispositivo no soporta abrir el archivo con otras apps.");
}

/** One source of the active notebook, full screen. */
export function TalyxDocumentModal() {
  const closeViewer = useCloseViewer();
  const { id } = useRouteParams<"/talyx-document-viewer">();
  // Looked up on every render, so a source that leaves the list while the viewer is open gives way
  // to the notice instead of staying on as an old copy.
  const source = useTalyxDocuments().documents.find((document) => document.id === id);
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      {source ? (
        <SourceViewer source={source} />
      ) : (
        <>
          <View style={styles.header}>
            <RoundButton icon="close" label="Cerrar" onPress={closeViewer} />
          </View>
          <View style={[styles.fill, styles.centred]}>
            <EmptyNotice
              icon="file-question-outline"
              title="Documento no encontrado"
              hint="Este archivo ya no está disponible en Talyx IA."
            />
          </View>
        </>
      )}
    </View>
  );
}

function SourceViewer({ source }: { source: TalyxDocument }) {
  const closeViewer = useCloseViewer();
  // Only a tap on an image changes this. The PDF and no-preview branches therefore keep the
  // header, and with it the close button; an image without its header can still be closed by a
  // swipe down.
  const [showsChrome, setShowsChrome] = useState(true);
  const { name, uri, fileType } = source;
  // A press handler has nobody to await it, so a rejected share ends here as a logged warning.
  const handleShare = () => void openInAnotherApp(source).catch(warnAs("[sources] could not be shared"));

  // An image needs an address and an existing file, or it falls through to the no-preview notice.
  // A PDF goes to PdfSource unchecked, because loadPdf makes the same check and has a failure
  // notice of its own.
  return (
    <>
      {showsChrome && (
        <View style={styles.header}>
          <RoundButton icon="close" label="Cerrar" onPress={closeViewer} />
          <View style={[styles.fill, styles.titles]}>
            <Text role="heading" numberOfLines={1} style={[textStyles.strong, styles.name]}>
              {name}
            </Text>
            <Text style={textStyles.caption}>{FILE_TYPES[fileType].kind}</Text>
          </View>
          <RoundButton icon="open-in-new" label="Abrir en otra app" onPress={handleShare} />
        </View>
      )}
      <View style={styles.fill}>
        {fileType === "pdf" ? (
          <PdfSource source={source} onShare={handleShare} />
        ) : fileType === "image" && uri && fileExists(uri) ? (
          <ZoomableImage
            uri={displayUri(uri)}
            label={name}
            onTap={() => setShowsChrome((shown) => !shown)}
            onSwipeDown={closeViewer}
          />
        ) : (
          <NoPreview onShare={handleShare} />
        )}
      </View>
      {showsChrome && (
        <Text style={[textStyles.caption, styles.hint]}>{fileType === "image" ? IMAGE_HINT : PDF_HINT}</Text>
      )}
    </>
  );
}

/**
 * Centring the titles stops the name from stretching to its column, so its maximum width is what
 * holds a long name inside and lets it be cut to one line.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  fill: { flex: 1 },
  centred: { justifyContent: "center" },
  header: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  titles: { alignItems: "center" },
  name: { maxWidth: "100%" },
  hint: { paddingHorizontal: 24, paddingVertical: 12, lineHeight: 17, textAlign: "center" },
});
