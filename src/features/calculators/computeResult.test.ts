/*
 * Checks the calculators of the real catalogue, from typed answers to score, verdict and legend,
 * along with the form rules and the search. Most tests are tables whose rows name a calculator by
 * id and give its answers as the form holds them: typed numbers as text, toggles as true, choices
 * as the value of the option. The helpers look up definitions and build answers. The point tests
 * lay one answer over a patient who scores 0, so that the total equals the points of that answer.
 */
import { computeResult, getInterpretation } from "./computeResult";
import { calculatorDefinitions, calculatorList } from "./definitions/catalogue";
import type { CalculatorInput, CalculatorValues, Severity } from "./engine/model";
import { cleanNumericText, inputProblem, visibleInputs } from "./form/formRules";
import { filterCalculators } from "./list/filterCalculators";
import { rangeText } from "./result/rangeText";

/**
 * Throws on an unknown id, so a misspelt row fails with the id in its message, and callers need
 * not handle undefined.
 */
function definition(id: string) {
  const calculator = calculatorDefinitions.get(id);
  if (!calculator) throw new Error(`No calculator ${id}`);
  return calculator;
}

/**
 * Does the same for one input of a calculator, naming both ids when it fails.
 */
function inputOf(id: string, inputId: string) {
  const input = definition(id).inputs.find((candidate) => candidate.id === inputId);
  if (!input) throw new Error(`No input ${inputId} in ${id}`);
  return input;
}

/**
 * Turns ids into ticked toggles: `on("bun", "age65")` gives `{ bun: true, age65: true }`. Toggles
 * that are not named stay absent, which counts as not ticked.
 */
const on = (...ids: string[]) => Object.fromEntries(ids.map((id) => [id, true]));

/**
 * The starting point of the Framingham rows, which spread it and override single answers.
 */
const man = { sex: "male", age: "55", totalCholesterol: "200", hdl: "50", sbp: "130" };
/**
 * Scores 0 in APACHE II, as a row below confirms, and `pointsOf` depends on that: a value here
 * that earned points would shift every band test. The blank `pao2` adds nothing, and the age of 40
 * is worth 0 in the Charlson index too.
 */
const healthy = {
  temperature: "37",
  map: "80",
  heartRate: "80",
  respiratoryRate: "18",
  sodium: "140",
  potassium: "4.0",
  creatinine: "1.0",
  hematocrit: "40",
  wbc: "10",
  ph: "7.40",
  pao2: "",
  age: "40",
  eye: 4,
  verbal: 5,
  motor: 6,
};
/**
 * Adds up to 34 by the bands below: temperature 3, pressure 2, heart rate 2, breathing 1,
 * potassium 1, creatinine 3 doubled to 6 by the acute failure, white cells 1, pH 2, oxygen 3, age
 * 5, chronic health 5, and 15 - 12 = 3 for the coma scale. Sodium and hematocrit add 0.
 */
const septic = {
  temperature: "39.5",
  map: "65",
  heartRate: "120",
  respiratoryRate: "30",
  sodium: "135",
  potassium: "3.2",
  creatinine: "2.5",
  acuteRenalFailure: true,
  hematocrit: "35",
  wbc: "18",
  ph: "7.30",
  pao2: "58",
  age: "70",
  eye: 3,
  verbal: 4,
  motor: 5,
  chronicHealth: 5,
};

