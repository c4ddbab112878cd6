import { useIsFocused } from "expo-router";
import { useDeferredValue, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { warnAs } from "@/lib/log";
import { useNavigate } from "@/navigation/useNavigate";
import { keyValueStore } from "@/platform/keyValueStore";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { CustomModal } from "./AnnouncementModal";
import { FreeFeedSreen } from "./HomeFeed";

const SHOWN_KEY = "houseModalShown";

/** Announces the houses, once per installation, to a user who has none. */
function useHousesAnnouncement() {
  const { user } = useUser();
  const focused = useIsFocused();
  const [isVisible, setIsVisible] = useState(false);
  // Only null says that there is none: a guest's house, and that of a profile that failed to load, is "".
  const hasNoHouse = user.data.house.value === null;
  // It is a system modal: from an unfocused tab it would cover the sign-in or the wizard.
  const due = focused && hasNoHouse;

  useEffect(() => {
    if (!due) return;
    let wanted = true;

    async function checkModalShown() {
      if ((await keyValueStore.getItem(SHOWN_KEY)) || !wanted) return;
      setIsVisible(true);
      await keyValueStore.setItem(SHOWN_KEY, "true");
    }

    checkModalShown().catch(warnAs("[feed] the news could not be checked"));
    return () => {
      wanted = false;
    };
  }, [due]);

  return { isVisible: isVisible && focused, close: () => setIsVisible(false) };
}

export function MainFeedView() {
  const navigate = useNavigate();
  const { isVisible, close } = useHousesAnnouncement();
  // The feed is the costliest part of the start, and the shell need not wait for it.
  const isShellDrawn = useDeferredValue(true, false);
  return (
    <View style={styles.screen}>
      {isShellDrawn && <FreeFeedSreen />}
      <CustomModal
        isVisible={isVisible}
        title="🎉¡Novedad en Ozmi!🎉"
        description="Estamos emocionados de presentarte nuestras recién inauguradas casas. Inspiradas en la tradición y le excelencia, cada casa representa un camino único en tu travesía médica."
        frase="¡Descubre tu casa y empieza tu aventura en Ozmi ahora!"
        buttonText1="Explorar Casa"
        onButton1Press={() => {
          close();
          navigate.open("/house-picker");
        }}
        buttonText2="Omitir"
        onButton2Press={close}
        onClose={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ink },
});
