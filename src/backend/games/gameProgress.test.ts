import { graphqlWithAuthFallback } from "../graphql/authFallback";
import { loadGameProgress, startNewRun } from "./gameProgress";

jest.mock("../graphql/authFallback", () => ({ graphqlWithAuthFallback: jest.fn() }));
jest.mock("../identity/currentUser", () => ({
  getUserEmail: async () => "ana@example.com",
  checkUser: async () => {},
}));

const backend = jest.mocked(graphqlWithAuthFallback);
const REFUSAL = { data: null, errors: [{ message: "Tabla ocupada" }] };

beforeEach(() => backend.mockReset());

test("the latest run is resumed, in whatever order the runs come", async () => {
  const items = ["2025-01-01", "2025-03-01", "2025-02-01"].map((updatedAt) => ({ id: updatedAt, updatedAt }));
  backend.mockResolvedValue({ data: { viewedProductByUser: { items } } });
  expect((await loadGameProgress("game")).viewedProduct.id).toBe("2025-03-01");
});

test("a lookup that is answered with errors starts no second run", async () => {
  backend.mockResolvedValue(REFUSAL);
  await expect(loadGameProgress("game")).rejects.toThrow("Tabla ocupada");
  expect(backend).toHaveBeenCalledTimes(1);
});

test("a run whose record is refused is no run", async () => {
  backend.mockResolvedValue(REFUSAL);
  await expect(startNewRun("game")).rejects.toThrow();
});
