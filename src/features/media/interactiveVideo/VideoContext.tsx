import { createContext, type ReactNode, use, useEffect, useEffectEvent, useState } from "react";
import { useStore } from "@/lib/store";
import { createQuestionEngine, type QuestionState } from "../questions/questionEngine";
import { type SidePanels, useSidePanels } from "./useSidePanels";
import type { VideoControls } from "./useVideoPlayer";

type Engine = ReturnType<typeof createQuestionEngine>;

type Interactive = QuestionState &
  SidePanels &
  Pick<Engine, "checkAnswer" | "createNewUserQuiz" | "setActiveQuestions" | "setAsksToResume"> & {
    /** Nothing else has the user's attention, so the rails, the summary and the next lesson may show. */
    showButtons: boolean;
  };

const VideoContext = createContext<Interactive | null>(null);

export function useVideoContext(): Interactive {
  const context = use(VideoContext);
  if (!context) throw new Error("useVideoContext needs a VideoProvider above it");
  return context;
}

type Props = Pick<VideoControls, "playerState" | "togglePlay"> & { quizId?: string | null; children: ReactNode };

/** The questions and the side panels of one interactive player. The position is not in it: a tick redraws no reader. */
export function VideoProvider({ playerState, togglePlay, quizId, children }: Props) {
  const panels = useSidePanels();
  const [engine] = useState(() => createQuestionEngine({ togglePlay, toCenter: panels.toCenter }));
  const state = useStore(engine);

  useEffect(() => engine.getProductQuiz(quizId), [engine, quizId]);

  const { currentTime, loading, isScrolling } = playerState;
  const follow = useEffectEvent((position: number) => engine.follow(position, isScrolling));
  useEffect(() => {
    // Until the video has resumed, its position reads 0 wherever it is going to start.
    if (!loading && state.questions.length > 0) follow(currentTime);
  }, [currentTime, loading, state.questions]);

  const { checkAnswer, createNewUserQuiz, setActiveQuestions, setAsksToResume } = engine;
  const showButtons = !panels.containerOpen && !state.bottomRightSidebar && !state.asksToResume;
  return (
    <VideoContext
      value={{ ...state, ...panels, showButtons, checkAnswer, createNewUserQuiz, setActiveQuestions, setAsksToResume }}
    >
      {children}
    </VideoContext>
  );
}