// biome-ignore format: one case a line
test.each<[string, CalculatorValues, number | string, string | undefined]>([
  ["cockcroft-gault", { age: "55", weight: "70", creatinine: "1.2", sex: "male" }, 68.9, "Deterioro leve"],
  ["cockcroft-gault", { age: "55", weight: "70", creatinine: "1.2", sex: "female" }, 58.5, "Deterioro moderado"],
  ["cockcroft-gault", { age: "68", weight: "58", creatinine: "4", sex: "male" }, 14.5, "Falla renal"],
  ["cockcroft-gault", { age: "68", weight: "90", creatinine: "1", sex: "male" }, 90, "Normal"],
  ["mean-arterial-pressure", { sbp: "120", dbp: "80" }, 93.3, "Normal"],
  ["mean-arterial-pressure", { sbp: "94", dbp: "50" }, 64.7, "Hipoperfusión"],
  ["meld-score", { bilirubin: "1.5", creatinine: "1.0", inr: "1.2" }, 10, "Riesgo moderado"],
  ["meld-score", { bilirubin: "0.5", creatinine: "0.5", inr: "0.8" }, 6, "Bajo riesgo"],
  ["meld-score", { bilirubin: "1", creatinine: "5", inr: "1" }, 20, "Riesgo alto"],
  ["meld-score", { bilirubin: "0.5", creatinine: "2", inr: "0.8" }, 13, "Riesgo moderado"],
  ["meld-score", { bilirubin: "4", creatinine: "0.5", inr: "2" }, 19, "Riesgo moderado"],
  ["meld-score", { bilirubin: "20", creatinine: "3", inr: "2.5" }, 39, "Muy alto"],
  ["meld-score", { bilirubin: "50", creatinine: "15", inr: "10" }, 40, "Muy alto"],
  ["calcium-correction", { calcium: "8.0", albumin: "2.5" }, 9.2, "Normal"],
  ["calcium-correction", { calcium: "1", albumin: "6" }, -0.6, "Hipocalcemia"],
  ["calcium-correction", { calcium: "10.15", albumin: "3.5" }, 10.6, "Hipercalcemia"],
  ["ideal-body-weight", { height: "170", sex: "male" }, 66, undefined],
  ["ideal-body-weight", { height: "170", sex: "female" }, 61.5, undefined],
  ["framingham-risk", man, 11.1, "Riesgo moderado"],
  ["framingham-risk", { ...man, ...on("smoker", "diabetes") }, 33, "Riesgo alto"],
  ["framingham-risk", { ...man, age: "53", totalCholesterol: "161", hdl: "55", sbp: "125", ...on("treatedBP", "diabetes") }, 15.6, "Riesgo moderado"],
  ["framingham-risk", { sex: "female", age: "61", totalCholesterol: "180", hdl: "47", sbp: "124", smoker: true }, 10.5, "Riesgo moderado"],
  ["framingham-risk", { ...man, sex: "female", ...on("treatedBP", "diabetes") }, 15.7, "Riesgo moderado"],
  ["apache-ii", healthy, 0, "Bajo riesgo"],
  ["apache-ii", septic, 34, "Riesgo muy alto"],
  ["apache-ii", { ...healthy, creatinine: "1.95", map: "69.3", age: "44.5", pao2: "54" }, 8, "Bajo riesgo"],
  ["pecarn", { ageGroup: "over2", ...on("palpableSkullFracture") }, "Riesgo bajo", "Riesgo bajo"],
  ["pecarn", { ageGroup: "under2", ...on("vomiting") }, "Riesgo bajo", "Riesgo bajo"],
  ["cha2ds2-vasc", on("age75", "strokeTIA", "femaleSex"), 5, "Moderado-alto"],
  ["wells-pe", on("dvtSigns", "pePrimaryDx"), 6, "Probabilidad moderada"],
  ["wells-pe", on("dvtSigns", "heartRate100", "hemoptysis", "malignancy"), 6.5, "Probabilidad alta"],
  ["curb-65", on("bun", "age65"), 2, "Riesgo moderado"],
  ["qsofa", on("sbpLow", "rrHigh"), 2, "Alto riesgo"],
  ["timi-ua-nstemi", on("age65", "aspirinUse", "stDeviation"), 3, "Riesgo intermedio (13.2%)"],
  ["alvarado", on("rlqTenderness", "leukocytosis", "nausea"), 5, "Apendicitis posible"],
  ["has-bled", on("elderly", "drugs", "alcohol"), 3, "Riesgo alto de sangrado"],
  ["charlson-comorbidity", { age: "59.9", ...on("severeLiver") }, 4, "Comorbilidad moderada"],
  ["caprini", on("age41_60", "age75"), 4, "Riesgo alto"],
  ["gad-7", { q1: 3, q2: 3, q3: 2, q4: 2, q5: null }, 10, "Ansiedad moderada"],
  ["glasgow-coma-scale", { eye: 2, verbal: 2, motor: 4 }, 8, "Lesión severa"],
  ["child-pugh", { bilirubin: 2, albumin: 2, inr: 1, ascites: 1, encephalopathy: 1 }, 7, "Clase B"],
  ["nihss", { consciousness: 3, motorArmLeft: 4, motorLegLeft: 4, language: 3, gaze: 2 }, 16, "Déficit moderado-severo"],
])("%s with %j gives %s", (id, values, score, label) => {
  // A fragment of the label is enough. A row without one, as for the ideal body weight, demands
  // that the interpretation be null.
  const interpretation = label ? { label: expect.stringContaining(label) } : null;
  // The score is text for PECARN and a number elsewhere. Some rows probe limits and gaps. A MELD
  // creatinine of 5 counts as 4, since 9.57 × ln 4 + 6.43 rounds to 20. The third APACHE II row
  // takes values between whole-number bands: creatinine 1.95 gives 2, pressure 69.3 gives 2, age
  // 44.5 gives 0 and oxygen 54 gives 4, which makes 8.
  expect(computeResult(definition(id), values)).toMatchObject({ score, interpretation });
});

