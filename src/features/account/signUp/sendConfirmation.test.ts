/*
 * Checks where an accepted code leads for each origin and sign-in result, and how a waiting
 * password is given out. The requests are mocked while confirmationRoute runs for real.
 */
import { navigate } from "@testing/navigate";
import { signIn } from "@/backend/identity/signIn";
import { PROFILE } from "@/navigation/routes";
import { openConfirmation, takePassword } from "./confirmationRoute";
import { sendConfirmation } from "./sendConfirmation";

jest.mock("@/backend/identity/signIn", () => ({ signIn: jest.fn() }));
jest.mock("@/backend/identity/signUp", () => ({ confirmSignUp_: async () => ({ successfull: true }) }));

const email = "ana@ozmi.example";
const WIZARD = { pathname: "/wizard", params: { fromScreen: "true" } };

test.each([
  [true, "succeeds", "replace", [WIZARD]],
  [true, "fails", "backTo", [PROFILE]],
  [true, "has no password", "backTo", [PROFILE]],
  [false, "succeeds", "back", []],
  [false, "fails", "back", []],
  [false, "has no password", "replace", ["/(auth)/sign-in"]],
] as const)(
  "after a right code with fromScreen %s, a sign-in that %s leads to %s %j",
  async (fromScreen, outcome, move, args) => {
    // The expectation compares the whole list of calls, so those of the row before must go.
    jest.clearAllMocks();
    jest.mocked(signIn).mockResolvedValue({ successfull: outcome === "succeeds", message: "", code: null });
    // Called without fromScreen, this uses `open`, which no row checks. Rows without a password
    // rely on earlier ones having used theirs up.
    if (outcome !== "has no password") openConfirmation({ email, password: "secreta" }, navigate);
    await sendConfirmation("123456", email, fromScreen, navigate);
    expect(navigate[move].mock.calls).toEqual([args]);
  },
);

test("the password serves once, and never for another address", () => {
  openConfirmation({ email, password: "secreta" }, navigate);
  expect([takePassword("otra@ozmi.example"), takePassword(email), takePassword(email)]).toEqual([
    null,
    "secreta",
    null,
  ]);
});
