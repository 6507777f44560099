/** The app in React Native's app registry. The name under the launcher icon is in `app.json`. */
export const AppManifest = { name: 'Tessary', displayName: 'Tessary' } as const;
