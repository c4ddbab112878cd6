/*
 * Estimates the ten-year risk from point tables instead of a regression. Each measurement is
 * turned into points by a table chosen by sex, the points are added, and the total is looked up in
 * a last table that holds the percentage. HDL shares one table between the sexes. The exported
 * name is the same as in framingham.ts, so the import path decides which method a caller gets.
 */
import type { CalculatorValues } from "../../engine/model";
import { type Brackets, lookupPts, numberOf } from "../../engine/scoring";

type Tables = {
  age: Brackets;
  cholesterol: Brackets;
  untreatedPressure: Brackets;
  treatedPressure: Brackets;
  smoker: number;
  diabetes: number;
  /** From total points to the ten-year risk in per cent. */
  risk: Brackets;
};

/**
 * Numbers the risks upwards from the lowest total, one point a row. With -3 as the start, the
 * ninth risk in the men's list, 3.9, belongs to 5 points. The order of the list therefore matters,
 * and a dropped entry would shift all the later ones.
 */
const fromPoints = (lowest: number, risks: number[]): Brackets => risks.map((risk, row) => [lowest + row, risk]);

// biome-ignore format: one table a line
const MEN: Tables = {
  age: [[30, -1], [35, 0], [40, 1], [45, 2], [50, 3], [55, 4], [60, 5], [65, 6], [70, 7], [75, 8]],
  cholesterol: [[0, -3], [160, 0], [200, 1], [240, 2], [280, 3]],
  untreatedPressure: [[0, -2], [120, 0], [130, 1], [140, 2], [160, 3]],
  treatedPressure: [[0, 0], [120, 2], [130, 3], [140, 4], [160, 5]],
  smoker: 2,
  diabetes: 2,
  risk: fromPoints(-3, [
    1, 1.1, 1.4, 1.6, 1.9, 2.3, 2.8, 3.3, 3.9, 4.7, 5.6, 6.7, 7.9, 9.4, 11.2, 13.2, 15.6, 18.4, 21.6, 25.3, 29.4,
  ]),
};

// biome-ignore format: one table a line
const WOMEN: Tables = {
  age: [[30, -9], [35, -4], [40, 0], [45, 3], [50, 6], [55, 7], [60, 8]],
  cholesterol: [[0, -2], [160, 0], [200, 1], [280, 3]],
  untreatedPressure: [[0, -3], [120, 0], [130, 1], [140, 2], [150, 4], [160, 5]],
  treatedPressure: [[0, -1], [120, 2], [130, 3], [140, 5], [150, 6], [160, 7]],
  smoker: 3,
  diabetes: 4,
  risk: fromPoints(-2, [
    1, 1, 1.2, 1.5, 1.7, 2, 2.4, 2.8, 3.3, 3.9, 4.5, 5.3, 6.3, 7.3, 8.6, 10, 11.7, 13.7, 15.9, 18.5, 21.5, 24.8, 28.5,
  ]),
};

// biome-ignore format: one table a line
const HDL: Brackets = [[0, 2], [35, 1], [45, 0], [50, -1], [60, -2]];

export function framinghamRisk(values: CalculatorValues): number {
  // Anything but "male" uses the women's tables.
  const tables = values.sex === "male" ? MEN : WOMEN;
  const points =
    lookupPts(tables.age, numberOf(values.age)) +
    lookupPts(tables.cholesterol, numberOf(values.totalCholesterol)) +
    lookupPts(HDL, numberOf(values.hdl)) +
    lookupPts(values.treatedBP ? tables.treatedPressure : tables.untreatedPressure, numberOf(values.sbp)) +
    (values.smoker ? tables.smoker : 0) +
    (values.diabetes ? tables.diabetes : 0);
  // The points serve as the lookup key here, and what comes back is a percentage.
  return lookupPts(tables.risk, points);
}
