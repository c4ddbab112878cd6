export { AILayout as default } from "@/features/ai/hub/AILayout";
