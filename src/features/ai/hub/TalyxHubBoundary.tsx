import { Component, type PropsWithChildren } from "react";
import { StyleSheet, Text, View } from "react-native";
import { reportDrawFailure } from "@/ui/loading/drawFailure";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiColors } from "../look";

/** Keeps a notebook that cannot be drawn from taking the rest of the app with it. */
export class TalyxHubBoundary extends Component<PropsWithChildren, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown) {
    reportDrawFailure("ai hub", error);
  }

  private readonly handleRetry = () => this.setState({ hasError: false });

  override render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <View style={styles.screen}>
        <View style={styles.card}>
          <Icon name="alert-circle-outline" size={40} color="#ffb347" />
          <Text role="heading" style={[textStyles.heading, styles.centred]}>
            Ozmi IA no pudo abrir este cuaderno
          </Text>
          <Text style={[textStyles.body, styles.centred, styles.message]}>
            Cerré el crash de render y dejé un fallback seguro para que puedas reintentar.
          </Text>
          <ScalePressable pressedScale={0.97} pressedOpacity={0.85} onPress={this.handleRetry} style={styles.button}>
            <Icon name="restart" size={18} color={colors.black} />
            <Text style={[textStyles.strong, styles.buttonText]}>Reintentar</Text>
          </ScalePressable>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center", padding: 24 },
  card: {
    alignItems: "center",
    gap: 12,
    padding: 24,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: aiColors.line,
    backgroundColor: aiColors.card,
  },
  centred: { textAlign: "center" },
  message: { lineHeight: 22, color: colors.textMuted },
  button: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginTop: 8,
    paddingHorizontal: 22,
    paddingVertical: 12,
    borderRadius: 22,
    backgroundColor: aiColors.accent,
  },
  buttonText: { color: colors.black },
});
