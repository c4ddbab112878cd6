/*
 * Draws a picture from Markdown, or falls back to a link or to nothing. The source goes through
 * safeWebAddress first and, where fromStrangers is set, through ownAddress as well, before the
 * image component sees it.
 */
import { Image } from "expo-image";
import { use, useState } from "react";
import { ownAddress } from "@/backend/settings/ownAddress";
import { safeWebAddress } from "@/lib/safeAddress";
import { MarkdownRuns } from "./MarkdownRuns";
import { MarkdownLook } from "./markdownLook";

export function MarkdownImage({ src, alt }: { src: string; alt: string }) {
  // Stands in until onLoad reports the real size: 640 by 360 gives a ratio of about 1.78, so the
  // image has a height while it loads.
  const [size, setSize] = useState({ width: 640, height: 360 });
  const [failed, setFailed] = useState(false);
  const { fromStrangers } = use(MarkdownLook);
  const address = safeWebAddress(src);
  if (!address || failed) return null;
  const source = fromStrangers ? ownAddress(address) : address;
  if (!source) return <MarkdownRuns runs={[{ text: alt || address, href: address }]} />;
  return (
    <Image
      source={source}
      alt={alt}
      contentFit="contain"
      onLoad={(event) => setSize(event.source)}
      onError={() => setFailed(true)}
      style={{ width: "100%", maxWidth: size.width, aspectRatio: size.width / size.height }}
    />
  );
}
