import { useState } from "react";

/** Keeps at most one section open: `<AccordionSection {...section(id)}>`. All start closed. */
export function useAccordion() {
  const [openKey, setOpenKey] = useState<string | number | null>(null);
  return (key: string | number) => ({
    open: key === openKey,
    onToggle: () => setOpenKey((current) => (current === key ? null : key)),
  });
}
