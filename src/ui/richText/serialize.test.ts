/*
 * Checks the HTML that serialize makes of documents first read by readSlateDocument, as plain
 * strings. Most cases look only at structure and escaping, with the styles removed; the last ones
 * look at text and theme values.
 */
import { articleTheme, referencesTheme } from "./richTextTheme";
import { serialize } from "./serialize";
import { readSlateDocument } from "./slate";

/**
 * A document that cannot be read counts as empty here.
 */
const html = (document: unknown, theme = articleTheme(true)) =>
  serialize({ children: readSlateDocument(document) ?? [] }, theme);
/**
 * Strips the inline styles, so that a change of look does not break the structural tests.
 */
const bare = (document: unknown) => html(document).replace(/ style="[^"]*"/g, "");

test("a leaf is escaped and wrapped in its marks, innermost first", () => {
  expect(bare([{ text: "a<b", bold: true, italic: true, underline: true, ref: true }])).toBe(
    "<span><u><em><strong>a&lt;b</strong></em></u></span>",
  );
});

test("unknown and damaged nodes cost only themselves", () => {
  // The null and the 7 vanish, the unknown table leaves its text behind, and the paragraph without
  // children becomes an empty one.
  const document = [null, { type: "table", children: [{ text: "a" }, 7] }, { type: "paragraph" }];
  expect(bare(document)).toBe("a<p></p>");
  expect(readSlateDocument({ children: [] })).toBeNull();
});

// A refused address loses its attribute or its media element, while the text x stays. The mailto
// address is accepted for a link but not for a video.
test.each([
  [{ type: "link", url: 'https://a.test/"><script>' }, '<a href="https://a.test/&quot;&gt;&lt;script&gt;">x</a>'],
  [{ type: "link", url: "mailto:a@b.test" }, '<a href="mailto:a@b.test">x</a>'],
  [{ type: "link", url: " JavaScript:alert(1)" }, "<a>x</a>"],
  [{ type: "image", url: "file:///data/secret.png" }, "<div>x</div>"],
  [{ type: "video", url: "javascript:alert(1)" }, "<div>x</div>"],
  [{ type: "video", url: "mailto:a@b.test" }, "<div>x</div>"],
])("an address cannot inject: %j", (element, expected) => {
  expect(bare([{ ...element, children: [{ text: "x" }] }])).toBe(expected);
});

test("a promotion's code is text", () => {
  expect(html([{ type: "promo", url: "https://a.test", code: "<img>", children: [] }])).toContain("&nbsp;&lt;img&gt;");
});

test("references take their own colour and size", () => {
  const item = [{ type: "list-item", children: [] }];
  expect(html(item, referencesTheme(false, true))).toContain("color: black; font-size: 12px");
  expect(html(item, referencesTheme(true, false))).toContain("color: white; font-size: 13px");
});
