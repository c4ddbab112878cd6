/*
 * Gives the list of calculators its route, which takes no parameters.
 */
import { CalculatorListScreen } from "@/features/calculators/list/CalculatorListScreen";

export default function Calculators() {
  return <CalculatorListScreen />;
}
