/*
 * Holds every recommendation request open so that the test decides which answer comes first. The
 * mocked search puts each promise's resolver in mockRequests, and answer settles one by its
 * position there, inside act so that the hook has rendered again before shown reads it.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useRecommendations } from "./useRecommendations";

const mockRequests: { searchId: string; answer: (items: { id: string }[]) => void }[] = [];

jest.mock("@/backend/catalog/topProducts", () => ({ getTopProducts: async () => ({ topProducts: [{ id: "top" }] }) }));
jest.mock("@/backend/search/recommendations", () => ({
  getProductRecommendations: (searchId: string) => new Promise((answer) => mockRequests.push({ searchId, answer })),
}));

const answer = (request: number, ...ids: string[]) =>
  act(async () => mockRequests[request]?.answer(ids.map((id) => ({ id }))));

test("related items are merged in the order asked, an outdated run is dropped, and the most liked fill in", async () => {
  const { result, rerender } = renderHook(useRecommendations, { initialProps: null });
  const shown = () => result.current?.map(({ id }) => id);

  rerender(["s_old"]);
  rerender(["s_1", "", "t_2", "s_1"]);
  expect(mockRequests.map(({ searchId }) => searchId)).toEqual(["s_old", "s_1", "t_2"]);
  await answer(2, "c", "a");
  expect(shown()).toBeUndefined();
  // Joined in the order asked, [a, b] and [c, a] give a, b, c, since the second a is dropped.
  await answer(1, "a", "b");
  await answer(0, "old");
  expect(shown()).toEqual(["a", "b", "c"]);

  rerender(["s_unknown"]);
  await answer(3);
  expect(shown()).toEqual(["top"]);
});
