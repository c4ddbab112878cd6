/*
 * Scores an APACHE II form. Each table in BANDS is stored under the id of the value it grades, so
 * a single loop can score them all, age included. The Glasgow responses and the chronic health
 * points are added afterwards.
 */
import type { CalculatorValues } from "../../engine/model";
import { type Brackets, enteredNumber, lookupPts } from "../../engine/scoring";

// biome-ignore format: one table a line
const BANDS = {
  temperature: [[0, 4], [30, 3], [32, 2], [34, 1], [36, 0], [38.5, 1], [39, 3], [41, 4]],
  map: [[0, 4], [50, 2], [70, 0], [110, 2], [130, 3], [160, 4]],
  heartRate: [[0, 4], [40, 3], [55, 2], [70, 0], [110, 2], [140, 3], [180, 4]],
  respiratoryRate: [[0, 4], [6, 2], [10, 1], [12, 0], [25, 1], [35, 3], [50, 4]],
  sodium: [[0, 4], [111, 3], [120, 2], [130, 0], [150, 1], [155, 2], [160, 3], [180, 4]],
  potassium: [[0, 4], [2.5, 2], [3, 1], [3.5, 0], [5.5, 1], [6, 3], [7, 4]],
  creatinine: [[0, 2], [0.6, 0], [1.5, 2], [2, 3], [3.5, 4]],
  hematocrit: [[0, 4], [20, 2], [30, 0], [46, 1], [50, 2], [60, 4]],
  wbc: [[0, 4], [1, 2], [3, 0], [15, 1], [20, 2], [40, 4]],
  ph: [[0, 4], [7.15, 3], [7.25, 2], [7.33, 0], [7.5, 1], [7.6, 3], [7.7, 4]],
  pao2: [[0, 4], [55, 3], [61, 1], [70.1, 0]],
  age: [[0, 0], [45, 2], [55, 3], [65, 5], [75, 6]],
} satisfies Record<string, Brackets>;

function apachePhysScore(values: CalculatorValues, id: string, bands: Brackets): number {
  // A blank PaO2 adds nothing. Read as 0, it would fall in the first band, worth 4 points.
  if (id === "pao2" && (values.pao2 ?? "") === "") return 0;
  const points = lookupPts(bands, enteredNumber(values[id]));
  // Acute renal failure doubles the creatinine points: a creatinine of 2 gives 6 instead of 3.
  return id === "creatinine" && values.acuteRenalFailure ? points * 2 : points;
}

export function apacheII(values: CalculatorValues): number {
  const measured = Object.entries(BANDS).reduce((sum, [id, bands]) => sum + apachePhysScore(values, id, bands), 0);
  // No response scores below 1 on the Glasgow scale.
  const glasgow = ["eye", "verbal", "motor"].reduce((sum, id) => sum + (enteredNumber(values[id]) || 1), 0);
  // A full Glasgow of 15 adds 0, and three blank responses count as 3 and add 12.
  return measured + (15 - glasgow) + enteredNumber(values.chronicHealth);
}
