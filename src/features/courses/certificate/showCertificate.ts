import { certificateRoute } from "@/features/certificates/certificateRoute";
import { createCertificationPdfNative } from "@/features/certificates/createCertificationPdf";
import { warn } from "@/lib/log";
import type { Navigate } from "@/navigation/useNavigate";
import type { Course } from "../state/course";
import type { Certification } from "../state/enrolments";

/** Course templates are dark. */
const SETTINGS = { certificate_fontColor: "#FFFFFF" };

/** The date is that of the attempt that passed. The record is made at the first, and a failed one is followed by one more. */
const asPrinted = ({ attempts, createdAt, updatedAt, ...certification }: Certification) => ({
  ...certification,
  createdAt: (attempts ?? 0) > 1 ? updatedAt : createdAt,
});

/** Draws the certificate and opens its sheet. False when no file comes out. */
export async function showCertificate(
  course: Course,
  certification: Certification,
  navigate: Navigate,
): Promise<boolean> {
  try {
    const uri = await createCertificationPdfNative(course.certificate_template, asPrinted(certification), SETTINGS);
    if (uri) navigate.open(certificateRoute(uri, course.title || "Certificado Ozmi"));
    return Boolean(uri);
  } catch (error) {
    warn("[Certificate] PDF generation failed", { error });
    return false;
  }
}
