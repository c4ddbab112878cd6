/*
 * Describes a stroke severity score built from fifteen graded answers, where 0 is the normal
 * finding and higher grades mean a larger deficit. The option values are the points themselves.
 * The nihss entry of scoringFunctions passes this definition and the entered values to gradeSum,
 * and the total is read against the interpretation bands. The four limb items share one grading
 * built by limbGrades, while the other items spell out their own options.
 */
import type { CalculatorDefinition, Option } from "../../engine/model";

/**
 * Builds the options for one limb item. Only the text of grade 1 depends on the argument, so arms
 * and legs keep the same points and differ just in how long the limb must be held: 10 seconds for
 * the arms and 5 for the legs. Each call returns a new array, so changing one limb's options
 * leaves the other three alone.
 */
const limbGrades = (driftSeconds: number): Option[] => [
  { value: 0, label: "Sin caída" },
  { value: 1, label: `Cae antes de ${driftSeconds} segundos` },
  { value: 2, label: "Cae a la cama" },
  { value: 3, label: "Sin esfuerzo contra gravedad" },
  { value: 4, label: "Sin movimiento" },
];

/**
 * The highest grades add up to 42: 7 for items 1a to 1c, 8 for gaze, visual fields and face, 16
 * for the four limbs, and 11 for the last five items. That is the top of the last band, so a new
 * option or item means revising the bands and the formula text as well. Partial facial palsy (2),
 * a right arm that falls to the bed (2) and mild aphasia (1) make 5, the first total in "Déficit
 * moderado". The only total in the first band is 0, so a single point already counts as a deficit.
 */
export const strokeScale: CalculatorDefinition = {
  id: "nihss",
  name: "Escala de Ictus del NIH (NIHSS)",
  shortName: "NIHSS",
  description: "Cuantifica la severidad del déficit neurológico en el evento cerebrovascular agudo.",
  specialty: "neurologia",
  icon: "brain",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "consciousness",
      type: "select",
      label: "1a. Nivel de consciencia",
      options: [
        { value: 0, label: "Alerta" },
        { value: 1, label: "No alerta, despierta con estimulación mínima" },
        { value: 2, label: "No alerta, requiere estimulación repetida" },
        { value: 3, label: "Coma, solo respuestas reflejas" },
      ],
    },
    {
      id: "orientationQuestions",
      type: "select",
      label: "1b. Preguntas de orientación (preguntar mes y edad)",
      options: [
        { value: 0, label: "Ambas correctas" },
        { value: 1, label: "Una correcta" },
        { value: 2, label: "Ninguna correcta" },
      ],
    },
    {
      id: "commands",
      type: "select",
      label: "1c. Comandos (parpadear y apretar las manos)",
      options: [
        { value: 0, label: "Ambos correctos" },
        { value: 1, label: "Uno correcto" },
        { value: 2, label: "Ninguno correcto" },
      ],
    },
    {
      id: "gaze",
      type: "select",
      label: "2. Mirada",
      options: [
        { value: 0, label: "Normal" },
        { value: 1, label: "Parálisis parcial de la mirada" },
        { value: 2, label: "Paresia total o desviación forzada" },
      ],
    },
    {
      id: "visualFields",
      type: "select",
      label: "3. Campos visuales",
      options: [
        { value: 0, label: "Sin pérdida" },
        { value: 1, label: "Hemianopsia parcial" },
        { value: 2, label: "Hemianopsia completa" },
        { value: 3, label: "Ceguera bilateral" },
      ],
    },
    {
      id: "facialPalsy",
      type: "select",
      label: "4. Parálisis facial",
      options: [
        { value: 0, label: "Movimiento normal simétrico" },
        { value: 1, label: "Parálisis menor" },
        { value: 2, label: "Parálisis parcial" },
        { value: 3, label: "Parálisis completa" },
      ],
    },
    { id: "motorArmLeft", type: "select", label: "5a. Motor brazo izquierdo", options: limbGrades(10) },
    { id: "motorArmRight", type: "select", label: "5b. Motor brazo derecho", options: limbGrades(10) },
    { id: "motorLegLeft", type: "select", label: "6a. Motor pierna izquierda", options: limbGrades(5) },
    { id: "motorLegRight", type: "select", label: "6b. Motor pierna derecha", options: limbGrades(5) },
    {
      id: "limbAtaxia",
      type: "select",
      label: "7. Ataxia de extremidades",
      options: [
        { value: 0, label: "Ausente" },
        { value: 1, label: "Presente en una extremidad" },
        { value: 2, label: "Presente en dos extremidades" },
      ],
    },
    {
      id: "sensory",
      type: "select",
      label: "8. Sensibilidad",
      options: [
        { value: 0, label: "Normal" },
        { value: 1, label: "Pérdida leve a moderada" },
        { value: 2, label: "Pérdida severa o total" },
      ],
    },
    {
      id: "language",
      type: "select",
      label: "9. Lenguaje",
      options: [
        { value: 0, label: "Sin afasia" },
        { value: 1, label: "Afasia leve a moderada" },
        { value: 2, label: "Afasia severa" },
        { value: 3, label: "Mutismo o afasia global" },
      ],
    },
    {
      id: "dysarthria",
      type: "select",
      label: "10. Disartria",
      options: [
        { value: 0, label: "Normal" },
        { value: 1, label: "Leve a moderada" },
        { value: 2, label: "Severa o anartria" },
      ],
    },
    {
      id: "extinctionInattention",
      type: "select",
      label: "11. Extinción / inatención",
      options: [
        { value: 0, label: "Sin anormalidad" },
        { value: 1, label: "Inatención en una modalidad" },
        { value: 2, label: "Inatención severa o en más de una modalidad" },
      ],
    },
  ],
  computeFn: "nihss",
  resultUnit: "puntos",
  resultLabel: "Puntaje NIHSS",
  interpretations: [
    { min: 0, max: 0, label: "Sin déficit neurológico", severity: "low" },
    { min: 1, max: 4, label: "Déficit leve", severity: "mild" },
    { min: 5, max: 15, label: "Déficit moderado", severity: "moderate" },
    { min: 16, max: 20, label: "Déficit moderado-severo", severity: "high" },
    { min: 21, max: 42, label: "Déficit severo", severity: "critical" },
  ],
  about: {
    formula: "Suma de 11 categorías con subítems (rango 0-42).",
    usage:
      "Valorar la severidad del evento cerebrovascular, orientar la decisión de trombólisis y seguir la evolución.",
    limitations:
      "Subestima los déficits de la circulación posterior; su aplicación estandarizada requiere entrenamiento.",
    references: ["Brott T, Adams HP Jr, Olinger CP, et al. Stroke. 1989;20(7):864-870."],
  },
};
