import { useState } from "react";
import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import type { ShouldStartLoadRequest } from "react-native-webview/lib/WebViewTypes";
import { untilActive } from "../appState";

export type PageFrameProps = {
  source: { html: string } | { uri: string };
  label: string;
  /** Whether the page scrolls and zooms by itself. */
  scrolls: boolean;
  onLoad?: () => void;
  onMessage?: (data: unknown) => void;
};

const OWN_ADDRESS = "about:blank";

/** So that a page which always ends its process is given up. */
const MOST_OPENINGS = 20;

/** Android does not say which frame a request is for, but asks only about those that leave the page. */
function staysOnPage({ url, isTopFrame }: ShouldStartLoadRequest): boolean {
  return url === OWN_ADDRESS || isTopFrame === false;
}

/** Fills its parent with a page that has no access to the app's files. */
export function PageFrame({ source, label, scrolls, onLoad, onMessage }: PageFrameProps) {
  const isInline = "html" in source;
  const [openings, setOpenings] = useState(1);
  // A page has a process of its own. The system ends it when memory is short, as behind another app, and the view would
  // stay blank. One that opened behind the other app would be ended again.
  const openAgain = () => void untilActive().then(() => setOpenings(Math.min(openings + 1, MOST_OPENINGS)));
  return (
    <WebView<object>
      key={openings}
      onContentProcessDidTerminate={openAgain}
      onRenderProcessGone={openAgain}
      aria-label={label}
      source={source}
      // An address outside the list would be handed to the system unchecked, so the list is open and we decide.
      originWhitelist={["*"]}
      onShouldStartLoadWithRequest={isInline ? staysOnPage : ({ url }) => /^(https?:|about:)/i.test(url)}
      setSupportMultipleWindows={false}
      allowFileAccess={false}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      androidLayerType={scrolls ? "hardware" : "none"}
      scrollEnabled={scrolls}
      nestedScrollEnabled={scrolls}
      scalesPageToFit={scrolls}
      setBuiltInZoomControls={scrolls}
      setDisplayZoomControls={false}
      onLoadEnd={() => onLoad?.()}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "transparent" } });
