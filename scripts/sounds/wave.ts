/**
 * Puts a 44-byte WAV header, which gives the sizes and the rate, before the raw samples.
 */
export const RATE = 44_100;

/** Mono, 16 bits. */
export function wave(samples: Int16Array): Buffer {
  const header = Buffer.alloc(44);
  header.write("RIFF    WAVEfmt ");
  // The size leaves out the first 8 bytes, so the header adds 44 - 8 = 36. It fills the first four
  // blanks written above.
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
