/*
 * Holds the picked files and sends them in two stages: storing the files, then moving the
 * application to "pending" with their references. A failure in either stage ends in one alert and
 * leaves the list as it was, so the user can send again.
 */
import { useState } from "react";
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { useSingleRun } from "@/ui/useSingleRun";
import { useMaster } from "../program/MasterContext";
import type { StatusChange } from "../program/masterStore";
import { MAX_FILES, storeUploads, type Upload } from "./uploads";

function reportFailure(error: unknown) {
  warn("Error submitting uploads:", { error });
  showAlert("Upload Error", "There was a problem uploading your files. Please try again.");
}

/** The list of an applicant's documents, and the send that takes the application on to their review. */
export function useUploads() {
  const { handleViewedProductChange } = useMaster();
  const [uploads, setUploads] = useState<Upload[]>([]);
  const [progress, setProgress] = useState(0);
  /** "overtaken" when the office has decided without them. */
  const [outcome, setOutcome] = useState<StatusChange>();

  async function add(pick: () => Promise<Upload | null>) {
    const upload = await pick();
    // Appends to the latest list and cuts it at MAX_FILES, so a sixth file is dropped.
    if (upload) setUploads((held) => [...held, upload].slice(0, MAX_FILES));
  }

  async function send() {
    setProgress(0);
    const files = await storeUploads(uploads, setProgress);
    // Storing two files reports 0 and 50, and five files end on 80, so 90 marks the wait for the
    // status change.
    setProgress(90);
    const change = await handleViewedProductChange("pending", { files });
    // "overtaken" is no failure: it goes on to become the outcome.
    if (change === "failed") throw new Error("The status was not stored");
    setProgress(100);
    setOutcome(change);
  }
  const submit = useSingleRun(() => send().catch(reportFailure));

  return {
    uploads,
    progress,
    outcome,
    sending: submit.busy,
    add,
    removeUpload: (position: number) => setUploads((held) => held.filter((_, index) => index !== position)),
    handleSubmit: submit.run,
  };
}
