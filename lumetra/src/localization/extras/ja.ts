import type english from './en';

export default {
  control_back: "戻る",
  control_close: "閉じる",
  control_hidePassword: "パスワードを非表示",
  control_loading: "読み込み中",
  control_showPassword: "パスワードを表示",
} satisfies typeof english;
