export { NotebookConversationsModal as default } from "@/features/ai/chat/history/NotebookConversationsModal";
