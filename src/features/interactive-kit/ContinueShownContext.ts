import { createContext } from "react";
import { ignore } from "@/lib/errors";

/** Tells a chapter's page that its Continue bar has come up. */
export const ContinueShownContext = createContext<() => void>(ignore);
