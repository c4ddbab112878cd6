import rendererAsset from "@assets/generated/pdfRenderer.html";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { readAssetText } from "@/platform/assetText";
import { HtmlView } from "@/platform/html/HtmlView";
import { createPdfViewerHtml } from "./createPdfViewerHtml";
import { PdfFailure, PdfWaiting } from "./PdfStatus";

type Props = {
  /** The whole file. */
  base64: string;
  title: string;
  /** Shown under the spinner until the viewer page has loaded. */
  loadingText?: string;
};

/** Fills its parent with a document that scrolls and zooms. */
export function PdfView({ base64, title, loadingText = "Cargando documento…" }: Props) {
  const renderer = useRenderer();
  const [loaded, setLoaded] = useState(false);

  if (renderer === null) return <PdfFailure title="No se pudo abrir el documento." />;
  return (
    <View style={styles.view}>
      {renderer !== undefined && (
        <HtmlView
          html={createPdfViewerHtml({ base64, title, renderer })}
          label="Documento PDF"
          onLoad={() => setLoaded(true)}
        />
      )}
      {!loaded && (
        <View style={[StyleSheet.absoluteFill, styles.view]}>
          <PdfWaiting text={loadingText} />
        </View>
      )}
    </View>
  );
}

/** Undefined while it is being read, null when that failed. */
function useRenderer() {
  const [renderer, setRenderer] = useState<string | null>();
  useEffect(() => {
    readAssetText(rendererAsset).then(setRenderer, () => setRenderer(null));
  }, []);
  return renderer;
}

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: "#0a0a0b" } });