/** The points that the answers add to a patient who scores none. */
function pointsOf(id: string, answers: CalculatorValues) {
  // The answers come last so that they replace the healthy ones. Charlson can share this base
  // because the surplus answers do not affect its score.
  const result = computeResult(definition(id), { ...healthy, ...answers });
  // Not every result has a score; the steroid conversion yields a list of doses. Undefined then
  // fails the comparison instead of throwing.
  return "score" in result ? result.score : undefined;
}

// biome-ignore format: one measurement a line
test.each<[string, string, [lowest: number, highest: number, points: number][]]>([
  ["apache-ii", "temperature", [[25, 29.9, 4], [30, 31.9, 3], [32, 33.9, 2], [34, 35.9, 1], [36, 38.4, 0], [38.5, 38.9, 1], [39, 40.9, 3], [41, 45, 4]]],
  ["apache-ii", "map", [[20, 49, 4], [50, 69, 2], [70, 109, 0], [110, 129, 2], [130, 159, 3], [160, 250, 4]]],
  ["apache-ii", "heartRate", [[20, 39, 4], [40, 54, 3], [55, 69, 2], [70, 109, 0], [110, 139, 2], [140, 179, 3], [180, 300, 4]]],
  ["apache-ii", "respiratoryRate", [[1, 5, 4], [6, 9, 2], [10, 11, 1], [12, 24, 0], [25, 34, 1], [35, 49, 3], [50, 80, 4]]],
  ["apache-ii", "sodium", [[100, 110, 4], [111, 119, 3], [120, 129, 2], [130, 149, 0], [150, 154, 1], [155, 159, 2], [160, 179, 3], [180, 200, 4]]],
  ["apache-ii", "potassium", [[1, 2.4, 4], [2.5, 2.9, 2], [3, 3.4, 1], [3.5, 5.4, 0], [5.5, 5.9, 1], [6, 6.9, 3], [7, 10, 4]]],
  ["apache-ii", "creatinine", [[0.1, 0.5, 2], [0.6, 1.4, 0], [1.5, 1.9, 2], [2, 3.4, 3], [3.5, 20, 4]]],
  ["apache-ii", "hematocrit", [[5, 19.9, 4], [20, 29.9, 2], [30, 45.9, 0], [46, 49.9, 1], [50, 59.9, 2], [60, 75, 4]]],
  ["apache-ii", "wbc", [[0.1, 0.9, 4], [1, 2.9, 2], [3, 14.9, 0], [15, 19.9, 1], [20, 39.9, 2], [40, 100, 4]]],
  ["apache-ii", "ph", [[6.5, 7.14, 4], [7.15, 7.24, 3], [7.25, 7.32, 2], [7.33, 7.49, 0], [7.5, 7.59, 1], [7.6, 7.69, 3], [7.7, 8, 4]]],
  ["apache-ii", "pao2", [[10, 54.9, 4], [55, 60, 3], [61, 70, 1], [70.1, 600, 0]]],
  ["apache-ii", "age", [[1, 44, 0], [45, 54, 2], [55, 64, 3], [65, 74, 5], [75, 120, 6]]],
  ["charlson-comorbidity", "age", [[1, 49, 0], [50, 59.9, 1], [60, 69, 2], [70, 79, 3], [80, 120, 4]]],
])("%s scores %s at both ends of every band", (id, input, bands) => {
  // Keeps the measurement beside its points, so a failure shows which value went wrong. The number
  // becomes text because that is what the form would hand over.
  const scored = (value: number) => [value, pointsOf(id, { [input]: String(value) })];
  for (const [lowest, highest, points] of bands) {
    // Testing both ends pins the boundary from either side: a temperature of 38.4 must still give
    // 0 and 38.5 must already give 1.
    expect(scored(lowest)).toEqual([lowest, points]);
    expect(scored(highest)).toEqual([highest, points]);
  }
});

