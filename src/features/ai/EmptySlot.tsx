import type { ComponentProps } from "react";
import { useStore } from "@/lib/store";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { EmptyNotice } from "./EmptyNotice";
import { aiColors } from "./look";
import { useNotebooks } from "./notebooks/NotebookContext";
import type { Notebook } from "./notebooks/notebook";
import type { AnySlot } from "./notebooks/slot";

type Props = ComponentProps<typeof EmptyNotice> & { kind: { of: (notebook: Notebook) => AnySlot } };

/** Stands in for a list of the open notebook that shows nothing, which may be because it has not been read. */
export function EmptySlot({ kind, ...notice }: Props) {
  const { notebook } = useNotebooks();
  const slot = notebook ? kind.of(notebook) : undefined;
  const reading = useStore(slot?.reading, "ended");
  if (reading === "running") return <LoadingComponent size="large" color={aiColors.accent} />;
  if (reading === "ended") return <EmptyNotice {...notice} />;
  return <LoadFailure inList message="No pudimos cargar este contenido." onRetry={slot?.open} />;
}
