import { whileMoving } from "./whileMoving";

test("a transfer may take any time while it moves, and is cancelled once it stands still", async () => {
  jest.useFakeTimers();
  const cancel = jest.fn();
  let move = (_taken?: number) => {};
  const outcome = whileMoving((onProgress) => {
    move = onProgress;
    return { result: new Promise(() => {}), cancel };
  });

  for (let step = 0; step < 20; step++) {
    jest.advanceTimersByTime(50_000);
    move();
  }
  // The system takes a small upload whole, long before a slow line has carried it.
  move(400_000);
  jest.advanceTimersByTime(100_000);
  expect(cancel).not.toHaveBeenCalled();

  jest.advanceTimersByTime(60_000);
  await expect(outcome).rejects.toThrow("Nothing was transferred");
  expect(cancel).toHaveBeenCalled();
});
