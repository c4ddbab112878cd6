import { scriptLiteral } from "@/lib/html";
import { VIEWER_SCRIPT } from "./viewerScript";
import { VIEWER_STYLES } from "./viewerStyles";

type Document = {
  base64?: string;
  title?: string;
  /** The script elements of the PDF renderer and its worker. */
  renderer: string;
};

/** One page that holds the whole document and needs no network. */
export function createPdfViewerHtml({ base64 = "", title = "", renderer }: Document): string {
  return `<!DOCTYPE html>
<html lang="es">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=6, user-scalable=yes">
<title>Documento PDF</title>
<style>${VIEWER_STYLES}</style>
</head>
<body>
<main id="pages"></main>
<div id="indicator" role="status"></div>
<div id="overlay"><div class="spinner"></div><div id="overlay-text">Cargando documento…</div></div>
${renderer}
<script>
const BASE64 = ${scriptLiteral(base64)};
const TITLE = ${scriptLiteral(title)};
${VIEWER_SCRIPT}
</script>
</body>
</html>`;
}
