/*
 * Supplies the asthma attack lesson as static data, set in children: what the illness is and how
 * it is treated, dose figures, a treatment question and a nine-year-old to interview. The facts
 * are the base that the other sections lean on, since the quiz answer applies their first-line
 * treatment and the simulated exams show the signs they list. The replies are written in the
 * child's own voice, so clinical terms belong in the exams and findings instead. The type import
 * is erased at compile time and leaves no runtime dependency.
 */
import type { Topic } from "./topic";

/**
 * Negative answers matter as much as positive ones, because they separate the differentials: no
 * fever and a film without consolidation argue against pneumonia, and not having choked argues
 * against a foreign body. Peak flow rising from 60 % to 82 % of expected after salbutamol, a gain
 * of 22 points, is what backs the finding of reversible obstruction, so change both together. The
 * prednisolone figure has a ceiling: at 2 mg/kg a 25 kg child would reach 50 mg, but the stated
 * maximum holds it at 40. The supported quiz option comes first, with no flag to identify it.
 */
export const asthma: Topic = {
  id: "asma",
  name: "Crisis asmática",
  specialty: "Pediatría",
  stems: "asma sibilanc salbutamol broncoesp",
  facts: {
    definition:
      "Es un empeoramiento agudo de la obstrucción bronquial en una persona con asma, con frecuencia tras una infección viral.",
    presentation:
      "Se presenta con tos, sibilancias, opresión en el pecho y dificultad para respirar, a menudo de noche.",
    diagnosis:
      "El diagnóstico es clínico. La gravedad se estima por el habla, el uso de músculos accesorios, la saturación de oxígeno y el flujo espiratorio máximo.",
    treatment:
      "Se trata con salbutamol inhalado cada 20 minutos durante la primera hora, corticoide sistémico temprano y oxígeno; el ipratropio se agrega en crisis moderadas o graves.",
    warning: "El tórax silente, la somnolencia y la cianosis anuncian un paro respiratorio.",
  },
  figures: [
    ["4 a 10", "Disparos de salbutamol con espaciador"],
    ["20 min", "Intervalo entre dosis en la primera hora"],
    ["1 a 2 mg/kg", "Prednisolona al día en niños, hasta 40 mg"],
    ["3 a 5 días", "Duración habitual del corticoide en niños"],
  ],
  challenge: {
    case: "Niña de 8 años con asma, tos y sibilancias desde anoche. Habla con frases cortas, tiene tiraje intercostal y satura 93 %. Está alerta y sin fiebre.",
    question: "¿Cuál es el tratamiento inicial?",
    options: [
      [
        "Salbutamol inhalado y corticoide oral",
        "El broncodilatador alivia la obstrucción y el corticoide temprano reduce ingresos y recaídas.",
      ],
      ["Amoxicilina oral", "Nada sugiere una infección bacteriana; el antibiótico no trata el broncoespasmo."],
      ["Antitusivo y vigilancia en casa", "Retrasa el tratamiento de una crisis que ya causa dificultad respiratoria."],
      ["Aminofilina intravenosa", "Aporta poco y tiene efectos adversos graves; no se recomienda en la crisis."],
    ],
  },
  simulation: {
    patient: {
      name: "Mateo Iturbe",
      age: 9,
      sex: "Masculino",
      occupation: "Estudiante de primaria",
      background: "Dermatitis atópica y rinitis alérgica",
      chiefComplaint: "Tos y silbidos en el pecho",
    },
    personality: "Tímido; contesta con frases cortas y ayuda de su mamá",
    replies: {
      onset: "Desde anoche. Mi mamá dice que antes estuve tres días con mocos.",
      symptom: "Siento el pecho apretado… y me silba. Si corro, me falta más el aire.",
      associated: "Toso mucho en la noche. No he tenido fiebre y no me atraganté con nada.",
      history: "Ya me había pasado dos veces este año. Me salen ronchas en los codos, y mi mamá tiene asma.",
      medication: "Tengo un inhalador azul, pero se acabó. No soy alérgico a medicinas, solo al polvo.",
      habits: "Tenemos un gato nuevo. Y mi abuelo fuma en la sala.",
    },
    exams: [
      [
        "Exploración física",
        "exploración",
        "FR 32 rpm, FC 118 lpm, saturación **93 %**, 36.8 °C. Tiraje intercostal y **sibilancias espiratorias** en ambos campos.",
      ],
      ["Flujo espiratorio máximo", "funcional", "**60 % del esperado**; sube a 82 % después del salbutamol."],
      ["Radiografía de tórax", "imagen", "Atrapamiento de aire, sin consolidación ni neumotórax."],
      ["Biometría hemática", "laboratorio", "Leucocitos 8900/µL, con eosinófilos de 7 %."],
    ],
    diagnosisNames: ["asma"],
    differentials: ["Bronquitis aguda", "Neumonía", "Aspiración de cuerpo extraño"],
    keyFindings: [
      "Sibilancias recurrentes",
      "Atopia personal y familiar",
      "Obstrucción que revierte con broncodilatador",
    ],
  },
};
