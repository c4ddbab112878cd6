export interface SampleAccount {
  email: string;
  password: string;
  /** The identity attributes `name`, `family_name` and `birthdate`. */
  name: string;
  familyName: string;
  birthdate: string;
  state: "confirmed" | "unconfirmed" | "mustReset" | "passwordless";
}

export function sampleAccount(
  mailbox: string,
  name: string,
  familyName: string,
  birthdate: string,
  state: SampleAccount["state"] = "confirmed",
): SampleAccount {
  return { email: `${mailbox}@ozmi.example`, password: "Ozmi2026!", name, familyName, birthdate, state };
}

/** Plain data without imports, so that journeys can read it without loading the local cloud. */
export const accounts = {
  /** Photo, house, interests, medals, progress, likes and playlists. */
  complete: sampleAccount("mariana", "Mariana", "Robles Vega", "1993-04-18"),
  /** Another complete profile, male and without a house. */
  second: sampleAccount("diego", "Diego", "Santillán Mora", "1988-11-02"),
  /** Just signed up: every profile field is null. */
  incomplete: sampleAccount("nueva", "Valeria", "Cordero Luna", "2001-07-25"),
  /** The required profile fields hold the empty text. */
  blank: sampleAccount("enblanco", "Bruno", "Ledesma Ortiz", "1999-05-16"),
  /** A complete profile without any activity. */
  empty: sampleAccount("tomas", "Tomás", "Arriaga Peña", "1997-01-30"),
  /** Created before the privacy notice existed, and has not accepted it. */
  old: sampleAccount("ernesto", "Ernesto", "Galindo Ríos", "1969-09-12"),
  unconfirmed: sampleAccount("sinconfirmar", "Lucía", "Barragán Soto", "2000-03-08", "unconfirmed"),
  mustReset: sampleAccount("restablecer", "Héctor", "Valdivia Cano", "1984-06-21", "mustReset"),
  /** Has no password to sign in with or to reset; the one given here is always refused. */
  passwordless: sampleAccount("sinclave", "Inés", "Montalvo Cruz", "1991-12-05", "passwordless"),
  /** A study area of her own wording, and two interests. */
  otherArea: sampleAccount("paula", "Paula", "Escobedo Nava", "1990-08-14"),
  /** In the middle of one game, and certified in another. */
  player: sampleAccount("renata", "Renata", "Ibarra Solís", "1995-02-11"),
  /** Came through the partner whose games report to its own endpoint. */
  partner: sampleAccount("aliado", "Óscar", "Medina Trejo", "1986-10-03"),
  /** Has no name to put on a certificate. */
  nameless: sampleAccount("sinnombre", "", "", "1992-06-27"),
};

/** Complete profiles whose only activity is an application to the featured diploma, keyed by its status. */
export const applicants = {
  applied: sampleAccount("solicitante", "Rodrigo", "Nájera Solís", "1994-02-09"),
  documents: sampleAccount("documentos", "Fernanda", "Aldana Fuentes", "1992-10-27"),
  pending: sampleAccount("enrevision", "Julián", "Carrasco Vidal", "1995-06-03"),
};

/** Enrolled in the featured diploma with its class: half-way through the first module, with one graded assignment. */
export const student = sampleAccount("camila", "Camila", "Orozco Beltrán", "1993-09-21");
