import { FlatList, StyleSheet, View } from "react-native";
import { GamificationScreen } from "@/features/gamification/GamificationScreen";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { useUser } from "@/session/UserContext";
import { ProfileGate } from "@/ui/ProfileGate";
import { MainData } from "./header/MainData";
import { NewFeatures } from "./menu/MenuTiles";
import { FooterProfile } from "./settings/FooterProfile";
import { Interests } from "./suggestions/Interests";
import { useRecentlyViewed } from "./suggestions/useRecentlyViewed";
import { ViewedContent } from "./suggestions/ViewedContent";

export function ProfileScreen() {
  const { openProfileEdit } = useModalNavigation();
  const { viewedProducts, algoliaRecommendInput } = useRecentlyViewed();
  const isRead = useUser().profileStatus === "read";

  const sections = [
    <View key="header" style={!isRead && styles.unread}>
      <ProfileGate darkMode={false}>
        <MainData handleDefaultModalSnapPress={openProfileEdit} />
      </ProfileGate>
    </View>,
    <NewFeatures key="menu" />,
    <ViewedContent key="viewed" viewedProducts={viewedProducts} />,
    <View key="gamification">{isRead && <GamificationScreen />}</View>,
    <Interests key="interests" algoliaRecommendInput={algoliaRecommendInput} loading={viewedProducts.loading} />,
    <FooterProfile key="settings" />,
  ];

  return (
    <FlatList
      data={sections}
      renderItem={({ item }) => item}
      initialNumToRender={4}
      // Android would cut the cards' glow and the badge at each section's edge.
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: TAB_BAR_HEIGHT + 30 },
  unread: { height: 280 },
});
