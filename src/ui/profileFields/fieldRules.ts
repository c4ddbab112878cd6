/**
 * The error text shared by form fields that were left empty.
 */
export const REQUIRED = "Campo requerido";
