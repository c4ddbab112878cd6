import { setUpCloud } from "@testing/cloud";
import { getTalk } from "../generated/operations/content";
import { getUser } from "../generated/operations/user";
import { createGraphQLResponseError, graphqlWithAuthFallback, isAuthFailureError } from "./authFallback";

const cloud = setUpCloud();

const fetchTalk = () => graphqlWithAuthFallback({ query: getTalk, variables: { id: "t1" } });

describe("the auth fallback", () => {
  beforeEach(() => cloud.putRecord("Talk", { id: "t1", title: "Sepsis" }));

  test("reads as a guest when nobody is signed in, and fails with the guest's refusal", async () => {
    expect((await fetchTalk()).data.getTalk?.title).toBe("Sepsis");

    const { email } = await cloud.addUser("ana");
    await expect(graphqlWithAuthFallback({ query: getUser, variables: { mail: email } })).rejects.toMatchObject({
      errors: [{ errorType: "Unauthorized" }],
    });
  });

  test("sends a second request only after a refusal", async () => {
    await cloud.signIn(await cloud.addUser("ana"));
    await fetchTalk();
    expect(await cloud.requests("getTalk")).toHaveLength(1);

    await cloud.fail("getTalk", { error: "InternalFailure", message: "Out of order", times: 1 });
    await expect(fetchTalk()).rejects.toMatchObject({ errors: [{ message: "Out of order" }] });
    expect(await cloud.requests("getTalk")).toHaveLength(2);

    await cloud.fail("getTalk", { error: "Unauthorized", times: 1 });
    expect((await fetchTalk()).data.getTalk?.title).toBe("Sepsis");
  });
});

test.each([
  [{ message: "User is NOT Authorized" }, true],
  [{ name: "NoValidAuthTokens", message: "No federated jwt" }, true],
  [{ errors: [null, { errorType: "Unauthorized" }] }, true],
  [{ errors: [{ message: "Network error" }] }, false],
  [undefined, false],
])("%j is an authorisation failure: %s", (error, expected) => {
  expect(isAuthFailureError(error)).toBe(expected);
});

test("a response's errors become one message", () => {
  const messageOf = (errors: { message?: string }[]) => createGraphQLResponseError({ data: null, errors }).message;
  expect(messageOf([{ message: "a" }, {}, { message: "b" }])).toBe("a | b");
  expect(messageOf([{}])).toBe("GraphQL request failed");
});
