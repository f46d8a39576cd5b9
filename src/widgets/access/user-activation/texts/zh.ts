/*
 * Holds the Chinese wording of the account activation form, in which the wait stands before the
 * action.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * With 30 as the wait, "{0}后" gives "30后", and the reversed template "{1}{0}" makes "30后重新发送" of
 * it. The label format turns "验证码" into "验证码：".
 */
export default {
  "pw-user-act-title": "激活账户",
  "pw-user-act-email-description":
    "我们已向您发送邮件。请点击邮件中的链接激活账户。\n\n没有收到？请查看垃圾邮件文件夹，或重新发送邮件。",
  "pw-user-act-phone-description": "我们将向您的手机发送验证码。请在此输入验证码以激活账户。",
  "pw-user-act-field-label-format": "{0}：",
  "pw-user-act-field-phoneCode": "验证码",
  "pw-user-act-send": "发送验证码",
  "pw-user-act-resend-code": "重新发送",
  "pw-user-act-resend-wait-time": "{0}后",
  "pw-user-act-resend-button-wait-template": "{1}{0}",
  "pw-user-act-resend-email": "重新发送",
  "pw-user-act-cancel-request": "返回",
  "pw-user-act-close": "关闭",
  "pw-user-act-confirm": "确认",
  "pw-user-act-send-email-success": "邮件已重新发送。",
  "pw-user-act-request-failed": "请求失败，请重试。",
  "pw-user-act-answer-lost": "未收到服务器的响应，但您的账户可能已经激活。请尝试登录。",
} satisfies TextTable;
