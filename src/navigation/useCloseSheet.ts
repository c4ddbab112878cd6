import { router, useNavigation } from "expo-router";
import { Keyboard } from "react-native";
import { safeBack } from "./safeBack";

/** Closes the sheet, unless it is gone already: a request can outlast a swipe, and must not close the screen beneath. */
export function useCloseSheet(): () => void {
  const navigation = useNavigation();
  return () => {
    if (!navigation.isFocused()) return;
    Keyboard.dismiss();
    safeBack(router);
  };
}
