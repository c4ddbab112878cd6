/*
 * Presents prerenal acute kidney injury as data for reading, a quiz and an interview, linking
 * fluid loss and two common medicines to a fall in filtration. Both patients have had diarrhea
 * while taking enalapril and naproxen, but they teach different things. The quiz is about the
 * order of treatment in dangerous hyperkalemia, whereas the simulation is about recognizing the
 * cause from history, urine and blood. The potassium levels keep those aims apart: 7.1 with
 * electrocardiogram changes in one, 5.2 in the other.
 */
import type { Topic } from "./topic";

/**
 * Check the simulated values against the thresholds before altering them. Creatinine went from 0.9
 * to 2.4, about 2.7 times and past the 1.5 criterion; urea nitrogen 68 over creatinine 2.4 is
 * about 28, above the ratio of 20; and excreted sodium of 0.4 % is under 1 %. The earlier 0.9
 * matches her reply that tests two months ago were fine. Normal kidneys without hydronephrosis and
 * no bladder distension speak against obstruction, which keeps the prerenal label justified. In
 * the quiz, insulin is a correct later step, so its rationale has to explain the order rather than
 * reject the drug.
 */
export const kidneyInjury: Topic = {
  id: "lesion-renal",
  name: "Lesión renal aguda prerrenal",
  specialty: "Nefrología",
  stems: "renal rinon creatinina oliguria hiperpotas",
  facts: {
    definition:
      "Es una caída rápida de la filtración glomerular por falta de perfusión del riñón, reversible si se corrige a tiempo.",
    presentation:
      "Hay oliguria, sed y mareo al ponerse de pie tras vómito, diarrea o sangrado, sobre todo en quien toma diuréticos o antiinflamatorios.",
    diagnosis:
      "La creatinina sube 0.3 mg/dL en 48 horas o 1.5 veces en una semana. Un sedimento limpio y una fracción excretada de sodio menor de 1 % apoyan el origen prerrenal.",
    treatment:
      "Se repone volumen con cristaloides, se suspenden los nefrotóxicos y se vigilan la diuresis y el potasio.",
    warning:
      "La hiperpotasemia, la acidosis o la sobrecarga que no responden al tratamiento, y la uremia con síntomas, indican diálisis.",
  },
  figures: [
    ["0.3 mg/dL", "Alza de creatinina en 48 horas que la define"],
    ["0.5 mL/kg/h", "Diuresis bajo la cual hay oliguria"],
    ["Menos de 1 %", "Fracción excretada de sodio"],
    ["Más de 20", "Relación entre nitrógeno ureico y creatinina"],
  ],
  challenge: {
    case: "Hombre de 70 años con tres días de diarrea, que toma enalapril y naproxeno. Tiene creatinina de 3.4 mg/dL y potasio de 7.1 mEq/L, con ondas T picudas y QRS ancho.",
    question: "¿Qué administras primero?",
    options: [
      [
        "Gluconato de calcio intravenoso",
        "Estabiliza la membrana del miocardio en minutos, mientras otras medidas bajan el potasio.",
      ],
      [
        "Insulina con glucosa",
        "Es el paso siguiente: redistribuye el potasio, pero no protege de inmediato al corazón.",
      ],
      ["Furosemida", "Agravaría la hipovolemia y actúa demasiado tarde."],
      ["Resina de intercambio oral", "Tarda horas y no sirve en una urgencia con cambios en el electrocardiograma."],
    ],
  },
  simulation: {
    patient: {
      name: "Ofelia Carranza",
      age: 76,
      sex: "Femenino",
      occupation: "Costurera",
      background: "Hipertensión y artrosis de rodillas",
      chiefComplaint: "Orina muy poco desde ayer",
    },
    personality: "Decaída; no quiere dar molestias",
    replies: {
      onset: "Tuve cuatro días de diarrea, y desde ayer casi no orino.",
      symptom: "Dolor no tengo. Es una debilidad muy grande, y me mareo cuando me levanto.",
      associated: "Tengo la boca seca y la orina sale oscura, sin sangre ni espuma. No me arde ni tengo fiebre.",
      history: "Tengo la presión alta y las rodillas gastadas. Hace dos meses mis análisis salieron bien.",
      medication: "Tomo enalapril, y naproxeno diario para las rodillas. No los he suspendido. No tengo alergias.",
      habits: "No fumo ni tomo. Casi no he bebido agua, por el asco.",
    },
    exams: [
      [
        "Química sanguínea",
        "laboratorio",
        "- Creatinina **2.4 mg/dL** (previa: 0.9)\n- Nitrógeno ureico **68 mg/dL**\n- Potasio 5.2 mEq/L",
      ],
      [
        "Sedimento y electrolitos urinarios",
        "laboratorio",
        "Cilindros hialinos. Sodio de 11 mEq/L y **fracción excretada de 0.4 %**.",
      ],
      [
        "Exploración física",
        "exploración",
        "TA 96/58 mmHg, que cae al ponerse de pie; FC 106 lpm. Mucosas secas, sin edema ni globo vesical.",
      ],
      ["Ultrasonido renal", "imagen", "Riñones de tamaño normal, sin hidronefrosis."],
    ],
    diagnosisNames: ["prerrenal", "renal aguda", "lra"],
    differentials: ["Necrosis tubular aguda", "Deshidratación", "Nefritis intersticial"],
    keyFindings: ["Pérdida de volumen por diarrea", "Uso de enalapril y naproxeno", "Fracción excretada de sodio baja"],
  },
};
