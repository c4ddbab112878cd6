/*
 * Sorts a child with a head injury into a low, intermediate or high risk tier. The age group
 * selects a list of findings, the first one present sets the tier, and the tier supplies the
 * title, the risk percentage for that age group and the recommendation.
 */
import type { AgeGroup, CalculatorValues, Risk, RuleAnswer } from "../../engine/model";

/** The first finding that is present decides. */
const FINDINGS: Record<AgeGroup, [input: string, risk: Risk, text: string][]> = {
  under2: [
    ["gcs", "alto", "GCS ≤ 14"],
    ["palpableSkullFracture", "alto", "Fractura palpable"],
    ["alteredMentalStatus", "alto", "Estado mental alterado"],
    ["scalpHematoma", "intermedio", "Hematoma en cuero cabelludo"],
    ["lossOfConsciousness5", "intermedio", "Pérdida de consciencia ≥ 5s"],
    ["severeMechanism", "intermedio", "Mecanismo severo"],
    ["notActingNormally", "intermedio", "No actúa normal (padres)"],
  ],
  over2: [
    ["gcs", "alto", "GCS ≤ 14"],
    ["signsOfBasilarFracture", "alto", "Signos de fractura de la base del cráneo"],
    ["alteredMentalStatus", "alto", "Estado mental alterado"],
    ["lossOfConsciousness", "intermedio", "Pérdida de consciencia"],
    ["vomiting", "intermedio", "Vómito"],
    ["severeMechanism", "intermedio", "Mecanismo severo"],
    ["severeHeadache", "intermedio", "Cefalea severa"],
  ],
};

/**
 * The keys must match the risk values used in FINDINGS, and bajo is also the fallback when nothing
 * is found.
 */
const TIERS = {
  bajo: {
    title: "Riesgo bajo",
    riskPct: { under2: "Menor a 0.02%", over2: "Menor a 0.05%" },
    recommendation: "No se recomienda realizar tomografía computarizada.",
  },
  intermedio: {
    title: "Riesgo intermedio",
    riskPct: { under2: "Aproximadamente 0.9%", over2: "Aproximadamente 0.8%" },
    recommendation: "Considerar observación clínica o tomografía computarizada.",
  },
  alto: {
    title: "Alto riesgo",
    riskPct: { under2: "4.4%", over2: "4.3%" },
    recommendation: "Realizar tomografía computarizada.",
  },
};

export function pecarnAlgorithm(values: CalculatorValues): RuleAnswer {
  // Anything other than "under2", even a missing age group, is handled as "over2".
  const group = values.ageGroup === "under2" ? "under2" : "over2";
  // High-risk rows come before intermediate ones in both lists, so the first match is also the
  // most serious. With no match the empty array leaves finding undefined and risk at "bajo". In
  // the under2 list, gcs together with scalpHematoma gives "Alto riesgo — GCS ≤ 14" and 4.4%; the
  // hematoma is not mentioned.
  const [, risk = "bajo", finding] = FINDINGS[group].find(([input]) => values[input]) ?? [];
  const { title, riskPct, recommendation } = TIERS[risk];
  return {
    risk,
    label: finding ? `${title} — ${finding}` : title,
    detail: { riskPct: riskPct[group], recommendation },
  };
}
