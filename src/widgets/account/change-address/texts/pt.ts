/*
 * Holds the widget's Portuguese texts in Brazilian wording, such as "Salvar" for saving and
 * "Sobrenome" for the family name; new texts should match it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Alterar endereço",
  "pw-ca-field-phoneNumber": "Telefone",
  "pw-ca-field-firstName": "Nome",
  "pw-ca-field-familyName": "Sobrenome",
  "pw-ca-field-address": "Endereço",
  "pw-ca-field-city": "Cidade",
  "pw-ca-field-state": "Estado",
  "pw-ca-field-zipCode": "Código postal",
  "pw-ca-field-countryId": "País",
  "pw-ca-save": "Salvar",
  "pw-ca-cancel": "Cancelar",
  "pw-ca-request-failed": "Não foi possível concluir a solicitação",
} satisfies TextTable;
