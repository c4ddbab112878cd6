/*
 * Pins down the pure timeline functions and the texts made from times, with no player involved.
 */
import { formatDuration, formatTime } from "../../timeTexts";
import { activeSegment, layOutTimeline, nextSpeed } from "./timeline";

describe("the timeline", () => {
  test("trusts the joined file's length until every segment is measured", () => {
    // The unmeasured segment adds 0, so the third also starts at 60. The file's 100 wins although
    // the known lengths sum to 105.
    expect(layOutTimeline([60, null, 45], 100)).toMatchObject({ segmentOffsets: [0, 60, 60], totalDuration: 100 });
    expect(layOutTimeline([60, null, 45], 0).totalDuration).toBe(105);
    expect(layOutTimeline([60, 90, 45], 190)).toMatchObject({ segmentOffsets: [0, 60, 150], totalDuration: 195 });
  });

  // 149.99 is within 0.05 of the offset 150, so the third segment is active. Silent segments are
  // passed over, and an unmeasured length anywhere selects the first segment that isn't silent.
  test.each([
    [[60, 90, 45], 120, 1],
    [[60, 90, 45], 149.99, 2],
    [[60, null, 45], 120, 0],
    [[60, 0, 45], 60, 2],
    [[60, 45, 0], 105, 1],
    [[0, null], 0, 1],
    [[0, 0], 0, 0],
  ])("of %j at second %d is in segment %d", (durations, elapsed, index) => {
    expect(activeSegment(durations, elapsed)).toBe(index);
  });

  test("words its times and goes round its speeds", () => {
    // Minutes run on past the hour: 3725 seconds are 62:05.
    expect([undefined, -3, Number.NaN, 3725.9].map((time) => formatTime(time))).toEqual([
      "0:00",
      "0:00",
      "0:00",
      "62:05",
    ]);
    expect([59.9, 60, 754].map(formatDuration)).toEqual(["59 seg", "1 min", "12 min 34 seg"]);
    expect([1, 1.75, 2].map(nextSpeed)).toEqual([1.25, 2, 1]);
  });
});
