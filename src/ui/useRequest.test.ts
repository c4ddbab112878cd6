/*
 * Drives `useRequest` with promises settled by hand, which lets the test choose the order of the
 * answers. Each run adds an entry to `asked`, so an index there names the run being answered.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useRequest } from "./useRequest";

test("a refresh keeps what is shown, even when it fails, and a new key starts over", async () => {
  const asked: { resolve: (value: string) => void; reject: (error: Error) => void }[] = [];
  const request = () => new Promise<string>((resolve, reject) => asked.push({ resolve, reject }));
  const { result, rerender } = renderHook(
    ({ id, enabled }: { id: string; enabled: boolean }) => useRequest(request, id, { enabled }).outcome,
    { initialProps: { id: "a", enabled: false } },
  );
  // Passing through false is what makes a refresh; rendering true again would send nothing.
  const comeBack = () => {
    for (const enabled of [false, true]) rerender({ id: "a", enabled });
  };
  expect(asked).toHaveLength(0);

  comeBack();
  await act(async () => asked[0]?.resolve("first"));
  comeBack();
  await act(async () => asked[1]?.reject(new Error("offline")));
  expect(result.current).toMatchObject({ status: "loaded", value: "first" });

  // These are runs 2 and 3. The later one is answered first, and the earlier answer must not
  // replace it.
  comeBack();
  comeBack();
  await act(async () => asked[3]?.resolve("latest"));
  await act(async () => asked[2]?.resolve("overtaken"));
  expect(result.current).toMatchObject({ value: "latest" });

  rerender({ id: "b", enabled: true });
  // The value of "a" must be gone before "b" has any answer.
  expect(result.current).toEqual({ status: "loading" });
  await act(async () => asked[4]?.reject(new Error("offline")));
  expect(result.current).toMatchObject({ status: "failed" });
});
