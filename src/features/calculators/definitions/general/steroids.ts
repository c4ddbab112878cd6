/*
 * Describes the form and texts of the glucocorticoid conversion, while the arithmetic sits in
 * steroidConversion, reached through the computeFn key.
 */
import type { CalculatorDefinition } from "../../engine/model";

/**
 * The result is a list of doses rather than one score, so interpretations stays empty. The
 * isSteroidTable flag appears here and again on the conversion result, so keep both in step. The
 * lower limit of 0.1 mg keeps zero and negative doses out of the declared range.
 */
export const steroids: CalculatorDefinition = {
  id: "steroid-conversion",
  name: "Conversión de Esteroides",
  shortName: "Esteroides",
  description: "Convierte dosis equivalentes entre diferentes glucocorticoides.",
  specialty: "general",
  icon: "pill",
  iconFamily: "MaterialCommunityIcons",
  isSteroidTable: true,
  inputs: [
    { id: "drug", type: "steroid_drug", label: "Fármaco de origen", required: true },
    {
      id: "dose",
      type: "numeric",
      label: "Dosis",
      unit: "mg",
      placeholder: "Ej. 40",
      min: 0.1,
      max: 5000,
      step: 0.1,
      required: true,
    },
  ],
  computeFn: "steroidConversion",
  resultUnit: "mg",
  resultLabel: "Dosis equivalente",
  interpretations: [],
  about: {
    formula: "Dosis equivalente = (dosis / factor del fármaco origen) × factor del fármaco destino.",
    usage: "Cambiar a un paciente de un glucocorticoide a otro.",
    limitations: "No toma en cuenta la vida media ni la potencia mineralocorticoide de cada fármaco.",
    references: ["Liu D, Ahmet A, Ward L, et al. Allergy Asthma Clin Immunol. 2013;9:30."],
  },
};
