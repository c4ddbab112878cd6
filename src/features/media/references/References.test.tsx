/*
 * Renders `References` with a mocked loader that by default returns one paragraph holding the
 * reference's key, so the text on screen tells which document was drawn. `settle` passes a full
 * second, longer than the slowest load here, which takes 500 ms.
 */
import { act, render, screen } from "@testing-library/react-native";
import { loadJsonContentFromS3 } from "@/backend/storage/objects";
import { sleep } from "@/lib/time";
import { References } from "./References";

jest.mock("@/backend/storage/objects");
const load = jest.mocked(loadJsonContentFromS3);
const paragraph = (text: string) => [{ type: "paragraph", children: [{ text }] }];
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => {
  jest.useFakeTimers();
  load.mockReset().mockImplementation(async ({ key }) => paragraph(key));
});

test.each([
  ["is absent", undefined, null],
  ["cannot be read", { key: "b" }, null],
  ["is no document", { key: "b" }, {}],
  ["is empty", { key: "b" }, paragraph("")],
])("the last item's references go when the next one's %s", async (_case, reference, document) => {
  render(<References reference={{ key: "a" }} />);
  await settle();
  expect(screen.getByText("Referencias")).toBeOnTheScreen();
  load.mockResolvedValue(document);
  screen.rerender(<References reference={reference} />);
  await settle();
  expect(screen.toJSON()).toBeNull();
});

test("a late document does not replace the current one, and is not downloaded twice", async () => {
  const slow = { key: "Lenta" };
  load.mockReturnValueOnce(sleep(500).then(() => paragraph("Lenta")));
  render(<References reference={slow} />);
  screen.rerender(<References reference={{ key: "Actual" }} />);
  await settle();
  expect(JSON.stringify(screen.toJSON())).toContain("Actual");

  // The same `slow` object must be passed again, because documents are cached by the reference
  // object and not by its key. The two loads are one for "Lenta" and one for "Actual"; this second
  // showing adds none.
  render(<References reference={slow} />);
  await settle();
  expect(JSON.stringify(screen.toJSON())).toContain("Lenta");
  expect(load).toHaveBeenCalledTimes(2);
});
