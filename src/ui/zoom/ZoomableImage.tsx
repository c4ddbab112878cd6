import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import type { ZoomOptions } from "./useZoom";
import { Zoomable } from "./Zoomable";

/** The picture of a full-screen viewer. */
export function ZoomableImage({ uri, label, ...options }: ZoomOptions & { uri: string; label: string }) {
  return (
    <Zoomable minScale={0.9} maxScale={6} overscroll={500} doubleTapDelay={220} {...options}>
      {/* Decoded at full size, so that it stays sharp when enlarged. */}
      <Image
        source={uri}
        accessibilityLabel={label}
        contentFit="contain"
        allowDownscaling={false}
        style={styles.picture}
      />
    </Zoomable>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
});
