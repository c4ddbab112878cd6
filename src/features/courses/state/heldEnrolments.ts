import { required } from "@/backend/graphql/required";
import { createRecordKeeper, recordKey } from "@/backend/progress/memoryKeeper";
import { createStore } from "@/lib/store";
import { type CertificationFields, writeCertification } from "./certificationWriter";
import {
  createEnrolment,
  type Enrolment,
  getUserCourseInfo,
  type Student,
  updateEnrolment,
  writeLessonProgress,
} from "./enrolments";
import { entryOf, withLessonPlayed, withModuleAttempt } from "./progress";

// Every write replaces an enrolment's whole list of entries, so one made from a second copy would erase lessons and
// grades. The one copy is held here, where it outlives the course's screens.

/** Without `seconds` the stored position stays. */
type LessonPlayed = { lessonId: string; seconds: number | undefined; finished: boolean };

/** By `keyOf`: null for a user who is not enrolled, and undefined while the record has not been read. */
export const heldEnrolments = createStore<Record<string, Enrolment | null | undefined>>({});

export const keyOf = ({ email, course }: Student) => recordKey(email, course.id);

export const heldEnrolment = (student: Student) => heldEnrolments.get()[keyOf(student)];

function hold<Held extends Enrolment | null | undefined>(student: Student, enrolment: Held): Held {
  heldEnrolments.merge({ [keyOf(student)]: enrolment });
  return enrolment;
}

function withPlayed(enrolment: Enrolment, { lessonId, seconds, finished }: LessonPlayed): Enrolment {
  const entry = entryOf(enrolment.progress, lessonId);
  if (!entry) return enrolment;
  const position = seconds === undefined ? entry.current_minute : String(seconds);
  const progress = withLessonPlayed(enrolment.progress, lessonId, position, finished);
  return { ...enrolment, currentLessonId: lessonId, progress };
}

const keeper = createRecordKeeper<{ student: Student; lessons: LessonPlayed[] }>({
  async write({ student }) {
    const enrolment = await known(student);
    if (enrolment) await writeLessonProgress(enrolment);
  },
  combine: (earlier, later) => ({ ...later, lessons: [...earlier.lessons, ...later.lessons] }),
});

/** The stored record with the unsent lessons laid over it. A failure rejects, and leaves it unread. */
async function load(student: Student): Promise<Enrolment | null> {
  try {
    const stored = await getUserCourseInfo(student);
    const unsent = keeper.unsent(keyOf(student))?.lessons ?? [];
    return hold(student, stored && unsent.reduce(withPlayed, stored));
  } catch (failure) {
    // What an earlier visit held may be behind another device's work by now.
    hold(student, undefined);
    throw failure;
  }
}

async function known(student: Student): Promise<Enrolment | null> {
  const held = heldEnrolment(student);
  return held === undefined ? load(student) : held;
}

/** Null when the user is not enrolled. A failure rejects. */
export const readEnrolment = (student: Student) => keeper.read(keyOf(student), () => load(student));

/** The backend would accept a second enrolment, so one is created only when a read has found none. */
export function findOrCreateEnrolment(student: Student): Promise<Enrolment> {
  return keeper.read(keyOf(student), async () => {
    const found = await load(student);
    if (found) return found;
    try {
      return hold(student, await createEnrolment(student));
    } catch (failure) {
      // It may have been stored all the same, now or by an earlier try.
      const created = await load(student).catch(() => null);
      if (!created) throw failure;
      return created;
    }
  });
}

/** Shows at once. A failure rejects, and the lesson goes out with the next save or after the next read. */
export async function saveLessonPlayed(student: Student, lesson: LessonPlayed): Promise<void> {
  const held = heldEnrolment(student);
  if (held === null) return;
  if (held) hold(student, withPlayed(held, lesson));
  await keeper.save(keyOf(student), { student, lessons: [lesson] });
}

/** The attempt counts only once it is stored. A failure rejects. */
export function saveModuleAttempt(student: Student, moduleId: string, grade: string): Promise<void> {
  const graded = ({ progress }: Enrolment) => ({
    modules: withModuleAttempt(required(progress.modules), moduleId, grade),
  });
  return keeper.writeInTurn(keyOf(student), async () => {
    const before = required(await known(student));
    await updateEnrolment({ id: before.id, ...graded(before) });
    // A lesson may have been played meanwhile.
    const held = required(heldEnrolment(student));
    hold(student, { ...held, progress: graded(held) });
  });
}

/** Null when the backend returns no record. A failure rejects. */
export function saveCertification(student: Student, fields: CertificationFields) {
  return keeper.writeInTurn(keyOf(student), async () => {
    const certification = await writeCertification(student, required(await known(student)), fields);
    if (certification) hold(student, { ...required(heldEnrolment(student)), certification });
    return certification;
  });
}
