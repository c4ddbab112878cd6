import type { Navigate } from "@/navigation/useNavigate";

const move = () => jest.fn((_route?: unknown) => true);

/** Records the moves of a view that is drawn outside the router. */
export const navigate = {
  open: move(),
  replace: move(),
  back: move(),
  backOr: move(),
  backTo: move(),
  backWithin: move(),
  close: move(),
  setParams: jest.fn(),
} satisfies Navigate;

/** Use with `jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"))`. */
export const useNavigate = () => navigate;
