/*
 * Tests usePagedList with a loader whose promises are settled by hand, so that pages can come
 * late, out of order or not at all. Requests are recorded in the order they are made, and the
 * index given to answer and fail is a place in that record, which counts first pages, further
 * pages and reloads alike.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { PagedResult } from "@/backend/graphql/paging";
import { usePagedList } from "./usePagedList";

function setUp() {
  const requests: { token?: string; resolve: (page: PagedResult<string>) => void; reject: () => void }[] = [];
  const loadPage = (token?: string) =>
    new Promise<PagedResult<string>>((resolve, reject) => requests.push({ token, resolve, reject }));
  const hook = renderHook((key: string) => usePagedList(key, loadPage), { initialProps: "ana" });
  return {
    ...hook,
    requests,
    askMore: () => act(() => void hook.result.current.loadMore()),
    // The async act lets the promise callbacks and the state updates they cause finish before the
    // next expectation.
    answer: (index: number, data: string[], nextToken: string | null) =>
      act(async () => requests[index]?.resolve({ data, nextToken })),
    fail: (index: number) => act(async () => requests[index]?.reject()),
  };
}

test("each page is asked for once, a failed one again, and nothing past the end", async () => {
  const { result, requests, askMore, answer, fail } = setUp();
  expect(result.current.loading).toBe(true);
  await answer(0, ["a"], "t1");
  askMore();
  // The token t1 is still being asked for, so this call adds no request and the retry below
  // becomes index 2.
  askMore();
  expect(result.current.loadingMore).toBe(true);

  await fail(1);
  expect(result.current).toMatchObject({ items: ["a"], loadingMore: false, failed: true, hasMore: true });

  askMore();
  await answer(2, ["b"], null);
  askMore();
  expect(result.current).toMatchObject({ items: ["a", "b"], failed: false, hasMore: false });
  expect(requests.map((request) => request.token)).toEqual([undefined, "t1", "t1"]);
});

test("a page that a reload has overtaken is dropped, and a failed reload keeps the items", async () => {
  const { result, askMore, answer, fail } = setUp();
  await answer(0, ["a"], "t1");
  askMore();
  act(() => result.current.reload());
  await answer(2, ["new"], "t2");
  // Request 1 asked with t1 but the list now holds t2, so the page is not appended.
  await answer(1, ["late"], null);
  expect(result.current).toMatchObject({ items: ["new"], hasMore: true });

  act(() => result.current.reload());
  await fail(3);
  expect(result.current).toMatchObject({ items: ["new"], failed: true, refreshing: false });
});

test("another owner never sees the earlier owner's items", async () => {
  const { result, rerender, askMore, answer } = setUp();
  await answer(0, ["ana 1"], "t1");
  askMore();
  rerender("luis");
  expect(result.current).toMatchObject({ items: [], loading: true });

  await answer(2, ["luis 1"], "t1");
  // Both lists hold the token t1 here, so only the comparison of keys keeps this page out of the
  // new owner's list.
  await answer(1, ["ana 2"], null);
  expect(result.current.items).toEqual(["luis 1"]);
});
