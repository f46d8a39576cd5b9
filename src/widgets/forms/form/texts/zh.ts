/*
 * Chinese texts for the form widget's buttons, hints and messages, as one table of keys.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The resend template swaps its slots, {1} before {0}, so slots must be filled by number, not by
 * position.
 */
export default {
  "w-form-confirm": "{0}（再次输入）",
  "w-form-password-confirm": "确认密码",
  "w-form-send": "提交",
  "w-form-close": "关闭",
  "w-form-resend-codes": "重新发送验证码",
  "w-form-resend-wait-time": "{0}后",
  "w-form-resend-button-wait-template": "{1}\n{0}",
  "w-form-upload": "选择",
  "w-form-empty-file": "未选择文件",
  "w-form-nothing-found": "未找到结果",
  "w-form-show-password": "显示密码",
  "w-form-read-agreement": "请先阅读完整协议。",
  "pw-reg-request-failed": "操作失败，请检查您填写的信息后重试。",
  "w-form-answer-lost": "未收到服务器的响应，但您的账户可能已经创建。重新注册前，请先尝试登录。",
} satisfies TextTable;
