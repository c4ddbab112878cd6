/*
 * Turns a module into a numbered FoldingCard with one row for each lecture or lesson. The choice
 * between the two is made once and settles the rows, the count and the arrow alike.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { ProgramModule } from "@/backend/diplomas/programs";
import { colors } from "@/ui/theme/colors";
import { FoldingCard, OutlineRow } from "../FoldingCard";

type Props = { index: number; product: ProgramModule; isOpen: boolean };

/** A module of the study plan. Open, it lists its lectures, or its lessons when it has no lectures. */
export function ModulesCard({ index, product, isOpen }: Props) {
  const isSubModule = product.subModules.items.length > 0;
  // Lectures take precedence: lessons that the module holds beside them are neither listed nor
  // counted.
  const rows = isSubModule ? product.subModules.items : product.lessons.items;
  // Five rows give "5 clases"; without rows the card gets no count at all.
  const count = rows.length > 0 ? `${rows.length} clases` : undefined;

  return (
    <FoldingCard number={index + 1} title={product.title} count={count} isOpen={isOpen}>
      {rows.map(({ id, title }) => (
        <OutlineRow key={id} title={title}>
          {!isSubModule && <MaterialCommunityIcons name="menu-right" size={30} color={colors.white} aria-hidden />}
        </OutlineRow>
      ))}
    </FoldingCard>
  );
}
