export { CategoriesLayout as default } from "@/features/feed/categories/CategoriesLayout";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";

/** A list that a link starts the app with gets the grid beneath it. */
export const unstable_settings = { anchor: "index" };
