import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { permission } from "@testing/device/notifications";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { Platform } from "react-native";
import { onIdentityEvent } from "@/backend/identity/identityEvents";
import { signIn } from "@/backend/identity/signIn";
import { updateUserData } from "@/backend/user/profileUpdates";
import { ignore } from "@/lib/errors";
import { onReachabilityChange } from "@/platform/network";
import { ensureNotificationPermission } from "@/platform/notifications";
import * as profiles from "./loadProfile";
import { withProfileValues } from "./profileForm";
import { type Session, useUser } from "./UserContext";
import { UserProvider } from "./UserProvider";

jest.mock("@/platform/device", () => ({ isPhysicalDevice: true }));
jest.mock("@/platform/network", () => ({ onReachabilityChange: jest.fn(() => () => {}) }));
jest.mock("@/platform/optionalServices", () => ({ isServiceConfigured: (service: string) => service === "push" }));

const cloud = setUpCloud();

const REGISTERED = {
  academic_grade: "Especialista",
  study_area: "Cirugía",
  country: "México",
  institute: "Hospital General",
  professionalLicense: "123",
};

let events: string[] = [];
onIdentityEvent((event) => events.push(event));

beforeEach(() => {
  events = [];
  jest.spyOn(console, "warn").mockImplementation(ignore);
  permission.reset(false);
});

async function startSession() {
  const { result } = renderHook(useUser, { wrapper: UserProvider });
  const reaches = (facts: Partial<Record<keyof Session, unknown>>) =>
    waitFor(() => expect(result.current).toMatchObject(facts));
  await reaches({ loadingUserData: false });
  return { result, reaches };
}

const received = (operation: string, count: number) =>
  waitFor(async () => expect(await cloud.requests(operation)).toHaveLength(count));

function setConnected(connected: boolean) {
  act(() => jest.mocked(onReachabilityChange).mock.lastCall?.[0](connected));
}

function reconnect() {
  setConnected(false);
  setConnected(true);
}

const returnToApp = () => act(() => changeAppState("background", "active"));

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
  const load = jest.spyOn(profiles, "loadProfile");
  await act(() => cloud.signIn(ana));
  await received("getUser", 1);
  expect(result.current.loadingUserData).toBe(true);

  await act(async () => {
    await cloud.signOut();
    await held.lift();
    await Promise.all(load.mock.results.map(({ value }) => value));
  });
  expect(result.current).toMatchObject({ userIsLogged: false, loadingUserData: false, user: { loading: true } });
});

test("a start at which only the identity service fails signs the user in", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana", REGISTERED));
  await cloud.fail("GetUser", { error: "ForbiddenException" });
  const { result } = await startSession();
  expect(result.current).toMatchObject({ email, profileStatus: "read", user: { data: { name: { value: "Ana" } } } });
});

describe("a stored sign-in that nothing answers for", () => {
  async function startUnreachable() {
    const ana = await cloud.addUser("ana");
    await cloud.storeExpiredSignIn(ana);
    const outage = await cloud.fail("GetTokensFromRefreshToken", { error: "ForbiddenException" });
    const session = await startSession();
    expect(session.result.current).toMatchObject({ email: null, authStatus: "signOut", profileStatus: "unread" });
    return { ...session, ana, outage };
  }

  test("is restored by itself, with no sign-out on the way", async () => {
    const { reaches, outage } = await startUnreachable();
    await outage.lift();
    await reaches({ authStatus: "userLogged", profileStatus: "read" });
    expect(events).toEqual([]);
  });

  test("does not keep the right password out", async () => {
    const { reaches, ana } = await startUnreachable();
    await act(() => signIn(ana.email, ana.password));
    await reaches({ authStatus: "signIn", email: ana.email });
  });

  test.each([
    ["the network returns", () => setConnected(true)],
    ["the app comes back", returnToApp],
  ])("is restored after a start offline when %s", async (_, happen) => {
    jest.mocked(onReachabilityChange).mockImplementationOnce((listener) => {
      listener(false);
      return () => {};
    });
    const { reaches, outage } = await startUnreachable();
    await outage.lift();
    happen();
    await reaches({ authStatus: "userLogged" });
  });
});

test.each([
  ["expired", cloud.storeExpiredSignIn],
  ["fresh", cloud.signIn],
])("a revoked sign-in with %s tokens is a sign-out at start", async (_, store) => {
  const ana = await cloud.addUser("ana");
  await store(ana);
  await cloud.revokeSessions(ana.email);
  const { reaches } = await startSession();
  await reaches({ profileStatus: "none" });
  await waitFor(() => expect(events).toContain("signedOut"));
});

test("a sign-in that is revoked while the app runs ends at the next request", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const { reaches } = await startSession();
  await cloud.revokeSessions(email);
  await act(() => updateUserData("country", "Perú"));
  await reaches({ email: null, profileStatus: "none" });
  expect(events).toEqual(["signedIn", "signedOut"]);
});

test("an unread profile says so, takes no edit and is read again; a failed reload keeps the held one", async () => {
  const ana = await cloud.addUser("ana", { ...REGISTERED, createdAt: "2023-01-01T00:00:00.000Z" });
  const { result, reaches } = await startSession();
  const outage = await cloud.fail("getUser");
  await act(() => cloud.signIn(ana));
  await reaches({ email: ana.email, profileStatus: "unread", user: { data: { name: { value: "Ana" } } } });
  act(() => result.current.validateUserData((form) => withProfileValues(form, REGISTERED)));
  expect(result.current.userDataCompleted).toBe(false);

  await outage.lift();
  await reaches({ profileStatus: "read", authStatus: "signIn", userDataCompleted: true, acceptPrivacyPolicy: false });

  const { user } = result.current;
  await cloud.fail("getUser");
  reconnect();
  await reaches({ authStatus: "userLogged", profileStatus: "read", user, acceptPrivacyPolicy: false });
});

test("a reload that began before an edit does not undo it", async () => {
  await cloud.signIn(await cloud.addUser("ana", REGISTERED));
  const { result } = await startSession();
  const held = await cloud.holdAnswer("getUser");
  const reload = result.current.reloadProfile();
  await received("getUser", 2);
  act(() => result.current.validateUserData((form) => withProfileValues(form, { country: "Perú" })));
  await held.lift();
  await act(() => reload);
  expect(result.current.user.data.country.value).toBe("Perú");
});

test("the device registers for push at start and on each return, and the prompt does not hold the session", async () => {
  let answer = (_allowed: boolean) => {};
  permission.reset(new Promise((resolve) => (answer = resolve)));
  void ensureNotificationPermission();
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const { result } = await startSession();
  expect(result.current.userIsLogged).toBe(true);

  answer(true);
  // The prompt's closing is a return too.
  await received("/subscribe", 2);
  returnToApp();
  await received("/subscribe", 3);

  const body = { userId: email, platform: Platform.OS, deviceToken: "device-token", topic: "mainApp" };
  expect(await cloud.requests("/subscribe")).toMatchObject([{ body }, { body }, { body }]);
});

test("a return to the app does not ask again for a refused permission", async () => {
  await cloud.signIn(await cloud.addUser("ana"));
  await startSession();
  jest.clearAllMocks();

  returnToApp();
  await waitFor(() => expect(permission.get).toHaveBeenCalled());
  expect(permission.request).not.toHaveBeenCalled();
});
