export { QxLayout as default } from "@/features/content/QxLayout";
