/*
 * Lists the user's courses, ten to a page, and opens a course when its row is pressed. The paging
 * hook calls loadData for each page and holds the rows; the list then drops repeated courses
 * before drawing. Loading, failure and emptiness are all shown through the list's empty slot,
 * while the footer carries the paging button and the content handed in.
 */
import type { ReactNode } from "react";
import { FlatList, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { getUserCoursesData } from "@/backend/user/userCourses";
import { uniqueById } from "@/lib/lists";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { Skeleton } from "@/ui/loading/Skeleton";
import { OzmiButton } from "@/ui/OzmiButton";
import { usePagedList } from "@/ui/paging/usePagedList";
import { colors } from "@/ui/theme/colors";
import { RectangleProductItem } from "./RectangleProductItem";
import { PALE, sectionStyles } from "./sectionStyles";

async function loadData(nextToken?: string) {
  const page = await getUserCoursesData(10, nextToken);
  // The backend call reports a failure as a field of its result. Throwing turns that into a
  // rejected promise, so an error is not taken for an empty last page.
  if (page.error) throw new Error("The courses could not be read");
  // The product's id is written after the spread so that it wins over any id of the course. Two
  // enrolments in one course thus share an id and end up as one row, and the same id serves as
  // list key and route parameter.
  return {
    data: page.courses.map(({ course }) => ({ ...course, id: course.productId })),
    nextToken: page.newNextToken,
  };
}

/**
 * The courses that the user is enrolled in, of which one can have several enrolments. Their list scrolls the whole
 * screen, so what follows them is handed in as `below`.
 */
export function MyCourses({ below }: { below: ReactNode }) {
  const navigate = useNavigate();
  const { bottom } = useSafeAreaInsets();
  const { items, loading, failed, hasMore, loadingMore, loadMore, reload } = usePagedList("courses", loadData);

  // A failure passes an empty array on purpose, because the error text lives in the empty
  // component and would not show above loaded rows. The one footer button calls loadMore while
  // there are further pages and reload otherwise. The content in `below` sits in the footer, so it
  // stays visible when there are no courses or they failed to load.
  return (
    <FlatList
      data={failed ? [] : uniqueById(items)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <RectangleProductItem item={item} onPress={() => navigate.open(productRoute("Course", item.id))} />
      )}
      ListHeaderComponent={
        <Text role="heading" style={sectionStyles.heading}>
          Mis cursos:
        </Text>
      }
      ListEmptyComponent={
        loading ? (
          <View style={styles.placeholders}>
            {[0, 1, 2].map((index) => (
              <Skeleton key={index} height={100} radius={20} color={PALE} />
            ))}
          </View>
        ) : (
          <Text style={sectionStyles.message}>{failed ? "Error al obtener tus cursos." : "No tienes cursos "}</Text>
        )
      }
      ListFooterComponent={
        <>
          {(failed || hasMore) && (
            <OzmiButton
              text={failed ? "Cargar de nuevo" : "Más cursos"}
              color={colors.mint}
              isCourse
              loading={loadingMore}
              onPress={hasMore ? loadMore : reload}
              style={styles.button}
            />
          )}
          {below}
        </>
      }
      initialNumToRender={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: 8, paddingBottom: bottom + 32 }}
    />
  );
}

const styles = StyleSheet.create({
  placeholders: { gap: 10, marginHorizontal: 20 },
  button: { marginHorizontal: 20, borderRadius: 22 },
});
