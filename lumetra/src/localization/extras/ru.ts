import type english from './en';

export default {
  control_back: "Назад",
  control_close: "Закрыть",
  control_expand: "Развернуть",
  control_hidePassword: "Скрыть пароль",
  control_loading: "Загрузка",
  control_progress: "Прогресс",
  control_settings: "Настройки",
  control_showPassword: "Показать пароль",
  field_emailInvalid: "Неверный адрес электронной почты.",
  field_passwordTooShort: "Пароль слишком короткий.",
  story_loadFailed: "Не удалось загрузить истории.",
  story_nextPage: "Следующая страница",
  story_previousPage: "Предыдущая страница",
  story_retry: "Повторить",
} satisfies typeof english;
