/*
 * Compares the block trees of parseMarkdown with literal ones, in which paragraph wraps a single
 * unmarked run. The stress cases search the serialized tree instead, since there only depth, table
 * size and surviving text matter. The last test first sends its text through both line break
 * converters.
 */
import { breakTagsToNewlines, escapedNewlinesToBreaks, parseMarkdown, type Run } from "./markdown";

const paragraph = (text: string) => ({ kind: "paragraph", runs: [{ text }] });

// An unlisted entity name and a number past the last code point both stay as written. Escaped
// brackets are separate tokens, joined again because their marks are equal.
test.each<[string, Run[]]>([
  [
    "**a *b*** `[1] &lt;`",
    [
      { text: "a ", strong: true },
      { text: "b", strong: true, em: true },
      { text: " " },
      { text: "[1] &lt;", code: true },
    ],
  ],
  [
    "~~no~~ [guía](https://a.test)",
    [{ text: "no", strike: true }, { text: " " }, { text: "guía", href: "https://a.test" }],
  ],
  ["de ~5~10 mg", [{ text: "de ~5~10 mg" }]],
  ["<b>a</b><br> www.a.test", [{ text: "<b>a</b><br> www.a.test" }]],
  ["uno\ndos", [{ text: "uno\ndos" }]],
  ["ver \\[1\\][2, 3]", [{ text: "ver [1][2, 3]" }]],
  ["Na &lt; 135 &amp; K &#8805; 5 &#x3B1; &raro; &#99999999;", [{ text: "Na < 135 & K ≥ 5 α &raro; &#99999999;" }]],
])("the runs of %j", (text, runs) => {
  expect(parseMarkdown(text)).toEqual([{ kind: "paragraph", runs }]);
});

test("lists nest and keep their first number", () => {
  expect(parseMarkdown("3. a\n   - b\n4. c")).toEqual([
    {
      kind: "list",
      start: 3,
      items: [[paragraph("a"), { kind: "list", start: null, items: [[paragraph("b")]] }], [paragraph("c")]],
    },
  ]);
});

test.each([
  ["- ", 500],
  ["> ", 500],
  ["1. ", 20_000],
])("%j %i times over is drawn a dozen levels deep at most, and loses no text", (mark, times) => {
  const text = `${mark.repeat(times)}fin`;
  const shown = JSON.stringify(parseMarkdown(text));
  // Depths 0 to 12 may each add a list or quote, hence 13; anything deeper becomes one paragraph
  // of raw text. No match at all counts as 0.
  expect(shown.match(/"kind":"(list|quote)"/g)?.length ?? 0).toBeLessThanOrEqual(13);
  expect(shown).toContain(`${mark}fin`);
});

test("quotes in each other that end one by one are read at once, and lose no text", () => {
  const steps = Array.from({ length: 60 }, (_, step) => `${">".repeat(60 - step)} paso ${step}`);
  const shown = JSON.stringify(parseMarkdown(steps.join("\n")));
  for (const step of steps.keys()) expect(shown).toContain(`paso ${step}`);
  // The outermost quote still gets the whole source, so a following line without a mark joins it.
  // Only quotes inside another end at their last marked line.
  expect(parseMarkdown("> a\nb")).toEqual([{ kind: "quote", blocks: [paragraph("a\nb")] }]);
});

test("a table that is mostly cells nobody wrote stays text", () => {
  const times = 2000;
  // About 2000 columns by 2000 rows would fill 4 million cells from some 14,000 written
  // characters, so the table rule is switched off.
  const blocks = parseMarkdown(`${"|a".repeat(times)}|\n${"|-".repeat(times)}|\n${"|b\n".repeat(times)}`);
  expect(blocks.map(({ kind }) => kind)).not.toContain("table");
  expect(JSON.stringify(blocks).match(/[ab]/g)?.length).toBeGreaterThanOrEqual(2 * times);
});

test("every other block is read, and a picture follows its paragraph", () => {
  const text = "## T\n\n> q\n\n```\nx\n```\n\n---\n\n|h|\n|-|\n|c|\n\nver![rx](https://a.test/1.png)";
  expect(parseMarkdown(text)).toEqual([
    { kind: "heading", level: 2, runs: [{ text: "T" }] },
    { kind: "quote", blocks: [paragraph("q")] },
    { kind: "code", text: "x" },
    { kind: "rule" },
    { kind: "table", header: [[{ text: "h" }]], rows: [[[{ text: "c" }]]] },
    paragraph("ver"),
    { kind: "image", src: "https://a.test/1.png", alt: "rx" },
  ]);
});

test("a table's cell breaks its lines at tags, but not in code", () => {
  // The closing break tag turns into a newline that the final trim removes, which leaves the empty
  // last run.
  expect(parseMarkdown("|h|\n|-|\n|500 mg <br> *cada*<BR/>8 h `<br>`<br>|")).toMatchObject([
    {
      rows: [
        [
          [
            { text: "500 mg\n" },
            { text: "cada", em: true },
            { text: "\n8 h " },
            { text: "<br>", code: true },
            { text: "" },
          ],
        ],
      ],
    },
  ]);
});

test("written line breaks break the line, and two in a row end the paragraph", () => {
  // Each written break becomes two spaces and a newline, so a pair leaves a blank line between c
  // and d.
  const text = escapedNewlinesToBreaks(breakTagsToNewlines("a<BR />b\\nc\\n\\nd"));
  expect(parseMarkdown(text)).toEqual([paragraph("a\nb\nc"), paragraph("d")]);
});
