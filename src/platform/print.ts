import * as Print from "expo-print";

// The two dialogs reject when printing fails and, on iOS, when the user cancels.

export function printHtml(html: string): Promise<void> {
  return Print.printAsync({ html });
}

export function printPdf(uri: string): Promise<void> {
  return Print.printAsync({ uri });
}

/** Lays a page out on US Letter paper, and returns the path of the PDF file in the cache. */
export async function printHtmlToPdf(html: string): Promise<string> {
  return (await Print.printToFileAsync({ html })).uri;
}
