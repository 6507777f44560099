export default {
  control_back: "Back",
  control_close: "Close",
  control_expand: "Expand",
  control_hidePassword: "Hide password",
  control_loading: "Loading",
  control_progress: "Progress",
  control_settings: "Settings",
  control_showPassword: "Show password",
  story_loadFailed: "The stories could not be loaded.",
  story_nextPage: "Next page",
  story_previousPage: "Previous page",
  story_retry: "Try again",
};
