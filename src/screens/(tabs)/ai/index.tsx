export { AITabIndex as default } from "@/features/ai/hub/AITabIndex";
