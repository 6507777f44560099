/** What the user answers to the permission dialogs, and the picture that is then chosen. */
export const picker = { isAllowed: true, photo: { uri: '', width: 4000, height: 3000 } };

const ask = async () => ({ granted: picker.isAllowed });
const pick = async () => ({ canceled: false, assets: [picker.photo] });

export const CameraType = { front: 'front' };
export const requestCameraPermissionsAsync = ask;
export const requestMediaLibraryPermissionsAsync = ask;
export const launchCameraAsync = pick;
export const launchImageLibraryAsync = pick;
