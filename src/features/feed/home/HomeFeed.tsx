/*
 * Draws the home feed as a fixed sequence of blocks in a recycling list. The sequence is a
 * constant; what the blocks show comes from the feed context and the low-power mode, read when the
 * screen renders. Pulling to refresh and returning after a failure both run the same fetch.
 */
import { FlashList } from "@shopify/flash-list";
import { StyleSheet } from "react-native";
import { settings } from "@/backend/settings/settings";
import { InteractiveLearningCTA } from "@/features/interactive/homeDeck/InteractiveLearningCTA";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useRetryOnReturn } from "@/navigation/useOnReturn";
import { PullToRefresh } from "@/platform/PullToRefresh";
import { Banner } from "../banner/Banner";
import { featuredDiploma } from "../featuredDiploma";
import { OzmiTrademark } from "../OzmiTrademark";
import { useFeed } from "../state/FeedContext";
import { useRefresh } from "../useRefresh";
import { DailyChallengeCard } from "./DailyChallengeCard";
import { DiplomadoBanner } from "./diplomaBanner/DiplomadoBanner";
import { NotebookCTA } from "./notebook/NotebookCTA";
import { type CarouselType, OzmiFeedCarrousel } from "./OzmiFeedCarrousel";
import { QxPreview } from "./QxPreview";
import { SectionDivider } from "./SectionDivider";
import { useLowPowerHomeMode } from "./useLowPowerHomeMode";

/**
 * Blocks that their type alone describes. Carousels stand apart because they also need a kind.
 */
type Block =
  | "notebookCta"
  | "interactiveLearning"
  | "diplomadoBanner"
  | "mainBanner"
  | "dailyChallenge"
  | "qxPreview"
  | "divider"
  | "trademark";
/**
 * Checking the type narrows the union, so the kind can be read only in the carousel case, and a
 * carousel without one does not compile.
 */
type HomeFeedItem = { id: string; type: Block } | { id: string; type: "carousel"; feedType: CarouselType };

/**
 * For "talks" the id is "talks-carousel", so listing a kind twice would repeat an id.
 */
const carousel = (feedType: CarouselType): HomeFeedItem => ({ id: `${feedType}-carousel`, type: "carousel", feedType });

/**
 * The order here is the order on screen. The ids become list keys and must be unique, which is why
 * the dividers are numbered.
 */
const ITEMS: HomeFeedItem[] = [
  { id: "notebook-cta", type: "notebookCta" },
  { id: "interactive-learning", type: "interactiveLearning" },
  { id: "diplomado-banner", type: "diplomadoBanner" },
  { id: "main-banner", type: "mainBanner" },
  { id: "daily-challenge", type: "dailyChallenge" },
  { id: "qx-preview", type: "qxPreview" },
  carousel("courses"),
  { id: "div1", type: "divider" },
  carousel("talks"),
  { id: "div2", type: "divider" },
  carousel("webinars"),
  { id: "div3", type: "divider" },
  carousel("playlists"),
  { id: "div4", type: "divider" },
  carousel("quizzes"),
  { id: "div5", type: "divider" },
  carousel("podcasts"),
  { id: "trademark", type: "trademark" },
];

export function FreeFeedSreen() {
  const feed = useFeed();
  const lowPowerMode = useLowPowerHomeMode();
  const refresh = useRefresh(feed.fetchFeedData);
  // A kind that failed has no section here.
  const catalog = [feed.surgeries, feed.courses, feed.talks, feed.webinars, feed.quizzes];
  // One failure among these five is enough, and the retry is the whole fetch, not a request for
  // the failed kind alone.
  useRetryOnReturn(
    catalog.some(({ failed }) => failed),
    feed.fetchFeedData,
  );

  // The items never change, so new feed data and a change of power mode reach the rows only
  // through this closure. If it is ever memoised, both must be among its dependencies.
  function renderItem({ item }: { item: HomeFeedItem }) {
    switch (item.type) {
      case "notebookCta":
        return <NotebookCTA lowPowerMode={lowPowerMode} />;
      case "interactiveLearning":
        return <InteractiveLearningCTA lowPowerMode={lowPowerMode} />;
      case "diplomadoBanner":
        // The picture follows the spread so that the one from the settings replaces the path that
        // featuredDiploma builds.
        return <DiplomadoBanner {...featuredDiploma()} img={settings.featuredDiplomaPicture} />;
      case "mainBanner":
        return <Banner course={feed.courses} surgery={feed.webinars} talk={feed.talks} lowPowerMode={lowPowerMode} />;
      case "dailyChallenge":
        return <DailyChallengeCard />;
      case "qxPreview":
        return <QxPreview freeSurgery={feed.freeSurgery} surgeries={feed.surgeries} lowPowerMode={lowPowerMode} />;
      case "carousel":
        // The key stops a recycled row from keeping another kind's cells and scroll position.
        return (
          <OzmiFeedCarrousel
            key={item.id}
            type={item.feedType}
            product={feed[item.feedType]}
            lowPowerMode={lowPowerMode}
          />
        );
      case "divider":
        return <SectionDivider />;
      case "trademark":
        return <OzmiTrademark />;
    }
  }

  // Item types keep recycling within a kind of block, so a divider's view is not reused for a
  // banner. Low-power mode cuts the distance drawn ahead from 600 to 320, so fewer rows are
  // prepared off screen.
  return (
    <FlashList
      data={ITEMS}
      renderItem={renderItem}
      keyExtractor={({ id }) => id}
      getItemType={({ type }) => type}
      drawDistance={lowPowerMode ? 320 : 600}
      showsVerticalScrollIndicator={false}
      refreshControl={<PullToRefresh {...refresh} />}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Lets the last block scroll clear of the tab bar.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: TAB_BAR_HEIGHT },
});
