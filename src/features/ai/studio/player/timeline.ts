/** A player may report a hair less than the time that it was sent to. */
const SEEK_TOLERANCE = 0.05;
const END_TOLERANCE = 0.25;

const SPEEDS = [1, 1.25, 1.5, 1.75, 2];

export const nextSpeed = (speed: number) => SPEEDS[SPEEDS.indexOf(speed) + 1] ?? 1;

/** Where the segments lie in the joined file. In `durations`, null is not measured yet and 0 is a silent segment. */
export function layOutTimeline(durations: (number | null)[], fileDuration: number) {
  let sum = 0;
  const segmentOffsets = durations.map((duration) => {
    const start = sum;
    sum += duration ?? 0;
    return start;
  });
  const allDurationsKnown = durations.length > 0 && !durations.includes(null);
  const totalDuration = allDurationsKnown ? Math.max(fileDuration, sum) : fileDuration || sum;
  return { segmentOffsets, allDurationsKnown, totalDuration };
}

/** The segment that sounds at a time, which is never a silent one while another has audio. */
export function activeSegment(durations: (number | null)[], elapsed: number): number {
  const { segmentOffsets, allDurationsKnown } = layOutTimeline(durations, 0);
  const audible = segmentOffsets.flatMap((start, index) => (durations[index] === 0 ? [] : [{ start, index }]));
  const begun = allDurationsKnown ? audible.filter(({ start }) => start <= elapsed + SEEK_TOLERANCE) : [];
  return (begun.at(-1) ?? audible[0])?.index ?? 0;
}

export const hasEnded = (elapsed: number, duration: number) => duration > 0 && elapsed >= duration - END_TOLERANCE;
