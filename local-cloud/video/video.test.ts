/*
 * Checks the video hosts over HTTP. One test follows each clip's playlist as a player would,
 * fetching every listed byte range and adding up the durations. The other goes through single
 * addresses, good and bad, and compares the status and the presence of a length.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { testCloud } from "../testing/testCloud";
import { CLIP_SECONDS, NO_LENGTH } from "./clips";

const cloud = testCloud();

test("every clip streams for its whole length, in ranges that each begin a packet", async () => {
  for (const [clip, seconds] of Object.entries(CLIP_SECONDS)) {
    const address = `${cloud.settings.hosts.videoCdn}/public/${clip}-a/${clip}-a.m3u8`;
    const playlist = await (await fetch(address)).text();
    let total = 0;
    // Each match gives a segment's duration, its length and start in bytes, and the file that
    // holds it.
    for (const [, duration, length, start, file = ""] of playlist.matchAll(
      /#EXTINF:([\d.]+),\n.+:(\d+)@(\d+)\n(.+)/g,
    )) {
      // A Range header includes its last byte, hence the -1: length 188 at 376 asks for bytes
      // 376-563.
      const range = `bytes=${start}-${Number(start) + Number(length) - 1}`;
      const segment = await fetch(new URL(file, address), { headers: { range } });
      const bytes = await segment.bytes();
      // An MPEG transport stream packet begins with the sync byte 0x47, so a range cut in
      // mid-packet would normally fail here.
      assert.deepEqual([segment.status, bytes.length, bytes[0]], [206, Number(length), 0x47]);
      total += Number(duration);
    }
    assert.equal(Math.round(total), seconds, clip);
  }
});

test("serves downloads and promotional films, and nothing else from the disk", async () => {
  const { videoCdn, videoDownloads, promotionalMedia } = cloud.settings.hosts;
  const downloads = `${videoDownloads.production}/public`;
  // Each row holds an address, its status and whether Content-Length is sent. The last one names a
  // clip that exists, reached by climbing out of the folder, and must still be refused.
  const cases = [
    [`${videoCdn}/public/qia/qia.m3u8`, 200, true],
    [`${downloads}/lesson-a_640x360p.mp4`, 200, true],
    [`${downloads}/surgery-${NO_LENGTH}_640x360p.mp4`, 200, false],
    [`${promotionalMedia}/videos/Pitch.mov`, 200, true],
    [`${promotionalMedia}/videos/AI/paciente.mp4`, 200, true],
    [`${videoCdn}/public/retirado/retirado.m3u8`, 404, true],
    [`${downloads}/retirado_640x360p.mp4`, 404, true],
    [`${promotionalMedia}/videos/AI/otro.mp4`, 404, true],
    [`${promotionalMedia}/videos/AI/..%2F..%2Fclips%2Fbrief.mp4`, 404, true],
  ] as const;
  for (const [address, ...expected] of cases) {
    const response = await fetch(address);
    await response.arrayBuffer();
    assert.deepEqual([response.status, response.headers.has("content-length")], expected, address);
  }
});
