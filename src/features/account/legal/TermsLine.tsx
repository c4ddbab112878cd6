/*
 * Builds the sentence of consent around the caller's `action`, with links to the terms and the
 * privacy notice that share one `open` function.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { LegalLink } from "./LegalLink";
import { type LegalPage, openOnProductSite } from "./legalPages";

type Props = {
  /** What the user is about to do: "crear una cuenta". */
  action: string;
  ending?: string;
  open?: (page: LegalPage) => unknown;
  style?: StyleProp<TextStyle>;
};

/**
 * With the action "suscribirte" the line starts "Al suscribirte, aceptas los". A custom `ending`
 * must bring its own leading space, as the default does.
 */
export function TermsLine({ action, ending = " de Ozmi.", open = openOnProductSite, style }: Props) {
  return (
    <Text style={[textStyles.caption, styles.line, style]}>
      Al {action}, aceptas los{" "}
      <LegalLink page="terms" open={open}>
        términos y condiciones
      </LegalLink>{" "}
      y el{" "}
      <LegalLink page="privacy" open={open}>
        aviso de privacidad
      </LegalLink>
      {ending}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: 18, textAlign: "center" },
});
