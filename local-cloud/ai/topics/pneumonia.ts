/*
 * Sets out community-acquired pneumonia as a fixed record covering facts, key numbers, a decision
 * on where to treat and a talkative simulated patient. Severity links the sections: the facts
 * introduce CURB-65, the figures give the score at which admission is considered, and the quiz
 * needs it worked out. The simulated patient is milder, so the interview centers on recognizing
 * the infection. Five days of antibiotic and the 72-hour limit are each stated in the facts and
 * again in the figures, and have to stay equal.
 */
import type { Topic } from "./topic";

/**
 * The quiz rationale contains a total that depends on the case text: confusion, urea 58, 32
 * breaths per minute and age 74 add one point each, making 4, while 110/70 mmHg adds none.
 * Lowering the pressure or the age would make that sentence wrong. By the same count the simulated
 * patient scores 1, for her age of 67, since she is oriented, breathes 24 times per minute, and
 * has urea 36 and pressure 124/76. Rust-colored sputum, localized crackles and lobar consolidation
 * are the clues repeated in the key findings, and no weight loss argues against tuberculosis.
 */
export const pneumonia: Topic = {
  id: "neumonia",
  name: "Neumonía adquirida en la comunidad",
  specialty: "Neumología",
  stems: "neumonia neumococ curb",
  facts: {
    definition:
      "Es una infección aguda del parénquima pulmonar contraída fuera del hospital. El neumococo es su causa bacteriana más frecuente.",
    presentation:
      "Produce fiebre, tos con expectoración, disnea y dolor pleurítico. En el adulto mayor puede manifestarse solo como confusión.",
    diagnosis:
      "Se confirma con un infiltrado nuevo en la radiografía o el ultrasonido. La escala CURB-65 ayuda a decidir dónde tratarla.",
    treatment:
      "El adulto sano recibe amoxicilina en casa; el que se hospitaliza, un betalactámico con un macrólido. Suelen bastar cinco días si ya está estable.",
    warning: "La hipotensión, la hipoxemia y la fiebre que persiste más de 72 horas obligan a buscar sepsis o empiema.",
  },
  figures: [
    ["5 días", "Duración habitual del antibiótico"],
    ["30 rpm", "Frecuencia respiratoria que indica gravedad"],
    ["2 puntos", "CURB-65 desde el que se valora el ingreso"],
    ["72 horas", "Plazo para revisar la respuesta"],
  ],
  challenge: {
    case: "Mujer de 74 años con fiebre, tos y consolidación basal derecha. Está confusa, respira 32 veces por minuto y tiene TA de 110/70 mmHg y urea de 58 mg/dL.",
    question: "¿Dónde y cómo debe tratarse?",
    options: [
      [
        "En el hospital, valorando terapia intensiva",
        "Suma 4 puntos de CURB-65 (confusión, urea, respiración y edad): es una neumonía grave.",
      ],
      ["En casa, con amoxicilina", "El manejo ambulatorio es para quien suma 0 o 1 punto."],
      ["En casa, con revisión en 48 horas", "La confusión y la taquipnea indican un riesgo alto de muerte."],
      [
        "En observación, sin antibiótico hasta tener cultivos",
        "Los cultivos se toman, pero el antibiótico no debe esperar su resultado.",
      ],
    ],
  },
  simulation: {
    patient: {
      name: "Amparo Lizárraga",
      age: 67,
      sex: "Femenino",
      occupation: "Maestra jubilada",
      background: "Diabetes tipo 2",
      chiefComplaint: "Fiebre y tos con flema",
    },
    personality: "Amable y conversadora",
    replies: {
      onset: "Hace cuatro días, con un escalofrío que me sacudió entera.",
      symptom: "Me da una punzada en el costado derecho cuando toso o respiro hondo.",
      associated:
        "He tenido hasta treinta y nueve de fiebre, la flema sale color ladrillo y me canso al caminar. No he bajado de peso.",
      history: "Tengo diabetes desde hace diez años. No he estado internada, y este año no me vacuné.",
      medication: "Tomo metformina. No he tomado antibióticos ni tengo alergias.",
      habits: "Nunca fumé. Cuido a mis nietos, que anduvieron resfriados.",
    },
    exams: [
      [
        "Radiografía de tórax",
        "imagen",
        "**Consolidación del lóbulo inferior derecho** con broncograma aéreo. Sin derrame.",
      ],
      [
        "Exploración física",
        "exploración",
        "38.8 °C, FR 24 rpm, TA 124/76 mmHg, saturación 91 %. Orientada. **Crepitantes** y matidez en la base derecha.",
      ],
      ["Biometría hemática y urea", "laboratorio", "- Leucocitos **16 400/µL**, neutrófilos 88 %\n- Urea 36 mg/dL"],
      ["Antígeno urinario de neumococo", "laboratorio", "Positivo."],
    ],
    diagnosisNames: ["neumonia", "nac"],
    differentials: ["Bronquitis aguda", "Tromboembolia pulmonar", "Tuberculosis"],
    keyFindings: ["Fiebre con esputo herrumbroso", "Crepitantes localizados", "Consolidación lobar"],
  },
};
