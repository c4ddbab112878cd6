import { Image } from "expo-image";
import { useState } from "react";
import { safeWebAddress } from "@/lib/safeAddress";

export function MarkdownImage({ src, alt }: { src: string; alt: string }) {
  const [size, setSize] = useState({ width: 640, height: 360 });
  const [failed, setFailed] = useState(false);
  const address = safeWebAddress(src);
  if (!address || failed) return null;
  return (
    <Image
      source={address}
      alt={alt}
      contentFit="contain"
      onLoad={(event) => setSize(event.source)}
      onError={() => setFailed(true)}
      style={{ width: "100%", maxWidth: size.width, aspectRatio: size.width / size.height }}
    />
  );
}
