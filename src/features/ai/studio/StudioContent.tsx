/*
 * Fills the studio pane with one of three things for the active tab: the progress of its running
 * job, its list of items, or a message that it has none. The tab, the job and the items come from
 * the studio context, and only the source names arrive as a prop. When a job ends, the progress
 * gives way to a freshly mounted list, and a short-lived flag lets the first row spring in.
 * Opening an item passes on just its id to another route.
 */
import { type ComponentType, useEffect, useState } from "react";
import { FlatList, ScrollView, StyleSheet } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { EmptySlot } from "../EmptySlot";
import { FlashcardSetCard } from "./cards/FlashcardSetCard";
import { InfographicCard } from "./cards/InfographicCard";
import { PodcastCard } from "./cards/PodcastCard";
import type { CardProps } from "./cards/StudioCard";
import { PodcastGenerationCard } from "./progress/PodcastGenerationCard";
import { StudioComposition } from "./progress/StudioComposition";
import type { JobKind } from "./state/jobRules";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "./state/studioSlots";
import { type StudioTab, useTalyxStudio } from "./state/TalyxStudioContext";
import { TABS } from "./tabs";

/**
 * How long after a job's end a first row that mounts still gets the entrance.
 */
const ARRIVAL_MS = 900;
/**
 * Each cell pads itself by half of this, so neighbours stand 12 apart. The list's side padding of
 * 10 plus a cell's 6 gives 16, the same edge as the centred views have.
 */
const GAP = 12;
const SLOTS = { podcasts: podcastsSlot, flashcards: flashcardsSlot, infographics: infographicsSlot };

type Item = { id: string };

/** The kind of a job that has only just ended. It is known in the very render in which the list comes back. */
function useJustFinished(generating: JobKind | null): JobKind | null {
  // The previous render's value, kept as state so that a change can be noticed while rendering.
  const [last, setLast] = useState(generating);
  const [finished, setFinished] = useState<JobKind | null>(null);
  // Setting state during render makes React render again before it shows anything, so the list
  // never mounts without the flag. An effect would come too late, because a row takes its entrance
  // when it mounts. From "podcast" to null gives finished = "podcast", while a job that starts
  // gives null.
  if (last !== generating) {
    setLast(generating);
    setFinished(generating ? null : last);
  }
  useEffect(() => {
    if (!finished) return;
    // Without this reset, leaving the tab and coming back later would mount the list anew and
    // replay the entrance. The cleanup stops the timer if another job starts first.
    const timer = setTimeout(() => setFinished(null), ARRIVAL_MS);
    return () => clearTimeout(timer);
  }, [finished]);
  return finished;
}

/** The active tab's list, or in its place the progress of the job that will add to it. */
export function StudioContent({ sourceNames }: { sourceNames: string[] }) {
  const navigate = useNavigate();
  const studio = useTalyxStudio();
  const { activeStudioTab: tab, generating } = studio;
  const hasArrival = useJustFinished(generating) === TABS[tab].job;

  const openPodcast = ({ id }: Item) => navigate.open({ pathname: "/(modals)/talyx-podcast", params: { id } });
  const openFlashcards = ({ id }: Item) => navigate.open({ pathname: "/(modals)/talyx-flashcards", params: { id } });
  const openInfographic = ({ id }: Item) => navigate.open({ pathname: "/talyx-infographic-viewer", params: { id } });

  // A job of another tab leaves this tab's list in place.
  if (generating === TABS[tab].job) {
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.centred}>
        {tab === "podcasts" ? (
          <PodcastGenerationCard progress={studio.podcastProgress} />
        ) : (
          <StudioComposition kind={tab} sources={sourceNames} />
        )}
      </ScrollView>
    );
  }

  const list = { tab, hasArrival };
  // One case for each tab lets TypeScript match the items with their card and handlers. The key
  // makes each tab's list a new mount, which FlatList needs because numColumns can't change on a
  // mounted list.
  switch (tab) {
    case "podcasts":
      return (
        <ItemList
          key={tab}
          {...list}
          items={studio.podcasts}
          Card={PodcastCard}
          onOpen={openPodcast}
          onDelete={studio.deletePodcast}
        />
      );
    case "flashcards":
      return (
        <ItemList
          key={tab}
          {...list}
          items={studio.flashcardSets}
          Card={FlashcardSetCard}
          onOpen={openFlashcards}
          onDelete={studio.deleteFlashcardSet}
        />
      );
    case "infographics":
      return (
        <ItemList
          key={tab}
          {...list}
          items={studio.infographics}
          Card={InfographicCard}
          onOpen={openInfographic}
          onDelete={studio.deleteInfographic}
        />
      );
  }
}

/**
 * The item is left out because the list supplies it row by row.
 */
type ListProps<T> = Omit<CardProps<T>, "item"> & {
  tab: StudioTab;
  items: T[];
  hasArrival: boolean;
  Card: ComponentType<CardProps<T>>;
};

function ItemList<T extends Item>({ tab, items, hasArrival, Card, onOpen, onDelete }: ListProps<T>) {
  const isGrid = tab === "infographics";
  if (items.length === 0) return <EmptyTab tab={tab} />;
  return (
    <FlatList
      data={items}
      keyExtractor={({ id }) => id}
      numColumns={isGrid ? 2 : 1}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      renderItem={({ item, index }) => (
        <Animated.View
          entering={hasArrival && index === 0 ? FadeInDown.springify().damping(18).mass(0.9) : undefined}
          style={[styles.cell, isGrid && styles.half]}
        >
          <Card item={item} onOpen={onOpen} onDelete={onDelete} />
        </Animated.View>
      )}
    />
  );
}

function EmptyTab({ tab }: { tab: StudioTab }) {
  const { icon, emptyTitle, emptyText } = TABS[tab];
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.centred}>
      <EmptySlot kind={SLOTS[tab]} icon={icon} iconColor={colors.grey} title={emptyTitle} hint={emptyText} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16 - GAP / 2 },
  centred: { flexGrow: 1, justifyContent: "center", paddingHorizontal: 16, paddingVertical: GAP / 2 },
  cell: { padding: GAP / 2 },
  half: { width: "50%" },
});
