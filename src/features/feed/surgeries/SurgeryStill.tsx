/*
 * Holds the pieces that the surgery blocks share: the still, the badge that lies over it, and the
 * button that leads to the surgery. The still and the button take their data through props and
 * keep no state of their own, so the blocks decide what is shown and when.
 */
import { StyleSheet, Text } from "react-native";
import type { FreeSurgery } from "@/backend/catalog/catalogLists";
import { getStreamUrl } from "@/backend/storage/addresses";
import { OzmiVideo } from "@/features/media/player/OzmiVideo";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

/**
 * Everything except `surgery` goes on to the player unchanged, so a new option here must be a prop
 * that `OzmiVideo` knows.
 */
type Props = { surgery: FreeSurgery; isBanner?: boolean; preview?: boolean; time?: number };

/** A surgery's still with the play button that opens it. */
export function SurgeryStill({ surgery, ...look }: Props) {
  return (
    <OzmiVideo
      video={getStreamUrl(surgery.video?.id)}
      product={surgery}
      thumbnailImg={surgery.banner_mobile_img?.url}
      {...look}
    />
  );
}

/**
 * Positioned against the parent view, 10 points from its top left corner. Render it after the
 * still, or the still would cover it.
 */
export function NewSurgeryBadge({ color }: { color: string }) {
  return <Text style={[styles.badge, { backgroundColor: color }]}>Nueva cirugía</Text>;
}

/** Without an id it waits, and opens nothing. */
export function OpenSurgeryButton({ id }: { id: string | undefined }) {
  const navigate = useNavigate();
  return (
    <OzmiButton
      text="Ver cirugía"
      color={colors.error}
      letterColor={colors.white}
      marginTop={15}
      loading={!id}
      onPress={() => navigate.open(productRoute("Surgery", id))}
    />
  );
}

/**
 * On iOS a text clips its background to the rounded corners only with `overflow: "hidden"`.
 */
const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    top: 10,
    left: 10,
    overflow: "hidden",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 14,
    color: colors.black,
    fontFamily: fonts.bold,
    fontSize: 12,
  },
});
