import type english from './en';

export default {
  control_back: "Voltar",
  control_close: "Fechar",
  control_hidePassword: "Ocultar senha",
  control_loading: "Carregando",
  control_showPassword: "Mostrar senha",
} satisfies typeof english;
