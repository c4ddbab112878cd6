/*
 * Draws a column of optional texts with an optional video above it, or a tinted picture behind it.
 * Each part appears only when its prop has content, so the same block serves as a page opening or
 * as a plain titled section. The picture is laid out absolutely and rendered before the column,
 * which puts it beneath the texts without taking up height. The play button comes last and so lies
 * on top.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { diplomaColors } from "../look";
import { MarkdownRenderer } from "./MarkdownRenderer";
import { OzmiExpoVideo } from "./OzmiExpoVideo";

type Props = {
  headerText?: string;
  /** Outlines `headerText`. */
  headerBorder?: boolean;
  /**
   * Also decides the look of `subtitle`: a small line under a title, or a larger lead when there
   * is no title.
   */
  title?: string | null;
  count?: string;
  subtitle?: string | null;
  description?: string | null;
  /**
   * Null or empty text adds nothing, as MarkdownRenderer then returns null.
   */
  markdown?: string | null;
  /** Starts the texts low, over the darkened part of `image`. */
  startGradient?: boolean;
  /**
   * Drawn only together with `startGradient` and without `video`; otherwise it is ignored.
   */
  image?: { url: string } | null;
  /** Takes the place of the picture. */
  video?: { url: string } | null;
  /** Shows the play button. */
  icon?: boolean;
  /**
   * May be left out: the button then still shows, and a press does nothing.
   */
  onPressIcon?: () => void;
};

/** The block that opens a diploma page or one of its sections. */
export function GradientLanding(props: Props) {
  const { headerText, headerBorder, title, count, subtitle, description, markdown, image, video } = props;
  // A video switches off both the picture and the low start of the texts. Without a picture the
  // texts still start low, as the padding depends on this flag alone.
  const imageMode = props.startGradient && !video;
  // The texts are chosen with a ternary because `&&` would pass an empty string on to the View,
  // and React Native takes strings only inside a Text.
  return (
    <View>
      {video && (
        <View style={styles.video}>
          <OzmiExpoVideo src={video.url} />
        </View>
      )}
      {imageMode && image?.url ? <Backdrop url={image.url} /> : null}
      <View style={[styles.column, imageMode && styles.lowColumn]}>
        {headerText ? <Text style={[styles.label, headerBorder && styles.outlined]}>{headerText}</Text> : null}
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        {count ? <Text style={styles.smallLine}>{count}</Text> : null}
        {subtitle ? <Text style={[title ? styles.smallLine : styles.lead, styles.capitals]}>{subtitle}</Text> : null}
        {description ? <Text style={styles.description}>{description}</Text> : null}
        <MarkdownRenderer markdown={markdown} containerStyle={styles.markdown} />
      </View>
      {props.icon && (
        <Pressable
          role="button"
          aria-label="Reproducir"
          hitSlop={12}
          onPress={() => props.onPressIcon?.()}
          style={styles.play}
        >
          <MaterialIcons name="play-circle-outline" size={40} color={colors.white} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * Three layers, from the back: the picture, a diagonal colour tint at 0.8 opacity, and a fade to
 * black that makes the texts readable. On a screen 400 wide the square is 400 high, the fade is
 * fully black from 380 down, and the texts start at 250.
 */
function Backdrop({ url }: { url: string }) {
  return (
    <View aria-hidden style={styles.backdrop}>
      <Image source={url} contentFit="cover" transition={200} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={[diplomaColors.cyan, "#1530da", "#043884"]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[StyleSheet.absoluteFill, styles.tint]}
      />
      <LinearGradient colors={["#33333320", colors.black]} locations={[0.2, 0.95]} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/**
 * The backdrop needs `overflow: "hidden"` for its rounded corner to cut the layers inside it.
 * `alignSelf` keeps the label as wide as its text, so that the outline fits closely around it.
 */
const styles = StyleSheet.create({
  video: { marginBottom: 30 },
  backdrop: {
    position: "absolute",
    top: 0,
    width: "100%",
    aspectRatio: 1,
    overflow: "hidden",
    borderTopRightRadius: 40,
  },
  tint: { opacity: 0.8 },
  column: { paddingHorizontal: 30, paddingBottom: 20 },
  lowColumn: { paddingTop: 250 },
  label: { ...textStyles.label, alignSelf: "flex-start", marginBottom: 12, fontSize: 12, textTransform: "uppercase" },
  outlined: { paddingHorizontal: 10, paddingVertical: 5, borderWidth: 1, borderColor: colors.white, borderRadius: 8 },
  title: { ...textStyles.title, fontSize: 26, lineHeight: 32, textTransform: "uppercase" },
  smallLine: { marginTop: 8, fontFamily: fonts.medium, fontSize: 12, color: diplomaColors.dimText },
  lead: { ...textStyles.label, marginVertical: 16, fontSize: 18 },
  capitals: { textTransform: "uppercase" },
  description: { ...textStyles.body, marginTop: 16, lineHeight: 22 },
  markdown: { marginTop: 20 },
  play: { position: "absolute", top: 20, right: 20 },
});
