/*
 * Finds the route's calculator in the catalogue and opens its form. A missing or unknown id draws
 * nothing.
 */
import { calculatorDefinitions } from "@/features/calculators/definitions/catalogue";
import { CalculatorDetailScreen } from "@/features/calculators/form/CalculatorDetailScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function CalculatorDetail() {
  const { calculatorId = "" } = useRouteParams<"/(tabs)/categories/calculator-detail">();
  const calculator = calculatorDefinitions.get(calculatorId);
  // Another calculator remounts the screen, so values entered for one do not stay for the next.
  return calculator ? <CalculatorDetailScreen key={calculator.id} calculator={calculator} /> : null;
}
