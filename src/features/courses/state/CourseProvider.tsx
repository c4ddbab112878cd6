import { createContext, type PropsWithChildren, use, useEffect } from "react";
import { fetchCourse } from "@/backend/courses/courses";
import { required } from "@/backend/graphql/required";
import { useStore } from "@/lib/store";
import { onForeground } from "@/platform/appState";
import { portraitUp } from "@/platform/orientation";
import { useScreenOwner } from "@/session/screenOwner";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingView } from "@/ui/loading/LoadingView";
import { colors } from "@/ui/theme/colors";
import { useRequest } from "@/ui/useRequest";
import { type Course, type Lesson, lessonAt } from "./course";
import { type CourseStore, createCourseStore } from "./courseStore";
import { heldEnrolments, keyOf } from "./heldEnrolments";
import { courseFinished } from "./progress";

type Loaded = { course: Course; store: CourseStore };

const CourseContext = createContext<(ReturnType<typeof useRequest<Loaded>> & { email: string | null }) | null>(null);

async function initializeCourseView(itemId: string): Promise<Loaded> {
  const course = required(await fetchCourse(itemId));
  return { course, store: createCourseStore(course) };
}

/** Holds one course for all its screens, and reads the user's records on it whenever the user changes. */
export function CourseProvider({ itemId, children }: PropsWithChildren<{ itemId: string }>) {
  const { loadingUserData } = useUser();
  const owner = useScreenOwner();
  const { outcome, retry } = useRequest(() => initializeCourseView(itemId), itemId);
  const store = outcome.status === "loaded" ? outcome.value.store : null;
  const email = owner ?? (loadingUserData ? null : "");

  useEffect(() => {
    if (email !== null) void store?.initializeUserInfo(email);
  }, [store, email]);
  useEffect(() => onForeground(() => void store?.lookAgain()), [store]);
  useEffect(() => {
    void portraitUp();
    return () => void portraitUp();
  }, []);

  return <CourseContext value={{ outcome, retry, email }}>{children}</CourseContext>;
}

function useCourseContext() {
  const context = use(CourseContext);
  if (!context) throw new Error("A course screen needs a CourseProvider above it");
  return context;
}

const Loading = () => <LoadingView backgroundColor={colors.black} color={colors.white} showText />;

/** Mounts a course screen only once the course and the present user's enrolment have been read. */
export function WithCourse({ children }: PropsWithChildren) {
  const { outcome, retry } = useCourseContext();
  if (outcome.status === "failed") return <LoadFailure message="No se pudo cargar el curso." onRetry={retry} />;
  return outcome.status === "loading" ? <Loading /> : <WithUserRecords>{children}</WithUserRecords>;
}

function WithUserRecords({ children }: PropsWithChildren) {
  const { email } = useCourseContext();
  const { reader } = useCourse();
  return email !== null && reader === email ? children : <Loading />;
}

/** For the views under `WithCourse`. */
export function useCourse() {
  const { outcome } = useCourseContext();
  if (outcome.status !== "loaded") throw new Error("useCourse needs a WithCourse above it");
  const { course, store } = outcome.value;
  const state = useStore(store);
  const enrolment = useStore(heldEnrolments)[keyOf({ email: state.reader ?? "", course })];
  const userLessons = enrolment?.progress;
  const userCertification = enrolment?.certification;
  return {
    course,
    ...state,
    /** Null while the user is not enrolled, undefined while that is unread. */
    enrolment,
    /** Empty while the user is not enrolled. */
    userCourseId: enrolment?.id ?? "",
    currentLesson: lessonAt<Lesson>(course, state.place),
    userLessons,
    userCertification,
    courseFinished: courseFinished(enrolment),
    ...store.actions,
  };
}
