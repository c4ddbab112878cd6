export { NotebookSwitcherModal as default } from "@/features/ai/selector/NotebookSwitcherModal";
