import { screen } from "@testing-library/react-native/pure";
import { StyleSheet } from "react-native";

type Node = typeof screen.root;

const isHost = (node: Node, name: string) => node.type === name;

function hostsIn(node: Node): Node[] {
  return node.children.flatMap((child) => {
    if (typeof child === "string") return [];
    return typeof child.type === "string" ? [child] : hostsIn(child);
  });
}

/** A plain view hands its children to its parent, and stays beside them only if it paints something. */
function nativeSubviews(node: Node): Node[] {
  return hostsIn(node).flatMap((child) => {
    const { collapsable, accessible, nativeID, style } = child.props;
    const { backgroundColor, borderWidth, opacity, overflow, transform } = StyleSheet.flatten(style) ?? {};
    const keepsChildren = collapsable === false || accessible || nativeID || opacity || overflow || transform;
    if (!isHost(child, "View") || keepsChildren) return [child];
    return [...(backgroundColor || borderWidth ? [child] : []), ...nativeSubviews(child)];
  });
}

const formSheets = () =>
  screen.UNSAFE_root.findAll(({ type, props }) => typeof type === "string" && props.stackPresentation === "formSheet");

export const formSheetDetents = (): unknown[] => formSheets().map(({ props }) => props.sheetAllowedDetents);

const isScrollView = (node: Node) => isHost(node, "RCTScrollView");

/** Whether the chain of first subviews leads to a scroll view, and has something beside it on the way. */
function coversNeighbours(subviews: Node[], hasNeighbours = false): boolean {
  const [first] = subviews;
  if (!first) return false;
  const crowded = hasNeighbours || subviews.length > 1;
  return isScrollView(first) ? crowded : coversNeighbours(nativeSubviews(first), crowded);
}

/**
 * Whether iOS would lay a scroll view over the rest of a form sheet that is showing. It takes one that is a direct
 * subview, or the first all the way down, and gives it the sheet's frame unless just one real header comes before it.
 */
export function scrollViewCoversFormSheet(): boolean {
  return formSheets().some((sheet) => {
    const content = sheet.find((node) => isHost(node, "RNSScreenContentWrapper"));
    const subviews = nativeSubviews(content);
    const direct = subviews.findIndex(isScrollView);
    if (direct < 0) return coversNeighbours(subviews);
    return direct > 1 || subviews.length > direct + 1;
  });
}
