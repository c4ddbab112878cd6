import { setUpCloud } from "@testing/cloud";
import { navigate } from "@testing/navigate";
import { runLastSaves } from "@/backend/identity/lastSaves";
import { standingOf } from "./masterState";
import { createMasterStore } from "./masterStore";

const cloud = setUpCloud();

/** Program "A" has the modules M0 (lectures S0 and S1) and M1; each holder has one lesson. */
beforeEach(async () => {
  await cloud.putRecord("Product", { id: "A", type: "Master", status: 1 });
  await cloud.putRecord("Class", { id: "class", productID: "A", productType: "Master", status: "ACTIVE" });
  for (const position of [0, 1]) {
    await cloud.putRecord("Module", { id: `M${position}`, productID: "A", position });
    await cloud.putRecord("Module", { id: `S${position}`, parentModuleID: "M0", position });
  }
  for (const moduleID of ["S0", "S1", "M1"]) {
    await cloud.putRecord("Lesson", { id: `in-${moduleID}`, moduleID, position: 0 });
  }
});

async function signedIn(record?: object, programId = "A") {
  const { email } = await cloud.signIn(await cloud.addUser("alumna"));
  if (record)
    await cloud.putRecord("ViewedProduct", { userId: email, productID: "A", productType: "Master", ...record });
  const { state, setUser, operations, writesFor } = createMasterStore(programId);
  setUser(email);
  return {
    ...operations,
    email,
    setUser,
    writes: () => writesFor(state.get()),
    read: () => ({ ...state.get(), ...standingOf(state.get()) }),
    load: () => Promise.all([operations.fetchingDiplomado(), operations.defineMastersViewedProduct()]),
  };
}

const studying = { status: "graduated", classID: "class", currentLessonID: "in-S1" };
const nobody = { userHasAccess: false, classes: null, continueLearning: null, currentModule: null };

test("loads of a first visit that overlap create one record, which gives no access", async () => {
  const master = await signedIn();
  await Promise.all([master.load(), master.load()]);
  expect(await cloud.records("ViewedProduct", { userId: master.email })).toHaveLength(1);
  master.selectLesson(navigate, "in-S1");
  expect(master.read()).toMatchObject(nobody);
});

test("a class brings the dates of all its lessons, also when they fill more than a page", async () => {
  await Promise.all(Array.from({ length: 101 }, () => cloud.putRecord("Class", { parentClassID: "class" })));
  const master = await signedIn(studying);
  await master.load();
  expect(master.read().classes?.classLessons.items).toHaveLength(101);
});

test("an id that is no program's gets no record", async () => {
  const master = await signedIn(undefined, "a-talk");
  await master.load();
  expect(await cloud.records("ViewedProduct", { userId: master.email })).toEqual([]);
  expect(master.read().diplomadoViewedProduct.loading).toBe(false);
});

test("access, class and resume point end with their user", async () => {
  const master = await signedIn(studying);
  await master.load();
  master.selectLesson(navigate, studying.currentLessonID);
  expect(master.read()).toMatchObject({
    userHasAccess: true,
    classes: { id: studying.classID },
    continueLearning: studying.currentLessonID,
  });

  master.setUser(null);
  expect(master.read()).toMatchObject({ ...nobody, currentDiplomado: { id: "A" } });
});

test("a program and the user's record are refreshed behind what is shown, and stay through a failure", async () => {
  const master = await signedIn(studying);
  await master.load();
  const { currentDiplomado } = master.read();
  const refreshed = async () => {
    const refresh = master.load();
    const shown = { loading: false, diplomadoViewedProduct: { loading: false, error: null }, userHasAccess: true };
    expect(master.read()).toMatchObject(shown);
    await refresh;
    expect(master.read()).toMatchObject(shown);
    return master.read().currentDiplomado;
  };
  expect(await refreshed()).toBe(currentDiplomado);
  for (const read of ["getProduct", "viewedProductByUser"]) await cloud.fail(read, { times: 1 });
  expect(await refreshed()).toBe(currentDiplomado);
  await cloud.putRecord("Module", { id: "M2", productID: "A", position: 2 });
  expect((await refreshed())?.modules.items).toHaveLength(3);
});

test("an answer about a user who has left is dropped", async () => {
  const master = await signedIn(studying);
  const held = await cloud.hold("viewedProductByUser");
  const late = master.load();
  await master.fetchingDiplomado();
  master.setUser(null);
  await Promise.all([held.lift(), late]);
  expect(master.read()).toMatchObject({ ...nobody, currentDiplomado: { id: "A" } });
});

test("a write that was begun for one user goes to their record, and shows to nobody else", async () => {
  const master = await signedIn({ status: "documents" });
  await master.load();
  const begun = master.writes();
  master.setUser(null);
  const files = [{ bucket: "b", region: "r", key: "titulo.pdf" }];
  await begun.handleViewedProductChange("pending", { files });
  begun.updateCurrentUserLessonProgress("in-S1");
  await runLastSaves();

  expect(master.read()).toMatchObject({ ...nobody, applicationStatus: "", statusLoading: false });
  const [record] = await cloud.records("ViewedProduct", { userId: master.email });
  expect(record).toMatchObject({ status: "pending", files, currentLessonID: "in-S1" });
});

