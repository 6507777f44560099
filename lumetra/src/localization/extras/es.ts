import type english from './en';

export default {
  control_back: "Atrás",
  control_close: "Cerrar",
  control_expand: "Ampliar",
  control_hidePassword: "Ocultar contraseña",
  control_loading: "Cargando",
  control_progress: "Progreso",
  control_settings: "Configuración",
  control_showPassword: "Mostrar contraseña",
  field_emailInvalid: "Este correo electrónico no es válido.",
  field_passwordTooShort: "Esta contraseña es demasiado corta.",
  story_loadFailed: "No se pudieron cargar las historias.",
  story_nextPage: "Página siguiente",
  story_previousPage: "Página anterior",
  story_retry: "Reintentar",
} satisfies typeof english;
