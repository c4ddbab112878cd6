import { createCertification, updateCertification } from "@/backend/generated/operations/standard";
import { getClient } from "@/backend/graphql/client";
import { getUserEmail } from "@/backend/identity/currentUser";
import { type Course, isModular } from "./course";
import { type Certification, type Enrolment, updateEnrolment } from "./enrolments";

export type CertificationFields = Partial<Pick<Certification, "grade" | "attempts" | "username" | "identification">>;

async function update(id: string, fields: CertificationFields): Promise<Certification | null> {
  const input = { id, ...fields };
  return (await getClient().graphql({ query: updateCertification, variables: { input } })).data.updateCertification;
}

async function create(course: Course, enrolment: Enrolment, fields: CertificationFields) {
  const input = {
    ...fields,
    ...(!isModular(course) && { certificationUserCourseId: enrolment.id }),
    userID: await getUserEmail(),
    productID: course.id,
    extSource: "ozmi",
  };
  return (await getClient().graphql({ query: createCertification, variables: { input } })).data.createCertification;
}

/**
 * Writes the one certification of an enrolment. The first time that takes two requests, the record and its link; when
 * the link fails, the next try goes on with the same record. Gives null when the backend returns none.
 */
export function createCertificationWriter() {
  const unlinked = new Map<string, { record: Certification; written: string }>();

  return async (course: Course, enrolment: Enrolment, fields: CertificationFields): Promise<Certification | null> => {
    if (enrolment.certification) return update(enrolment.certification.id, fields);

    const written = JSON.stringify(fields);
    const kept = unlinked.get(enrolment.id);
    let record: Certification | null = kept?.record ?? (await create(course, enrolment, fields));
    if (kept && kept.written !== written) record = await update(kept.record.id, fields);
    if (!record) return null;

    unlinked.set(enrolment.id, { record, written });
    await updateEnrolment({ id: enrolment.id, userCourseCertificationId: record.id });
    unlinked.delete(enrolment.id);
    return record;
  };
}
