/*
 * Carries the diabetic ketoacidosis lesson, in which laboratory numbers do most of the work.
 * Thresholds are set out in the facts and figures, and then the quiz and the simulated patient
 * each supply values that fall on a chosen side of them. Potassium is the pivot: the quiz patient
 * is below the level at which insulin must wait, and the simulated one is above it. Nothing checks
 * these relations when the module loads, so whoever edits a threshold has to compare it with both
 * cases by hand.
 */
import type { Topic } from "./topic";

/**
 * The simulated results are arithmetically linked: sodium 132 minus chloride 96 minus bicarbonate
 * 9 gives the anion gap of 27, so changing one means recalculating it. They also pass every
 * criterion, with pH 7.16 under 7.30, bicarbonate 9 under 18 and betahydroxybutyrate 6.2 over 3.
 * In the quiz, potassium 2.9 is under 3.5, which puts replacement before insulin; pH 7.14 is not
 * below 7.0, so bicarbonate is not considered, and glucose 486 is still above 250, so dextrose is
 * premature. The line breaks and hyphens inside exam strings form lists and are part of the text.
 */
export const ketoacidosis: Topic = {
  id: "cetoacidosis",
  name: "Cetoacidosis diabética",
  specialty: "Medicina Interna",
  stems: "cetoacid diabet insulin hipergluc",
  facts: {
    definition:
      "Es una complicación aguda de la falta de insulina que reúne hiperglucemia, cetosis y acidosis metabólica.",
    presentation:
      "Causa poliuria, sed intensa, vómito y dolor abdominal, con deshidratación y respiración de Kussmaul.",
    diagnosis:
      "Se confirma con cetonas elevadas y un pH menor de 7.30 o un bicarbonato menor de 18 mEq/L en una persona con hiperglucemia o diabetes conocida.",
    treatment:
      "Se trata con líquidos intravenosos, potasio e insulina en infusión a 0.1 U/kg/h, y se corrige el factor que la desencadenó.",
    warning:
      "Con potasio menor de 3.5 mEq/L, la insulina debe esperar a la reposición, porque puede provocar arritmias.",
  },
  figures: [
    ["pH bajo 7.30", "Acidosis que define el cuadro"],
    ["3 mmol/L", "Betahidroxibutirato que confirma la cetosis"],
    ["0.1 U/kg/h", "Infusión inicial de insulina"],
    ["250 mg/dL", "Glucosa a la que se agrega dextrosa"],
  ],
  challenge: {
    case: "Hombre de 19 años con diabetes tipo 1, vómito y respiración profunda. Glucosa 486 mg/dL, pH 7.14, cetonas positivas y potasio 2.9 mEq/L. Ya recibe solución salina.",
    question: "¿Cuál es el siguiente paso?",
    options: [
      [
        "Reponer potasio antes de iniciar la insulina",
        "La insulina mete potasio a la célula. Con 2.9 mEq/L hay que reponerlo primero para evitar arritmias.",
      ],
      ["Dar un bolo de insulina rápida", "Agravaría la hipopotasemia y puede causar una arritmia mortal."],
      ["Administrar bicarbonato", "Solo se considera con un pH menor de 7.0, y también baja el potasio."],
      ["Cambiar a solución glucosada", "La dextrosa se agrega cuando la glucosa baja de 250 mg/dL."],
    ],
  },
  simulation: {
    patient: {
      name: "Renata Olvera",
      age: 21,
      sex: "Femenino",
      occupation: "Barista",
      background: "Diabetes tipo 1 desde los 12 años",
      chiefComplaint: "Vómito y mucha sed desde hace dos días",
    },
    personality: "Cansada y apenada; tarda en admitir que dejó su tratamiento",
    replies: {
      onset: "Llevo dos días mal, y desde esta mañana no retengo ni el agua.",
      symptom: "Me duele todo el abdomen, como un cólico sordo, y siento que necesito respirar muy hondo.",
      associated: "Tengo muchísima sed y orino a cada rato. He vomitado seis veces. Fiebre no he tenido.",
      history: "Tengo diabetes tipo 1 desde los doce años. Me internaron una vez, cuando me la descubrieron.",
      medication:
        "Uso glargina y lispro… La verdad, se me acabaron hace tres días y no he ido por más. No tengo alergias.",
      habits: "No fumo ni tomo. Con los turnos dobles he comido a deshoras.",
    },
    exams: [
      ["Gasometría venosa", "laboratorio", "- pH **7.16**\n- Bicarbonato **9 mEq/L**\n- Brecha aniónica 27"],
      [
        "Glucosa, cetonas y electrolitos",
        "laboratorio",
        "- Glucosa **468 mg/dL**\n- Betahidroxibutirato **6.2 mmol/L**\n- Sodio 132, cloro 96 y potasio 5.1 mEq/L",
      ],
      [
        "Exploración física",
        "exploración",
        "FC 118 lpm, FR 28 rpm, TA 98/60 mmHg. Mucosas secas, **aliento afrutado** y abdomen blando.",
      ],
      ["Prueba de embarazo", "laboratorio", "Negativa."],
    ],
    diagnosisNames: ["cetoacidosis", "cad"],
    differentials: ["Estado hiperosmolar hiperglucémico", "Gastroenteritis", "Acidosis láctica"],
    keyFindings: ["Omisión de la insulina", "Respiración de Kussmaul", "Acidosis con brecha aniónica alta y cetonas"],
  },
};
