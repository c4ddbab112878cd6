/*
 * Parses the caption and counts up its lit characters on a timer, until the count reaches the
 * caption's length or a caller completes it.
 */
import { useEffect, useState } from "react";
import { parseComicBlocks } from "./caption";

/** Lights a caption character by character. It starts again only when the text changes. */
export function useCaptionReveal(text: string, speed: number, atOnce: boolean) {
  const caption = parseComicBlocks(text);
  const [lit, setLit] = useState({ text, count: 0 });
  // Resets during render, so a new caption is not painted with the old one's count.
  if (lit.text !== text) setLit({ text, count: 0 });

  const revealed = atOnce ? caption.length : lit.count;
  const revealing = revealed < caption.length;

  useEffect(() => {
    // `revealing` turns false at the last character, and the effect's cleanup then stops the
    // timer.
    if (!revealing) return;
    const timer = setInterval(() => setLit(({ count }) => ({ text, count: count + 1 })), speed);
    return () => clearInterval(timer);
  }, [text, revealing, speed]);

  return { caption, revealed, revealing, revealAll: () => setLit({ text, count: caption.length }) };
}
