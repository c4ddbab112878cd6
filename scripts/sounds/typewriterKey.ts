import { seededRandom } from "../../local-cloud/pictures/random";
import { RATE } from "./wave";

const SECONDS = 0.065;

const random = seededRandom("typewriter");
const ring = (time: number, hertz: number, decay: number) =>
  time < 0 ? 0 : Math.sin(2 * Math.PI * hertz * time) * Math.exp(-time / decay);

/** The snap of the key, the ring of its metal arm and, a moment later, the thud on the roller. */
function pressure(time: number): number {
  const snap = random.between(-1, 1) * Math.exp(-time / 0.004);
  return (
    0.55 * snap + 0.3 * ring(time, 2300, 0.006) + 0.15 * ring(time, 3900, 0.004) + 0.45 * ring(time - 0.009, 190, 0.011)
  );
}

export const typewriterKey = Int16Array.from(
  { length: RATE * SECONDS },
  (_, index) => Math.tanh(1.4 * pressure(index / RATE)) * 32_000,
);
