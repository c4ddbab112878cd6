/*
 * Provides the ectopic pregnancy lesson as a single constant, built around the contrast between a
 * stable patient and a ruptured one. The facts give the rule for choosing between metotrexate and
 * surgery, the quiz tests the emergency side of it, and the simulation presents the stable side.
 * That split is deliberate in the data: the quiz patient has shock and free fluid, while the
 * simulated one has neither. Editing vital signs or ultrasound results in either place can
 * therefore change which treatment the facts support.
 */
import type { Topic } from "./topic";

/**
 * The simulated case meets the diagnostic rule in the facts: the uterus is empty and the hormone
 * is 3900 mUI/mL, above the 3500 threshold, with a mass beside the left ovary. Seven weeks since
 * the last period also falls inside the stated six to eight. Normal pressure, no fainting and no
 * free fluid keep her unruptured; adding any sign of rupture would bring her under the warning.
 * Three diagnosis names are listed because the condition can be named by place as well as by its
 * usual term. The quiz answer is first, and its rationale explains why waiting 48 hours does not
 * fit.
 */
export const ectopicPregnancy: Topic = {
  id: "ectopico",
  name: "Embarazo ectópico",
  specialty: "Ginecología",
  stems: "ectopic embarazo metotrex",
  facts: {
    definition:
      "Es la implantación del embarazo fuera de la cavidad uterina, casi siempre en la ampolla de la salpinge.",
    presentation:
      "La tríada clásica es amenorrea, dolor pélvico y sangrado vaginal escaso, entre la sexta y la octava semana.",
    diagnosis:
      "Se diagnostica con ultrasonido transvaginal y gonadotropina coriónica seriada. Un útero vacío con más de 3500 mUI/mL lo hace muy probable.",
    treatment:
      "La paciente estable, sin rotura y con hormona baja puede recibir metotrexato; en las demás se opera, de preferencia por laparoscopia.",
    warning:
      "El síncope, el dolor en el hombro y la hipotensión indican rotura con hemoperitoneo y exigen cirugía inmediata.",
  },
  figures: [
    ["1 a 2 %", "De todos los embarazos"],
    ["Más de 90 %", "Se implanta en la salpinge"],
    ["48 horas", "Intervalo para repetir la gonadotropina"],
    ["50 mg/m²", "Dosis única de metotrexato"],
  ],
  challenge: {
    case: "Mujer de 31 años con 7 semanas de amenorrea, dolor pélvico súbito y síncope. TA 78/46 mmHg, FC 128 lpm. La prueba de embarazo es positiva y el ultrasonido muestra útero vacío y abundante líquido libre.",
    question: "¿Cuál es la conducta?",
    options: [
      [
        "Reanimación y cirugía urgente",
        "Es un embarazo ectópico roto con choque hemorrágico: hay que detener el sangrado sin demora.",
      ],
      ["Metotrexato intramuscular", "Está contraindicado cuando hay rotura o inestabilidad."],
      [
        "Repetir la gonadotropina en 48 horas",
        "Solo cabe en una paciente estable con un embarazo de localización incierta.",
      ],
      ["Legrado uterino", "El útero está vacío y el sangrado viene de la salpinge."],
    ],
  },
  simulation: {
    patient: {
      name: "Camila Berrones",
      age: 29,
      sex: "Femenino",
      occupation: "Contadora",
      background: "Infección pélvica hace cuatro años",
      chiefComplaint: "Dolor en el bajo vientre y manchado",
    },
    personality: "Reservada y precisa con las fechas",
    replies: {
      onset: "El dolor empezó hace tres días. Mi última regla fue hace siete semanas, y suelo ser muy puntual.",
      symptom: "Es una punzada abajo, del lado izquierdo, como de seis sobre diez. Va en aumento.",
      associated:
        "Mancho un poco, de color oscuro. Tengo náusea y los pechos sensibles. No me he desmayado ni he tenido fiebre.",
      history: "Hace cuatro años tuve una infección pélvica por clamidia. Nunca me he embarazado.",
      medication: "No tomo nada ni tengo alergias. Dejé los anticonceptivos hace seis meses.",
      habits: "Fumo unos cinco cigarros al día. Tengo pareja estable.",
    },
    exams: [
      ["Gonadotropina coriónica", "laboratorio", "**3900 mUI/mL**."],
      [
        "Ultrasonido transvaginal",
        "imagen",
        "**Útero vacío**. Masa de 25 mm junto al ovario izquierdo, con anillo tubario y sin latido. Sin líquido libre.",
      ],
      [
        "Exploración física",
        "exploración",
        "TA 112/70 mmHg, FC 86 lpm. Dolor al movilizar el cérvix y en el anexo izquierdo; cérvix cerrado.",
      ],
      ["Biometría hemática y grupo", "laboratorio", "Hemoglobina 12.4 g/dL. Grupo O, Rh positivo."],
    ],
    diagnosisNames: ["ectopico", "tubario", "extrauterino"],
    differentials: ["Amenaza de aborto", "Torsión ovárica", "Enfermedad pélvica inflamatoria"],
    keyFindings: ["Amenorrea con dolor y sangrado", "Antecedente de infección pélvica", "Útero vacío con masa anexial"],
  },
};