// biome-ignore format: one checklist a line
test.each<[string, Record<string, number>]>([
  ["cha2ds2-vasc", { age75: 2, strokeTIA: 2 }],
  ["wells-pe", { dvtSigns: 3, pePrimaryDx: 3, heartRate100: 1.5, immobilization: 1.5, previousDvtPe: 1.5 }],
  ["curb-65", {}],
  ["qsofa", {}],
  ["timi-ua-nstemi", {}],
  ["alvarado", { rlqTenderness: 2, leukocytosis: 2 }],
  ["has-bled", {}],
  ["charlson-comorbidity", {
    diabetesComplicated: 2, hemiplegia: 2, renalDisease: 2, malignantTumor: 2, leukemia: 2, lymphoma: 2,
    severeLiver: 3, metastaticTumor: 6, aids: 6,
  }],
  ["caprini", {
    age61_74: 2, majorSurgery: 2, laparoscopicSurgery: 2, confinedBed: 2, immobilizingCast: 2, centralVenousAccess: 2, malignancy: 2,
    age75: 3, historyDvtPe: 3, familyThrombosis: 3, factorVLeiden: 3, prothrombin20210A: 3, lupusAnticoagulant: 3,
    anticardiolipinAb: 3, elevatedHomocysteine: 3, hit: 3, otherThrombophilia: 3,
    arthroplasty: 5, hipPelvisLegFracture: 5, stroke: 5, multipleTrauma: 5, spinalCordInjury: 5,
  }],
])("each criterion of %s is worth one point, but for its heavier ones", (id, heavier) => {
  const calculator = definition(id);
  // Only the toggles are tested here. Other inputs, such as the age in Charlson, stay unanswered
  // and add nothing.
  const criteria = calculator.inputs.filter(({ type }) => type === "binary").map((input) => input.id);
  // Ticks each criterion alone, so its weight is the whole score and no other criterion can hide a
  // wrong one.
  const scored = Object.fromEntries(criteria.map((criterion) => [criterion, computeResult(calculator, on(criterion))]));
  // `heavier` lists just the exceptions. An empty object, as for qSOFA, claims that each criterion
  // is worth 1.
  const expected = Object.fromEntries(criteria.map((criterion) => [criterion, { score: heavier[criterion] ?? 1 }]));
  // Matches loosely because the results carry more than the score, such as an interpretation.
  expect(scored).toMatchObject(expected);
  // The expectation is built from the calculator's own criteria, so a key of `heavier` that names
  // none of them would otherwise go unnoticed.
  expect(criteria).toEqual(expect.arrayContaining(Object.keys(heavier)));
});

/**
 * The option values in the order of the form. An input without options gives an empty list.
 */
const gradesOf = (input: CalculatorInput) => ("options" in input ? input.options.map(({ value }) => value) : []);

