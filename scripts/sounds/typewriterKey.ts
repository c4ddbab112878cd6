import { writeFileSync } from "node:fs";
import path from "node:path";
import { seededRandom } from "../../local-cloud/pictures/random";
import { ROOT } from "../expo";

const RATE = 44_100;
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

/** Mono, 16 bits. */
function wave(samples: Int16Array): Buffer {
  const header = Buffer.alloc(44);
  header.write("RIFF    WAVEfmt ");
  header.writeUInt32LE(36 + samples.byteLength, 4);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write("data", 36);
  header.writeUInt32LE(samples.byteLength, 40);
  return Buffer.concat([header, Buffer.from(samples.buffer)]);
}

const click = Int16Array.from(
  { length: RATE * SECONDS },
  (_, index) => Math.tanh(1.4 * pressure(index / RATE)) * 32_000,
);
writeFileSync(path.join(ROOT, "assets/sounds/typewriter-key.wav"), wave(click));
