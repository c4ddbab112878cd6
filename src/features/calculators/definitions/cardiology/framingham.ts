/*
 * Defines the Framingham form and computes the ten-year cardiovascular risk in per cent with a Cox
 * regression. The function picks a coefficient set by sex, builds a weighted sum from the values
 * whose ids the inputs declare, and converts its distance from the model's mean into a risk. The
 * result ranges are written for that rounded percentage.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { enteredNumber, roundTo } from "../../engine/scoring";

/**
 * The ranges meet at 9.9/10 and 20/20.1, which leaves no gap only because framinghamRisk rounds to
 * one decimal. Rounding more finely would allow values such as 9.95 between two ranges.
 */
export const framingham: CalculatorDefinition = {
  id: "framingham-risk",
  name: "Riesgo Cardiovascular de Framingham",
  shortName: "Framingham",
  description: "Estima el riesgo de evento cardiovascular a 10 años.",
  specialty: "cardiologia",
  icon: "heart-flash",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "age",
      type: "numeric",
      label: "Edad",
      unit: "años",
      placeholder: "Ej. 55",
      min: 30,
      max: 79,
      required: true,
    },
    { id: "sex", type: "sex", label: "Sexo", required: true },
    {
      id: "totalCholesterol",
      type: "numeric",
      label: "Colesterol total",
      unit: "mg/dL",
      placeholder: "Ej. 200",
      min: 100,
      max: 500,
      required: true,
    },
    {
      id: "hdl",
      type: "numeric",
      label: "HDL",
      unit: "mg/dL",
      placeholder: "Ej. 50",
      min: 10,
      max: 150,
      below: { id: "totalCholesterol", problem: "Debe ser menor que el colesterol total" },
      required: true,
    },
    {
      id: "sbp",
      type: "numeric",
      label: "Presión sistólica",
      unit: "mmHg",
      placeholder: "Ej. 130",
      min: 80,
      max: 250,
      required: true,
    },
    { id: "treatedBP", type: "binary", label: "Toma antihipertensivos" },
    { id: "smoker", type: "binary", label: "Fumador activo" },
    { id: "diabetes", type: "binary", label: "Diabetes mellitus" },
  ],
  computeFn: "framinghamRisk",
  resultUnit: "%",
  resultLabel: "Riesgo cardiovascular a 10 años",
  interpretations: [
    { min: 0, max: 9.9, label: "Riesgo bajo", severity: "low" },
    { min: 10, max: 20, label: "Riesgo moderado", severity: "moderate" },
    { min: 20.1, max: 100, label: "Riesgo alto", severity: "critical" },
  ],
  about: {
    formula: "Modelo de regresión de Cox con coeficientes según edad, sexo, colesterol, HDL, PAS, tabaco y diabetes.",
    usage: "Estratificar el riesgo cardiovascular y orientar las medidas de prevención.",
    limitations:
      "El modelo abarca personas de 30 a 74 años sin enfermedad cardiovascular previa. Validado en población norteamericana; puede subestimar el riesgo en otros grupos étnicos.",
    references: ["D'Agostino RB Sr, Vasan RS, Pencina MJ, et al. Circulation. 2008;117:743-753."],
  },
};

// The coefficients of the general cardiovascular model in the cited paper. The measurements enter as logarithms.
const MEN = {
  age: 3.06117,
  cholesterol: 1.1237,
  hdl: -0.93263,
  untreatedPressure: 1.93303,
  treatedPressure: 1.99881,
  smoker: 0.65451,
  diabetes: 0.57367,
  meanSum: 23.9802,
  baselineSurvival: 0.88936,
};

/**
 * The type ties this set to the same keys as MEN, so a coefficient added to one must be added to
 * the other.
 */
const WOMEN: typeof MEN = {
  age: 2.32888,
  cholesterol: 1.20904,
  hdl: -0.70833,
  untreatedPressure: 2.76157,
  treatedPressure: 2.82263,
  smoker: 0.52873,
  diabetes: 0.69154,
  meanSum: 26.1931,
  baselineSurvival: 0.95012,
};

/**
 * The input ids are read here by name, so renaming one in the definition breaks the calculation.
 * Every measurement must be above 0, since the logarithm of 0 is -Infinity.
 */
export function framinghamRisk(values: CalculatorValues): number {
  // Any value other than "male", a missing one included, selects the women's model.
  const model = values.sex === "male" ? MEN : WOMEN;
  // The HDL coefficient is negative, so a higher HDL lowers the sum. Treatment swaps the pressure
  // coefficient instead of adding a term.
  const sum =
    model.age * Math.log(enteredNumber(values.age)) +
    model.cholesterol * Math.log(enteredNumber(values.totalCholesterol)) +
    model.hdl * Math.log(enteredNumber(values.hdl)) +
    (values.treatedBP ? model.treatedPressure : model.untreatedPressure) * Math.log(enteredNumber(values.sbp)) +
    (values.smoker ? model.smoker : 0) +
    (values.diabetes ? model.diabetes : 0);
  // A sum equal to meanSum gives exponent 1 and thus the baseline risk. A man of 55 with
  // cholesterol 200, HDL 50, untreated pressure 130 and no other factor sums to about 23.9815,
  // just above 23.9802, which gives 11.1%.
  return roundTo(100 * (1 - model.baselineSurvival ** Math.exp(sum - model.meanSum)), 1);
}
