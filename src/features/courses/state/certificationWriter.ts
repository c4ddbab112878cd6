import { createCertification, updateCertification } from "@/backend/generated/operations/standard";
import { getClient } from "@/backend/graphql/client";
import { loadCertificationByProductIDAndUserID } from "@/features/certificates/certifications";
import { isModular } from "./course";
import { type Certification, type Enrolment, type Student, updateEnrolment } from "./enrolments";

export type CertificationFields = Partial<Pick<Certification, "grade" | "attempts" | "username" | "identification">>;

async function update(id: string, fields: CertificationFields): Promise<Certification | null> {
  const input = { id, ...fields };
  const { data } = await getClient().graphql({ query: updateCertification, variables: { input } });
  return data.updateCertification;
}

/** An earlier try may have made the record and then lost its answer, or failed to link it. */
async function createOrReuse({ email, course }: Student, enrolment: Enrolment, fields: CertificationFields) {
  const enrolmentId = isModular(course) ? null : enrolment.id;
  const unlinked = await loadCertificationByProductIDAndUserID(course.id);
  if (unlinked?.certificationUserCourseId === enrolmentId) return update(unlinked.id, fields);

  const input = {
    ...fields,
    ...(enrolmentId && { certificationUserCourseId: enrolmentId }),
    userID: email,
    productID: course.id,
    extSource: "ozmi",
  };
  const { data } = await getClient().graphql({ query: createCertification, variables: { input } });
  return data.createCertification;
}

/** Writes the one certification of an enrolment, and links it the first time. Null when the backend returns none. */
export async function writeCertification(
  student: Student,
  enrolment: Enrolment,
  fields: CertificationFields,
): Promise<Certification | null> {
  if (enrolment.certification) return update(enrolment.certification.id, fields);
  const record = await createOrReuse(student, enrolment, fields);
  if (record) await updateEnrolment({ id: enrolment.id, userCourseCertificationId: record.id });
  return record;
}
