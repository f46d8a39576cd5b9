/*
 * Holds the widget's Japanese texts, with a label format of its own that puts a full-width colon
 * after the label: "国" gives "国：".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "住所の変更",
  "pw-ca-field-label-format": "{0}：",
  "pw-ca-field-phoneNumber": "電話番号",
  "pw-ca-field-firstName": "名",
  "pw-ca-field-familyName": "姓",
  "pw-ca-field-address": "住所",
  "pw-ca-field-city": "市区町村",
  "pw-ca-field-state": "都道府県",
  "pw-ca-field-zipCode": "郵便番号",
  "pw-ca-field-countryId": "国",
  "pw-ca-save": "保存",
  "pw-ca-cancel": "キャンセル",
  "pw-ca-request-failed": "処理を完了できませんでした",
} satisfies TextTable;
