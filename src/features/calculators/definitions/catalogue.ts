import type { CalculatorDefinition } from "../engine/model";
import { bleedingRisk } from "./cardiology/bleedingRisk";
import { chadsVasc } from "./cardiology/chadsVasc";
import { framingham } from "./cardiology/framingham";
import { timi } from "./cardiology/timi";
import { apache } from "./criticalCare/apache";
import { arterialPressure } from "./criticalCare/arterialPressure";
import { alvarado } from "./emergency/alvarado";
import { quickSofa } from "./emergency/quickSofa";
import { caprini } from "./general/caprini";
import { charlson } from "./general/charlson";
import { idealWeight } from "./general/idealWeight";
import { steroids } from "./general/steroids";
import { cirrhosisClass } from "./hepatology/cirrhosisClass";
import { meld } from "./hepatology/meld";
import { correctedCalcium } from "./nephrology/correctedCalcium";
import { creatinineClearance } from "./nephrology/creatinineClearance";
import { glasgow } from "./neurology/glasgow";
import { strokeScale } from "./neurology/strokeScale";
import { pecarn } from "./pediatrics/pecarn";
import { gad } from "./psychiatry/gad";
import { curb } from "./pulmonology/curb";
import { wells } from "./pulmonology/wells";

/** In the order of the list screen. */
export const calculatorList: CalculatorDefinition[] = [
  creatinineClearance,
  chadsVasc,
  arterialPressure,
  meld,
  correctedCalcium,
  steroids,
  idealWeight,
  gad,
  pecarn,
  wells,
  curb,
  glasgow,
  framingham,
  apache,
  cirrhosisClass,
  quickSofa,
  strokeScale,
  charlson,
  timi,
  caprini,
  alvarado,
  bleedingRisk,
];

/** A map, because an id can come from a link, and "constructor" must find nothing. */
export const calculatorDefinitions = new Map(calculatorList.map((calculator) => [calculator.id, calculator]));
