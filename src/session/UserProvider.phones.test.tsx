import { setUpCloud } from "@testing/cloud";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { AppState, Platform } from "react-native";
import { sleep } from "@/lib/time";
import { onReachabilityChange } from "@/platform/network";
import { ensureNotificationPermission } from "@/platform/notifications";
import { withProfileValues } from "./profileForm";
import { type Session, useUser } from "./UserContext";
import { UserProvider } from "./UserProvider";

jest.mock("@/platform/device", () => ({ isPhysicalDevice: true }));
jest.mock("@/platform/network", () => ({ onReachabilityChange: jest.fn(() => () => {}) }));
jest.mock("@/platform/notifications", () => ({
  ensureNotificationPermission: jest.fn(),
  getDevicePushToken: async () => "device-token",
}));

const cloud = setUpCloud();

const REGISTERED = {
  academic_grade: "Especialista",
  study_area: "Cirugía",
  country: "México",
  institute: "Hospital General",
  professionalLicense: "123",
};
const PATIENTLY = { timeout: 15_000 };

beforeEach(() => {
  jest.mocked(ensureNotificationPermission).mockResolvedValue(false);
});

async function startSession() {
  const { result } = renderHook(useUser, { wrapper: UserProvider });
  const reaches = (facts: Partial<Record<keyof Session, unknown>>) =>
    waitFor(() => expect(result.current).toMatchObject(facts), PATIENTLY);
  await reaches({ loadingUserData: false });
  return { result, reaches };
}

const received = (operation: string, count: number) =>
  waitFor(async () => expect(await cloud.requests(operation)).toHaveLength(count), PATIENTLY);

function setConnected(connected: boolean) {
  act(() => jest.mocked(onReachabilityChange).mock.lastCall?.[0](connected));
}

function reconnect() {
  setConnected(false);
  setConnected(true);
}

test("a sign-in loads the profile, and nothing of it outlasts a sign-out, not even a late edit", async () => {
  const ana = await cloud.addUser("ana", REGISTERED);
  const { result, reaches } = await startSession();
  expect(result.current).toMatchObject({ userIsLogged: false, authStatus: "signOut", user: { loading: true } });

  await act(() => cloud.signIn(ana));
  await reaches({ authStatus: "signIn", userIsLogged: true, userDataCompleted: true, user: { avg: 85 } });
  const { validateUserData, user } = result.current;
  act(() => validateUserData(withProfileValues(user.data, { country: "" })));
  expect(result.current).toMatchObject({ userDataCompleted: false, user: { avg: 79 } });

  await act(() => cloud.signOut());
  act(() => validateUserData(user.data));
  expect(result.current).toMatchObject({
    userIsLogged: false,
    user: { loading: true, data: { email: { value: "" } } },
  });

  await act(async () => cloud.signIn(await cloud.addUser("eva")));
  await reaches({ userIsLogged: true, userDataCompleted: false, user: { data: { institute: { value: "" } } } });
});

test.each([
  ["2024-03-13T05:59:59.000Z", null, false],
  ["2024-03-13T05:59:59.000Z", 1, true],
  ["2024-03-13T06:00:00.000Z", null, true],
])("created at %s with acceptance %s, the notice counts as accepted: %s", async (createdAt, stored, accepted) => {
  await cloud.signIn(await cloud.addUser("ana", { createdAt, acceptPrivacyPolicy: stored }));
  const { result } = await startSession();
  expect(result.current).toMatchObject({ authStatus: "userLogged", acceptPrivacyPolicy: accepted });
});

test("a load that ends after the sign-out is dropped", async () => {
  const ana = await cloud.addUser("ana");
  const { result } = await startSession();
  const held = await cloud.hold("getUser");
  await act(() => cloud.signIn(ana));
  await received("getUser", 1);
  expect(result.current.loadingUserData).toBe(true);

  await act(async () => {
    await cloud.signOut();
    await held.lift();
    await sleep(500);
  });
  expect(result.current).toMatchObject({ userIsLogged: false, loadingUserData: false, user: { loading: true } });
});

test("a start without the identity service is signed out until the network returns", async () => {
  await cloud.signIn(await cloud.addUser("ana"));
  await cloud.fail("GetUser", { error: "InvalidParameterException", status: 400, times: 1 });
  const { result, reaches } = await startSession();
  setConnected(false);
  expect(result.current).toMatchObject({ userIsLogged: false, offlineMode: true });

  setConnected(true);
  await reaches({ authStatus: "userLogged", offlineMode: false });
});

test("a failed load gives an empty profile under the user's name, and a failed reload keeps the held one", async () => {
  const ana = await cloud.addUser("ana", { ...REGISTERED, createdAt: "2023-01-01T00:00:00.000Z" });
  const { result, reaches } = await startSession();
  await cloud.fail("getUser", { times: 1 });
  await act(() => cloud.signIn(ana));
  const data = { email: { value: ana.email }, name: { value: "Ana" }, country: { value: "" } };
  await reaches({ userIsLogged: true, userDataCompleted: false, user: { data } });

  reconnect();
  await reaches({ userDataCompleted: true, acceptPrivacyPolicy: false });

  await act(() => cloud.signOut());
  await act(() => cloud.signIn(ana));
  await reaches({ authStatus: "signIn" });
  const { user } = result.current;
  await cloud.fail("getUser");
  reconnect();
  await reaches({ authStatus: "userLogged", user, userDataCompleted: true, acceptPrivacyPolicy: false });
});

test("the device registers for push at start and on each return, and the prompt does not hold the session", async () => {
  let answer = (_allowed: boolean) => {};
  jest.mocked(ensureNotificationPermission).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const { result } = await startSession();
  expect(result.current.userIsLogged).toBe(true);

  answer(true);
  await received("/subscribe", 1);
  const changeAppState = jest.mocked(AppState.addEventListener).mock.lastCall?.[1];
  changeAppState?.("background");
  changeAppState?.("active");
  await received("/subscribe", 2);

  const body = { userId: email, platform: Platform.OS, deviceToken: "device-token", topic: "mainApp" };
  expect(await cloud.requests("/subscribe")).toMatchObject([{ body }, { body }]);
});
