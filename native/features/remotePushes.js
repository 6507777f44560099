/**
 * Android has a push token only with the services file of a Firebase project.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env }) =>
  env.GOOGLE_SERVICES_FILE
    ? { android: { googleServicesFile: env.GOOGLE_SERVICES_FILE }, extra: { hasPushServices: true } }
    : undefined;
