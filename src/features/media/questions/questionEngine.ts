import { attemptOf, updateUserResults } from "@/backend/progress/answers";
import {
  getNewestUserQuiz,
  getVideoCases,
  keepAnswers,
  newViewing,
  type UserQuiz,
} from "@/backend/progress/userQuizzes";
import { ignore } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { haptic } from "@/platform/haptics";
import {
  createUserResults,
  findQuestionIndexByAlertTime,
  findQuestionIndexByTime,
  getRandomAnswerIndex,
  type Question,
  REVIEW_SECONDS,
  rightIndexOf,
  timedQuestions,
} from "./questionRules";

/** How long a judged answer stays in view. */
export const VERDICT_MS = 3000;

type Answer = {
  /** Given now, or stored by an earlier viewing. */
  answered: boolean;
  rightAnswer: boolean;
  selectedIndex: number | null;
  rigthAnswerIndex: number | null;
};

export type QuestionState = Answer & {
  questions: Question[];
  loadingQuestions: boolean;
  userQuiz: UserQuiz | null;
  /** The question last opened. It stays set while its sheet slides away. */
  currentQuestion: Question | null;
  currentQuestionIndex: number;
  /** The question sheet is shown. */
  bottomRightSidebar: boolean;
  secondsLeft: number;
  /** Seconds until the announced question, or null when none is announced. */
  currentAlertTime: number | null;
  streak: number;
  activeQuestions: boolean;
  /** The player is asking whether to restart, and no question may open over that. */
  asksToResume: boolean;
};

const UNANSWERED: Answer = { answered: false, rightAnswer: false, selectedIndex: null, rigthAnswerIndex: null };

const NO_QUIZ = {
  ...UNANSWERED,
  questions: [],
  loadingQuestions: true,
  userQuiz: null,
  currentQuestion: null,
  currentQuestionIndex: 0,
  bottomRightSidebar: false,
  secondsLeft: 0,
  currentAlertTime: null,
};

/** What belongs to one quiz, and so is dropped when the player moves on. */
const createViewing = (quizId: string | null | undefined) => ({
  quizId,
  questions: [] as Question[],
  record: null as UserQuiz | null,
  /** The video was started afresh, so the answers stored earlier are another viewing's. */
  restarted: false,
  viewed: new Set<string>(),
});

type Viewing = ReturnType<typeof createViewing>;

function checkUserResults(question: Question, { record }: Viewing): Answer {
  const attempt = attemptOf(record?.results, question.id);
  if (!attempt) return UNANSWERED;
  const rigthAnswerIndex = rightIndexOf(question);
  const selectedIndex = attempt.correct ? rigthAnswerIndex : getRandomAnswerIndex(question, Math.random());
  return { answered: true, rightAnswer: attempt.correct, selectedIndex, rigthAnswerIndex };
}

type Player = { togglePlay: (playing: boolean) => void; toCenter: () => void };

