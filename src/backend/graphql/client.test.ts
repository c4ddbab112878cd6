import { setUpCloud } from "@testing/cloud";
import { waitFor } from "@testing-library/react-native";
import { createProductComment, onCreateCommentByProductId } from "../generated/operations/comments";
import { getClient } from "./client";

const cloud = setUpCloud();

test("a subscription's event holds the record under its root field", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const item = { productID: "t1", productType: "Talk" };
  const heard: unknown[] = [];
  const subscription = getClient()
    .graphql({ query: onCreateCommentByProductId, variables: item })
    .subscribe({ next: ({ data }) => heard.push(data.onCreateCommentByProductId?.content) });
  await waitFor(async () => expect(await cloud.requests("onCreateCommentByProductId")).toHaveLength(1), {
    timeout: 15_000,
  });

  await getClient().graphql({
    query: createProductComment,
    variables: { input: { ...item, userId: email, content: "Hola" } },
  });
  await waitFor(() => expect(heard).toEqual(["Hola"]), { timeout: 15_000 });
  subscription.unsubscribe();
});
