import { router } from "expo-router";
import { signIn } from "@/backend/identity/signIn";
import { openConfirmation, takePassword } from "./confirmationRoute";
import { sendConfirmation } from "./sendConfirmation";

jest.mock("expo-router", () => ({ router: { push: jest.fn(), replace: jest.fn(), canGoBack: () => false } }));
jest.mock("@/backend/identity/signIn", () => ({ signIn: jest.fn() }));
jest.mock("@/backend/identity/signUp", () => ({ confirmSignUp_: async () => ({ successfull: true }) }));

const email = "ana@ozmi.example";
const WIZARD = { pathname: "/wizard", params: { fromScreen: "true" } };

test.each([
  [true, "succeeds", WIZARD],
  [true, "fails", "/profile-home"],
  [true, "has no password", "/profile-home"],
  [false, "succeeds", "/(tabs)"],
  [false, "fails", "/(tabs)"],
  [false, "has no password", "/(auth)/sign-in"],
])("after a right code with fromScreen %s, a sign-in that %s leads to %j", async (fromScreen, outcome, route) => {
  jest.mocked(signIn).mockResolvedValue({ successfull: outcome === "succeeds", message: "", code: null });
  if (outcome !== "has no password") openConfirmation({ email, password: "secreta" });
  await sendConfirmation("123456", email, fromScreen);
  expect(router.replace).toHaveBeenLastCalledWith(route);
});

test("the password serves once, and never for another address", () => {
  openConfirmation({ email, password: "secreta" });
  expect([takePassword("otra@ozmi.example"), takePassword(email), takePassword(email)]).toEqual([
    null,
    "secreta",
    null,
  ]);
});
