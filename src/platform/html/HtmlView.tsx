import { useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { openInAppBrowser } from "../links";
import { PageFrame } from "./PageFrame";
import { readPageMessage, withBridge } from "./pageBridge";

type Props = {
  /** A whole page or a fragment. The view reloads only when this text changes. */
  html: string;
  /** What a screen reader calls the view. */
  label: string;
  /** The view is as tall as its content and does not scroll. Otherwise it fills its parent, scrolls and zooms. */
  autoHeight?: boolean;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
};

/** Shows HTML on a transparent background. Tapped links open in the in-app browser and the page stays. */
export function HtmlView({ html, label, autoHeight = false, style, onLoad }: Props) {
  // Android does not lay out a web view of no height.
  const [height, setHeight] = useState(1);

  const receive = (data: unknown) => {
    const message = readPageMessage(data);
    if (message?.type === "height") setHeight(Math.max(1, message.height));
    if (message?.type === "link") void openInAppBrowser(message.address);
  };

  return (
    <View style={[autoHeight ? { height } : styles.fill, style]}>
      <PageFrame
        source={{ html: withBridge(html, autoHeight) }}
        label={label}
        scrolls={!autoHeight}
        onLoad={onLoad}
        onMessage={receive}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
