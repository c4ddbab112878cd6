import { extractGraphQLError } from "@/backend/graphql/extractGraphQLError";
import { required } from "@/backend/graphql/required";
import {
  initViewedProductByUser,
  updateViewedProductByUser,
  type ViewedProduct,
} from "@/backend/progress/viewedProducts";
import { createStore } from "@/lib/store";
import { type CertificationFields, createCertificationWriter } from "./certificationWriter";
import { type Course, type Place, safePlace } from "./course";
import {
  type Certification,
  type Enrolment,
  findOrCreateEnrolment,
  getUserCourseInfo,
  updateEnrolment,
  writeLessonProgress,
} from "./enrolments";
import { completedCourse, entryAt, withLessonPlayed, withModuleAttempt } from "./progress";

type CourseState = {
  /** The e-mail of the user whose records these are: empty for a guest, null until the first read has ended. */
  reader: string | null;
  enrolment: Enrolment | null;
  /** An enrolment is under way. The screens mount only after the first read, so they never see that one. */
  loadingUserInfo: boolean;
  /** The current lesson. */
  place: Place;
  /** The module whose quiz was chosen. */
  moduleQuizIndex: number | null;
};

const NOTHING_READ: Omit<CourseState, "reader"> = {
  enrolment: null,
  loadingUserInfo: false,
  place: { moduleIndex: 0, lessonIndex: 0 },
  moduleQuizIndex: null,
};

export type CourseStore = ReturnType<typeof createCourseStore>;

/** One user's way through one course. It lives outside React, so a screen that is closing can still save. */
export function createCourseStore(course: Course) {
  const { get, merge, subscribe } = createStore<CourseState>({ reader: null, ...NOTHING_READ });
  const writeCertification = createCertificationWriter();
  let viewedProduct: ViewedProduct | null = null;
  /** Counts the changes of user. What was asked for an earlier one is dropped when it arrives. */
  let visit = 0;

  function finishCourseIfDue() {
    if (!viewedProduct || viewedProduct.finished || !completedCourse(get().enrolment?.progress)) return;
    const record = viewedProduct;
    void updateViewedProductByUser({ id: record.id, finished: true }).then(({ data }) => {
      if (data && viewedProduct === record) viewedProduct = { ...record, finished: true };
    });
  }

  function changeEnrolment(id: string, change: Partial<Enrolment>) {
    const { enrolment } = get();
    if (enrolment?.id === id) merge({ enrolment: { ...enrolment, ...change } });
  }

  async function initializeUserInfo(email: string): Promise<void> {
    const own = ++visit;
    const [found, viewed] = email
      ? await Promise.all([getUserCourseInfo(course).catch(() => null), initViewedProductByUser(course.id, "Course")])
      : [null, null];
    if (own !== visit) return;
    viewedProduct = viewed;
    merge({ ...NOTHING_READ, ...found, reader: email });
    finishCourseIfDue();
  }

  /** True when the user ends up enrolled. */
  async function enrollInCourse(): Promise<boolean> {
    if (get().enrolment) return true;
    if (get().loadingUserInfo) return false;
    const own = visit;
    merge({ loadingUserInfo: true });
    const enrolment = await findOrCreateEnrolment(course).catch((failure: unknown) => {
      console.warn("[Course] failed to enrol", { error: extractGraphQLError(failure) });
      return null;
    });
    if (own !== visit) return false;
    merge({ enrolment, loadingUserInfo: false });
    finishCourseIfDue();
    return enrolment !== null;
  }

  /** Without `seconds` the stored position stays. A change whose write fails goes out with the next one. */
  async function saveLesson(place: Place, seconds: number | undefined, finished: boolean): Promise<void> {
    const { enrolment } = get();
    const entry = entryAt(enrolment?.progress, place);
    if (!enrolment || !entry) return;
    const position = seconds === undefined ? entry.current_minute : String(seconds);
    const progress = withLessonPlayed(enrolment.progress, place, position, finished);
    changeEnrolment(enrolment.id, { progress });
    try {
      await writeLessonProgress({ ...enrolment, progress }, place, position);
      finishCourseIfDue();
    } catch (failure) {
      console.warn("[Lesson] failed to update user course progress", { error: extractGraphQLError(failure) });
    }
  }

  /** The attempt counts only once it is stored. A failure rejects. */
  async function updateModuleGrade(moduleIndex: number, grade: string): Promise<void> {
    const { id, progress } = required(get().enrolment);
    await updateEnrolment({ id, modules: withModuleAttempt(required(progress.modules), moduleIndex, grade) });
    // A lesson may have been saved meanwhile.
    const modules = get().enrolment?.progress.modules;
    if (modules) changeEnrolment(id, { progress: { modules: withModuleAttempt(modules, moduleIndex, grade) } });
  }

  /** Null when the backend returns no record. A failure rejects. */
  async function saveCertification(fields: CertificationFields): Promise<Certification | null> {
    const enrolment = required(get().enrolment);
    const certification = await writeCertification(course, enrolment, fields);
    if (certification) changeEnrolment(enrolment.id, { certification });
    return certification;
  }

  return {
    get,
    subscribe,
    initializeUserInfo,
    actions: {
      enrollInCourse,
      saveLesson,
      updateModuleGrade,
      saveCertification,
      setModuleQuizIndex: (moduleQuizIndex: number) => merge({ moduleQuizIndex }),
      /** An index that is left out stays as it is. */
      goToLessonAtIndex(lessonIndex?: unknown, moduleIndex?: unknown) {
        const { place } = get();
        merge({ place: safePlace(course, lessonIndex ?? place.lessonIndex, moduleIndex ?? place.moduleIndex) });
      },
    },
  };
}
