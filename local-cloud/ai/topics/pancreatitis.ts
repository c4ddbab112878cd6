/*
 * Collects the acute pancreatitis material, from diagnostic criteria to the prevention of another
 * attack, with gallstones as the cause in both patients. The quiz picks up once the diagnosis is
 * known and asks about the timing of surgery, while the simulation starts earlier and leaves the
 * diagnosis to be worked out. Its wording relies on the episode being mild, because the facts
 * reserve same-admission surgery for mild biliary disease. The 48-hour limit for organ failure is
 * written in both the warning and the figures.
 */
import type { Topic } from "./topic";

/**
 * The simulated patient satisfies the two-of-three rule without imaging of the pancreas: she has
 * typical pain, and lipase of 1860 against a limit of 60 is 31 times normal, far over the required
 * 3. The ultrasound then gives the cause, and denying alcohol helps point to the stones. Bilirubin
 * of 1.1, a 5 mm duct and no fever or jaundice keep cholangitis out of the picture, just as normal
 * bilirubin and a 4 mm duct rule out urgent endoscopy in the quiz. A thin gallbladder wall and
 * negative Murphy sign argue against cholecystitis.
 */
export const pancreatitis: Topic = {
  id: "pancreatitis",
  name: "Pancreatitis aguda",
  specialty: "Gastroenterología",
  stems: "pancrea lipasa amilasa",
  facts: {
    definition:
      "Es la inflamación del páncreas por activación prematura de sus enzimas. Los cálculos biliares y el alcohol causan la mayoría de los casos.",
    presentation: "El dolor es epigástrico, intenso y constante, se irradia a la espalda y se acompaña de vómito.",
    diagnosis:
      "Bastan dos de tres criterios: dolor típico, lipasa de al menos tres veces lo normal e imagen compatible. El ultrasonido busca la causa biliar.",
    treatment:
      "Se trata con Ringer lactato guiado por metas, analgesia y alimentación temprana, sin antibiótico profiláctico. Si es biliar y leve, la vesícula se opera en el mismo ingreso.",
    warning:
      "La falla orgánica de más de 48 horas define la forma grave. La ictericia con fiebre sugiere colangitis y pide drenaje urgente.",
  },
  figures: [
    ["2 de 3", "Criterios necesarios para el diagnóstico"],
    ["3 veces", "Elevación mínima de la lipasa"],
    ["80 %", "De los casos son leves"],
    ["48 horas", "Falla orgánica que define la gravedad"],
  ],
  challenge: {
    case: "Mujer de 45 años con pancreatitis biliar leve. Al tercer día come sin dolor, la bilirrubina es normal y el ultrasonido muestra cálculos en la vesícula con un colédoco de 4 mm.",
    question: "¿Cómo previenes un nuevo episodio?",
    options: [
      [
        "Colecistectomía en este mismo ingreso",
        "En la pancreatitis leve es segura y evita las recurrencias de las semanas siguientes.",
      ],
      [
        "Colecistectomía en tres meses",
        "La espera expone a una nueva pancreatitis; solo se difiere si hay necrosis o colecciones.",
      ],
      ["Colangiografía endoscópica urgente", "Se reserva para la colangitis o la obstrucción persistente."],
      ["Antibiótico por dos semanas", "No hay infección, y no evita que migre otro cálculo."],
    ],
  },
  simulation: {
    patient: {
      name: "Leticia Barajas",
      age: 46,
      sex: "Femenino",
      occupation: "Comerciante",
      background: "Obesidad y cólicos después de comer grasa",
      chiefComplaint: "Dolor intenso en la boca del estómago",
    },
    personality: "Adolorida e impaciente",
    replies: {
      onset: "Hace unas ocho horas, después de cenar carnitas. No ha parado ni un momento.",
      symptom:
        "Es en la boca del estómago y me atraviesa hasta la espalda, como un cinturón. Solo se calma un poco si me inclino hacia adelante.",
      associated: "He vomitado cinco veces y no me alivia. No vomité sangre, no tengo fiebre ni me he puesto amarilla.",
      history: "Desde hace un año me dan cólicos del lado derecho cuando como grasa. Tuve dos cesáreas.",
      medication: "Tomé omeprazol y no sirvió. No tengo alergias.",
      habits: "No tomo alcohol ni fumo.",
    },
    exams: [
      ["Lipasa sérica", "laboratorio", "**1860 U/L** (normal: hasta 60)."],
      [
        "Ultrasonido de hígado y vías biliares",
        "imagen",
        "Vesícula de pared delgada con **múltiples cálculos pequeños**. Colédoco de 5 mm.",
      ],
      [
        "Exploración física",
        "exploración",
        "FC 104 lpm, TA 126/80 mmHg, 37.3 °C. Dolor epigástrico sin rebote; Murphy negativo.",
      ],
      [
        "Química sanguínea",
        "laboratorio",
        "- ALT **210 U/L**, bilirrubina 1.1 mg/dL\n- Triglicéridos 160 mg/dL\n- Creatinina 0.8 mg/dL",
      ],
    ],
    diagnosisNames: ["pancreatitis"],
    differentials: ["Colecistitis aguda", "Úlcera péptica perforada", "Coledocolitiasis"],
    keyFindings: ["Dolor epigástrico en cinturón", "Lipasa muy elevada", "Litiasis vesicular"],
  },
};
