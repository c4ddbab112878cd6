import { Text } from "react-native";
import type * as Phone from "./MaskedText";

export const MaskedText: typeof Phone.MaskedText = ({ colors, start, end, children, ...props }) => {
  const vertical = end.y === start.y ? "" : end.y > start.y ? "bottom" : "top";
  const horizontal = end.x === start.x ? "" : end.x > start.x ? "right" : "left";
  const fill = {
    backgroundImage: `linear-gradient(to ${vertical} ${horizontal}, ${colors.join(", ")})`,
    backgroundClip: "text",
    color: "transparent",
  };
  return (
    <Text {...props}>
      <span style={fill}>{children}</span>
    </Text>
  );
};
