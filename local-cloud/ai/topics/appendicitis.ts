/*
 * Holds the teaching content for acute appendicitis as one typed object: reference facts, headline
 * figures, a multiple-choice case and a simulated patient to interview and examine. It has no
 * functions and computes nothing, so an importer reads plain strings, numbers and nested arrays.
 * The quiz case and the simulated patient are different people; each has to agree with the facts,
 * not with the other. Text meant for reading is Spanish with accents, while the id, the stems and
 * the accepted diagnosis names are lowercase and unaccented.
 */
import type { Topic } from "./topic";

/**
 * Position carries the meaning in the nested arrays: a figure is value then caption, an option is
 * answer then rationale, an exam is name, category and result. No field marks the right option; it
 * stands first and only its rationale supports it. Keep the clues aligned when editing. The
 * patient's migrating pain, anorexia, vomiting, right-sided tenderness, rebound, 38.1 °C, 14 800
 * leukocytes and 86 % neutrophils give 1+1+1+2+1+1+2+1 = 10 on the Alvarado scale, above the 7 in
 * the figures, and the 10 mm appendix exceeds the 6 mm limit.
 */
export const appendicitis: Topic = {
  id: "apendicitis",
  name: "Apendicitis aguda",
  specialty: "Cirugía General",
  stems: "apendic mcburney alvarado",
  facts: {
    definition:
      "Es la inflamación del apéndice cecal, casi siempre por obstrucción de su luz, y la causa más frecuente de abdomen agudo quirúrgico.",
    presentation:
      "El dolor empieza alrededor del ombligo y migra a la fosa iliaca derecha, con anorexia, náusea y fiebre baja.",
    diagnosis:
      "El diagnóstico es clínico y se apoya en la escala de Alvarado. El ultrasonido es el primer estudio en niños y embarazadas; la tomografía, el más preciso en adultos.",
    treatment:
      "El tratamiento de elección es la apendicectomía laparoscópica, con líquidos, analgesia y una dosis de antibiótico antes de la incisión.",
    warning: "La fiebre alta, la rigidez abdominal generalizada o una masa palpable sugieren perforación o absceso.",
  },
  figures: [
    ["7 a 8 %", "Riesgo de padecerla a lo largo de la vida"],
    ["10 a 30 años", "Edad en la que es más frecuente"],
    ["7 puntos", "Alvarado a partir del cual es muy probable"],
    ["Más de 6 mm", "Diámetro del apéndice inflamado en el ultrasonido"],
  ],
  challenge: {
    case: "Mujer de 26 años con 14 semanas de embarazo y 12 horas de dolor que migró del ombligo a la fosa iliaca derecha. Tiene 38 °C, rebote positivo y 15 200 leucocitos/µL.",
    question: "¿Qué estudio de imagen solicitas primero?",
    options: [
      [
        "Ultrasonido abdominal",
        "No usa radiación y permite valorar también el útero y los anexos. Si no es concluyente, sigue la resonancia sin contraste.",
      ],
      [
        "Tomografía con contraste",
        "Es muy precisa, pero en el embarazo se reserva para cuando no hay ultrasonido ni resonancia concluyentes.",
      ],
      ["Radiografía de abdomen", "Rara vez muestra datos específicos y no descarta la apendicitis."],
      ["Colonoscopia", "No tiene lugar en el abdomen agudo y puede provocar una perforación."],
    ],
  },
  simulation: {
    patient: {
      name: "Andrés Quiroga",
      age: 23,
      sex: "Masculino",
      occupation: "Estudiante de arquitectura",
      background: "Sin enfermedades ni cirugías previas",
      chiefComplaint: "Dolor abdominal desde anoche",
    },
    personality: "Inquieto y preocupado por perder un examen",
    replies: {
      onset:
        "Empezó anoche, hace unas catorce horas, alrededor del ombligo. En la madrugada se me pasó aquí abajo, del lado derecho.",
      symptom:
        "Es un dolor fijo, como de ocho sobre diez. Empeora al caminar o al toser, y cada tope del camino fue un suplicio.",
      associated:
        "No tengo nada de hambre, vomité una vez y me siento con calentura. No he tenido diarrea ni me arde al orinar.",
      history: "Nunca me han operado ni he estado internado. En mi familia todos están sanos.",
      medication: "Tomé un paracetamol y casi no me hizo nada. No soy alérgico a ninguna medicina.",
      habits: "No fumo. Tomo un par de cervezas los fines de semana.",
    },
    exams: [
      [
        "Exploración física",
        "exploración",
        "FC 102 lpm, TA 118/74 mmHg, 38.1 °C. Dolor en el **punto de McBurney**, con rebote y Rovsing positivos.",
      ],
      [
        "Ultrasonido abdominal",
        "imagen",
        "Estructura tubular ciega, **no compresible, de 10 mm**, con grasa vecina ecogénica. Sin colecciones.",
      ],
      ["Biometría hemática", "laboratorio", "- Leucocitos **14 800/µL**, neutrófilos 86 %\n- Hemoglobina 15.1 g/dL"],
      ["Examen general de orina", "laboratorio", "Sin sangre, nitritos ni leucocitos."],
    ],
    diagnosisNames: ["apendicitis"],
    differentials: ["Adenitis mesentérica", "Diverticulitis de Meckel", "Cólico renal"],
    keyFindings: ["Dolor que migra a la fosa iliaca derecha", "Rebote positivo", "Leucocitosis con neutrofilia"],
  },
};