test("the resume point never moves back, nor to a lesson of another program", async () => {
  const master = await signedIn(studying);
  await master.load();
  const stored = async () => (await cloud.records("ViewedProduct", { userId: master.email }))[0]?.currentLessonID;
  for (const [opened, expected] of [
    ["in-S0", "in-S1"],
    ["in-M1", "in-M1"],
    ["in-S1", "in-M1"],
    ["elsewhere", "in-M1"],
  ] as const) {
    master.writes().updateCurrentUserLessonProgress(opened);
    await runLastSaves();
    expect([master.read().continueLearning, await stored()]).toEqual([expected, expected]);
  }
});

test.each([
  ["unseen", false],
  ["seen meanwhile", true],
])("documents sent from a page that stood open do not undo the office's decision, %s", async (_, seen) => {
  const master = await signedIn({ status: "documents" });
  await master.load();
  const [record] = await cloud.records("ViewedProduct", { userId: master.email });
  await cloud.updateRecord("ViewedProduct", String(record?.id), { status: "joined", classID: "class" });
  if (seen) await master.writes().lookForDecision();
  expect(await master.writes().handleViewedProductChange("pending", { files: [] })).toBe("overtaken");
  expect(await cloud.records("ViewedProduct", { userId: master.email })).toMatchObject([{ status: "joined" }]);
  expect(master.read()).toMatchObject({ userHasAccess: true, classes: { id: "class" }, statusLoading: false });
});

test("an applicant who comes back to an open page sees the office's decision", async () => {
  const master = await signedIn({ status: "applied" });
  await master.load();
  const [record] = await cloud.records("ViewedProduct", { userId: master.email });
  const decide = (fields: Record<string, unknown>) => cloud.updateRecord("ViewedProduct", String(record?.id), fields);
  await decide({ status: "documents" });
  await master.writes().lookForDecision();
  expect(master.read()).toMatchObject({ applicationStatus: "documents", userHasAccess: false });
  await decide({ status: "joined", classID: "class" });
  await master.writes().lookForDecision();
  expect(master.read()).toMatchObject({ userHasAccess: true, classes: { id: "class" } });
});

test("a student who comes back to an open page sees the class's new dates, and goes on where another device has got to", async () => {
  const master = await signedIn(studying);
  await master.load();
  await cloud.updateRecord("Class", "class", { startDate: "2030-05-01T15:00:00.000Z" });
  const [record] = await cloud.records("ViewedProduct", { userId: master.email });
  await cloud.updateRecord("ViewedProduct", String(record?.id), { currentLessonID: "in-M1" });
  await master.writes().lookForDecision();
  expect(master.read().classes).toMatchObject({ startDate: "2030-05-01T15:00:00.000Z" });
  expect(master.read().continueLearning).toBe("in-M1");
});

test("documents sent again after a lost answer are those of the last try, and the class stays the office's", async () => {
  const master = await signedIn({ status: "documents", classID: "class" });
  await master.load();
  const files = (key: string) => ({ files: [{ bucket: "b", region: "r", key }] });
  await cloud.loseAnswer("updateViewedProduct", { times: 1 });
  const { handleViewedProductChange: send } = master.writes();
  expect(await send("pending", files("borrosa.jpg"))).toBe("failed");
  expect(await send("pending", files("nitida.jpg"))).toBe("stored");
  const [record] = await cloud.records("ViewedProduct", { userId: master.email });
  expect(record).toMatchObject({ status: "pending", classID: "class", ...files("nitida.jpg") });
});

test("the resume point never goes back behind another device's", async () => {
  const master = await signedIn({ status: "joined", classID: "class" });
  await master.load();
  const [record] = await cloud.records("ViewedProduct", { userId: master.email });
  await cloud.updateRecord("ViewedProduct", String(record?.id), { currentLessonID: "in-M1" });
  master.writes().updateCurrentUserLessonProgress("in-S1");
  await runLastSaves();
  expect(await cloud.records("ViewedProduct", { userId: master.email })).toMatchObject([{ currentLessonID: "in-M1" }]);
});

test("the next button stays on lessons within a module, and stops at the page of a new one", async () => {
  const master = await signedIn(studying);
  await master.load();
  master.selectLesson(navigate, "in-S1", true);
  expect(navigate.open).toHaveBeenLastCalledWith(expect.objectContaining({ pathname: "/diploma/[id]/lesson" }));

  master.selectLesson(navigate, "in-M1", true);
  expect(navigate.open).toHaveBeenLastCalledWith({
    pathname: "/diploma/[id]/module",
    params: { id: "A", moduleId: "M1", scrollToTop: "true" },
  });
});
