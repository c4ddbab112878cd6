import { MONTHS, twoDigits } from "./time";

/** "05 de Marzo de 2021", in the device's time zone; empty for a text that is no date. */
function getVersion1Date(text: string | null | undefined): string {
  if (!text) return "";
  // A bare day would be read as midnight UTC, which is still the day before in the Americas.
  const date = new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T12:00:00` : text);
  if (Number.isNaN(date.getTime())) return "";
  return `${twoDigits(date.getDate())} de ${MONTHS[date.getMonth()]} de ${date.getFullYear()}`;
}

type Dated = { version?: number | null; date?: string | null; lastUpdate?: string | null };

/** Translated articles carry a ready line in place of a publication date. */
export function articleDateLine({ version, date, lastUpdate }: Dated): string {
  return version === 1 ? getVersion1Date(date) : (lastUpdate ?? "");
}
