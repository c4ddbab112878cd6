import { getUserCourseInfo, readEnrolmentById, updateEnrolment } from "@/backend/courses/enrolments";
import type { StoredEnrolmentFragment } from "@/backend/generated/types";
import { isConditionFailure } from "@/backend/graphql/failures";
import { createRecentWrites } from "@/backend/graphql/recentWrites";
import { required } from "@/backend/graphql/required";
import { checkUser } from "@/backend/identity/currentUser";
import { createRecordKeeper, recordKey } from "@/backend/progress/recordKeeper";
import { differences } from "@/lib/differences";
import { createStore } from "@/lib/store";
import { createTurnsByKey } from "@/lib/turns";
import { type CertificationFields, writeCertification } from "./certificationWriter";
import { createEnrolment, type Enrolment, type Student, toEnrolment } from "./enrolments";
import {
  combineLessonWork,
  type LessonPlayed,
  type LessonWork,
  lessonWorkSchema,
  outlineSchema,
  withLessonWork,
} from "./lessonWork";
import { type Attempt, alignProgress, entriesToStore, entryOf, withLessonPlayed, withModuleAttempt } from "./progress";

// An enrolment's lists of entries are written whole, so every write merges into the record as it is by then.

/** What the screens show, by `keyOf`: null for a user who is not enrolled, undefined while the record is unread. */
export const heldEnrolments = createStore<Record<string, Enrolment | null | undefined>>({});

export const keyOf = ({ email, course }: Student) => recordKey(email, course.id);

export const heldEnrolment = (student: Student) => heldEnrolments.get()[keyOf(student)];

type Changes = Partial<StoredEnrolmentFragment>;

/**
 * Another device may write between a read and the write that follows from it, and what it has stored would go. The
 * changes are then made again from its record. The last try is stored in any case.
 */
async function writeOver(
  stored: StoredEnrolmentFragment,
  changesTo: (stored: StoredEnrolmentFragment) => Changes | null,
  triesLeft = 3,
): Promise<StoredEnrolmentFragment> {
  const changes = changesTo(stored);
  if (!changes) return stored;
  try {
    await updateEnrolment({ ...changes, id: stored.id }, triesLeft > 0 ? stored.updatedAt : undefined);
    return { ...stored, ...changes };
  } catch (failure) {
    if (triesLeft === 0 || !isConditionFailure(failure)) throw failure;
    return writeOver(required(await readEnrolmentById(stored.id)), changesTo, triesLeft - 1);
  }
}

const keeper = createRecordKeeper<LessonWork, StoredEnrolmentFragment>({
  name: "lessons",
  schema: lessonWorkSchema,
  combine: combineLessonWork,
  latest: ({ email, enrolmentId, course }) =>
    enrolmentId ? readEnrolmentById(enrolmentId) : getUserCourseInfo(email, course.id),
  merge: (stored, work, late) => stored && withLessonWork(stored, work, late),
  write: (merged, read, work) =>
    writeOver(required(read), (stored) => {
      const next = stored === read ? merged : withLessonWork(stored, work, true);
      return next && differences(stored, next);
    }),
});

const openings = createTurnsByKey();
const written = createRecentWrites<StoredEnrolmentFragment>();

function hold(student: Student, record: StoredEnrolmentFragment | null): Enrolment | null {
  const enrolment = record && toEnrolment(student.course, record);
  heldEnrolments.merge({ [keyOf(student)]: enrolment });
  return enrolment;
}

/** What was just written, shown with the lessons that are not stored yet. */
function holdWritten(student: Student, record: StoredEnrolmentFragment) {
  written.add(keyOf(student), record);
  return hold(student, keeper.lay(keyOf(student), record));
}

function read(student: Student): Promise<StoredEnrolmentFragment | null> {
  const key = keyOf(student);
  return keeper.read(key, async () => {
    // The answer may lack this, and come only once it is forgotten.
    const justWritten = written.get(key);
    const found = await getUserCourseInfo(student.email, student.course.id);
    return written.get(key) ?? justWritten ?? found;
  });
}

