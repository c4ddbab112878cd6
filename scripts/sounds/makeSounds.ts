/*
 * Writes the typewriter key and a silence as WAV files into `assets/sounds`.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { ROOT } from "../expo";
import { typewriterKey } from "./typewriterKey";
import { RATE, wave } from "./wave";

/**
 * 22,050 zero samples make half a second of silence.
 */
const SOUNDS = { "typewriter-key.wav": typewriterKey, "silence.wav": new Int16Array(RATE / 2) };

for (const [name, samples] of Object.entries(SOUNDS))
  writeFileSync(path.join(ROOT, "assets/sounds", name), wave(samples));
