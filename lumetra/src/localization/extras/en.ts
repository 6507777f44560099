export default {
  control_back: "Back",
  control_close: "Close",
  control_hidePassword: "Hide password",
  control_loading: "Loading",
  control_showPassword: "Show password",
};
