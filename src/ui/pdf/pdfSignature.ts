/** Whether a file, given as Base64, begins with "%PD". */
export function looksLikePdf(base64: string): boolean {
  return base64.startsWith("JVBE");
}
