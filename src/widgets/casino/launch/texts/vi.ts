import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Trò chơi",
  "pw-casino-failed-load-scripts": "Không thể tải tập lệnh",
  "pw-casino-failed-create-session": "Không thể tạo phiên chơi",
  "pw-casino-failed-launch": "Không thể mở trò chơi",
} satisfies TextTable;
