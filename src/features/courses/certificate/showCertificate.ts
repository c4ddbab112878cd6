import { certificateRoute } from "@/features/certificates/certificateRoute";
import { createCertificationPdfNative } from "@/features/certificates/createCertificationPdf";
import { warn } from "@/lib/log";
import type { Navigate } from "@/navigation/useNavigate";
import type { Course } from "../state/course";
import type { Certification } from "../state/enrolments";

/** Course templates are dark. */
const SETTINGS = { certificate_fontColor: "#FFFFFF" };

/** Draws the certificate and opens its sheet. False when no file comes out. */
export async function showCertificate(
  course: Course,
  certification: Certification,
  navigate: Navigate,
): Promise<boolean> {
  try {
    const uri = await createCertificationPdfNative(course.certificate_template, certification, SETTINGS);
    if (uri) navigate.open(certificateRoute(uri, course.title || "Certificado Ozmi"));
    return Boolean(uri);
  } catch (error) {
    warn("[Certificate] PDF generation failed", { error });
    return false;
  }
}
