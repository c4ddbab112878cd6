import { setUpCloud } from "@testing/cloud";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { showAlert } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { UserProvider } from "@/session/UserProvider";
import { useProfileDraft } from "./useProfileDraft";

jest.mock("@/platform/dialogs", () => ({ showAlert: jest.fn() }));

const cloud = setUpCloud();

async function openEditor() {
  const onSaved = jest.fn();
  const { result } = renderHook(() => ({ draft: useProfileDraft(onSaved), session: useUser() }), {
    wrapper: UserProvider,
  });
  await waitFor(() => expect(result.current.session.profileStatus).toBe("read"));
  return { result, onSaved, save: () => act(() => result.current.draft.save()) };
}

const tagsOf = async (userID: string) => (await cloud.records("UserTag", { userID })).map(({ tagID }) => tagID);

beforeEach(async () => {
  for (const id of ["uci", "ecg", "otra"]) await cloud.putRecord("Tag", { id, name: id.toUpperCase() });
});

test("a save leaves alone what another device has changed meanwhile", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana", { institute: "Antes", about: "Antes" }));
  await cloud.putRecord("UserTag", { userID: email, tagID: "uci" });
  const { result, onSaved, save } = await openEditor();

  await cloud.updateRecord("User", email, { institute: "Otro teléfono" });
  await cloud.putRecord("UserTag", { userID: email, tagID: "ecg" });
  act(() => {
    result.current.draft.form.setValue("about", "Jefa", { shouldDirty: true });
    result.current.draft.interests.setChosen([{ id: "otra", name: "OTRA" }]);
  });
  // The other device's interest arrives while the editor is open.
  await act(() => result.current.session.reloadProfile());
  await save();
  await waitFor(() => expect(onSaved).toHaveBeenCalled());

  expect(await cloud.record("User", email)).toMatchObject({ institute: "Otro teléfono", about: "Jefa" });
  expect(await tagsOf(email)).toEqual(["ecg", "otra"]);
});

test("an interest that could not be stored is told, and kept for another try", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const { result, onSaved, save } = await openEditor();
  act(() => result.current.draft.interests.setChosen(["uci", "ecg"].map((id) => ({ id, name: id.toUpperCase() }))));
  await cloud.fail("createUserTag", { match: "ecg", times: 1 });

  await save();
  await waitFor(() => expect(showAlert).toHaveBeenCalledWith("Error al cargar los datos"));
  expect(onSaved).not.toHaveBeenCalled();
  await save();
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(await tagsOf(email)).toEqual(["uci", "ecg"]);
});

test("what is still being saved at a sign-out does not become the next user's", async () => {
  const [ana, eva] = [await cloud.addUser("ana"), await cloud.addUser("eva")];
  await cloud.signIn(ana);
  const { result, save } = await openEditor();
  act(() => {
    result.current.draft.form.setValue("about", "Soy Ana", { shouldDirty: true });
    result.current.draft.interests.setChosen([{ id: "uci", name: "UCI" }]);
  });
  const held = await cloud.holdAnswer("updateUser");
  await save();
  await waitFor(async () => expect(await cloud.requests("updateUser")).toHaveLength(1));
  await act(async () => {
    await cloud.signOut();
    await cloud.signIn(eva);
    await held.lift();
  });
  await waitFor(() =>
    expect(result.current).toMatchObject({ draft: { saving: false }, session: { email: eva.email } }),
  );

  expect(await cloud.record("User", ana.email)).toMatchObject({ about: "Soy Ana" });
  expect([await cloud.requests("createUserTag"), await tagsOf(eva.email)]).toEqual([[], []]);
});
