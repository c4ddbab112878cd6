const ID3_HEADER = 10;
const ID3_FOOTER_FLAG = 0x10;

const MPEG_1 = 3;
const MPEG_2 = 2;
const LAYER_III = 1;
const MONO = 3;

// By their index in the frame header. Bit-rate index 0 is "free format", whose frames have no length of their own.
const MPEG_1_KBITS = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
const MPEG_2_KBITS = [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160];
const MPEG_1_SAMPLE_RATES = [44100, 48000, 32000];

const lettersAt = (bytes: Uint8Array, offset: number, count: number) =>
  String.fromCharCode(...bytes.subarray(offset, offset + count));

/** The length of the leading ID3v2 tag, or 0. */
function id3v2Size(bytes: Uint8Array): number {
  if (bytes.length < ID3_HEADER || lettersAt(bytes, 0, 3) !== "ID3") return 0;
  // Each byte of the size carries seven bits.
  const size = bytes.subarray(6, 10).reduce((sum, byte) => (sum << 7) | (byte & 0x7f), 0);
  const hasFooter = (bytes[5] ?? 0) & ID3_FOOTER_FLAG;
  return ID3_HEADER + size + (hasFooter ? ID3_HEADER : 0);
}

/** The length of the leading frame when it is a Xing or Info frame, or 0. */
function xingFrameSize(bytes: Uint8Array): number {
  const [sync = 0, format = 0, rates = 0, channels = 0] = bytes.subarray(0, 4);
  if (sync !== 0xff || (format & 0xe0) !== 0xe0 || ((format >> 1) & 3) !== LAYER_III) return 0;

  const version = (format >> 3) & 3;
  const isMpeg1 = version === MPEG_1;
  const bitRate = ((isMpeg1 ? MPEG_1_KBITS : MPEG_2_KBITS)[rates >> 4] ?? 0) * 1000;
  // MPEG-2 halves the sample rates and MPEG-2.5 halves them again.
  const sampleRate = (MPEG_1_SAMPLE_RATES[(rates >> 2) & 3] ?? 0) / (isMpeg1 ? 1 : version === MPEG_2 ? 2 : 4);
  if (!bitRate || !sampleRate) return 0;

  const length = Math.floor(((isMpeg1 ? 1152 : 576) * bitRate) / (8 * sampleRate)) + ((rates >> 1) & 1);
  const isMono = channels >> 6 === MONO;
  const sideInformation = isMpeg1 ? (isMono ? 17 : 32) : isMono ? 9 : 17;
  const tag = lettersAt(bytes, 4 + sideInformation, 4);
  return bytes.length >= length && (tag === "Xing" || tag === "Info") ? length : 0;
}

function audioFrames(file: Uint8Array): Uint8Array {
  const frames = file.subarray(id3v2Size(file));
  return frames.subarray(xingFrameSize(frames));
}

/** MP3 files as one. Their header frames go, or a player would take the first file's length for the whole. */
export function joinMp3(files: Uint8Array[]): Uint8Array {
  const parts = files.map(audioFrames);
  const joined = new Uint8Array(parts.reduce((total, part) => total + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    joined.set(part, offset);
    offset += part.length;
  }
  return joined;
}
