import { View } from "react-native";
import { FeedbackStep } from "../evaluation/FeedbackStep";
import { patientStyles } from "../look";
import { useTalyxPatient } from "../state/TalyxPatientContext";
import { CaseHeader } from "./CaseHeader";
import { CaseTabBar } from "./CaseTabBar";
import { ChatTab } from "./ChatTab";
import { DiagnosisTab } from "./DiagnosisTab";
import { ExamsTab } from "./ExamsTab";

const TAB_CONTENTS = { chat: ChatTab, exams: ExamsTab, diagnosis: DiagnosisTab };

export function ActiveCase() {
  const { currentCase, chatHistory, resetPatient, step, setStep, feedback, revealedExams } = useTalyxPatient();
  if (step === "feedback" && feedback) return <FeedbackStep feedback={feedback} />;
  if (!currentCase) return null;

  const activeTab = step === "exams" || step === "diagnosis" ? step : "chat";
  const Content = TAB_CONTENTS[activeTab];
  return (
    <View style={patientStyles.fill}>
      {/* Each question closes the details: on a small phone they would leave the reply no room. */}
      <CaseHeader key={chatHistory.length} currentCase={currentCase} resetPatient={resetPatient} />
      <CaseTabBar activeTab={activeTab} onTabChange={setStep} revealedCount={revealedExams.length} />
      <Content />
    </View>
  );
}
