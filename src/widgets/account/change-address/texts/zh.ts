/*
 * Supplies the Chinese wording of the address form; `{0}` in the label format takes a field's
 * title, and `satisfies` checks the table while keeping its exact keys.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "修改地址",
  "pw-ca-field-label-format": "{0}：",
  "pw-ca-field-phoneNumber": "手机号码",
  "pw-ca-field-firstName": "名字",
  "pw-ca-field-familyName": "姓氏",
  "pw-ca-field-address": "地址",
  "pw-ca-field-city": "城市",
  "pw-ca-field-state": "省/州",
  "pw-ca-field-zipCode": "邮政编码",
  "pw-ca-field-countryId": "国家",
  "pw-ca-save": "保存",
  "pw-ca-cancel": "取消",
  "pw-ca-request-failed": "操作失败",
} satisfies TextTable;
