import { isRecord, parseJson } from "@/lib/json";

export type PageMessage = { type: "height"; height: number } | { type: "link"; address: string };

/** Without a document type a page fills its view, and so could never report a smaller height. */
const HEAD = `<!DOCTYPE html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">`;

const SEND = `function send(message) {
  message.key = key;
  var text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, "*");
}`;

const REPORT_LINKS = `document.addEventListener("click", function (event) {
  var link = event.target.closest("a[href]");
  if (!link) return;
  event.preventDefault();
  send({ type: "link", address: link.getAttribute("href") });
}, true);`;

const REPORT_HEIGHT = `var root = document.documentElement;
root.style.overflow = "hidden";
function measure() { send({ type: "height", height: Math.ceil(root.getBoundingClientRect().height) }); }
new ResizeObserver(measure).observe(root);
addEventListener("load", measure);
measure();`;

/**
 * A page or a fragment as a whole page that tells its host of tapped links and, if asked, of its height. The system
 * hands over the messages of every frame in it, an embedded video's too: `key` is what only this script knows.
 */
export function withBridge(html: string, reportsHeight: boolean, key: string): string {
  const head = /^\s*<!doctype/i.test(html) ? "" : HEAD;
  return `${head}${html}<script>(function () {var key = "${key}";${SEND}${REPORT_LINKS}${reportsHeight ? REPORT_HEIGHT : ""}})();</script>`;
}

/** The page is authored content, so what it sends is checked like any other input. */
export function readPageMessage(data: unknown, key: string): PageMessage | null {
  const message = parseJson(data);
  if (!isRecord(message) || message.key !== key) return null;
  const { type, height, address } = message;
  if (type === "height" && typeof height === "number" && height >= 0) return { type, height };
  if (type === "link" && typeof address === "string") return { type, address };
  return null;
}