/** A failure rejects, and leaves the enrolment unread. */
async function load(student: Student): Promise<Enrolment | null> {
  try {
    return hold(student, await read(student));
  } catch (failure) {
    // What an earlier visit held may be behind another device's work by now.
    heldEnrolments.merge({ [keyOf(student)]: undefined });
    throw failure;
  }
}

/** Null when the user is not enrolled. A failure rejects. */
export const readEnrolment = (student: Student) => openings(keyOf(student), () => load(student));

/** The same behind open screens, which may hold an evaluation under way: after a failure they go on with what they have. */
export const refreshEnrolment = (student: Student) =>
  openings(keyOf(student), async function look(): Promise<void> {
    const shown = heldEnrolment(student);
    const record = await read(student);
    // What was done meanwhile is newer than an answer that was long on its way.
    if (heldEnrolment(student) !== shown) return look();
    hold(student, record);
  });

/** The backend would accept a second enrolment, so one is created only when a read has found none. */
export function findOrCreateEnrolment(student: Student): Promise<Enrolment> {
  return openings(keyOf(student), async () => {
    const found = await load(student);
    if (found) return found;
    try {
      return required(holdWritten(student, await createEnrolment(student)));
    } catch (failure) {
      // It may have been stored all the same, now or by an earlier try.
      const created = await load(student).catch(() => null);
      if (!created) throw failure;
      return created;
    }
  });
}

function withPlayed(held: Enrolment, { lessonId, seconds, finished }: Omit<LessonPlayed, "seen">): Enrolment {
  const position = seconds === undefined ? entryOf(held.progress, lessonId)?.current_minute : String(seconds);
  const progress = withLessonPlayed(held.progress, lessonId, position ?? "0", finished);
  return { ...held, currentLessonId: lessonId, progress };
}

/** Shows at once. A failure rejects, and the lesson is kept until it can be stored. */
export async function saveLessonPlayed(student: Student, lesson: Omit<LessonPlayed, "seen">): Promise<void> {
  const { email, course } = student;
  const held = heldEnrolment(student);
  if (held === null) return;
  const saving = keeper.save(keyOf(student), {
    email,
    enrolmentId: held?.id,
    course: outlineSchema.parse(course),
    lessons: [{ ...lesson, seen: [entryOf(held?.progress, lesson.lessonId)?.current_minute ?? "0"] }],
    cameFrom: held?.currentLessonId,
  });
  if (held) heldEnrolments.merge({ [keyOf(student)]: withPlayed(held, lesson) });
  await saving;
}

/** The record as it is now, for a write that its caller waits for. */
async function latest(student: Student): Promise<StoredEnrolmentFragment> {
  const id = heldEnrolment(student)?.id;
  const stored = await (id ? readEnrolmentById(id) : getUserCourseInfo(student.email, student.course.id));
  await checkUser(student.email);
  return required(stored);
}

/** The attempt counts only once it is stored. A failure rejects. */
export function saveModuleAttempt(student: Student, moduleId: string, attempt: Attempt): Promise<void> {
  return keeper.inTurn(keyOf(student), async () => {
    const written = await writeOver(await latest(student), (stored) => {
      const modules = withModuleAttempt(required(alignProgress(student.course, stored).modules), moduleId, attempt);
      return entriesToStore({ modules }, stored);
    });
    holdWritten(student, written);
  });
}

/** Null when the backend returns no record. A failure rejects. */
export function saveCertification(student: Student, fields: CertificationFields) {
  return keeper.inTurn(keyOf(student), async () => {
    const stored = await latest(student);
    const certification = await writeCertification(student, stored, fields);
    if (certification) holdWritten(student, { ...stored, certification });
    return certification;
  });
}
