/*
 * Holds the Armenian wording of the transfer page, with Armenian punctuation.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The sign before {0} is the Armenian "՝", which does the work of the colon in other tables. The
 * "։" that ends a sentence is a full stop, although it looks like a colon.
 */
export default {
  "pw-transfer-header": "Փող ուղարկել խաղացողին",
  "pw-cashier-transfer-text": "Ստուգեք մականունը՝ փոխանցումը հնարավոր չէ չեղարկել։",
  "pw-transfer-nick": "Խաղացողի մականունը",
  "pw-transfer-money-type": "Արժույթ",
  "pw-transfer-amount": "Գումար",
  "pw-transfer-notes": "Նշում",
  "pw-transfer-min-amount": "Նվազագույնը՝ {0}",
  "pw-transfer-autoLimits": "Սահմանաչափեր՝ օրական {0}, շաբաթական {1}, ամսական {2}",
  "pw-transfer-max-amount": "Դեռ կարող եք ուղարկել՝ {0}",
  "pw-transfer-processing-fee": "Միջնորդավճար՝ {0}",
  "pw-transfer-no-fee": "չկա",
  "pw-transfer-button": "Ուղարկել",
  "pw-transfer-not-allowed": "Ձեր արժույթներից ոչ մեկը հնարավոր չէ ուղարկել այլ խաղացողների։",
  "pw-transfer-success": "Փողն ուղարկված է։",
} satisfies TextTable;
