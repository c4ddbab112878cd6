/*
 * Draws the like heart, with its count where the look leaves room for one. `Likes` keeps the state
 * itself through `useLike`, while `Heart` takes that state from outside; both end in the same
 * drawing. Press handling and the optimistic count belong to `useLike`.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Text, View } from "react-native";
import type { UserLike } from "@/backend/likes/userLike";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { ActionButton, actionLooks } from "./ActionButton";
import type { ActionItem } from "./actionItem";
import { numberWithCommas } from "./counts";
import { type Like, useLike } from "./useLike";

type Look = { readOnly?: boolean; color?: string; size?: number; isQIA?: boolean; isQx?: boolean };

export function Likes({ product, userLike, ...look }: Look & { product: ActionItem; userLike?: UserLike | null }) {
  return <Heart like={useLike(product, userLike)} {...look} />;
}

/** For a heart that comes and goes, as on the player's rail: the screen holds its state with `useLike`. */
export function Heart({ like, readOnly, color = colors.white, size = 22, isQIA, isQx }: Look & { like: Like }) {
  const { liked, count, toggle } = like;
  // `isQIA` wins when both flags are set.
  const look = isQIA ? "rail" : isQx ? "outlined" : "bare";
  const action = liked ? "Quitar me gusta" : "Me gusta";
  // Commas are added for display only, so 1234 becomes "1,234".
  const total = numberWithCommas(count);
  // Shared by the read-only view and the button, so the two look alike. A liked heart is red
  // whatever `color` says.
  const face = (
    <>
      <Ionicons name={liked ? "heart" : "heart-outline"} size={size} color={liked ? "red" : color} aria-hidden />
      {look === "bare" && <Text style={[textStyles.label, { color }]}>{total}</Text>}
    </>
  );
  // Read-only keeps the size and the count but has no press handler.
  if (readOnly) return <View style={actionLooks[look]}>{face}</View>;
  return (
    <ActionButton
      label={look === "bare" ? `${action}, ${total}` : action}
      look={look}
      style={look === "outlined" && { borderColor: color }}
      onPress={toggle}
    >
      {face}
    </ActionButton>
  );
}
