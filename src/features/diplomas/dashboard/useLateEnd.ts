import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import type { Program } from "@/backend/diplomas/programs";
import { isProgramOver } from "../lesson/isProgramOver";
import { lessonOrder } from "../program/lessonOrder";
import { useMaster } from "../program/MasterContext";

/** Finishes the program of a user who has reached its last lesson, and had an earlier one left to do. */
export function useLateEnd(program: Program): void {
  const { classes, continueLearning, diplomadoViewedProduct, markDiplomadoFinished } = useMaster();
  const focused = useIsFocused();
  const atEnd = continueLearning !== null && continueLearning === lessonOrder(program.modules.items).at(-1);
  const isDue = focused && atEnd && !diplomadoViewedProduct.data?.finished;

  const finishIfOver = useEffectEvent(async () => {
    if (await isProgramOver(program, classes)) markDiplomadoFinished();
  });
  useEffect(() => {
    if (isDue) void finishIfOver();
  }, [isDue]);
}
