import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { GameStatusBar } from "@/features/interactive-kit/GameStatusBar";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { useHardwareBack } from "@/navigation/useHardwareBack";
import { TapShield } from "@/ui/TapShield";
import type { CertificateAction } from "../player/useCertificateAction";
import { completedCount, type GameStats } from "../run/gameStats";
import { CompletionStatCard } from "./CompletionStatCard";
import { accuracyOf, formatCompletionTime, starsFor } from "./figures";
import { UnlockedBadges } from "./UnlockedBadges";

const BACKDROP = ["#00FBAA", "#00FFD1", "#1014FF"] as const;

type Props = {
  stats: GameStats;
  totalLessons: number;
  runStartedAt: number;
  certificateAction: CertificateAction;
  onRestart: () => void;
  onExit: () => void;
};

/** A run that stored no time shows the running clock instead. */
function usePlayedSeconds(storedSeconds: number, runStartedAt: number): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (storedSeconds > 0) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [storedSeconds]);
  return storedSeconds || (now - runStartedAt) / 1000;
}

export function CompletionScreen({ stats, totalLessons, runStartedAt, certificateAction, onRestart, onExit }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const seconds = usePlayedSeconds(stats.totalTime, runStartedAt);
  const accuracy = accuracyOf(stats.totalCorrectAnswers, stats.totalTotalAnswers);
  const stars = starsFor(accuracy);
  const { ready, downloading, download } = certificateAction;
  useHardwareBack();

  return (
    <LinearGradient colors={BACKDROP} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.screen}>
      <GameStatusBar over={BACKDROP[0]} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: top + 28, paddingBottom: bottom + 28 }]}
      >
        <View style={styles.card}>
          <View style={styles.praise}>
            <Text aria-hidden style={styles.trophy}>
              🏆
            </Text>
            <Text role="heading" style={styles.title}>
              ¡Felicidades!
            </Text>
            <Text style={styles.text}>Terminaste el juego.</Text>
          </View>
          <View accessible role="img" aria-label={`${stars} de 3 estrellas`} style={gameStyles.optionWrap}>
            {[1, 2, 3].map((star) => (
              <Text key={star} style={[styles.star, star > stars && styles.unearned]}>
                ⭐
              </Text>
            ))}
          </View>
          <View style={gameStyles.optionWrap}>
            <CompletionStatCard
              label="Lecciones"
              value={`${completedCount(stats, totalLessons)}/${totalLessons}`}
              tone="green"
            />
            <CompletionStatCard label="Tiempo" value={formatCompletionTime(seconds)} tone="blue" />
            <CompletionStatCard label="Puntos" value={String(stats.points)} tone="amber" />
            <CompletionStatCard label="Precisión" value={`${accuracy}%`} tone="emerald" />
          </View>
          <UnlockedBadges unlockedBadgeIds={stats.unlockedBadges} />
          <View style={styles.buttons}>
            <PrimaryButton label="Volver a Jugar" tone="green" onPress={onRestart} />
            <PrimaryButton label="Volver al Inicio" tone="light" onPress={onExit} />
            {ready && (
              <PrimaryButton
                label={downloading ? "Descargando..." : "Descargar certificado"}
                tone="amber"
                disabled={downloading}
                onPress={download}
              />
            )}
          </View>
        </View>
      </ScrollView>
      <TapShield />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 20 },
  card: {
    width: "100%",
    maxWidth: 420,
    gap: 18,
    padding: 22,
    borderRadius: 28,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 18px 44px rgba(8,20,90,0.28)",
  },
  praise: { alignItems: "center", gap: 4 },
  trophy: { fontSize: 60, lineHeight: 74 },
  title: { fontSize: 30, fontWeight: "900", color: MINI_COLORS.ink },
  text: { fontSize: 16, color: MINI_COLORS.muted },
  star: { fontSize: 34 },
  unearned: { opacity: 0.28, transform: [{ scale: 0.78 }] },
  buttons: { gap: 8 },
});
