/*
 * Runs useSelectedModule against a faked backend, to check that new program data refreshes the
 * module in view without moving the user to another one.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { fetchModuleAndUserViews } from "@/backend/diplomas/programs";
import type { DashboardModule } from "./dashboardRules";
import { useSelectedModule } from "./useSelectedModule";

jest.mock("expo-router", () => ({ useIsFocused: () => true }));
jest.mock("@/backend/diplomas/programs");

const module = (id: string, ...lessons: string[]): DashboardModule => ({
  id,
  title: id,
  lessons: { items: lessons.map((lesson) => ({ id: lesson, title: lesson, type: "text" })) },
  subModules: { items: [] },
});

test("a refreshed program leaves the user at the module in view, and shows its new lessons", async () => {
  let stored = [module("A", "a1"), module("B", "b1")];
  // The fake looks in `stored` at the time of each call, so assigning a new list changes what the
  // next read returns.
  jest
    .mocked(fetchModuleAndUserViews)
    .mockImplementation(async (id) => stored.find((entry) => entry.id === id) as never);
  const { result, rerender } = renderHook(useSelectedModule, { initialProps: stored });
  act(() => result.current.handleModuleSelect(1));
  await waitFor(() => expect(result.current.selectedModule?.id).toBe("B"));

  stored = [module("A", "a1"), module("B", "b1", "b2")];
  // The module ids are the same, so the selection stays at index 1. The outline of B has changed,
  // though, and that alone makes the hook read it again.
  rerender(stored);
  await waitFor(() => expect(result.current.selectedModule?.lessons.items).toHaveLength(2));
  expect(result.current.selectedModuleIndex).toBe(1);
});
