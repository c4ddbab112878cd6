import { FlatList, type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { Comment } from "./Comment";
import type { Comments } from "./useComments";

/** Keeps a row that is being edited above the keyboard. */
const renderScrollView = (props: ScrollViewProps) => <KeyboardAwareScrollView bottomOffset={50} {...props} />;

/** The rows of a thread, and the way to more of them. It scrolls by itself, in whatever height its parent leaves. */
export function CommentList({ thread, contentStyle }: { thread: Comments; contentStyle?: StyleProp<ViewStyle> }) {
  if (thread.loading) {
    return (
      <View style={styles.waiting}>
        <LoadingComponent color={colors.white} />
      </View>
    );
  }
  return (
    <FlatList
      role="list"
      data={thread.comments}
      keyExtractor={(comment) => comment.id}
      renderItem={({ item }) => <Comment comment={item} thread={thread} />}
      renderScrollComponent={renderScrollView}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      contentContainerStyle={contentStyle}
      ListFooterComponent={
        thread.hasMore || thread.failed ? (
          <OzmiButton
            text={thread.failed ? "Reintentar" : "Ver más"}
            color={colors.raised}
            letterColor={colors.white}
            loading={thread.loadingMore}
            onPress={thread.handleOnBottom}
          />
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({ waiting: { padding: 32 } });
