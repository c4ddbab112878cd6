import { setUpCloud } from "@testing/cloud";
import { eventually } from "@testing/eventually";
import { fetchCourse } from "@/backend/courses/courses";
import { required } from "@/backend/graphql/required";
import { signOut } from "@/backend/identity/signOut";
import { createCourseStore } from "./courseStore";
import { heldEnrolment } from "./heldEnrolments";
import { entryOf } from "./progress";

const cloud = setUpCloud();

const [FIRST, SECOND] = ["l0", "l1"] as const;

let users = 0;
let email: string;

/** One module of two lessons, and a user for each test, since what one could not send is held for the whole file. */
beforeEach(async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await cloud.putRecord("Course", { productId: "course", courseType: "modular" });
  await cloud.putRecord("Module", { id: "module", courseID: "course", position: 0 });
  for (const position of [0, 1]) await cloud.putRecord("Lesson", { id: `l${position}`, moduleID: "module", position });
  email = (await cloud.signIn(await cloud.addUser(`alumna${++users}`))).email;
});

async function open() {
  const store = createCourseStore(required(await fetchCourse("course")));
  await store.initializeUserInfo(email);
  return store.actions;
}

async function enrolled() {
  const course = await open();
  expect(await course.enrollInCourse()).toBe(true);
  return course;
}

const stored = () => cloud.records("UserCourse", { userCourseUserId: email });
const withLessons = (...finished: boolean[]) => [
  { modules: [{ lessons: finished.map((done) => ({ finished: done })) }] },
];
const sent = (count: number) =>
  eventually(async () => expect(await cloud.requests("updateUserCourse")).toHaveLength(count));

test("a course that is open twice has one enrolment, and neither copy erases the other's lessons", async () => {
  const [one, other] = [await open(), await open()];
  await Promise.all([one.enrollInCourse(), other.enrollInCourse()]);
  await one.saveLesson(FIRST, 50, true);
  await other.saveLesson(SECOND, 5, false);
  expect(await stored()).toMatchObject(withLessons(true, false));
});

test("a lesson that another device finishes during a save stays finished", async () => {
  const course = await enrolled();
  const slow = await cloud.hold("updateUserCourse", { times: 1 });
  const saving = course.saveLesson(FIRST, 50, true);
  await sent(1);
  const [enrolment] = await stored();
  const lessons = [FIRST, SECOND].map((lessonId, index) => ({ id: `${index}`, lessonId, finished: index === 1 }));
  const modules = [{ id: "0", moduleId: "module", lessons }];
  await cloud.updateRecord("UserCourse", String(enrolment?.id), { modules, updatedAt: new Date().toISOString() });
  await slow.lift();
  await saving;
  expect(await stored()).toMatchObject(withLessons(true, true));
});

test("a lesson whose save failed is still finished when the course is opened again", async () => {
  const course = await enrolled();
  await cloud.fail("updateUserCourse", { times: 1 });
  await course.saveLesson(FIRST, 50, true);
  await (await open()).saveLesson(SECOND, 5, false);
  expect(await stored()).toMatchObject(withLessons(true, false));
});

test("what could not be sent goes out before a sign-out", async () => {
  const course = await enrolled();
  await cloud.fail("updateUserCourse", { times: 1 });
  await course.saveLesson(FIRST, 50, true);
  await signOut();
  expect(await stored()).toMatchObject(withLessons(true, false));
});

test("a lesson that is saved during the save of a grade does not erase the grade", async () => {
  const course = await enrolled();
  const slow = await cloud.holdAnswer("updateUserCourse", { times: 1 });
  const grading = course.updateModuleGrade("module", { grade: "90", attempts: 1 });
  await sent(1);
  const saving = course.saveLesson(FIRST, 50, true);
  await slow.lift();
  await Promise.all([grading, saving]);
  expect(await stored()).toMatchObject([
    { modules: [{ grade: "90", attempts: 1, lessons: [{ finished: true }, {}] }] },
  ]);
});

describe("a record that is long on its way", () => {
  async function openStore() {
    const course = required(await fetchCourse("course"));
    const store = createCourseStore(course);
    await store.initializeUserInfo(email);
    await store.actions.enrollInCourse();
    return { store, progress: () => required(heldEnrolment({ email, course })).progress };
  }

  /** The answer was made at once, and comes when all that was written before is long forgotten. */
  async function lookLate({ lookAgain }: ReturnType<typeof createCourseStore>, meanwhile = async () => {}) {
    await cloud.clearRequests();
    const late = await cloud.holdAnswer("userCourseByUserAndCourse", { times: 1 });
    const looking = lookAgain();
    await eventually(async () => expect(await cloud.requests("userCourseByUserAndCourse")).toHaveLength(1));
    await meanwhile();
    const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 10_000);
    await late.lift();
    await looking;
    clock.mockRestore();
  }

  test("covers nothing that was done meanwhile, and shows what another device has done", async () => {
    const { store, progress } = await openStore();
    const [enrolment] = await stored();
    const modules = [{ id: "0", moduleId: "module", lessons: [{ id: "1", lessonId: SECOND, finished: true }] }];
    await cloud.updateRecord("UserCourse", String(enrolment?.id), { modules, updatedAt: new Date().toISOString() });
    await lookLate(store, () => store.actions.saveLesson(FIRST, 50, true));
    expect([FIRST, SECOND].map((id) => entryOf(progress(), id)?.finished)).toEqual([true, true]);
  });

  test("covers no grade that its list did not show yet", async () => {
    const { store, progress } = await openStore();
    await cloud.delayIndexes(60_000);
    await store.actions.updateModuleGrade("module", { grade: "90", attempts: 1 });
    await lookLate(store);
    expect(progress()).toMatchObject({ modules: [{ grade: "90" }] });
  });
});

