import { useEffect, useEffectEvent, useRef } from "react";
import type * as Phone from "./PageFrame";

export const PageFrame: typeof Phone.PageFrame = ({ source, label, onLoad, onMessage }) => {
  const frame = useRef<HTMLIFrameElement>(null);

  const receive = useEffectEvent((event: MessageEvent) => {
    if (event.source === frame.current?.contentWindow) onMessage?.(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener("message", listener);
    return () => window.removeEventListener("message", listener);
  }, []);

  // Only a page of another site keeps its origin: with the app's, a page could read the stored session.
  const isForeign = "uri" in source && URL.parse(source.uri)?.origin !== window.location.origin;
  const content = "html" in source ? source.html : source.uri;
  return (
    <iframe
      // A frame that changes its page adds an entry to the browser's history; a new frame does not.
      key={content}
      ref={frame}
      title={label}
      sandbox={isForeign ? "allow-scripts allow-same-origin" : "allow-scripts"}
      allow="autoplay; fullscreen"
      {...("html" in source ? { srcDoc: content } : { src: content })}
      onLoad={() => onLoad?.()}
      style={FILL}
    />
  );
};

// A frame whose colour scheme differs from its page's gets an opaque background.
const FILL = { position: "absolute", width: "100%", height: "100%", border: 0, colorScheme: "normal" } as const;
