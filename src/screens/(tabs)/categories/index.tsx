export { CategoriesScreen as default } from "@/features/feed/categories/CategoriesScreen";
