export type ChoiceResult = ReturnType<typeof gradeChoice>;

/** Right only when exactly the correct options are ticked. This is also what the chapter's record stores. */
export function gradeChoice(correct: readonly unknown[], chosen: readonly unknown[]) {
  const incorrectAnswers = chosen.filter((position) => !correct.includes(position));
  const missingCorrectAnswers = correct.filter((position) => !chosen.includes(position));
  return {
    selectedOptions: chosen,
    correctAnswers: chosen.filter((position) => correct.includes(position)),
    incorrectAnswers,
    missingCorrectAnswers,
    grade: incorrectAnswers.length + missingCorrectAnswers.length === 0 ? 100 : 0,
  };
}
