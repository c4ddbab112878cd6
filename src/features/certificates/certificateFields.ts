import { parseColor } from "@/lib/colors";
import { isRecord } from "@/lib/json";
import { numberOrZero, readList } from "@/lib/looseValues";

const FIELD_KEYS = ["name", "qr", "date", "grade", "id", "identification"] as const;
const ALIGNMENTS = ["left", "center", "right"] as const;

type Alignment = (typeof ALIGNMENTS)[number];

/** Where a template wants one text or the QR code, in points from the lower-left corner of the page's crop box. */
export type CertificateField = {
  key: (typeof FIELD_KEYS)[number];
  enabled: boolean;
  x: number;
  y: number;
  /** A text's font size, or the side of the QR code. */
  size: number;
  align?: Alignment;
  color?: string;
  maxWidth?: number;
};

export type Font = { widthOfTextAtSize(text: string, size: number): number };

function asField(entry: unknown): CertificateField | null {
  if (!isRecord(entry)) return null;
  const key = FIELD_KEYS.find((known) => known === entry.key);
  if (!key) return null;
  return {
    key,
    enabled: entry.enabled !== false,
    x: numberOrZero(entry.x),
    y: numberOrZero(entry.y),
    size: numberOrZero(entry.size) || (key === "qr" ? 90 : 16),
    align: ALIGNMENTS.find((known) => known === entry.align),
    color: entry.color ? String(entry.color) : undefined,
    maxWidth: numberOrZero(entry.maxWidth) > 0 ? numberOrZero(entry.maxWidth) : undefined,
  };
}

/** The valid entries of authored settings, or null when there are none. */
export function asCertificateFields(value: unknown): CertificateField[] | null {
  const fields = readList(value, asField);
  return fields.length > 0 ? fields : null;
}

/** Anything but three or six hexadecimal digits is white. */
export function hexToPdfRgb<Color>(value: unknown, rgb: (red: number, green: number, blue: number) => Color): Color {
  const digits = typeof value === "string" ? value.replace("#", "").trim() : "";
  const color = digits.length === 3 || digits.length === 6 ? parseColor(`#${digits}`) : null;
  return color ? rgb(color.r / 255, color.g / 255, color.b / 255) : rgb(1, 1, 1);
}

export function drawXForAlign(x: number, width: number, align?: Alignment): number {
  if (align === "left") return x;
  return align === "right" ? x - width : x - width / 2;
}

/** Shrinks a text to fit, but only so far: a name that cannot be read is worse than one that overflows. */
export function fitTextSize(font: Font, text: string, size: number, maxWidth: number, smallestRatio = 0.4): number {
  if (!text || maxWidth <= 0) return size;
  const width = font.widthOfTextAtSize(text, size);
  return width <= maxWidth ? size : Math.max(6, size * smallestRatio, (size * maxWidth) / width);
}

function availableWidthForField({ x, align }: CertificateField, pageWidth: number): number {
  const margin = Math.max(20, pageWidth * 0.05);
  const room = { left: pageWidth - x, right: x, center: 2 * Math.min(x, pageWidth - x) - margin };
  return Math.max(0, room[align ?? "center"] - margin);
}

/** 0 when the field's text is not to be fitted. */
export function resolveFieldMaxWidth(field: CertificateField, pageWidth: number): number {
  return field.maxWidth ?? (field.key === "name" ? availableWidthForField(field, pageWidth) : 0);
}
