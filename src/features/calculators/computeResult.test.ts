import { computeResult } from "./computeResult";
import { calculatorDefinitions, calculatorList } from "./definitions/catalogue";
import type { CalculatorValues } from "./engine/model";
import { cleanNumericText, inputProblem } from "./form/formRules";
import { filterCalculators } from "./list/filterCalculators";
import { rangeText } from "./result/rangeText";

function definition(id: string) {
  const calculator = calculatorDefinitions.get(id);
  if (!calculator) throw new Error(`No calculator ${id}`);
  return calculator;
}

const on = (...ids: string[]) => Object.fromEntries(ids.map((id) => [id, true]));

const man = { sex: "male", age: "55", totalCholesterol: "200", hdl: "50", sbp: "130" };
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
  ["meld-score", { bilirubin: "50", creatinine: "15", inr: "10" }, 40, "Muy alto"],
  ["calcium-correction", { calcium: "8.0", albumin: "2.5" }, 9.2, "Normal"],
  ["calcium-correction", { calcium: "1", albumin: "6" }, -0.6, "Hipocalcemia"],
  ["calcium-correction", { calcium: "10.15", albumin: "3.5" }, 10.6, "Hipercalcemia"],
  ["ideal-body-weight", { height: "170", sex: "male" }, 66, undefined],
  ["ideal-body-weight", { height: "170", sex: "female" }, 61.5, undefined],
  ["framingham-risk", man, 3.9, "Riesgo bajo"],
  ["framingham-risk", { ...man, ...on("smoker", "diabetes") }, 7.9, "Riesgo bajo"],
  ["framingham-risk", { ...man, sex: "female" }, 4.5, "Riesgo bajo"],
  ["framingham-risk", { ...man, age: "65", totalCholesterol: "220", hdl: "40", sbp: "140" }, 9.4, "Riesgo bajo"],
  ["framingham-risk", { ...man, hdl: "34.5" }, 6.7, "Riesgo bajo"],
  ["framingham-risk", { ...man, age: "30", totalCholesterol: "150", hdl: "70", sbp: "110" }, 1, "Riesgo bajo"],
  ["framingham-risk", { sex: "female", age: "65", totalCholesterol: "280", hdl: "30", sbp: "165", ...on("treatedBP", "smoker", "diabetes") }, 28.5, "Riesgo alto"],
  ["apache-ii", healthy, 0, "Bajo riesgo"],
  ["apache-ii", septic, 34, "Riesgo muy alto"],
  ["apache-ii", { ...healthy, creatinine: "1.95", map: "69.3", age: "44.5", pao2: "54" }, 8, "Bajo riesgo"],
  ["pecarn", { ageGroup: "under2", ...on("scalpHematoma", "palpableSkullFracture") }, "Alto riesgo — Fractura palpable", "Alto riesgo"],
  ["pecarn", { ageGroup: "over2", ...on("severeHeadache", "vomiting") }, "Riesgo intermedio — Vómito", "Riesgo intermedio"],
  ["pecarn", { ageGroup: "over2", ...on("palpableSkullFracture") }, "Riesgo bajo", "Riesgo bajo"],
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
  const interpretation = label ? { label: expect.stringContaining(label) } : null;
  expect(computeResult(definition(id), values)).toMatchObject({ score, interpretation });
});

test.each([
  ["wells-pe", 12.5],
  ["alvarado", 10],
  ["caprini", 84],
  ["gad-7", 21],
  ["glasgow-coma-scale", 15],
  ["child-pugh", 15],
  ["nihss", 42],
])("the worst answers of %s add up to its published maximum", (id, score) => {
  const worst = definition(id).inputs.map((input) => [
    input.id,
    "options" in input ? input.options.at(-1)?.value : true,
  ]);
  expect(computeResult(definition(id), Object.fromEntries(worst))).toMatchObject({ score });
});

test("40 mg of prednisone converts to every glucocorticoid", () => {
  const conversions = [160, 200, 40, 40, 32, 32, 6, 4.8].map((dose) => ({ dose }));
  expect(computeResult(definition("steroid-conversion"), { drug: "Prednisona", dose: "40" })).toMatchObject({
    conversions,
  });
});

test("exclusive toggles name each other", () => {
  const pairs = calculatorList.flatMap(({ inputs }) =>
    inputs.flatMap((input) =>
      input.type === "binary" && input.exclusiveWith ? [`${input.id}|${input.exclusiveWith}`] : [],
    ),
  );
  expect(pairs).toHaveLength(8);
  expect(pairs.map((pair) => pair.split("|").reverse().join("|")).sort()).toEqual(pairs.sort());
});

test.each<[string, string, CalculatorValues[string], string | undefined]>([
  ["cockcroft-gault", "creatinine", "", "Requerido"],
  ["cockcroft-gault", "creatinine", "0", "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", ".", "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", "1.2.3", "Entre 0.1 y 30"],
  ["cockcroft-gault", "creatinine", "1.25", undefined],
  ["ideal-body-weight", "height", "1.70", "Entre 100 y 250"],
  ["apache-ii", "pao2", "", undefined],
  ["apache-ii", "motor", null, "Requerido"],
  ["glasgow-coma-scale", "eye", null, "Requerido"],
  ["child-pugh", "ascites", null, "Requerido"],
  ["pecarn", "ageGroup", null, "Requerido"],
  ["nihss", "gaze", null, undefined],
])("%s: %s = %p is refused with %p", (id, inputId, value, problem) => {
  const problems = definition(id)
    .inputs.filter((input) => input.id === inputId)
    .map((input) => inputProblem(input, value));
  expect(problems).toEqual([problem]);
});

test("a comma is a decimal point only on a keypad that has no other", () => {
  expect([cleanNumericText("1,2", ","), cleanNumericText("-1,200 mg", ".")]).toEqual(["1.2", "1200"]);
});

test("the search looks at names and descriptions within the chosen specialty, accents included", () => {
  const ids = (...args: Parameters<typeof filterCalculators>) => filterCalculators(...args).map(({ id }) => id);
  expect(ids("all", " CRCL ")).toEqual(["cockcroft-gault"]);
  expect(ids("all", "depuracion")).toEqual([]);
  expect(ids("cardiologia", "riesgo")).toEqual(["cha2ds2-vasc", "framingham-risk", "timi-ua-nstemi", "has-bled"]);
});

test("the legend writes each kind of range", () => {
  expect([{ min: 60, max: 89 }, { min: 90 }, { min: 0, max: 14 }, { min: 1, max: 1 }].map(rangeText)).toEqual([
    "60 - 89",
    "90+",
    "14",
    "1 - 1",
  ]);
});