test.each([
  ["gad-7", 0, 21],
  ["glasgow-coma-scale", 1, 15],
  ["child-pugh", 1, 15],
  ["nihss", 0, 42],
])("the grades of %s count up from %i, and the last ones add up to %i", (id, first, score) => {
  const { inputs } = definition(id);
  // Rebuilds the grades from their positions: with `first` at 1, four options must read 1, 2, 3,
  // 4. A gap, a repeat or a changed order fails.
  for (const grades of inputs.map(gradesOf)) expect(grades).toEqual(grades.map((_, step) => first + step));
  // Picks the last option of each input, which is the highest once the line above has passed. For
  // the Glasgow scale that is 4 + 5 + 6 = 15.
  const last = Object.fromEntries(inputs.map((input) => [input.id, gradesOf(input).at(-1)]));
  expect(computeResult(definition(id), last)).toMatchObject({ score });
});

test("APACHE II's chronic health adds 0, 2 or 5 points", () => {
  const choices = inputOf("apache-ii", "chronicHealth");
  // Takes the choices from the definition itself, so the list also fixes their number and order.
  // The points come from the score, not from the option values.
  expect(gradesOf(choices).map((chronicHealth) => pointsOf("apache-ii", { chronicHealth }))).toEqual([0, 2, 5]);
});

describe("PECARN", () => {
  // Three tiers, each tying a severity to its advice. A row below refers to its tier, so the two
  // cannot drift apart between findings.
  const scan = { severity: "critical", advice: "Realizar tomografía computarizada." };
  const observe = { severity: "moderate", advice: "Considerar observación clínica o tomografía computarizada." };
  const spare = { severity: "low", advice: "No se recomienda realizar tomografía computarizada." };

  // biome-ignore format: one finding a line
  describe.each<[string, [finding: string, label: string, riskPct: string, tier: typeof scan][]]>([
    ["under2", [
      ["gcs", "Alto riesgo — GCS ≤ 14", "4.4%", scan],
      ["palpableSkullFracture", "Alto riesgo — Fractura palpable", "4.4%", scan],
      ["alteredMentalStatus", "Alto riesgo — Estado mental alterado", "4.4%", scan],
      ["scalpHematoma", "Riesgo intermedio — Hematoma en cuero cabelludo", "Aproximadamente 0.9%", observe],
      ["lossOfConsciousness5", "Riesgo intermedio — Pérdida de consciencia ≥ 5s", "Aproximadamente 0.9%", observe],
      ["severeMechanism", "Riesgo intermedio — Mecanismo severo", "Aproximadamente 0.9%", observe],
      ["notActingNormally", "Riesgo intermedio — No actúa normal (padres)", "Aproximadamente 0.9%", observe],
      ["nothing", "Riesgo bajo", "Menor a 0.02%", spare],
    ]],
    ["over2", [
      ["gcs", "Alto riesgo — GCS ≤ 14", "4.3%", scan],
      ["signsOfBasilarFracture", "Alto riesgo — Signos de fractura de la base del cráneo", "4.3%", scan],
      ["alteredMentalStatus", "Alto riesgo — Estado mental alterado", "4.3%", scan],
      ["lossOfConsciousness", "Riesgo intermedio — Pérdida de consciencia", "Aproximadamente 0.8%", observe],
      ["vomiting", "Riesgo intermedio — Vómito", "Aproximadamente 0.8%", observe],
      ["severeMechanism", "Riesgo intermedio — Mecanismo severo", "Aproximadamente 0.8%", observe],
      ["severeHeadache", "Riesgo intermedio — Cefalea severa", "Aproximadamente 0.8%", observe],
      ["nothing", "Riesgo bajo", "Menor a 0.05%", spare],
    ]],
  ])("%s", (ageGroup, gravestFirst) => {
    // The order of the rows matters: it is the precedence the rule must follow, also among
    // findings of the same tier. The last entry, `nothing`, is no input of the form.
    const findings = gravestFirst.map(([finding]) => finding);

    test.each(gravestFirst)("%s gives %s, whatever lesser findings come with it", (finding, label, riskPct, tier) => {
      // Ticks the finding and all those after it. For `scalpHematoma` that includes
      // `severeMechanism` and `notActingNormally`, yet the label must still name the hematoma. For
      // `nothing` no real finding is ticked, which leaves the low risk.
      const present = on(...findings.slice(findings.indexOf(finding)));
      // Unlike in the score table, the label must match in full.
      expect(computeResult(definition("pecarn"), { ageGroup, ...present })).toMatchObject({
        interpretation: { label, severity: tier.severity },
        detail: { riskPct, recommendation: tier.advice },
      });
    });

    test("the form asks for exactly the findings that the rule reads", () => {
      // The filter on toggles leaves out inputs of other types, so only findings are compared.
      const asked = visibleInputs(definition("pecarn"), ageGroup).filter(({ type }) => type === "binary");
      // Drops `nothing` and sorts both sides, since the form may ask in another order than that of
      // gravity. A finding that is asked but not in the table fails, and so does the reverse.
      expect(asked.map(({ id }) => id).sort()).toEqual(findings.slice(0, -1).sort());
    });
  });
});

