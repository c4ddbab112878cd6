/*
 * Describes acute myocardial infarction for study and practice, with timing targets, a drug-safety
 * question and a simulated patient who plays down his symptoms. Two different infarctions are
 * used: the quiz shows an inferior one with right ventricular involvement and low pressure, and
 * the simulation an anterior one with raised pressure. The warning about nitrates applies to the
 * first, so the leads and blood pressures cannot be swapped between the cases. The 10 and 120
 * minute limits appear in both the facts and the figures and need to change together.
 */
import type { Topic } from "./topic";

/**
 * The question asks which drug to avoid, so the first option is the harmful one and the other
 * three are treatments to give; rewording it as a positive question would invert the set. In the
 * simulation, each differential has a clue against it: equal pressure in both arms and a normal
 * mediastinum for dissection, pain unchanged by breathing for pericarditis, and troponin of 410
 * against a limit of 34, about 12 times, for unstable angina. The names scacest and stemi hold
 * only while the electrocardiogram keeps its ST elevation.
 */
export const infarction: Topic = {
  id: "infarto",
  name: "Infarto agudo de miocardio",
  specialty: "Cardiología",
  stems: "infarto miocard coronari troponin angina",
  facts: {
    definition:
      "Es la necrosis del músculo cardiaco por isquemia, por lo general tras la rotura de una placa y la trombosis de una arteria coronaria.",
    presentation:
      "Causa dolor opresivo retroesternal de más de 20 minutos, que se irradia al brazo o a la mandíbula, con sudoración y náusea.",
    diagnosis:
      "Se hace un electrocardiograma en los primeros 10 minutos. La troponina confirma el daño, pero con elevación del ST no se espera su resultado.",
    treatment:
      "Con elevación del ST se dan antiagregantes y anticoagulante y se reperfunde: angioplastia primaria si se logra en 120 minutos y, si no, fibrinólisis.",
    warning:
      "En el infarto inferior con hipotensión hay que buscar afección del ventrículo derecho y evitar los nitratos.",
  },
  figures: [
    ["10 min", "Para tener el primer electrocardiograma"],
    ["120 min", "Límite para preferir la angioplastia"],
    ["12 horas", "Ventana de mayor beneficio de la reperfusión"],
    ["150 a 300 mg", "Carga de ácido acetilsalicílico"],
  ],
  challenge: {
    case: "Hombre de 61 años con una hora de dolor opresivo. Hay elevación del ST en DII, DIII, aVF y V4R. Tiene TA de 88/56 mmHg, ingurgitación yugular y pulmones limpios.",
    question: "¿Qué fármaco debes evitar?",
    options: [
      [
        "Nitroglicerina",
        "El ventrículo derecho infartado depende de la precarga; los nitratos la reducen y agravan la hipotensión.",
      ],
      ["Ácido acetilsalicílico", "Está indicado de inmediato: reduce la mortalidad."],
      ["Heparina", "La anticoagulación acompaña a la reperfusión."],
      ["Atorvastatina", "La estatina de alta intensidad se inicia pronto y no afecta la presión."],
    ],
  },
  simulation: {
    patient: {
      name: "Rogelio Zamudio",
      age: 58,
      sex: "Masculino",
      occupation: "Conductor de autobús",
      background: "Hipertensión y colesterol alto",
      chiefComplaint: "Dolor en el pecho desde hace una hora",
    },
    personality: "Minimiza lo que siente; vino porque su esposa insistió",
    replies: {
      onset: "Hace como una hora, subiendo las escaleras. Me senté y no se me quitó.",
      symptom:
        "Es como un peso en medio del pecho, de nueve sobre diez. Se me corre al brazo izquierdo y a la quijada. No cambia al respirar.",
      associated: "Estoy sudando frío, tengo náusea y me falta un poco el aire. Fiebre no.",
      history: "Tengo la presión y el colesterol altos. Mi papá murió del corazón a los cincuenta y dos.",
      medication: "Tomo losartán, cuando me acuerdo. No tengo alergias.",
      habits: "Fumo una cajetilla al día desde hace treinta años. Ejercicio, nada.",
    },
    exams: [
      [
        "Electrocardiograma",
        "gabinete",
        "Ritmo sinusal con **elevación del ST de 3 mm de V1 a V4** y descenso recíproco en la cara inferior.",
      ],
      ["Troponina I ultrasensible", "laboratorio", "**410 ng/L** (normal: menos de 34)."],
      [
        "Exploración física",
        "exploración",
        "TA 148/92 mmHg en ambos brazos, FC 98 lpm. Pálido y diaforético, sin soplos ni estertores.",
      ],
      ["Radiografía de tórax", "imagen", "Mediastino de anchura normal, sin congestión."],
    ],
    diagnosisNames: ["infarto", "iam", "scacest", "stemi"],
    differentials: ["Síndrome coronario agudo", "Angina inestable", "Disección aórtica", "Pericarditis"],
    keyFindings: ["Dolor opresivo irradiado", "Elevación del ST en la cara anterior", "Troponina elevada"],
  },
};
