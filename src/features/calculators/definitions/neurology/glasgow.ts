/*
 * Grades consciousness by adding an eye, a verbal and a motor response. The option lists carry the
 * points, the definition attaches one list to each input, and the glasgowComaScale entry of
 * scoringFunctions passes the definition to gradeSum.
 */
import type { CalculatorDefinition, Option } from "../../engine/model";

/**
 * In the three lists, 1 is no response and the top value is the normal one, so none of them
 * contributes zero. They are exported, so a changed value also reaches whatever else imports them.
 */
export const EYE_RESPONSES: Option[] = [
  { value: 1, label: "No abre" },
  { value: 2, label: "Al dolor" },
  { value: 3, label: "Al habla" },
  { value: 4, label: "Espontánea" },
];

export const VERBAL_RESPONSES: Option[] = [
  { value: 1, label: "Ninguna" },
  { value: 2, label: "Sonidos incomprensibles" },
  { value: 3, label: "Palabras inapropiadas" },
  { value: 4, label: "Confuso" },
  { value: 5, label: "Orientado" },
];

/**
 * The motor list is the longest and so weighs most, with 6 of the 15 points.
 */
export const MOTOR_RESPONSES: Option[] = [
  { value: 1, label: "Ninguna" },
  { value: 2, label: "Extensión" },
  { value: 3, label: "Flexión anormal" },
  { value: 4, label: "Retira al dolor" },
  { value: 5, label: "Localiza dolor" },
  { value: 6, label: "Obedece órdenes" },
];

/**
 * A higher score is better here, so severity falls as the total rises. Eye 3, verbal 4 and motor 6
 * make 13, "Lesión leve", while 2 + 2 + 4 = 8 is already "Lesión severa". The lowest possible
 * total is 3, where the last band starts.
 */
export const glasgow: CalculatorDefinition = {
  id: "glasgow-coma-scale",
  name: "Escala de Coma de Glasgow (GCS)",
  shortName: "GCS",
  description: "Evalúa el nivel de consciencia tras lesión cerebral.",
  specialty: "neurologia",
  icon: "brain",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    { id: "eye", type: "select", label: "Respuesta ocular", required: true, options: EYE_RESPONSES },
    { id: "verbal", type: "select", label: "Respuesta verbal", required: true, options: VERBAL_RESPONSES },
    { id: "motor", type: "select", label: "Respuesta motora", required: true, options: MOTOR_RESPONSES },
  ],
  computeFn: "glasgowComaScale",
  resultUnit: "puntos",
  resultLabel: "Puntaje GCS",
  interpretations: [
    { min: 15, max: 15, label: "Sin alteraciones aparentes", severity: "low" },
    { min: 13, max: 14, label: "Lesión leve", severity: "mild" },
    { min: 9, max: 12, label: "Lesión moderada", severity: "moderate" },
    { min: 3, max: 8, label: "Lesión severa", severity: "critical" },
  ],
  about: {
    formula: "GCS = Ocular + Verbal + Motor (rango 3-15).",
    usage: "Valoración inicial y seguimiento del nivel de consciencia.",
    limitations: "Puede no ser confiable en pacientes intubados, sedados o con edema facial.",
    references: ["Teasdale G, Jennett B. Lancet. 1974;2(7872):81-84."],
  },
};
