import { Text, View } from "react-native";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { diplomaColors } from "../look";
import { bodyStyles } from "./bodyStyles";

export function BodyLoading() {
  return (
    <View style={bodyStyles.waiting}>
      <LoadingComponent size="large" color={diplomaColors.cyan} />
    </View>
  );
}

export function BodyFailure({ message }: { message: string }) {
  return (
    <Text role="alert" style={[bodyStyles.notice, bodyStyles.failure]}>
      {message}
    </Text>
  );
}
