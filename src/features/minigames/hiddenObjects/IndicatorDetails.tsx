/*
 * Shows what is known of one found object in a modal: picture, description and a ticked list of
 * features. It holds no state. The parent decides on visibility, and both the modal's own closing
 * and the button lead to the same onClose.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { SimpleModal } from "@/features/interactive-kit/SimpleModal";
import type { ImageIndicator } from "./indicators";

/**
 * The indicator is required even while visible is false, so the parent mounts this only after a
 * first object has been chosen.
 */
type Props = { visible: boolean; indicator: ImageIndicator; onClose: () => void };

/**
 * An empty title becomes "Detalle", and an empty list drops its heading as well. The features are
 * keyed by index because two may have the same text.
 */
export function IndicatorDetails({ visible, indicator: { title, image, description, details }, onClose }: Props) {
  return (
    <SimpleModal visible={visible} title={title || "Detalle"} onClose={onClose}>
      <GameImage asset={image} contentFit="contain" style={[gameStyles.heroImage, styles.picture]} />
      <MarkdownText>{description}</MarkdownText>
      {details.length > 0 && (
        <View style={styles.details}>
          <Text style={[gameStyles.bodyText, styles.heading]}>Características:</Text>
          {details.map((detail, index) => (
            <Text key={index} style={gameStyles.bodyText}>
              <Text style={styles.check}>✓ </Text>
              {detail}
            </Text>
          ))}
        </View>
      )}
      <PrimaryButton label="Entendido" onPress={onClose} />
    </SimpleModal>
  );
}

const styles = StyleSheet.create({
  picture: { backgroundColor: "#F1F5F9" },
  details: { gap: 4 },
  heading: { fontWeight: "800" },
  check: { fontWeight: "900", color: MINI_COLORS.green },
});