// biome-ignore format: one calculator a line
test.each<[string, [lowest: number, highest: number, label: string, severity: Severity][]]>([
  ["cockcroft-gault", [[0, 14.9, "Falla", "critical"], [15, 29.9, "severo", "high"], [30, 59.9, "moderado", "moderate"], [60, 89.9, "leve", "mild"], [90, 250, "Normal", "low"]]],
  ["mean-arterial-pressure", [[0, 64.9, "Hipoperfusión", "critical"], [65, 69.9, "Límite", "moderate"], [70, 233, "Normal", "low"]]],
  ["meld-score", [[6, 9, "Bajo", "low"], [10, 19, "moderado", "moderate"], [20, 29, "Riesgo alto", "high"], [30, 40, "Muy alto", "critical"]]],
  ["calcium-correction", [[0, 8.4, "Hipocalcemia", "high"], [8.5, 10.5, "Normal", "low"], [10.6, 22, "Hipercalcemia", "high"]]],
  ["framingham-risk", [[0, 9.9, "bajo", "low"], [10, 20, "moderado", "moderate"], [20.1, 100, "alto", "critical"]]],
  ["apache-ii", [[0, 9, "Bajo", "low"], [10, 14, "moderado", "mild"], [15, 24, "Riesgo alto", "moderate"], [25, 34, "muy alto", "high"], [35, 71, "Crítico", "critical"]]],
  ["cha2ds2-vasc", [[0, 0, "no se recomienda", "low"], [1, 1, "considerar", "mild"], [2, 3, "Moderado — iniciar", "moderate"], [4, 5, "Moderado-alto — iniciar", "high"], [6, 9, "Alto riesgo — iniciar", "critical"]]],
  ["wells-pe", [[0, 1.5, "baja", "low"], [2, 6, "moderada", "moderate"], [6.5, 12.5, "alta", "critical"]]],
  ["curb-65", [[0, 1, "ambulatorio", "low"], [2, 2, "hospitalización", "moderate"], [3, 5, "UCI", "critical"]]],
  ["qsofa", [[0, 1, "Bajo", "low"], [2, 3, "Alto", "critical"]]],
  ["timi-ua-nstemi", [[0, 1, "4.7%", "low"], [2, 2, "8.3%", "mild"], [3, 3, "13.2%", "moderate"], [4, 4, "19.9%", "high"], [5, 5, "26.2%", "high"], [6, 7, "40.9%", "critical"]]],
  ["alvarado", [[0, 4, "poco probable", "low"], [5, 6, "Apendicitis posible", "moderate"], [7, 8, "Probable", "high"], [9, 10, "Muy probable", "critical"]]],
  ["has-bled", [[0, 0, "bajo", "low"], [1, 2, "moderado", "moderate"], [3, 9, "alto", "critical"]]],
  ["charlson-comorbidity", [[0, 0, "Sin", "low"], [1, 2, "baja", "mild"], [3, 4, "moderada", "moderate"], [5, 37, "alta", "critical"]]],
  ["caprini", [[0, 1, "Bajo", "low"], [2, 2, "moderado", "mild"], [3, 4, "Riesgo alto", "moderate"], [5, 84, "muy alto", "critical"]]],
  ["gad-7", [[0, 4, "mínima", "low"], [5, 9, "leve", "mild"], [10, 14, "moderada", "moderate"], [15, 21, "severa", "critical"]]],
  ["glasgow-coma-scale", [[3, 8, "severa", "critical"], [9, 12, "moderada", "moderate"], [13, 14, "leve", "mild"], [15, 15, "Sin alteraciones", "low"]]],
  ["child-pugh", [[5, 6, "Clase A", "low"], [7, 9, "Clase B", "moderate"], [10, 15, "Clase C", "critical"]]],
  ["nihss", [[0, 0, "Sin déficit", "low"], [1, 4, "leve", "mild"], [5, 15, "Déficit moderado", "moderate"], [16, 20, "moderado-severo", "high"], [21, 42, "Déficit severo", "critical"]]],
])("%s gives each verdict from its lowest score to its highest, as its legend says", (id, verdicts) => {
  // The same ranges give the verdict and the legend, and the loop checks both uses against one
  // table.
  const ranges = definition(id).interpretations;
  for (const [lowest, highest, label, severity] of verdicts) {
    const verdict = { label: expect.stringContaining(label), severity };
    // Both ends must give the same verdict, with nothing in it beyond label and severity. Decimals
    // matter here: a clearance of 14.9 is still a failure and 15 is not, whether or not the legend
    // shows the decimal.
    expect([lowest, highest].map((score) => getInterpretation(score, ranges))).toEqual([verdict, verdict]);
    // Takes the first range whose label contains the fragment, so the order of the ranges counts
    // when a fragment fits two: "Déficit moderado" is also part of "Déficit moderado-severo".
    const legend = ranges.find((range) => range.label.includes(label));
    // A fragment that fits no range leaves `legend` undefined, and the test fails here.
    expect(legend?.min).toBe(lowest);
    // Some legends leave out the decimals, and an open range has no upper bound to show.
    expect([highest, Math.floor(highest)]).toContain(legend?.max ?? highest);
  }
});

