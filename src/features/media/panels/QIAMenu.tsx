/*
 * Draws the help card of the interactive player: a scrolling text in sections, each with an icon
 * or a control beside it. The text is fixed apart from the support address, which comes from the
 * settings. The one live part is the switch that turns the questions on and off; it reads and
 * writes the player's context, so the menu has to render under a `VideoProvider`. Small local
 * components give the sections, icons and tips a common look.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { ComponentProps, ReactNode } from "react";
import { ScrollView, StyleSheet, Switch, Text, View } from "react-native";
import { settings } from "@/backend/settings/settings";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { useVideoContext } from "../interactiveVideo/VideoContext";

/**
 * Taken from the icon component's own props, so a misspelt icon name fails the type check.
 */
type IconName = ComponentProps<typeof Ionicons>["name"];

/** The player's help, with the switch for its questions. */
export function QIAMenu() {
  // The card clips its content, which keeps the scrolling text inside the rounded corners. Blank
  // lines within a text are written as "\n\n" because JSX folds the line breaks of the source into
  // spaces.
  return (
    <View style={styles.card}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={[styles.subtitle, styles.title]}>
          Menú:
        </Text>
        <Text style={styles.text}>
          Te damos la bienvenida a nuestra interfaz de aprendizaje interactivo, aquí podras encontrar información para
          aprovechar al máximo todas las funcionalidades que preparamos para ti.
        </Text>

        <Section aside={<QuestionSwitch />} subtitle="¿Deseas activar o desactivar las preguntas de opción multiple?">
          <Text style={styles.text}>
            Como podrás darte cuenta, nuestro equipo médico ha preparado una serie de preguntas para probar tus
            conocimientos.{"\n\n"}Contesta la respuesta correcta, acumula una racha de aciertos y obtén información
            extra sobre el contenido en cuestión.
          </Text>
        </Section>

        <Section aside={<Circled icon="flash-outline" />} subtitle="Flashcards">
          <Text style={styles.text}>
            Las flashcards son un método de estudio bastante útil en la medicina. Con esta funcionalidad podrás
            complementar el contenido audiovisual.
          </Text>
          <Tip icon="sync-outline">
            Recuerda que puedes voltear la flashcard al presionarla, y ver el contenido posterior o viceversa.
          </Tip>
          <Tip icon="search-outline">Haz zoom a la imagen presentada y podrás verla con más detalle.</Tip>
          <Tip icon="bookmark-outline">Guardar la información de tus flashcards en "Tus Notas".</Tip>
          <Tip icon="print-outline">Imprime la flashcard dando click a este botón.</Tip>
        </Section>

        <Section aside={<Circled icon="pencil" />} subtitle="Notas">
          <Text style={styles.text}>
            Con esta funcionalidad podrás anotar aquella información que te parezca relevante para tu aprendizaje.
            Utilizamos el método Cornell para tomar apuntes y así estructurar mejor tus ideas.
          </Text>
          <Tip icon="print-outline">
            Recuerda que puedes imprimir tus notas desde Ozmi, y que al hacerlo, este se acomodarán de acuerdo al método
            Cornell.
          </Tip>
        </Section>

        <Section aside={<Circled icon="book-outline" />} subtitle="Temario & Recomendaciones">
          <Text style={styles.text}>
            En esta sección podrás consultar las lecciones de tu curso y navegar entre cada una de ellas. También,
            cuando estés en un procedimiento quirúrgico, Ozmi te sugerirá contenido que podría interesarte.
          </Text>
        </Section>

        <Text style={styles.subtitle}>Comenta, comparte y dale like:</Text>
        <Text style={styles.text}>
          Utiliza el botón de like ❤️ para mostrarle a los médicos que generaron el contenido que te gustó su aportación.
          {"\n\n"}Comenta <Glyph icon="chatbubble-outline" /> y comparte <Glyph icon="share-outline" /> para generar una
          comunidad de conocimientos en donde todos podamos contribuir en la elaboración de mejores contenidos.
        </Text>
        <Text style={[styles.text, styles.closing]}>
          Si tienes algun comentario o sugerencia sobre esta interfaz, no dudes en escribirnos a:{" "}
          {settings.supportEmail}
          {"\n\n"}Atentamente: El equipo de Ozmi ❤️
        </Text>
      </ScrollView>
    </View>
  );
}

function QuestionSwitch() {
  // The switch keeps no state: a change goes to `setActiveQuestions`, and the new value returns
  // through the context. Reading the context here rather than in `QIAMenu` means that a change in
  // the player's questions or panels redraws this switch and not the whole text.
  const { activeQuestions, setActiveQuestions } = useVideoContext();
  return (
    <Switch
      aria-label="Preguntas de opción múltiple"
      value={activeQuestions}
      onValueChange={setActiveQuestions}
      trackColor={{ false: "#767577", true: "#03ffd1" }}
      ios_backgroundColor="#767577"
      thumbColor={colors.white}
      style={styles.switch}
    />
  );
}

/**
 * The aside takes a fifth of the width and the column the rest, so the subtitles line up from
 * section to section whatever stands beside them.
 */
function Section({ aside, subtitle, children }: { aside: ReactNode; subtitle: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <View style={styles.aside}>{aside}</View>
      <View style={styles.column}>
        <Text style={styles.subtitle}>{subtitle}</Text>
        {children}
      </View>
    </View>
  );
}

/**
 * Hidden from screen readers, since the words around it carry the meaning. The icon renders as
 * text, so it can also stand in the middle of a sentence, as it does in the paragraph on comments
 * and sharing.
 */
const Glyph = ({ icon }: { icon: IconName }) => <Ionicons name={icon} size={13} color={colors.black} aria-hidden />;

/**
 * Used as the aside of a section, where it repeats the icon that the rail shows for the same
 * feature.
 */
function Circled({ icon }: { icon: IconName }) {
  return (
    <View style={styles.circle}>
      <Glyph icon={icon} />
    </View>
  );
}

/**
 * Takes a plain string, which becomes a single text. That text fills the space left by the icon,
 * so a long tip wraps beside it instead of running past the edge of the card.
 */
function Tip({ icon, children }: { icon: IconName; children: string }) {
  return (
    <View style={styles.tip}>
      <Glyph icon={icon} />
      <Text style={[styles.text, styles.tipText]}>{children}</Text>
    </View>
  );
}

/**
 * The switch is made smaller with a transform, which changes how it is drawn but not the room it
 * takes in the layout. The circle's radius of 13 is half its side of 26, so the two must change
 * together.
 */
const styles = StyleSheet.create({
  card: { flex: 1, overflow: "hidden", borderRadius: 20, backgroundColor: colors.white },
  content: { gap: 12, padding: 14 },
  subtitle: { fontFamily: fonts.bold, fontSize: 12, lineHeight: 16, color: colors.black },
  title: { fontSize: 16, lineHeight: 20 },
  text: { fontFamily: fonts.light, fontSize: 11, lineHeight: 15, color: colors.black },
  closing: { textAlign: "center" },
  section: { flexDirection: "row", paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: colors.mist },
  aside: { width: "20%", alignItems: "center", paddingRight: 6 },
  column: { flex: 1, gap: 6 },
  switch: { transform: [{ scale: 0.6 }] },
  circle: { width: 26, height: 26, alignItems: "center", justifyContent: "center", borderWidth: 1, borderRadius: 13 },
  tip: { flexDirection: "row", gap: 6 },
  tipText: { flex: 1 },
});
