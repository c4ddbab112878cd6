export { CategoriesLayout as default } from "@/features/feed/categories/CategoriesLayout";

/** A list that is opened from another tab gets the grid beneath it. */
export const unstable_settings = { anchor: "index" };
