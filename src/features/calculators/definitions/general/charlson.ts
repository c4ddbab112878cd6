/*
 * Defines the Charlson comorbidity form and computes its index. The weights of the diseases sit on
 * the inputs, and the scoring function reads them back from the definition, so form and
 * calculation share one source. Age is the exception: it is entered as a number and gets its
 * points from a separate table. The sum of both parts is matched against the result ranges.
 */
import type { CalculatorDefinition, CalculatorValues } from "../../engine/model";
import { type Brackets, enteredNumber, lookupPts, weightedSum } from "../../engine/scoring";

/**
 * Three pairs exclude each other so that one disease is not counted at two stages: mild and severe
 * liver disease, diabetes without and with complications, and a tumour without and with
 * metastases. Without the rule a metastatic tumour could count 2 + 6 = 8 instead of 6. Each pair
 * is declared on both inputs. The last range is open, since the total can go far beyond 5.
 */
export const charlson: CalculatorDefinition = {
  id: "charlson-comorbidity",
  name: "Índice de Comorbilidad de Charlson",
  shortName: "Charlson",
  description: "Predice mortalidad a 10 años según comorbilidades del paciente.",
  specialty: "general",
  icon: "clipboard-list-outline",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "age",
      type: "numeric",
      label: "Edad",
      unit: "años",
      placeholder: "Ej. 65",
      min: 1,
      max: 120,
      required: true,
    },
    { id: "mi", type: "binary", label: "Infarto agudo al miocardio", points: 1 },
    { id: "chf", type: "binary", label: "Insuficiencia cardíaca congestiva", points: 1 },
    { id: "pvd", type: "binary", label: "Enfermedad vascular periférica", points: 1 },
    { id: "cvd", type: "binary", label: "Enfermedad cerebrovascular", points: 1 },
    { id: "dementia", type: "binary", label: "Demencia", points: 1 },
    { id: "copd", type: "binary", label: "Enfermedad Pulmonar Obstructiva Crónica (EPOC)", points: 1 },
    { id: "connectiveTissue", type: "binary", label: "Enfermedad del tejido conectivo", points: 1 },
    { id: "pepticUlcer", type: "binary", label: "Enfermedad ulcerosa", points: 1 },
    { id: "mildLiver", type: "binary", label: "Hepatopatía leve", points: 1, exclusiveWith: "severeLiver" },
    {
      id: "severeLiver",
      type: "binary",
      label: "Hepatopatía severa",
      description: "Cirrosis con hipertensión portal",
      points: 3,
      exclusiveWith: "mildLiver",
    },
    {
      id: "diabetesUncomplicated",
      type: "binary",
      label: "Diabetes sin complicaciones",
      points: 1,
      exclusiveWith: "diabetesComplicated",
    },
    {
      id: "diabetesComplicated",
      type: "binary",
      label: "Diabetes con complicaciones",
      description: "Con daño de órgano blanco",
      points: 2,
      exclusiveWith: "diabetesUncomplicated",
    },
    { id: "hemiplegia", type: "binary", label: "Hemiplejía", points: 2 },
    { id: "renalDisease", type: "binary", label: "Enfermedad renal", description: "Moderada a severa", points: 2 },
    {
      id: "malignantTumor",
      type: "binary",
      label: "Tumor maligno",
      description: "Sin metástasis",
      points: 2,
      exclusiveWith: "metastaticTumor",
    },
    { id: "metastaticTumor", type: "binary", label: "Tumor metastásico", points: 6, exclusiveWith: "malignantTumor" },
    { id: "leukemia", type: "binary", label: "Leucemia", points: 2 },
    { id: "lymphoma", type: "binary", label: "Linfoma", points: 2 },
    { id: "aids", type: "binary", label: "SIDA", description: "Síndrome de inmunodeficiencia adquirida", points: 6 },
  ],
  computeFn: "charlsonComorbidity",
  resultUnit: "puntos",
  resultLabel: "Índice de Charlson",
  interpretations: [
    { min: 0, max: 0, label: "Sin comorbilidad", severity: "low" },
    { min: 1, max: 2, label: "Comorbilidad baja", severity: "mild" },
    { min: 3, max: 4, label: "Comorbilidad moderada", severity: "moderate" },
    { min: 5, label: "Comorbilidad alta", severity: "critical" },
  ],
  about: {
    formula: "Suma de puntajes de comorbilidades ponderadas + puntaje por edad.",
    usage:
      "Valorar el riesgo de mortalidad a largo plazo y, cuando esté indicado, asegurar la referencia a atención especializada si aún no forma parte del plan de cuidados.",
    limitations:
      "No incluye todas las comorbilidades posibles, y los puntos por edad difieren entre versiones del índice.",
    references: ["Charlson ME, Pompei P, Ales KL, MacKenzie CR. J Chronic Dis. 1987;40(5):373-383."],
  },
};

/**
 * Each row holds the age at which a band starts and its points. The row at 0 gives younger
 * patients a band of their own, worth nothing.
 */
const AGE_POINTS: Brackets = [
  [0, 0],
  [50, 1],
  [60, 2],
  [70, 3],
  [80, 4],
];

export function charlsonComorbidity(values: CalculatorValues): number {
  // Changing the points of an input in the definition changes the index directly. A patient aged
  // 70 with complicated diabetes gets 2 + 3 = 5, a high comorbidity. Age counts even without any
  // disease: at 50 the index is already 1, which leaves the range labelled as no comorbidity.
  return weightedSum(charlson, values) + lookupPts(AGE_POINTS, enteredNumber(values.age));
}
