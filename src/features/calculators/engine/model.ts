import type MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";

export type Specialty =
  | "nefrologia"
  | "cardiologia"
  | "psiquiatria"
  | "neumologia"
  | "neurologia"
  | "hepatologia"
  | "medicina_critica"
  | "emergencias"
  | "pediatria"
  | "general";

export type Severity = "low" | "mild" | "moderate" | "high" | "critical";

export type Interpretation = { label: string; severity: Severity };

/** Both bounds are inclusive; without `max` it holds every larger score. */
export type InterpretationRange = Interpretation & { min: number; max?: number };

export type AgeGroup = "under2" | "over2";

export type Option = { label: string; value: number | string; description?: string };

type Input<Type extends string> = {
  id: string;
  type: Type;
  label: string;
  /** The form refuses to compute without it. */
  required?: boolean;
  /** Asked only of this age group. */
  showWhen?: AgeGroup;
};

export type NumericField = Input<"numeric"> & {
  unit: string;
  placeholder: string;
  min: number;
  max: number;
  step?: number;
  /** The input that this one is always less than, and what the form says when it is not. */
  below?: { id: string; problem: string };
};

export type BinaryField = Input<"binary"> & {
  description?: string;
  /** What a yes adds to a checklist's score. */
  points?: number;
  /** The toggle that goes off when this one goes on. */
  exclusiveWith?: string;
};

export type OptionsField = Input<"score" | "select"> & { options: Option[]; hideOptionValue?: boolean };

export type CalculatorInput = NumericField | BinaryField | OptionsField | Input<"sex"> | Input<"steroid_drug">;

/** The entries of `scoringFunctions`. */
export type ScoringName =
  | "cockcroftGault"
  | "cha2ds2vasc"
  | "meanArterialPressure"
  | "meldScore"
  | "calciumCorrection"
  | "steroidConversion"
  | "idealBodyWeight"
  | "sumScoreInputs"
  | "pecarnAlgorithm"
  | "wellsPE"
  | "curb65"
  | "glasgowComaScale"
  | "framinghamRisk"
  | "apacheII"
  | "childPugh"
  | "qsofa"
  | "nihss"
  | "charlsonComorbidity"
  | "timiUaNstemi"
  | "capriniScore"
  | "alvaradoScore"
  | "hasBled";

export type CalculatorDefinition = {
  id: string;
  name: string;
  shortName: string;
  description: string;
  intro?: string;
  specialty: Specialty;
  icon: keyof typeof MaterialCommunityIcons.glyphMap;
  iconFamily: "MaterialCommunityIcons";
  isPecarn?: boolean;
  isSteroidTable?: boolean;
  inputs: CalculatorInput[];
  computeFn: ScoringName;
  resultUnit: string;
  resultLabel: string;
  interpretations: InterpretationRange[];
  about: { formula: string; usage: string; limitations: string; references: string[] };
};

/** By input id. A numeric input holds the text as typed; null is a choice not yet made. */
export type CalculatorValues = Record<string, string | number | boolean | null | undefined>;

export type Conversion = { name: string; dose: number; potenciaRelativa: number };
export type Risk = "bajo" | "intermedio" | "alto";
export type RuleDetail = { riskPct: string; recommendation: string };

export type ScoreResult = { score: number; interpretation: Interpretation | null };
export type ConversionResult = { isSteroidTable: true; conversions: Conversion[] };
export type RuleResult = { isPecarn: true; score: string; interpretation: Interpretation; detail: RuleDetail };
export type CalculatorResult = ScoreResult | ConversionResult | RuleResult;

export type RuleAnswer = { risk: Risk; label: string; detail: RuleDetail };

/** Null when the values give no answer. */
export type ScoringFunction = (values: CalculatorValues) => number | ConversionResult | RuleAnswer | null;
