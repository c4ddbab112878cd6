export { CalculatorListScreen as default } from "@/features/calculators/list/CalculatorListScreen";
