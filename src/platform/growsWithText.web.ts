/*
 * Sets the CSS `field-sizing`, with which a browser fits a field to its content.
 */
import type * as Phone from "./growsWithText";

export const growsWithText: typeof Phone.growsWithText & { fieldSizing: string } = { fieldSizing: "content" };
