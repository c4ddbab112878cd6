/*
 * Tests the two line readers by feeding them fragments as a network would deliver them. The text
 * stream is compared on its chunks, joined text and kept records, and the event stream on the
 * values it hands over. Where a body is cut must not change the result.
 */
import { appendNdjsonFragment, createNdjsonAccumulator } from "./eventStream";
import { appendTalyxStreamFragment, createTalyxStreamAccumulator, finalizeTalyxStreamAccumulator } from "./textStream";

function read(fragments: string[]) {
  const chunks: string[] = [];
  const stream = createTalyxStreamAccumulator((chunk) => chunks.push(chunk));
  for (const fragment of fragments) appendTalyxStreamFragment(stream, fragment);
  return { ...finalizeTalyxStreamAccumulator(stream), chunks };
}

describe("a text stream", () => {
  // A quoted line is parsed as JSON after trimming, so the blank inside "Hola " survives and the
  // escaped break becomes a real one. Unquoted lines have no such protection.
  it.each([
    ["JSON strings keep blanks and breaks", '0:"Hola "\n0:"mundo\\n"\n', ["Hola ", "mundo\n"]],
    ["plain lines lose theirs", "  uno \r\n\r\ndos", ["uno", "dos"]],
    ["records give their text", 'data: {"content":"a"}\n{"text":"b"}\n{"response":"c"}', ["a", "b", "c"]],
    [
      "choices give their first",
      '{"choices":[{"delta":{"content":"a"}}]}\n{"choices":[{"message":{"content":"b"}}]}\n{"choices":["c","x"]}',
      ["a", "b", "c"],
    ],
    ["a list gives nothing, broken JSON is text", '["a"]\n{roto}', ["{roto}"]],
    ...["[DONE]", "data: [DONE]", "0:[DONE]"].map((end): [string, string, string[]] => [
      `${end} ends it`,
      `a\n${end}\nb\nc`,
      ["a"],
    ]),
  ])("%s, however it is cut", (_, body, chunks) => {
    // No payloads are expected, because the records in the table hold nothing but text members.
    const expected = { chunks, text: chunks.join(""), payloads: [], mergedPayload: {} };
    expect(read([body])).toEqual(expected);
    // Spreading the string gives one fragment per character, which cuts each prefix, escape and
    // end marker at every possible point.
    expect(read([...body])).toEqual(expected);
  });

  it("keeps records that hold more than text, replacing lists and joining records", () => {
    const { text, mergedPayload } = read([
      '{"content":"a","references":[1],"usage":{"in":1,"out":1}}\n',
      '{"references":[2],"usage":{"out":2}}',
    ]);
    expect(text).toBe("a");
    // `in` comes from the first record and `out` from the second, while `references` is simply
    // replaced.
    expect(mergedPayload).toEqual({ content: "a", references: [2], usage: { in: 1, out: 2 } });
  });
});

describe("an event stream", () => {
  function events(fragments: string[]) {
    const seen: unknown[] = [];
    const stream = createNdjsonAccumulator((event) => seen.push(event));
    for (const fragment of fragments) appendNdjsonFragment(stream, fragment);
    // The flush hands over a last line that has no line break, such as "b" below.
    appendNdjsonFragment(stream, "", { flush: true });
    return seen;
  }

  it("gives each JSON line, the unterminated last one too", () => {
    // 0, null and false are valid JSON but are not handed over, and neither is the noise.
    expect(events(['{"a"', ':1}\r\n0\nnull\nfalse\nruido\n"b"'])).toEqual([{ a: 1 }, "b"]);
  });

  it("reads a line of many megabytes without searching it again for every fragment", () => {
    // 40,000 fragments of 500 characters make one JSON string of 20,000,000, whose line break
    // comes only in the last fragment.
    const fragments = Array<string>(40_000).fill("A".repeat(500));
    const started = Date.now();
    expect(events(['"', ...fragments, '"\n'])[0]).toHaveLength(20_000_000);
    // Searching the whole buffer each time takes minutes.
    expect(Date.now() - started).toBeLessThan(10_000);
  });
});
