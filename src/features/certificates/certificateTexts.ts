/*
 * Turns a certification into the texts of its certificate, and places them for templates without a
 * layout. `fixedLayout` takes its texts from `resolveCertificateFieldText`, except for the date,
 * which it writes in the short form. Missing optional values become empty strings, and dates are
 * read in the device's time zone.
 */
import { settings } from "@/backend/settings/settings";
import { MONTHS, twoDigits } from "@/lib/time";
import type { CertificateField } from "./certificateFields";

/** What a certificate shows of a `Certification`. */
export type CertificateData = {
  id: string;
  username?: string | null;
  grade?: string | number | null;
  identification?: string | null;
  createdAt?: string | null;
};

export type PlacedText = CertificateField & { text: string };

function formatCertificateDate(value: string | null | undefined): string {
  // `NaN` makes a missing value an invalid date; a null passed on to `Date` would read as 1970.
  const date = new Date(value ?? Number.NaN);
  if (Number.isNaN(date.getTime())) return "";
  return `${date.getDate()} de ${MONTHS[date.getMonth()]?.toLowerCase()} de ${date.getFullYear()}`;
}

/** DD/MM/YYYY, of today for a certification without a readable date. */
export function shortCertificateDate(value: string | null | undefined): string {
  const date = value && formatCertificateDate(value) ? new Date(value) : new Date();
  return `${twoDigits(date.getDate())}/${twoDigits(date.getMonth() + 1)}/${date.getFullYear()}`;
}

export function resolveCertificateFieldText(key: CertificateField["key"], data: CertificateData): string {
  // Made a string before it is tested, so a grade of 0 still prints "0%", while a missing or blank
  // one prints nothing instead of a lone percent sign.
  const grade = String(data.grade ?? "").trim();
  const licence = data.identification?.trim();
  return {
    name: data.username?.trim() ?? "",
    date: formatCertificateDate(data.createdAt),
    grade: grade && `${grade}%`,
    id: `ID.${data.id}`,
    identification: licence ? `Cédula Profesional: ${licence}` : "",
    qr: "",
  }[key];
}

export function qrUrlForCertificate(id: string): string {
  return `${settings.hosts.site}/verificacion/${id}`;
}

/** For templates that place no fields of their own. Measured from the page's origin, whatever its crop box. */
export function fixedLayout(data: CertificateData, pageWidth: number): PlacedText[] {
  const middle = pageWidth / 2;
  // Without `align` a text is centred on its `x`, which is why `middle` is passed: 421 on a page
  // 842 wide. With "left", `x` is where the text starts.
  const place = (key: CertificateField["key"], x: number, y: number, size: number, align?: "left"): PlacedText => {
    const text = key === "date" ? shortCertificateDate(data.createdAt) : resolveCertificateFieldText(key, data);
    return { key, enabled: true, x, y, size, align, text };
  };
  return [
    place("name", middle, 330, 30),
    place("identification", middle, 140, 10),
    place("date", 675, 610, 16, "left"),
    place("grade", 977, 293, 16, "left"),
    place("id", middle, 120, 10),
  ];
}
