import { screen } from "@testing-library/react-native/pure";

type Node = typeof screen.root;

function textsIn(node: Node): string[] {
  return node.children.flatMap((child) => {
    if (typeof child === "string") return [child];
    return typeof child.type === "string" ? [] : textsIn(child);
  });
}

/** The texts on screen that lie outside any `Text`. A phone throws on them, where a browser and Jest draw them. */
export function strayTexts(): string[] {
  return screen.UNSAFE_root.findAll(({ type }) => typeof type === "string" && !/Text|TSpan/.test(type)).flatMap(
    textsIn,
  );
}