test.each([
  ["40", "Prednisona", [160, 200, 40, 40, 32, 32, 6, 4.8]],
  ["4", "Dexametasona", [106.67, 133.33, 26.67, 26.67, 21.33, 21.33, 4, 3.2]],
])("%s mg of %s converts to every glucocorticoid", (dose, drug, doses) => {
  // In the order of the result rows, as are the doses. The doses do not follow from these
  // potencies: the last two rows share 25 but differ in dose. They follow from equivalent amounts:
  // 40 mg of prednisone is 8 × 5 mg, which gives 8 × 0.75 = 6 and 8 × 0.6 = 4.8.
  const potencies = [1, 0.8, 4, 4, 5, 5, 25, 25];
  // Joins potency and dose by position. Array matching also compares lengths, so a ninth drug in
  // the result would fail.
  const conversions = potencies.map((potenciaRelativa, row) => ({ dose: doses[row], potenciaRelativa }));
  expect(computeResult(definition("steroid-conversion"), { drug, dose })).toMatchObject({ conversions });
});

test("exclusive toggles name each other", () => {
  // Writes each link as "toggle|rival". A toggle that excludes nothing adds no entry.
  const pairs = calculatorList.flatMap(({ inputs }) =>
    inputs.flatMap((input) =>
      input.type === "binary" && input.exclusiveWith ? [`${input.id}|${input.exclusiveWith}`] : [],
    ),
  );
  // Counts links, not couples: two toggles that name each other make two entries, so eight links
  // are four couples. The fixed number also keeps the next check from passing on an empty list.
  expect(pairs).toHaveLength(8);
  // Turning each link around must give the same set again. A link in one direction only, "a|b"
  // without "b|a", would leave the lists unequal.
  expect(pairs.map((pair) => pair.split("|").reverse().join("|")).sort()).toEqual(pairs.sort());
});

