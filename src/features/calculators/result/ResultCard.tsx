/*
 * Shows the outcome of a calculator and passes a spoken version of it to `useSpokenText`. A result
 * has one of three shapes, told apart by a marker property: a conversion table, a rule with a risk
 * and a recommendation, or a score. That test chooses the spoken text and the panel, so a further
 * shape needs a branch in both places. Score and rule panels share the verdict pill, and severity
 * sets their colours.
 */
import type { Ref } from "react";
import { StyleSheet, Text, View } from "react-native";
import { useSpokenText } from "@/platform/useSpokenText";
import { fonts } from "@/ui/theme/fonts";
import type { CalculatorDefinition, CalculatorResult, Interpretation, RuleResult, ScoreResult } from "../engine/model";
import { framed, palette, SEVERITY_COLORS } from "../palette";
import { ConversionTable } from "./ConversionTable";
import { RangeLegend } from "./RangeLegend";

type Props<Result> = { result: Result; calculator: CalculatorDefinition };

export function ResultCard({ result, calculator, ref }: Props<CalculatorResult> & { ref: Ref<View> }) {
  // `||` rather than `??`, so an empty `resultLabel` also falls back to "Resultado".
  const title = "isSteroidTable" in result ? "Equivalencias" : calculator.resultLabel || "Resultado";
  useSpokenText(`${title}. ${spokenFigures(result, calculator)}`, { alsoOnAndroid: true });
  return (
    <View ref={ref} role="status" aria-label="Resultado" style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      {"isSteroidTable" in result ? (
        <ConversionTable conversions={result.conversions} />
      ) : "isPecarn" in result ? (
        <RulePanel result={result} />
      ) : (
        <ScorePanel result={result} calculator={calculator} />
      )}
    </View>
  );
}

/**
 * A score of 12 with the unit "puntos" and the label "Alto" gives "12 puntos. Alto". A table gives
 * "", so its title is spoken but not its rows.
 */
function spokenFigures(result: CalculatorResult, { resultUnit }: CalculatorDefinition): string {
  if ("isSteroidTable" in result) return "";
  if ("isPecarn" in result) return result.interpretation.label;
  return `${result.score} ${resultUnit}. ${result.interpretation?.label ?? ""}`;
}

/**
 * A score may come without an interpretation. The figure then takes the "low" colour, no verdict
 * appears and the legend highlights nothing.
 */
function ScorePanel({ result: { score, interpretation }, calculator }: Props<ScoreResult>) {
  return (
    <>
      <View style={styles.figure}>
        <Text style={[styles.score, { color: SEVERITY_COLORS[interpretation?.severity ?? "low"] }]}>{score}</Text>
        {calculator.resultUnit !== "" && <Text style={styles.unit}>{calculator.resultUnit}</Text>}
      </View>
      {interpretation && <Verdict {...interpretation} />}
      {calculator.interpretations.length > 0 && (
        <RangeLegend ranges={calculator.interpretations} current={interpretation?.label} />
      )}
    </>
  );
}

/**
 * Unlike a score, a rule has its interpretation in every case, so nothing is guarded here.
 */
function RulePanel({ result: { interpretation, detail } }: { result: RuleResult }) {
  return (
    <>
      <Verdict {...interpretation} wide />
      <Text style={styles.caption}>Riesgo de lesión cerebral traumática clínicamente importante</Text>
      <Text style={[styles.risk, { color: SEVERITY_COLORS[interpretation.severity] }]}>{detail.riskPct}</Text>
      <Text style={styles.caption}>Recomendación</Text>
      <Text style={styles.recommendation}>{detail.recommendation}</Text>
    </>
  );
}

/**
 * The styles for `wide` come after the base ones in each array, so their padding, radius and text
 * size win. The border keeps the full colour while the fill appends "20", about 13% opacity.
 */
function Verdict({ label, severity, wide }: Interpretation & { wide?: boolean }) {
  const color = SEVERITY_COLORS[severity];
  return (
    <View style={[styles.pill, wide && styles.box, { borderColor: color, backgroundColor: `${color}20` }]}>
      <Text style={[styles.verdict, wide && styles.boxText, { color }]}>{label}</Text>
    </View>
  );
}

/**
 * `framed` is spread first so that the card's radius of 16 replaces the shared 12.
 */
const styles = StyleSheet.create({
  card: { ...framed, alignItems: "center", gap: 12, padding: 18, borderRadius: 16 },
  title: { color: palette.body, fontFamily: fonts.medium, fontSize: 15, textAlign: "center" },
  figure: { alignItems: "center" },
  score: { fontFamily: fonts.bold, fontSize: 48 },
  unit: { color: palette.muted, fontSize: 14 },
  pill: { paddingHorizontal: 16, paddingVertical: 8, borderWidth: 1, borderRadius: 18 },
  box: { alignSelf: "stretch", paddingVertical: 14, borderRadius: 12 },
  verdict: { fontFamily: fonts.bold, fontSize: 14, lineHeight: 19, textAlign: "center" },
  boxText: { fontSize: 17, lineHeight: 23 },
  caption: {
    marginTop: 6,
    color: palette.muted,
    fontFamily: fonts.bold,
    fontSize: 11,
    textAlign: "center",
    textTransform: "uppercase",
  },
  risk: { fontFamily: fonts.bold, fontSize: 24, textAlign: "center" },
  recommendation: { color: "white", fontSize: 15, lineHeight: 21, textAlign: "center" },
});