/** Asks a video's timed questions and keeps the answers. Failed reads and writes are silent. */
export function createQuestionEngine({ togglePlay, toCenter }: Player) {
  const { get, merge, subscribe } = createStore<QuestionState>({
    ...NO_QUIZ,
    streak: 0,
    activeQuestions: true,
    asksToResume: false,
  });
  let viewing = createViewing(null);
  /** The timers of the open question. */
  let opening: { countdown: ReturnType<typeof setInterval>; closing?: ReturnType<typeof setTimeout> } | null = null;

  function stopTimers() {
    clearInterval(opening?.countdown);
    clearTimeout(opening?.closing);
    opening = null;
  }

  function hold(own: Viewing, changes: Partial<Viewing>) {
    Object.assign(own, changes);
    if (own === viewing) merge({ questions: own.questions, userQuiz: own.record });
  }

  /** Answers given before the stored ones have been read are among them by then. */
  async function readQuiz(own: Viewing, quizId: string) {
    hold(own, { questions: timedQuestions(await getVideoCases(quizId)) });
    const record = await getNewestUserQuiz(quizId);
    if (record && !own.restarted) hold(own, { record });
  }

  /** Starts on a quiz. The returned function lets go of it; the streak and the switch carry over to the next. */
  function getProductQuiz(quizId: string | null | undefined): () => void {
    const own = createViewing(quizId);
    viewing = own;
    merge(NO_QUIZ);
    void Promise.resolve(quizId && readQuiz(own, quizId))
      .catch(ignore)
      .then(() => own === viewing && merge({ loadingQuestions: false }));
    return () => {
      stopTimers();
      viewing = createViewing(null);
    };
  }

  function handleUserResultsInDB(own: Viewing, record: UserQuiz) {
    hold(own, { record });
    if (own.quizId) keepAnswers(own.quizId, record, own.restarted ? "new" : "newest").catch(ignore);
  }

  function closeQuestion() {
    stopTimers();
    merge({ ...UNANSWERED, bottomRightSidebar: false });
    togglePlay(true);
  }

  function showQuestion(question: Question, currentQuestionIndex: number) {
    togglePlay(false);
    viewing.viewed.add(question.id);
    const answer = checkUserResults(question, viewing);
    const secondsLeft = answer.answered ? REVIEW_SECONDS : question.duration;
    merge({ ...answer, currentQuestion: question, currentQuestionIndex, bottomRightSidebar: true, secondsLeft });

    const expiry = Date.now() + secondsLeft * 1000;
    const countDown = () => {
      const left = Math.max(0, Math.round((expiry - Date.now()) / 1000));
      merge({ secondsLeft: left });
      if (left === 0) closeQuestion();
    };
    stopTimers();
    opening = { countdown: setInterval(countDown, 1000) };
  }

  /** Announces or opens the question that this position, in milliseconds, calls for. */
  function follow(currentTime: number, isScrolling: boolean) {
    const second = Math.trunc(currentTime / 1000);
    const { questions, activeQuestions, asksToResume } = get();
    const waiting = (index: number) => {
      const question = questions[index];
      return question && !isScrolling && !asksToResume && !opening && !viewing.viewed.has(question.id) && question;
    };

    const index = findQuestionIndexByTime(questions, second);
    const due = waiting(index);
    if (due) toCenter();
    if (due && activeQuestions) showQuestion(due, index);

    const next = activeQuestions && waiting(findQuestionIndexByAlertTime(questions, second));
    const currentAlertTime = next ? next.time - second : null;
    if (currentAlertTime !== get().currentAlertTime) merge({ currentAlertTime });
  }

  function checkAnswer(selectedIndex: number): void {
    const { currentQuestion: question, answered, streak } = get();
    if (!opening || !question || answered) return;
    const rightAnswer = question.answers[selectedIndex] === question.rightAnswer;
    haptic(rightAnswer ? "success" : "error");
    merge({
      answered: true,
      rightAnswer,
      selectedIndex,
      rigthAnswerIndex: rightIndexOf(question),
      streak: rightAnswer ? streak + 1 : 0,
    });
    const record = viewing.record ?? newViewing(createUserResults(viewing.questions));
    const answer = { caseId: question.id, correct: rightAnswer, attempts: 1 };
    handleUserResultsInDB(viewing, { ...record, results: updateUserResults(record.results, [answer]) });
    opening.closing = setTimeout(closeQuestion, VERDICT_MS);
  }

  /** Lets every question be answered again. */
  function createNewUserQuiz(): void {
    viewing.viewed.clear();
    viewing.restarted = true;
    handleUserResultsInDB(viewing, newViewing(createUserResults(viewing.questions)));
  }

  return {
    get,
    subscribe,
    getProductQuiz,
    follow,
    checkAnswer,
    createNewUserQuiz,
    setActiveQuestions: (activeQuestions: boolean) => merge({ activeQuestions, currentAlertTime: null }),
    setAsksToResume: (asksToResume: boolean) => merge({ asksToResume }),
  };
}
