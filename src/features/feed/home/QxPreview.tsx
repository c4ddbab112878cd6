/*
 * Builds the white surgery panel of the home feed: a large card for one free surgery above a strip
 * of surgery videos. Both collections come from the parent and load independently, so the card may
 * still show placeholders while the strip is filled, or the other way round.
 */
import { StyleSheet, Text, View } from "react-native";
import type { FreeSurgery } from "@/backend/catalog/catalogLists";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import type { FeedCollections } from "../state/feedState";
import { NewSurgeryBadge, OpenSurgeryButton, SurgeryStill } from "../surgeries/SurgeryStill";
import { OzmiFeedCarrousel } from "./OzmiFeedCarrousel";

type Props = Pick<FeedCollections, "freeSurgery" | "surgeries"> & { lowPowerMode: boolean };

export function QxPreview({ freeSurgery, surgeries, lowPowerMode }: Props) {
  // Takes the first free surgery and ignores the rest. With an empty list this is undefined: the
  // card then shows skeletons during loading and disappears once loading has ended.
  const [featured] = freeSurgery.data;
  return (
    <View style={styles.panel}>
      {(featured || freeSurgery.loading) && <SurgeryCard item={featured} />}
      <View style={styles.list}>
        <Text role="heading" style={styles.heading}>
          Cirugías en video
        </Text>
        <OzmiFeedCarrousel isQx type="surgeries" product={surgeries} lowPowerMode={lowPowerMode} />
      </View>
    </View>
  );
}

/** Without an item it shows placeholders. */
function SurgeryCard({ item }: { item: FreeSurgery | undefined }) {
  // Picture and texts switch to skeletons together. The button and the badge stay mounted in both
  // states, so the button has to accept an undefined id until the surgery arrives.
  return (
    <View>
      {item ? <SurgeryStill surgery={item} preview /> : <Skeleton height={250} radius={0} color={colors.mist} />}
      <View style={styles.texts}>
        {item ? (
          <>
            <Text style={styles.title}>{item.title}</Text>
            <Text style={styles.doctor}>{item.doctor}</Text>
            <Text style={styles.description}>{item.desc}</Text>
          </>
        ) : (
          <>
            <Skeleton height={40} color={colors.mist} />
            <Skeleton height={20} color={colors.mist} />
            {(["35%", "50%", "75%", "90%"] as const).map((width) => (
              <Skeleton key={width} height={10} width={width} color={colors.mist} />
            ))}
          </>
        )}
        <OpenSurgeryButton id={item?.id} />
      </View>
      <NewSurgeryBadge color={colors.mint} />
    </View>
  );
}

/**
 * The left padding of the list stands in for the inset that the strip drops inside this panel.
 * There is no right padding, so cards can scroll up to the panel's edge.
 */
const styles = StyleSheet.create({
  panel: { marginTop: 20, borderBottomLeftRadius: 24, borderBottomRightRadius: 24, backgroundColor: colors.white },
  list: { paddingLeft: 20, paddingTop: 16, paddingBottom: 24 },
  heading: { color: colors.black, fontFamily: fonts.bold, fontSize: 25 },
  texts: { gap: 6, padding: 20 },
  title: { color: colors.black, fontFamily: fonts.bold, fontSize: 20 },
  doctor: { color: colors.black, fontFamily: fonts.light, fontSize: 12 },
  description: { color: colors.black, fontFamily: fonts.light, fontSize: 13, lineHeight: 19 },
});
