import type { Cloud } from "../cloud";

/** One entry for each feature, in the order in which they depend on each other. */
const SAMPLES: ((cloud: Cloud, now: Date) => void | Promise<void>)[] = [];

export async function seed(cloud: Cloud, now: Date): Promise<void> {
  for (const addSamples of SAMPLES) await addSamples(cloud, now);
}
