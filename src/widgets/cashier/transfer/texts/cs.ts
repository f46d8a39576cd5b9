/*
 * Holds the Czech wording of the page where a player sends money to another one.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Here the amounts come before their periods, as in "{0} za den". A mark that is left out would
 * leave its limit untold.
 */
export default {
  "pw-transfer-header": "Poslat peníze hráči",
  "pw-cashier-transfer-text": "Zkontrolujte přezdívku: převod nelze vrátit.",
  "pw-transfer-nick": "Přezdívka hráče",
  "pw-transfer-money-type": "Měna",
  "pw-transfer-amount": "Částka",
  "pw-transfer-notes": "Poznámka",
  "pw-transfer-min-amount": "Minimum: {0}",
  "pw-transfer-autoLimits": "Limity: {0} za den, {1} za týden, {2} za měsíc",
  "pw-transfer-max-amount": "Ještě můžete poslat: {0}",
  "pw-transfer-processing-fee": "Poplatek: {0}",
  "pw-transfer-no-fee": "žádný",
  "pw-transfer-button": "Poslat",
  "pw-transfer-not-allowed": "Žádnou z vašich měn nelze posílat jiným hráčům.",
  "pw-transfer-success": "Peníze byly odeslány.",
} satisfies TextTable;
