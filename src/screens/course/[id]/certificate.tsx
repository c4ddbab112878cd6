export { CertificateModularView as default } from "@/features/courses/certificate/CertificateModularView";
