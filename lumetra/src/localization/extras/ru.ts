import type english from './en';

export default {
  control_back: "Назад",
  control_close: "Закрыть",
  control_hidePassword: "Скрыть пароль",
  control_loading: "Загрузка",
  control_showPassword: "Показать пароль",
} satisfies typeof english;
