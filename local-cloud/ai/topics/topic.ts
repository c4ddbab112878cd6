export type Option = [answer: string, explanation: string];

/** One illness, with everything that the AI stand-in can say about it. */
export interface Topic {
  id: string;
  name: string;
  specialty: string;
  /** Beginnings of the words that bring it up. Here and below they are plain and separated by blanks. */
  stems: string;
  facts: { definition: string; presentation: string; diagnosis: string; treatment: string; warning: string };
  figures: [value: string, meaning: string][];
  /** The first option is the right one. */
  challenge: { case: string; question: string; options: [Option, Option, Option, Option] };
  simulation: {
    patient: {
      name: string;
      age: number;
      sex: "Femenino" | "Masculino";
      occupation: string;
      background: string;
      chiefComplaint: string;
    };
    personality: string;
    /** What the patient answers, by what is asked about. */
    replies: Record<Subject, string>;
    /** The first two are those that a good work-up cannot leave out. */
    exams: [name: string, category: string, result: string][];
    /** Ways to name the diagnosis, abbreviations included. An answer has to hold every word of one. */
    diagnosisNames: string[];
    differentials: string[];
    keyFindings: string[];
  };
}

export type Subject = "onset" | "symptom" | "associated" | "history" | "medication" | "habits";
