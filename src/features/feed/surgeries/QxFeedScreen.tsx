/*
 * Lays out the surgeries page around one vertical list, whose header and footer carry the other
 * blocks and scroll along with it. The header's blocks read the same collection from the feed, so
 * a refresh that changes it updates them together. Pulling down runs the surgeries' own reload,
 * not that of the whole feed.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { PullToRefresh } from "@/platform/PullToRefresh";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Banner } from "../banner/Banner";
import { ProductVerticalFeedList } from "../catalog/ProductVerticalFeedList";
import { featuredDiploma } from "../featuredDiploma";
import { DiplomadoBanner } from "../home/diplomaBanner/DiplomadoBanner";
import { OzmiTrademark } from "../OzmiTrademark";
import { useFeed } from "../state/FeedContext";
import { useRefresh } from "../useRefresh";
import { FirstSurgery } from "./FirstSurgery";
import { Last4Surgeries } from "./Last4Surgeries";
import { QIAPreview } from "./QIAPreview";

/** The list of all surgeries is the page, with the other blocks around it: nested in a page it could not page. */
export function QxFeedScreen() {
  const { surgeries, fetchQxFeedData } = useFeed();
  // The reload must not reject: `useRefresh` clears its flag after awaiting it, so a rejection
  // would leave the spinner turning. A second pull during a reload is ignored.
  const refresh = useRefresh(fetchQxFeedData);

  // The wrapper fills the screen, which gives the list a bounded height to scroll in.
  return (
    <View style={styles.screen}>
      <ProductVerticalFeedList
        type="surgeries"
        refreshControl={<PullToRefresh {...refresh} />}
        header={
          <>
            <FirstSurgery surgeries={surgeries} />
            <DiplomadoBanner {...featuredDiploma()} />
            <Last4Surgeries products={surgeries} />
            <View style={styles.banner}>
              <Banner isQx surgery={surgeries} />
            </View>
            <QIAPreview />
          </>
        }
        footer={
          <>
            <DiplomasStrip />
            <OzmiTrademark />
          </>
        }
      />
    </View>
  );
}

/**
 * The path has an `[id]` segment, so some value has to be passed even though the route does not
 * use it to choose a program.
 */
function DiplomasStrip() {
  const navigate = useNavigate();
  return (
    <View style={styles.strip}>
      {/* That route lists every program, whatever the id. */}
      <Pressable
        role="link"
        aria-label="Diplomados"
        onPress={() => navigate.open({ pathname: "/diploma/[id]", params: { id: "123" } })}
        style={styles.stripButton}
      >
        <Text style={[textStyles.strong, styles.stripText]}>Diplomados</Text>
      </Pressable>
    </View>
  );
}

/**
 * In the strip, the button stretches over the full height of 100 but is just as wide as its text
 * plus 28 points on either side.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ink },
  banner: { marginVertical: 40 },
  strip: { height: 100, alignItems: "center", backgroundColor: colors.black },
  stripButton: { flex: 1, justifyContent: "center", paddingHorizontal: 28, backgroundColor: "rgb(133,133,193)" },
  stripText: { color: colors.black },
});
