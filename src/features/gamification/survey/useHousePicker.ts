/*
 * Drives the survey from the first question to the assigned house. Each answer is recorded before
 * nextQuestion moves on, and after the last one nextQuestion starts reveal, which turns the
 * answers into a house. Both reveal and skip end in settle, which updates the profile and sets the
 * result that the screen waits for.
 */
import { useEffect, useRef, useState } from "react";
import { listHousesData } from "@/backend/user/houses";
import type { House } from "@/backend/user/profileRecords";
import { showAlert } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { useProfileChange } from "@/session/useProfileChange";
import { useSingleRun } from "@/ui/useSingleRun";
import { assignHouse, giveRandomHouse } from "../house/houseAssignment";
import { encuestaCasas, winningHouse } from "./encuestaCasas";

export function useHousePicker() {
  const { email } = useUser();
  const changeProfile = useProfileChange();
  /** Null until the survey starts. */
  const [question, setQuestion] = useState<number | null>(null);
  const [result, setResult] = useState<House | null>(null);
  // Holds the promise, not the list: the request starts on mount and can finish while the user is
  // still answering.
  const houses = useRef<ReturnType<typeof listHousesData>>(null);
  /** One house for each question, so that answering the last one again replaces its answer. */
  const chosen = useRef<string[]>([]);

  useEffect(() => {
    houses.current = listHousesData();
  }, []);

  // Without a house neither the profile nor the result changes, so the user stays where they were
  // and can try again.
  function settle(house: House | null) {
    if (!house) return showAlert("Error al cargar los datos");
    changeProfile(() => ({ house }));
    setResult(house);
  }

  const reveal = useSingleRun(async () => {
    const name = winningHouse(chosen.current);
    // If the early request gave no list, it is made once more here before the winner is looked up
    // by name.
    const list = (await houses.current) ?? (await listHousesData());
    settle(await assignHouse(email, list?.find((house) => house.name === name)?.id));
  });
  const skip = useSingleRun(async () => settle(await giveRandomHouse(email)));

  return {
    question,
    result,
    revealing: reveal.busy,
    skipping: skip.busy,
    skip: skip.run,
    start: () => setQuestion(0),
    updateHouseCount: (house: string) => {
      chosen.current[question ?? 0] = house;
    },
    // With five questions, index 4 gives 5, which is past the end, so reveal runs. The question
    // stays at 4, which keeps the last one on screen for another try.
    nextQuestion: () => {
      const next = (question ?? 0) + 1;
      if (next < encuestaCasas.length) setQuestion(next);
      else reveal.run();
    },
  };
}
