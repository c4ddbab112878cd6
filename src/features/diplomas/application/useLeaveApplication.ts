import { router, useNavigation } from "expo-router";
import { safeBack } from "@/navigation/safeBack";
import { detailRoute } from "../program/diplomaRoutes";

/** Goes back to the program, unless the user has left already: a request can outlast its screen. */
export function useLeaveApplication(id: string): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) safeBack(router, detailRoute(id));
  };
}
