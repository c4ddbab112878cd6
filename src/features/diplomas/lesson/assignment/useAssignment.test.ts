/*
 * Runs the hook on a fake clock that starts at 0, with a deadline at 90 seconds and a record read
 * that takes 120. The upload begins before the deadline and is still running after it, which shows
 * that a running upload keeps the page open and that its end closes it.
 */
import { act, renderHook } from "@testing-library/react-native";
import { sleep } from "@/lib/time";
import type { LessonBodyProps } from "../lessonBody";
import { useAssignment } from "./useAssignment";

jest.mock("expo-router", () => ({ useIsFocused: () => true }));
jest.mock("../../program/MasterContext", () => ({ useMaster: () => ({ programId: "p" }) }));
jest.mock("@/backend/progress/viewedProducts", () => ({ getViewedProductByUser: () => mockRead() }));
jest.useFakeTimers({ now: 0 });

/** An upload begins with it. Work that is finished and graded ends it there. */
const mockRead = () => sleep(120_000).then(() => ({ finished: true, status: "graded" }));

test("an open page offers an assignment's upload until its deadline, but sees one through that began in time", async () => {
  const { result } = renderHook(() =>
    useAssignment({
      classData: { endDate: new Date(90_000).toISOString() },
      productData: {},
      userData: { finished: false },
      setUserData: jest.fn() as LessonBodyProps["setUserData"],
    } as LessonBodyProps),
  );
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  // Chosen in an act of its own, so that the hook has rendered with the file before run looks for
  // it.
  act(() => result.current.handleFilesChange([{ uri: "file:///a.pdf", name: "a.pdf", type: "", isImage: false }]));
  act(() => result.current.upload.run());
  // The deadline passed 29 seconds ago, but the read is still pending, so the upload is busy.
  await pass(119_000);
  expect(result.current).toMatchObject({ open: true, canUpload: true });
  await pass(2_000);
  expect(result.current).toMatchObject({ open: false, canUpload: false });
});
