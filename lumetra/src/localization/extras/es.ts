import type english from './en';

export default {
  control_back: "Atrás",
  control_close: "Cerrar",
  control_hidePassword: "Ocultar contraseña",
  control_loading: "Cargando",
  control_showPassword: "Mostrar contraseña",
} satisfies typeof english;
