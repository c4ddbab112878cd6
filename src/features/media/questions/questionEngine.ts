import {
  addUserQuiz,
  getNewestUserQuiz,
  getVideoCases,
  replaceUserQuizResults,
  type UserQuiz,
} from "@/backend/progress/userQuizzes";
import { ignore } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { createTurnsByKey } from "@/lib/turns";
import { haptic } from "@/platform/haptics";
import {
  attemptOf,
  createUserResults,
  findQuestionIndexByAlertTime,
  findQuestionIndexByTime,
  getRandomAnswerIndex,
  type Question,
  REVIEW_SECONDS,
  rightIndexOf,
  timedQuestions,
  updateUserResults,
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

/** By quiz, and shared by all players, so that one that is opened again reads after the last one's writes. */
const inTurn = createTurnsByKey();

/** What belongs to one quiz, and so still serves a write that ends after the player has moved on. */
function createViewing(quizId: string | null | undefined) {
  const held: { questions: Question[]; record: UserQuiz | null } = { questions: [], record: null };
  return {
    ...held,
    quizId,
    /** While this is false, a null `record` does not mean that there is none. */
    recordRead: false,
    /** Whether each answer that the record still lacks was right, by question. */
    unsent: new Map<string, boolean>(),
    viewed: new Set<string>(),
    restarts: 0,
  };
}

type Viewing = ReturnType<typeof createViewing>;

function checkUserResults(question: Question, { record, restarts }: Viewing): Answer {
  // While a new record is on its way, the one held is the last viewing's.
  const attempt = restarts === 0 && attemptOf(record?.results, question.id);
  if (!attempt) return UNANSWERED;
  const rigthAnswerIndex = rightIndexOf(question);
  const selectedIndex = attempt.correct ? rigthAnswerIndex : getRandomAnswerIndex(question, Math.random());
  return { answered: true, rightAnswer: attempt.correct, selectedIndex, rigthAnswerIndex };
}

/** A question keeps its first answer. After a failure the answers stay unsent. */
async function storeAnswers(own: Viewing, quizId: string): Promise<UserQuiz | null> {
  let record = own.recordRead ? own.record : await getNewestUserQuiz(quizId);
  const answers = [...own.unsent].filter(([caseId]) => !attemptOf(record?.results, caseId));
  if (answers.length > 0) {
    const results = answers.reduce(
      (before, [caseId, correct]) => updateUserResults(before, caseId, correct),
      record?.results ?? createUserResults(own.questions),
    );
    record = await (record ? replaceUserQuizResults(record.id, results) : addUserQuiz(quizId, results));
  }
  own.unsent.clear();
  return record;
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

  /** Reads and writes take turns, so that each starts from the record that the one before left. */
  async function work(own: Viewing, task: (quizId: string) => Promise<UserQuiz | null>) {
    const { quizId } = own;
    if (!quizId) return;
    await inTurn(quizId, async () => {
      own.record = await task(quizId);
      own.recordRead = true;
      if (own === viewing) merge({ userQuiz: own.record });
    }).catch(ignore);
  }

  /** Starts on a quiz. The returned function lets go of it; the streak and the switch carry over to the next. */
  function getProductQuiz(quizId: string | null | undefined): () => void {
    const own = createViewing(quizId);
    viewing = own;
    merge(NO_QUIZ);
    void work(own, async (id) => {
      own.questions = timedQuestions(await getVideoCases(id));
      if (own === viewing) merge({ questions: own.questions });
      return getNewestUserQuiz(id);
    }).then(() => own === viewing && merge({ loadingQuestions: false }));
    return () => {
      stopTimers();
      if (own.unsent.size > 0) void work(own, (id) => storeAnswers(own, id));
      viewing = createViewing(null);
    };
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

  function handleUserResultsInDB(own: Viewing, caseId: string, correct: boolean) {
    return work(own, (quizId) => {
      own.unsent.set(caseId, correct);
      return storeAnswers(own, quizId);
    });
  }

  async function checkAnswer(selectedIndex: number): Promise<void> {
    const { currentQuestion: question, answered, streak } = get();
    const own = opening;
    if (!own || !question || answered) return;
    const rightAnswer = question.answers[selectedIndex] === question.rightAnswer;
    haptic(rightAnswer ? "success" : "error");
    merge({
      answered: true,
      rightAnswer,
      selectedIndex,
      rigthAnswerIndex: rightIndexOf(question),
      streak: rightAnswer ? streak + 1 : 0,
    });
    await handleUserResultsInDB(viewing, question.id, rightAnswer);
    // The countdown may have closed this question meanwhile, and another may be open by now.
    if (own === opening) own.closing = setTimeout(closeQuestion, VERDICT_MS);
  }

  /** Lets every question be answered again. */
  async function createNewUserQuiz(): Promise<void> {
    const own = viewing;
    own.viewed.clear();
    own.restarts += 1;
    await work(own, (quizId) => {
      // Should the new record fail, the first answer makes it.
      Object.assign(own, { record: null, recordRead: true, unsent: new Map() });
      return addUserQuiz(quizId, createUserResults(own.questions));
    });
    own.restarts -= 1;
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
