import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { saveAvatar } from "@/backend/user/avatar";
import { warnAs } from "@/lib/log";
import { displayUri } from "@/platform/files/fileSystem";
import { pickImage } from "@/platform/pickers";
import { useUser } from "@/session/UserContext";
import { useProfileChange } from "@/session/useProfileChange";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";
import { showErrorToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { AVATAR_SIZE } from "./layout";

const PICTURE_SIZE = 115;
const FAILURE = "Error al subir la foto de perfi, inténtalo más tarde o contacta a soporte si el error persiste.";

function reportFailure(error: unknown) {
  warnAs("[profile] the avatar could not be replaced")(error);
  showErrorToast(FAILURE, colors.error);
}

/** The avatar. A tap replaces it with a picture from the photo library. */
export function OzmiImagePicker() {
  const { user, loadingUserData } = useUser();
  const changeProfile = useProfileChange();
  const photo = user.data.photo.value;

  async function replaceAvatar() {
    const picked = await pickImage({ quality: 1, crop: "square" });
    if (!picked) return;
    const reference = await saveAvatar(picked.uri);
    changeProfile(() => ({ photo: { ...reference, url: displayUri(picked.uri) } }));
  }

  const { busy, run } = useSingleRun(() => replaceAvatar().catch(reportFailure));

  if (loadingUserData) return <Skeleton height={AVATAR_SIZE} radius={AVATAR_SIZE / 2} color={colors.mist} />;
  return (
    <Pressable role="button" aria-label="Cambiar foto de perfil" aria-busy={busy} onPress={() => run()}>
      <LinearGradient
        colors={[colors.mint, colors.sky]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.frame}
      >
        <View style={styles.picture}>
          {photo ? (
            <Image source={photo.url} contentFit="cover" transition={500} style={StyleSheet.absoluteFill} />
          ) : (
            <Ionicons name="person-outline" size={40} color={colors.black} />
          )}
          {busy && <ActivityIndicator size="large" color={colors.white} style={styles.veil} />}
        </View>
      </LinearGradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: { height: AVATAR_SIZE, alignItems: "center", justifyContent: "center", borderRadius: AVATAR_SIZE / 2 },
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: PICTURE_SIZE / 2,
    backgroundColor: colors.mist,
  },
  veil: { position: "absolute", inset: 0, backgroundColor: "rgba(0,0,0,0.35)" },
});
