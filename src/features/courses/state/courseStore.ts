import { initViewedProductByUser, keepProgress, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { ignore } from "@/lib/errors";
import { warn, warnAs } from "@/lib/log";
import { createStore } from "@/lib/store";
import type { CertificationFields } from "./certificationWriter";
import { type Course, type Place, placeOf, safePlace } from "./course";
import type { Enrolment } from "./enrolments";
import {
  findOrCreateEnrolment,
  heldEnrolment,
  readEnrolment,
  refreshEnrolment,
  saveCertification,
  saveLessonPlayed,
  saveModuleAttempt,
} from "./heldEnrolments";
import { type Attempt, courseFinished } from "./progress";

type CourseState = {
  /** The e-mail of the user whose enrolment was read: empty for a guest, null until the first read has ended. */
  reader: string | null;
  /** The visit is being counted or an enrolment is under way, and the controls wait. */
  loadingUserInfo: boolean;
  /** The current lesson. */
  place: Place;
  /** The module whose quiz was chosen. */
  moduleQuizIndex: number | null;
};

export type CourseStore = ReturnType<typeof createCourseStore>;

/** One visit to one course. It lives outside React, so a screen that is closing can still save. */
export function createCourseStore(course: Course) {
  const atTheStart = { loadingUserInfo: false, place: safePlace(course, 0, 0), moduleQuizIndex: null };
  const { get, merge, subscribe } = createStore<CourseState>({ reader: null, ...atTheStart });
  const student = () => ({ email: get().reader ?? "", course });
  let viewedProduct: ViewedProduct | null = null;
  /** Counts the changes of user. What was asked for an earlier one is dropped when it arrives. */
  let visit = 0;

  function finishCourseIfDue() {
    if (!viewedProduct || viewedProduct.finished || !courseFinished(heldEnrolment(student()))) return;
    viewedProduct = { ...viewedProduct, finished: true };
    keepProgress({ id: viewedProduct.id, finished: true });
  }

  const placeIn = (enrolment: Enrolment | null | undefined) =>
    placeOf(course, enrolment?.currentLessonId ?? "") ?? atTheStart.place;

  /** The screens wait for the enrolment only. One that cannot be read is read again by whatever needs it. */
  async function initializeUserInfo(email: string): Promise<void> {
    const own = ++visit;
    viewedProduct = null;
    if (!email) return merge({ ...atTheStart, reader: email });

    const counting = initViewedProductByUser(course.id, "Course");
    const enrolment = await readEnrolment({ email, course }).catch(() => null);
    if (own !== visit) return;
    merge({ ...atTheStart, place: placeIn(enrolment), reader: email, loadingUserInfo: true });

    const counted = await counting;
    if (own !== visit) return;
    viewedProduct = counted;
    merge({ loadingUserInfo: false });
    finishCourseIfDue();
  }

  /** Another device may have gone on since the app was put away. */
  async function lookAgain(): Promise<void> {
    if (get().reader) await refreshEnrolment(student()).then(finishCourseIfDue, ignore);
  }

  /** True when the user ends up enrolled. */
  async function enrollInCourse(): Promise<boolean> {
    if (heldEnrolment(student())) return true;
    if (get().loadingUserInfo) return false;
    const own = visit;
    merge({ loadingUserInfo: true });
    const enrolment = await findOrCreateEnrolment(student()).catch(warnAs("[Course] failed to enrol"));
    if (own !== visit) return false;
    merge({ loadingUserInfo: false });
    finishCourseIfDue();
    return Boolean(enrolment);
  }

  /** Without `seconds` the stored position stays. */
  async function saveLesson(lessonId: string, seconds: number | undefined, finished: boolean): Promise<void> {
    if (!get().reader) return;
    try {
      await saveLessonPlayed(student(), { lessonId, seconds, finished });
      finishCourseIfDue();
    } catch (failure) {
      warn("[Lesson] failed to update user course progress", { error: failure });
    }
  }

  return {
    get,
    subscribe,
    initializeUserInfo,
    lookAgain,
    actions: {
      enrollInCourse,
      saveLesson,
      updateModuleGrade: (moduleId: string, attempt: Attempt) => saveModuleAttempt(student(), moduleId, attempt),
      saveCertification: (fields: CertificationFields) => saveCertification(student(), fields),
      goToCurrentLesson: () => merge({ place: placeIn(heldEnrolment(student())) }),
      setModuleQuizIndex: (moduleQuizIndex: number) => merge({ moduleQuizIndex }),
      /** An index that is left out stays as it is. */
      goToLessonAtIndex(lessonIndex?: unknown, moduleIndex?: unknown) {
        const { place } = get();
        merge({ place: safePlace(course, lessonIndex ?? place.lessonIndex, moduleIndex ?? place.moduleIndex) });
      },
    },
  };
}