// biome-ignore format: one case a line
test.each<[string, string, CalculatorValues, string | undefined]>([
  ["cockcroft-gault", "creatinine", { creatinine: "" }, "Requerido"],
  ["cockcroft-gault", "creatinine", { creatinine: "0" }, "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", { creatinine: "." }, "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", { creatinine: "1.2.3" }, "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", { creatinine: "1,2" }, "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", { creatinine: "106" }, "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", { creatinine: "1.25" }, undefined],
  ["ideal-body-weight", "height", { height: "100" }, "Entre 122 y 250"],
  ["ideal-body-weight", "height", { height: "148" }, undefined],
  ["mean-arterial-pressure", "dbp", { sbp: "60", dbp: "90" }, "Debe ser menor que la presión sistólica"],
  ["mean-arterial-pressure", "dbp", { sbp: "90", dbp: "90" }, "Debe ser menor que la presión sistólica"],
  ["mean-arterial-pressure", "dbp", { sbp: "100", dbp: "90" }, undefined],
  ["mean-arterial-pressure", "dbp", { sbp: "", dbp: "90" }, undefined],
  ["framingham-risk", "hdl", { totalCholesterol: "110", hdl: "140" }, "Debe ser menor que el colesterol total"],
  ["apache-ii", "pao2", { pao2: "" }, undefined],
])("%s: %s in %j is refused with %p", (id, inputId, values, problem) => {
  // Undefined means that the answer is accepted. The rule receives all the values because some
  // limits depend on another answer: a diastolic pressure of 90 is refused beside a systolic 90
  // but passes while the systolic field is blank. Malformed text such as "1.2.3" gets the message
  // of the range.
  expect(inputProblem(inputOf(id, inputId), values)).toBe(problem);
});

test("no answer can be left out, but for those that count 0 when they are", () => {
  // Asks each input for its problem with no answers at all; no problem means that it may stay
  // blank. Toggles are left out, since not ticking one is an answer. The two questionnaires are
  // excluded because their unanswered items count 0.
  const optional = calculatorList
    .filter(({ id }) => id !== "gad-7" && id !== "nihss")
    .flatMap(({ inputs }) => inputs.filter((input) => input.type !== "binary" && !inputProblem(input, {})));
  // Both belong to APACHE II. A new input that may be left blank has to be added here on purpose.
  expect(optional.map(({ id }) => id)).toEqual(["pao2", "chronicHealth"]);
});

test("a comma becomes the decimal point on a keypad that has no other, and is never dropped", () => {
  // The second argument is the keypad's own separator. With "." the sign, the space and the unit
  // go but the comma stays, so the form refuses "1,2" as the table above shows; dropping the comma
  // would turn it into 12.
  expect([cleanNumericText("1,2", ","), cleanNumericText("-1,2 mg", ".")]).toEqual(["1.2", "1,2"]);
});

test("the search looks at names and descriptions within the chosen specialty, accents included", () => {
  // Borrows its parameter types from the function under test and keeps just the ids, in the order
  // of the result.
  const ids = (...args: Parameters<typeof filterCalculators>) => filterCalculators(...args).map(({ id }) => id);
  // Spaces around the query and its case make no difference.
  expect(ids("all", " CRCL ")).toEqual(["cockcroft-gault"]);
  // The unaccented spelling finds nothing, as accents are compared as written.
  expect(ids("all", "depuracion")).toEqual([]);
  // Both filters apply at once, and the comparison fixes the order of the hits too.
  expect(ids("cardiologia", "riesgo")).toEqual(["cha2ds2-vasc", "framingham-risk", "timi-ua-nstemi", "has-bled"]);
});

test("the legend writes each kind of range", () => {
  // Each text lines up with the range at the same position. An open range gets a plus sign, one
  // that starts at 0 shows only its upper bound, and equal ends are still written as a pair.
  expect([{ min: 60, max: 89 }, { min: 90 }, { min: 0, max: 14 }, { min: 1, max: 1 }].map(rangeText)).toEqual([
    "60 - 89",
    "90+",
    "14",
    "1 - 1",
  ]);
});
