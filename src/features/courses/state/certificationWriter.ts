import {
  loadCertificationByProductIDAndUserID,
  storeCertification,
  updateStoredCertification,
} from "@/backend/certifications/certifications";
import { updateEnrolment } from "@/backend/courses/enrolments";
import type { StoredEnrolmentFragment } from "@/backend/generated/types";
import { isModular } from "./course";
import type { Certification, Student } from "./enrolments";
import { bestAttempt } from "./progress";

export type CertificationFields = Partial<Pick<Certification, "grade" | "attempts" | "username" | "identification">>;

/** A pass stays, whatever another device has stored since. The name changes only where `fields` has one. */
async function update(
  { id, grade, attempts }: Pick<Certification, "id" | "grade" | "attempts">,
  fields: CertificationFields,
): Promise<Certification | null> {
  const stored = { grade: String(grade ?? 0), attempts: attempts ?? 0 };
  const next = { grade: String(fields.grade ?? stored.grade), attempts: fields.attempts ?? stored.attempts };
  return updateStoredCertification({ ...fields, ...bestAttempt(stored, next), id });
}

/** An earlier try may have made the record and then lost its answer, or failed to link it. */
async function createOrReuse(
  { email, course }: Student,
  enrolment: StoredEnrolmentFragment,
  fields: CertificationFields,
) {
  const enrolmentId = isModular(course) ? null : enrolment.id;
  const unlinked = await loadCertificationByProductIDAndUserID(course.id);
  // Somebody else may have signed in by now, and it would be theirs.
  if (unlinked?.userID === email && unlinked.certificationUserCourseId === enrolmentId) return update(unlinked, fields);

  const { id, data } = await storeCertification({
    username: "",
    identification: "",
    ...fields,
    ...(enrolmentId && { certificationUserCourseId: enrolmentId }),
    userID: email,
    productID: course.id,
    extSource: "ozmi",
  });
  return data ? data.createCertification : update({ id, grade: null, attempts: null }, fields);
}

/** Writes the one certification of an enrolment, and links it the first time. Null when the backend returns none. */
export async function writeCertification(
  student: Student,
  enrolment: StoredEnrolmentFragment,
  fields: CertificationFields,
): Promise<Certification | null> {
  if (enrolment.certification) return update(enrolment.certification, fields);
  const record = await createOrReuse(student, enrolment, fields);
  if (record) await updateEnrolment({ id: enrolment.id, userCourseCertificationId: record.id });
  return record;
}
