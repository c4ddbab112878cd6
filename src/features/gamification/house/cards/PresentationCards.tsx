/*
 * Draws the three cards of the house presentation: a welcome with the emblem, a notable member and
 * the motto. They take the same house and colours, with `main` for titles and marks and `accent`
 * for the filled areas that carry a name. `StoredPicture`, `Heading` and `Quotation` are the
 * shared pieces, and they accept missing data so that a half-filled house still gives a complete
 * layout. The cards hold no state; the motto card reports its closing through `onClose`.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Image } from "expo-image";
import { type ImageStyle, Pressable, StyleSheet, Text, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { getStaticUrlImg, type StorageReference } from "@/backend/storage/addresses";
import type { House } from "@/backend/user/profileRecords";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { getTextColorForBackground, shortName } from "../houseLook";

/**
 * Both colours end up in styles, and `accent` also goes to `getTextColorForBackground`, which
 * reads six hexadecimal digits and answers white for anything else.
 */
type Props = { house: House; main: string; accent: string };

/**
 * The view box has the same 190 by 260 measure as the `shield` style, so one path unit is one
 * point. The path runs down both sides to 260 and up to 222 in the middle, which cuts a notch into
 * the lower edge. `hanging` removes the card's top padding, so the banner starts at the edge. Only
 * the exact value "Masculino" gives "Bienvenido"; any other, an empty one included, gives
 * "Bienvenida".
 */
export function WelcomeCard({ house, main, accent, gender }: Props & { gender: string }) {
  return (
    <View style={[styles.card, styles.hanging]}>
      <View style={styles.shield}>
        <Svg width="100%" height="100%" viewBox="0 0 190 260" style={StyleSheet.absoluteFill}>
          <Path d="M0 0H190V260L95 222L0 260Z" fill={accent} />
        </Svg>
        <StoredPicture file={house.houseImg} style={styles.emblem} />
        <Text style={[styles.shortName, { color: getTextColorForBackground(accent) }]}>{shortName(house.name)}</Text>
      </View>
      <Heading caption={`Bienvenid${gender === "Masculino" ? "o" : "a"} a la Casa`} title={house.name} color={main} />
      <Quotation text={house.description} color={main} />
    </View>
  );
}

/**
 * A house may have no member. Then the badge is empty, the picture frames keep their room and the
 * line of dates is left out. With a member, a missing date leaves its side of the dash blank.
 */
export function MemberCard({ house, main, accent }: Props) {
  const member = house.memberModel;
  return (
    <View style={styles.card}>
      <View style={styles.member}>
        <View style={[styles.badge, { backgroundColor: accent }]}>
          <Text style={[styles.badgeText, { color: getTextColorForBackground(accent) }]}>
            {shortName(member?.name)}
          </Text>
        </View>
        <StoredPicture file={member?.img} style={styles.bust} />
        {member && <Text style={styles.dates}>{`${member.birthdate ?? ""} – ${member.deathdate ?? ""}`}</Text>}
      </View>
      <Heading caption={house.name} title="Miembros destacados" color={main} />
      <Quotation text={member?.phrase} color={main} />
      <View style={styles.signing}>
        <StoredPicture file={member?.signature} style={styles.signature} />
        <Text style={styles.signer}>{member?.name}</Text>
      </View>
    </View>
  );
}

/**
 * The large quotation mark is positioned absolutely and comes first, so it takes no room and the
 * motto is drawn over it. `spaced` follows `caption` in the array and widens its letter spacing
 * from 1 to 3.
 */
export function MottoCard({ house, main, onClose }: Props & { onClose: () => void }) {
  return (
    <View style={[styles.card, styles.centred]}>
      <MaterialCommunityIcons name="format-quote-open" size={96} color="#ECECEC" style={styles.bigQuote} />
      <Text style={[styles.title, styles.motto, { color: main }]}>{house.moto}</Text>
      <View style={[styles.divider, { backgroundColor: main }]} />
      <Text style={[styles.caption, styles.spaced]}>{house.name}</Text>
      <Pressable role="button" aria-label="Terminar" hitSlop={12} onPress={onClose} style={styles.close}>
        <Ionicons name="close" size={20} color={colors.grey} />
      </Pressable>
    </View>
  );
}

/**
 * The outer view has the picture's measures even when there is no address, so the texts below
 * don't move up. The same style goes to the image, which thus fills the frame, and `contain` fits
 * the picture in without cropping.
 */
function StoredPicture({ file, style }: { file: StorageReference | null | undefined; style: ImageStyle }) {
  const address = getStaticUrlImg(file?.key);
  return <View style={style}>{!!address && <Image source={address} contentFit="contain" style={style} />}</View>;
}

/**
 * Only the title has the heading role, so a screen reader's jump between headings lands on it and
 * not on the caption.
 */
function Heading({ caption, title, color }: { caption: string | null; title: string | null; color: string }) {
  return (
    <View style={styles.heading}>
      <Text style={styles.caption}>{caption}</Text>
      <Text role="heading" style={[styles.title, { color }]}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The marks stand beside the text in a row, the opening one at the top and the closing one at the
 * bottom through `alignSelf`. The text may shrink, so a long quotation wraps between them instead
 * of pushing the closing mark out.
 */
function Quotation({ text, color }: { text: string | null | undefined; color: string }) {
  return (
    <View style={styles.quotation}>
      <MaterialCommunityIcons name="format-quote-open" size={18} color={color} />
      <Text style={styles.quoted}>{text}</Text>
      <MaterialCommunityIcons name="format-quote-close" size={18} color={color} style={styles.closingQuote} />
    </View>
  );
}

// The bundled faces have no italics, so the slanted texts are set in the system's.
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: "center",
    gap: 14,
    marginHorizontal: 24,
    padding: 22,
    borderRadius: 24,
    overflow: "hidden",
    backgroundColor: colors.white,
  },
  hanging: { paddingTop: 0, gap: 20 },
  centred: { justifyContent: "center", gap: 20 },
  shield: { width: 190, height: 260, alignItems: "center", paddingTop: 22 },
  emblem: { width: 146, height: 146 },
  shortName: { fontFamily: fonts.display, fontSize: 32 },
  member: { alignItems: "center", gap: 8 },
  badge: { minWidth: 120, minHeight: 34, justifyContent: "center", paddingHorizontal: 18, borderRadius: 17 },
  badgeText: { fontFamily: fonts.display, fontSize: 22, textAlign: "center" },
  bust: { width: 160, height: 160 },
  dates: { fontFamily: fonts.medium, fontSize: 12, color: colors.grey },
  heading: { alignItems: "center", gap: 4 },
  caption: { fontFamily: fonts.medium, fontSize: 11, letterSpacing: 1, textTransform: "uppercase", color: colors.grey },
  spaced: { letterSpacing: 3 },
  title: { fontSize: 25, fontWeight: "700", fontStyle: "italic", textAlign: "center" },
  motto: { fontSize: 30, lineHeight: 38 },
  quotation: { flexDirection: "row", gap: 6 },
  quoted: { flexShrink: 1, fontFamily: fonts.light, fontSize: 15, lineHeight: 22, textAlign: "center", color: "#333" },
  closingQuote: { alignSelf: "flex-end" },
  signing: { alignSelf: "flex-end", alignItems: "center", marginTop: "auto" },
  signature: { width: 120, height: 48 },
  signer: { fontSize: 12, fontStyle: "italic", color: colors.grey },
  bigQuote: { position: "absolute", top: 8, left: 10 },
  divider: { width: 40, height: 3, borderRadius: 2 },
  close: { position: "absolute", top: 16, right: 16 },
});
