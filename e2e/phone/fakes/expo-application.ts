export const nativeApplicationVersion = '1.0.0';
export const applicationId = 'app.orlenta.habits';
export const nativeBuildVersion = '7';
