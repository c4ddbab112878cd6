/**
 * Colours and list size that serialize writes into inline styles, for articles and for references,
 * each in a dark and a light look.
 */
export type RichTextTheme = { text: string; link: string; promoBackground: string; listItemSize: number };

export const CHARCOAL = "rgba(41, 41, 41, 1)";

export function articleTheme(isDark: boolean): RichTextTheme {
  return isDark
    ? { text: "white", link: "#00fbac", promoBackground: CHARCOAL, listItemSize: 16 }
    : { text: CHARCOAL, link: "blue", promoBackground: "rgba(229, 231, 235, 1)", listItemSize: 16 };
}

/** `isQIA` is the narrow side panel of the interactive player. */
export function referencesTheme(isDark: boolean, isQIA: boolean): RichTextTheme {
  // Only one colour turns black: the promotion's background in the dark look, the text in the
  // light one. It is spread after the article theme to override it.
  const black = isDark ? { promoBackground: "black" } : { text: "black" };
  return { ...articleTheme(isDark), ...black, listItemSize: isQIA ? 12 : 13 };
}
