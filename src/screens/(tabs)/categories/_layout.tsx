export { CategoriesLayout as default } from "@/features/feed/categories/CategoriesLayout";
