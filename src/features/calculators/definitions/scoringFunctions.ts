/*
 * Links each scoring name to the function that computes it. Calculators with their own formula are
 * listed directly, and those that only add points are wrapped so that weightedSum or gradeSum
 * receives the definition along with the values.
 */
import type { ScoringFunction, ScoringName } from "../engine/model";
import { gradeSum, weightedSum } from "../engine/scoring";
import { bleedingRisk } from "./cardiology/bleedingRisk";
import { chadsVasc } from "./cardiology/chadsVasc";
import { framinghamRisk } from "./cardiology/framingham";
import { timi } from "./cardiology/timi";
import { apacheII } from "./criticalCare/apacheBands";
import { meanArterialPressure } from "./criticalCare/arterialPressure";
import { alvarado } from "./emergency/alvarado";
import { quickSofa } from "./emergency/quickSofa";
import { caprini } from "./general/caprini";
import { charlsonComorbidity } from "./general/charlson";
import { idealBodyWeight } from "./general/idealWeight";
import { steroidConversion } from "./general/steroidTable";
import { cirrhosisClass } from "./hepatology/cirrhosisClass";
import { meldScore } from "./hepatology/meld";
import { calciumCorrection } from "./nephrology/correctedCalcium";
import { cockcroftGault } from "./nephrology/creatinineClearance";
import { glasgow } from "./neurology/glasgow";
import { strokeScale } from "./neurology/strokeScale";
import { pecarnAlgorithm } from "./pediatrics/pecarnRule";
import { gad } from "./psychiatry/gad";
import { curb } from "./pulmonology/curb";
import { wells } from "./pulmonology/wells";

/**
 * The Record type makes a missing or unknown name a compile error. Shorthand entries take their
 * key from the imported function's name, so renaming such a function breaks the link to computeFn.
 */
export const scoringFunctions: Record<ScoringName, ScoringFunction> = {
  cockcroftGault,
  cha2ds2vasc: (values) => weightedSum(chadsVasc, values),
  meanArterialPressure,
  meldScore,
  calciumCorrection,
  steroidConversion,
  idealBodyWeight,
  // Tied to gad, so this is not a general sum for other questionnaires.
  sumScoreInputs: (values) => gradeSum(gad, values),
  pecarnAlgorithm,
  // Yes or no criteria with points go through weightedSum.
  wellsPE: (values) => weightedSum(wells, values),
  curb65: (values) => weightedSum(curb, values),
  // Inputs whose chosen option is itself the grade go through gradeSum.
  glasgowComaScale: (values) => gradeSum(glasgow, values),
  framinghamRisk,
  apacheII,
  childPugh: (values) => gradeSum(cirrhosisClass, values),
  qsofa: (values) => weightedSum(quickSofa, values),
  nihss: (values) => gradeSum(strokeScale, values),
  charlsonComorbidity,
  timiUaNstemi: (values) => weightedSum(timi, values),
  capriniScore: (values) => weightedSum(caprini, values),
  alvaradoScore: (values) => weightedSum(alvarado, values),
  hasBled: (values) => weightedSum(bleedingRisk, values),
};
