/*
 * Offers the Chinese texts of the phone number form, with a label template that adds a full-width
 * colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * With 30 as the wait, "{0}后" gives "30后", and the reversed template sets it before the label.
 */
export default {
  "pw-change-phone-title": "修改手机号码",
  "pw-change-phone-old-number": "当前号码",
  "pw-change-phone-new-number": "新号码",
  "pw-change-phone-old-phone-code": "当前号码收到的验证码",
  "pw-change-phone-new-phone-code": "新号码收到的验证码",
  "pw-change-phone-country": "国家",
  "pw-change-phone-label-template": "{0}：",
  "pw-change-phone-resend-wait-time": "{0}后",
  "pw-change-phone-resend-button-wait-template": "{1}{0}",
  "pw-change-phone-request-failed": "操作失败",
  "pw-change-phone-send-codes": "发送验证码",
  "pw-change-phone-resend-codes": "重新发送",
  "pw-change-phone-confirm": "确认",
  "pw-change-phone-cancel-request": "返回",
  "pw-change-phone-cancel": "取消",
} satisfies TextTable;
