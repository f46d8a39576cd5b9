/*
 * Holds the widget's Spanish texts; the state field is labelled "state/province", and the family
 * name is in the plural, as two surnames are usual.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Cambiar dirección",
  "pw-ca-field-phoneNumber": "Teléfono",
  "pw-ca-field-firstName": "Nombre",
  "pw-ca-field-familyName": "Apellidos",
  "pw-ca-field-address": "Dirección",
  "pw-ca-field-city": "Ciudad",
  "pw-ca-field-state": "Estado/provincia",
  "pw-ca-field-zipCode": "Código postal",
  "pw-ca-field-countryId": "País",
  "pw-ca-save": "Guardar",
  "pw-ca-cancel": "Cancelar",
  "pw-ca-request-failed": "No se pudo completar la solicitud",
} satisfies TextTable;
