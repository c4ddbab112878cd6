/*
 * Draws the app header: the logo, a greeting by first name, and buttons for ranking, search and
 * account. The session decides what appears: signed out, only the logo and search remain, and
 * offline all buttons but the logo go. The theme picks one set of colours, which is applied on top
 * of the shared styles. Each button goes through `HeaderButton`, which supplies the label, the
 * touch area and the pressed look.
 */
import logo from "@assets/images/logos/Logo2.png";
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { type PropsWithChildren, useState } from "react";
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { HOME, PROFILE } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";
import { firstNameOf, getGreeting } from "./headerRules";

/**
 * Both looks need the same keys, because the header reads them without knowing which one it got.
 * The keys are also the allowed values of `theme`.
 */
const LOOKS = {
  dark: { ink: "white", muted: "rgba(255, 255, 255, 0.72)", fill: "rgba(255, 255, 255, 0.1)" },
  light: { ink: "#111", muted: "rgba(0, 0, 0, 0.64)", fill: "rgba(0, 0, 0, 0.06)" },
};

type Props = { theme?: keyof typeof LOOKS; isProfileRoute?: boolean };

/**
 * With `isProfileRoute` the account button is left out, as the user is already there.
 */
export function TabHeader({ theme = "dark", isProfileRoute = false }: Props) {
  const navigate = useNavigate();
  const { user, userIsLogged, offlineMode } = useUser();
  // Worked out once per mount, so a header mounted at 11:50 still says "Buenos dias" after noon,
  // until it is mounted again.
  const [greeting] = useState(() => getGreeting(new Date()));
  const look = LOOKS[theme];
  // Can be empty. The greeting is then left out and the avatar falls back to "?", but the Text
  // itself stays, since its flex keeps the buttons at the right edge.
  const firstName = firstNameOf(user.data.name.value);
  const photo = user.data.photo.value;
  // Without a photo address, the avatar shows the initial of the first name.
  const photoUrl = photo ? photo.url : undefined;
  // A nested style array, which React Native flattens from left to right. For the avatar,
  // `styles.avatar` comes later and so narrows the square from 36 to 32.
  const square = [styles.square, { backgroundColor: look.fill }];

  return (
    <View style={styles.row}>
      <HeaderButton label="Ir al inicio de Ozmi" onPress={() => navigate.open(HOME)}>
        <OzmiLogo logoImgUri={logo} />
      </HeaderButton>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        maxFontSizeMultiplier={MEASURED}
        style={[styles.greeting, { color: look.muted }]}
      >
        {userIsLogged && firstName !== "" && (
          <>
            {greeting}, <Text style={[styles.name, { color: look.ink }]}>{firstName}</Text>
          </>
        )}
      </Text>
      {!offlineMode && (
        <>
          {userIsLogged && (
            <HeaderButton label="Clasificación" style={square} onPress={() => navigate.open("/leaderboard")}>
              <Ionicons name="stats-chart-outline" size={20} color={look.ink} />
            </HeaderButton>
          )}
          <HeaderButton label="Buscar" style={square} onPress={() => navigate.open("/search")}>
            <Ionicons name="search-outline" size={20} color={look.ink} />
          </HeaderButton>
          {userIsLogged && !isProfileRoute && (
            <HeaderButton
              label="Mi cuenta"
              hitSlop={4}
              style={[square, styles.avatar]}
              onPress={() => navigate.open(PROFILE)}
            >
              {photoUrl ? (
                <Image source={photoUrl} transition={300} style={styles.avatar} />
              ) : (
                <Text style={[styles.name, { color: look.ink }]}>{firstName.charAt(0).toUpperCase() || "?"}</Text>
              )}
            </HeaderButton>
          )}
        </>
      )}
    </View>
  );
}

/**
 * The source is a number because Metro turns an imported image into an asset id.
 */
function OzmiLogo({ logoImgUri }: { logoImgUri: number }) {
  return <Image source={logoImgUri} transition={1000} contentFit="contain" style={styles.logo} />;
}

type ButtonProps = PropsWithChildren<{
  label: string;
  onPress: () => void;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * `rest` carries `onPress` and the children. The slop widens the touch area on each side: 36 + 2 ×
 * 10 = 56 for a square button, and 32 + 2 × 4 = 40 for the avatar.
 */
function HeaderButton({ label, hitSlop = 10, style, ...rest }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={hitSlop}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  row: { height: 54, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 14 },
  logo: { width: 28, height: 28 },
  greeting: { flex: 1, fontFamily: fonts.light, fontSize: 16 },
  name: { fontFamily: fonts.bold, fontSize: 16 },
  square: { width: 36, height: 36, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  avatar: { width: 32, height: 32, borderRadius: 12 },
  pressed: { opacity: 0.5 },
});
