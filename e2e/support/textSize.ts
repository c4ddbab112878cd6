import { expect, type Locator, type Page } from "@playwright/test";

/**
 * Draws the app's texts at a system text size, as a phone does: font sizes and line heights grow, and a text that
 * limits its own growth keeps to that. Call it before the app is opened.
 */
export async function setTextSize(page: Page, size: number): Promise<void> {
  await page.addInitScript(growTexts, size);
}

/** As much of React's own tree as says what an element was drawn with. */
interface Fiber {
  type: unknown;
  return: Fiber | null;
  memoizedProps: { allowFontScaling?: boolean; maxFontSizeMultiplier?: number } | null;
}

/** Runs in the page. */
function growTexts(size: number) {
  const LENGTH = /\b(font|font-size|line-height): ?([\d.]+)px/g;
  const grown = (css: string) => css.replace(LENGTH, `$1:calc($2px * var(--text-size, ${size}))`);

  // In a row, a phone's text keeps its width unless it may shrink, and may then break a word.
  const asOnPhones = new CSSStyleSheet();
  asOnPhones.replaceSync(":where([dir]) { flex-shrink: 0; min-width: 0; max-width: 100% }");
  document.adoptedStyleSheets = [asOnPhones];

  // The app's styles arrive rule by rule.
  const insertRule = CSSStyleSheet.prototype.insertRule;
  CSSStyleSheet.prototype.insertRule = function (rule, index) {
    return insertRule.call(this, grown(rule), index);
  };

  /** What a browser build drops: the text's own limit, read from the component that drew the element. */
  function limitOf(element: Element): number | undefined {
    const key = Object.keys(element).find((name) => name.startsWith("__reactFiber$"));
    let fiber: Fiber | null = key ? Reflect.get(element, key).return : null;
    for (; fiber && typeof fiber.type !== "string"; fiber = fiber.return) {
      const { allowFontScaling, maxFontSizeMultiplier } = fiber.memoizedProps ?? {};
      if (allowFontScaling === false) return 1;
      if (maxFontSizeMultiplier && maxFontSizeMultiplier >= 1) return Math.min(size, maxFontSizeMultiplier);
    }
  }

  function grow(element: Element) {
    if (!(element instanceof HTMLElement)) return;
    const limit = limitOf(element);
    // Written only when it differs, since each writing is reported here again.
    if (limit !== undefined && element.style.getPropertyValue("--text-size") !== String(limit)) {
      element.style.setProperty("--text-size", String(limit));
    }
    const css = element.style.cssText;
    if (grown(css) !== css) element.style.cssText = grown(css);
  }

  new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes) {
      if (type === "attributes") grow(target as Element);
      for (const node of addedNodes) {
        if (node instanceof Element) for (const element of [node, ...node.querySelectorAll("*")]) grow(element);
      }
    }
  }).observe(document, { subtree: true, childList: true, attributeFilter: ["style"] });
}

/** Scrolls as a user would, until a finger would hit the target and nothing that lies over it. */
export async function expectWithinReach(target: Locator): Promise<void> {
  const page = target.page();
  const { width = 0, height = 0 } = page.viewportSize() ?? {};
  // Where a sheet that covers half of the screen scrolls too.
  const pointer = height * 0.65;
  await page.mouse.move(width / 2, pointer);
  await expect(async () => {
    const { isHit, middle } = await target.evaluate((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const middle = y + height / 2;
      return { isHit: element.contains(document.elementFromPoint(x + width / 2, middle)), middle };
    });
    // Towards the pointer, and back when a slow page has gone past it.
    if (!isHit) await page.mouse.wheel(0, middle - pointer);
    expect(isHit).toBe(true);
  }).toPass({ intervals: [100], timeout: 60_000 });
}