test("a course that stood open beside another device's undoes neither its lessons nor its passed quiz", async () => {
  const course = await enrolled();
  const [enrolment] = await stored();
  const lessons = [{ id: "0", lessonId: FIRST, current_minute: "9", finished: true }];
  const modules = [{ id: "0", moduleId: "module", grade: "100", attempts: 1, finished: false, lessons }];
  await cloud.updateRecord("UserCourse", String(enrolment?.id), { modules });

  await course.saveLesson(SECOND, 5, true);
  await course.updateModuleGrade("module", { grade: "20", attempts: 1 });
  expect(await stored()).toMatchObject([
    { modules: [{ grade: "100", attempts: 1, finished: true, lessons: [{ finished: true }, { finished: true }] }] },
  ]);
});

test("an evaluation tried again on a stale page keeps the certificate that was earned, with its name", async () => {
  const course = await enrolled();
  const exam = await course.saveCertification({ grade: "40", attempts: 1 });
  await cloud.updateRecord("Certification", String(exam?.id), { grade: "100", attempts: 2, username: "Ana Prado" });
  await course.saveCertification({ grade: "20", attempts: 2 });
  expect(await cloud.records("Certification", { userID: email })).toMatchObject([
    { grade: "100", attempts: 2, username: "Ana Prado" },
  ]);
});

test("a certificate that is being made when somebody else signs in leaves theirs alone", async () => {
  const luis = await cloud.addUser("luis");
  const signInAs = async (account: typeof luis) => {
    await cloud.signOut();
    email = (await cloud.signIn(account)).email;
  };
  await signInAs(luis);
  await (await enrolled()).saveCertification({ username: "Luis Mora" });
  await signInAs(await cloud.addUser("ana"));

  const course = await enrolled();
  await cloud.clearRequests();
  const slow = await cloud.holdAnswer("getUserCourse");
  const saving = course.saveCertification({ username: "Ana Prado" }).catch(String);
  await eventually(async () => expect(await cloud.requests("getUserCourse")).toHaveLength(1));
  await signInAs(luis);
  await slow.lift();
  expect(await saving).toContain("Another user");
  expect(await cloud.records("Certification", { userID: email })).toMatchObject([{ username: "Luis Mora" }]);
});

test("a lesson played while the enrolment is unread is added to the stored progress", async () => {
  await (await enrolled()).saveLesson(FIRST, 50, true);
  await cloud.fail("userCourseByUserAndCourse", { times: 1 });
  await (await open()).saveLesson(SECOND, 50, true);
  expect(await stored()).toMatchObject(withLessons(true, true));
});

test("whoever was enrolled all along, and seemed not to be, goes on where they were", async () => {
  await (await enrolled()).saveLesson(SECOND, 5, false);
  const store = createCourseStore(required(await fetchCourse("course")));
  await cloud.fail("userCourseByUserAndCourse", { times: 1 });
  await store.initializeUserInfo(email);
  await store.actions.enrollInCourse();
  store.actions.goToCurrentLesson();
  expect(store.get().place).toEqual({ moduleIndex: 0, lessonIndex: 1 });
});

test("of two enrolments, the one with the work in it is continued", async () => {
  const own = { userCourseUserId: email, userCourseCourseId: "course" };
  await cloud.putRecord("UserCourse", { ...own, id: "a" });
  await cloud.putRecord("UserCourse", {
    ...own,
    id: "b",
    modules: [{ id: "0", lessons: [{ id: "0", finished: true }] }],
  });
  await (await open()).saveLesson(SECOND, 50, true);
  expect([await cloud.record("UserCourse", "b")]).toMatchObject(withLessons(true, true));
});

test.each([
  ["its creation's answer is lost", () => cloud.loseAnswer("createCertification", { times: 1 })],
  ["its link fails", () => cloud.fail("updateUserCourse", { times: 1 })],
])("a certification is not made twice when %s", async (_fault, setFault) => {
  const course = await enrolled();
  await setFault();
  await expect(course.saveCertification({ username: "Ana" })).rejects.toBeDefined();
  const certification = await (await open()).saveCertification({ username: "Ana Prado" });
  expect(await cloud.records("Certification", { userID: email })).toMatchObject([{ username: "Ana Prado" }]);
  expect(await stored()).toMatchObject([{ userCourseCertificationId: certification?.id }]);
});

test("an evaluation that is finished again before lists show its lost first try has one certification", async () => {
  const course = await enrolled();
  await cloud.delayIndexes(2000);
  await cloud.loseAnswer("createCertification", { times: 1 });
  const attempt = { grade: "90", attempts: 1 };
  await expect(course.saveCertification(attempt)).rejects.toBeDefined();
  expect(await course.saveCertification(attempt)).toMatchObject(attempt);
  expect(await cloud.records("Certification", { userID: email })).toHaveLength(1);
});
