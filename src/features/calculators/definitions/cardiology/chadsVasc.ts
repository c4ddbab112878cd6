/*
 * Holds the form, texts and result ranges of the CHA2DS2-VASc stroke score for atrial
 * fibrillation. The points sit on the inputs, and the function registered under computeFn supplies
 * the total that computeResult then interprets. Sex counts as one more point, but the ranges see
 * only the total and cannot tell whether that point is in it.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * The two age criteria name each other in exclusiveWith, because a patient belongs to one age band
 * at most. The rule also holds up the scale: the points of all eight inputs add up to 10, and
 * leaving out the lower age band gives the 9 at which the last range ends. A woman aged 70 with
 * diabetes scores 1 + 1 + 1 = 3, in the moderate range; at 75 the age is worth 2, and her total of
 * 4 moves her to the next one. Both sides of the pair must be changed together.
 */
export const chadsVasc: CalculatorDefinition = {
  id: "cha2ds2-vasc",
  name: "CHA2DS2-VASc",
  shortName: "CHA2DS2-VASc",
  description: "Estima el riesgo de evento cerebrovascular en fibrilación auricular no valvular.",
  specialty: "cardiologia",
  icon: "heart-pulse",
  iconFamily: "MaterialCommunityIcons",
  inputs: [
    {
      id: "chf",
      type: "binary",
      label: "Insuficiencia cardíaca congestiva",
      description: "ICC o FEVI <= 40%",
      points: 1,
    },
    {
      id: "hypertension",
      type: "binary",
      label: "Hipertensión",
      description: "PA > 140/90 o tratamiento antihipertensivo",
      points: 1,
    },
    { id: "age75", type: "binary", label: "Edad >= 75 años", points: 2, exclusiveWith: "age65_74" },
    { id: "diabetes", type: "binary", label: "Diabetes mellitus", points: 1 },
    {
      id: "strokeTIA",
      type: "binary",
      label: "ACV / AIT previo",
      description: "Evento cerebrovascular o isquemia transitoria previa",
      points: 2,
    },
    {
      id: "vascularDisease",
      type: "binary",
      label: "Enfermedad vascular",
      description: "IAM previo, enf. arterial periférica o placa aórtica",
      points: 1,
    },
    { id: "age65_74", type: "binary", label: "Edad 65-74 años", points: 1, exclusiveWith: "age75" },
    { id: "femaleSex", type: "binary", label: "Sexo femenino", points: 1 },
  ],
  computeFn: "cha2ds2vasc",
  resultUnit: "puntos",
  resultLabel: "Puntaje CHA2DS2-VASc",
  interpretations: [
    { min: 0, max: 0, label: "Bajo riesgo — no se recomienda anticoagulación", severity: "low" },
    {
      min: 1,
      max: 1,
      label:
        "Bajo-moderado — considerar anticoagulación oral (recomendada en hombres, opcional en mujeres con sólo el sexo como factor)",
      severity: "mild",
    },
    { min: 2, max: 3, label: "Moderado — iniciar anticoagulantes orales", severity: "moderate" },
    { min: 4, max: 5, label: "Moderado-alto — iniciar anticoagulantes orales", severity: "high" },
    { min: 6, max: 9, label: "Alto riesgo — iniciar anticoagulantes orales", severity: "critical" },
  ],
  about: {
    formula: "Suma de criterios ponderados. Puntaje máximo: 9.",
    usage:
      "Decidir el inicio de anticoagulación en fibrilación auricular no valvular. Se recomiendan anticoagulantes orales a partir de 2 puntos en hombres y de 3 en mujeres. La interpretación del resultado no distingue el sexo: indica iniciarlos con 2 puntos también en una mujer, que aún no alcanza su umbral.",
    limitations: "No aplica a la fibrilación auricular valvular ni a otras indicaciones de anticoagulación.",
    references: ["Lip GY, Nieuwlaat R, Pisters R, Lane DA, Crijns HJ. Chest. 2010;137(2):263-272."],
  },
};
