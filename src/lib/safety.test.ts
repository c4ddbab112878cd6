import { scriptLiteral } from "./html";
import { safeWebAddress } from "./safeAddress";
import { climbsOut, isSafeSegment } from "./safePath";

test.each(["javascript:alert(1)", " JavaScript:x", "java\nscript:x", "file:///etc", "ozmi://x", "//host", "", 7])(
  "%p is no web address",
  (value) => expect(safeWebAddress(value)).toBeNull(),
);

test("a web address passes, and other schemes only when asked for", () => {
  expect(safeWebAddress(" HTTPS://a.example/x ")).toBe("HTTPS://a.example/x");
  expect(safeWebAddress("tel:5551234", ["tel"])).toBe("tel:5551234");
});

test("ids and paths cannot leave their folder", () => {
  expect(["", " ", ".", "%2E", "..", "a%2fb", "a/b", "a\\b", "a..b"].filter(isSafeSegment)).toEqual(["a..b"]);
  expect(["qx/../x", "..\\x", "qx/a..b"].filter(climbsOut)).toEqual(["qx/../x", "..\\x"]);
});

test("a script literal cannot close its script element", () => {
  const literal = scriptLiteral("</script><b>");
  expect(literal).not.toContain("<");
  expect(JSON.parse(literal)).toBe("</script><b>");
});
