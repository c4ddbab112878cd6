import { randomUUID } from "expo-crypto";
import { useState } from "react";
import { Platform, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from "react-native";
import { safeWebAddress } from "@/lib/safeAddress";
import { openExternalLink, openInAppBrowser } from "../links";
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

/** A browser can neither write a mail nor dial a number, so those addresses go to the system. */
const followLink = (address: string) => (safeWebAddress(address) ? openInAppBrowser : openExternalLink)(address);

/** Shows HTML on a transparent background. A tapped link opens over the page, which stays. */
export function HtmlView({ html, label, autoHeight = false, style, onLoad }: Props) {
  // Android does not lay out a web view of no height.
  const [height, setHeight] = useState(1);
  const [key] = useState(randomUUID);
  const { fontScale } = useWindowDimensions();
  // Android does this by itself. A page that scrolls can be enlarged instead.
  const isFixed = Platform.OS === "ios" && autoHeight;
  const textSize = isFixed ? `<style>html { -webkit-text-size-adjust: ${100 * fontScale}%; }</style>` : "";

  const receive = (data: unknown) => {
    const message = readPageMessage(data, key);
    if (message?.type === "height") setHeight(Math.max(1, message.height));
    if (message?.type === "link") void followLink(message.address);
  };

  return (
    <View style={[autoHeight ? { height } : styles.fill, style]}>
      <PageFrame
        source={{ html: withBridge(html + textSize, autoHeight, key) }}
        label={label}
        scrolls={!autoHeight}
        onLoad={onLoad}
        onMessage={receive}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
