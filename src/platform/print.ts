import * as Print from "expo-print";
import { warn } from "@/lib/log";
import { recordOf } from "@/lib/looseValues";

/** Rejects when printing fails and, on iOS, when the user cancels. */
async function showDialog(options: Print.PrintOptions): Promise<void> {
  try {
    await Print.printAsync(options);
  } catch (error) {
    if (recordOf(error).code !== "ERR_PRINT_INCOMPLETE") warn("[print] failed", { error });
    throw error;
  }
}

export function printHtml(html: string): Promise<void> {
  return showDialog({ html });
}

export function printPdf(uri: string): Promise<void> {
  return showDialog({ uri });
}

/** Lays a page out on US Letter paper, and returns the path of the PDF file in the cache. */
export async function printHtmlToPdf(html: string): Promise<string> {
  return (await Print.printToFileAsync({ html })).uri;
}
