/*
 * Tests the like state and the count formatting. The hook runs for real, while navigation, the
 * user's email and the backend writes are replaced by mocks. A write that is held open makes it
 * possible to look at the heart before and after the backend answers.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { createLike, deleteLike } from "@/backend/likes/likes";
import type { UserLike } from "@/backend/likes/userLike";
import { formatViews, numberWithCommas } from "./counts";
import { useLike } from "./useLike";

jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
// An email is needed for the toggle to get past its sign-in check and reach the like logic.
jest.mock("@/backend/identity/currentUser", () => ({ getUserEmail: async () => "ana@ozmi.example" }));
jest.mock("@/backend/likes/likes", () => ({ createLike: jest.fn(), deleteLike: jest.fn() }));

// Clears recorded calls, so that the call counts below belong to one test alone.
beforeEach(() => jest.clearAllMocks());

/**
 * The count is given as text, as from the search index. Leaving `userLike` out means an untracked
 * like, which differs from null.
 */
const heartOf = (userLike?: UserLike | null) =>
  renderHook(() => useLike({ id: "t1", type: "Talk", likes: "12" }, userLike)).result;

test.each([
  ["like", null, createLike, 13],
  ["unlike", { id: "l1" }, deleteLike, 11],
])("a %s shows at once, takes no second tap, and is put back when it fails", async (_, held, write, count) => {
  // Replaced as soon as the promise below is built, before the hook is rendered.
  let fail = () => {};
  jest.mocked(write).mockReturnValue(
    new Promise((resolve) => {
      // A failed write resolves with the record as it was: null after a like, the old like after
      // an unlike. The hook sees that this contradicts the flipped state and restores the heart.
      fail = () => resolve(held);
    }),
  );
  const heart = heartOf(held);

  await act(async () => heart.current.toggle());
  // This tap comes while the write is pending. Had it counted, a like would be back at 12 instead
  // of 13.
  await act(async () => heart.current.toggle());
  expect(heart.current).toMatchObject({ liked: !held, count });
  expect(write).toHaveBeenCalledTimes(1);

  fail();
  await waitFor(() => expect(heart.current).toMatchObject({ liked: Boolean(held), count: 12 }));
});

test("a heart whose screen does not track the like changes on screen only", async () => {
  const heart = heartOf();
  await act(async () => heart.current.toggle());
  expect(heart.current).toMatchObject({ liked: true, count: 13 });
  expect(createLike).not.toHaveBeenCalled();
});

// Null and text that is no number both count as 0. Views are shortened from 1000 on, while likes
// keep all their digits.
test.each([
  [null, "0", "0"],
  ["muchos", "0", "0"],
  ["999", "999", "999"],
  [1000, "1.0k", "1,000"],
  [1234567, "1234.6k", "1,234,567"],
])("%p reads %s as views and %s as likes", (count, views, likes) => {
  expect([formatViews(count), numberWithCommas(count)]).toEqual([views, likes]);
});
