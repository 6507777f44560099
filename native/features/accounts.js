const CAMERA_TEXT = {
  ar: 'يستخدم Orlenta الكاميرا لالتقاط صورة ملفك الشخصي.',
  de: 'Orlenta nutzt die Kamera für dein Profilbild.',
  en: 'Orlenta uses the camera to take your profile picture.',
  es: 'Orlenta usa la cámara para tomar tu foto de perfil.',
  fr: 'Orlenta utilise l’appareil photo pour ta photo de profil.',
  he: 'Orlenta משתמשת במצלמה כדי לצלם את תמונת הפרופיל שלך.',
  id: 'Orlenta memakai kamera untuk mengambil foto profilmu.',
  it: 'Orlenta usa la fotocamera per scattare la tua foto del profilo.',
  ja: 'プロフィール写真の撮影にカメラを使用します。',
  pt: 'O Orlenta usa a câmera para tirar sua foto de perfil.',
  ru: 'Orlenta использует камеру, чтобы сделать фото для профиля.',
  tr: 'Orlenta, profil fotoğrafını çekmek için kamerayı kullanır.',
};

const PHOTOS_TEXT = {
  ar: 'يفتح Orlenta صورك لتختار صورة ملفك الشخصي.',
  de: 'Orlenta öffnet deine Fotos, damit du ein Profilbild wählen kannst.',
  en: 'Orlenta opens your photos so that you can choose a profile picture.',
  es: 'Orlenta abre tus fotos para que elijas una foto de perfil.',
  fr: 'Orlenta ouvre tes photos pour que tu choisisses une photo de profil.',
  he: 'Orlenta פותחת את התמונות שלך לבחירת תמונת פרופיל.',
  id: 'Orlenta membuka fotomu agar kamu bisa memilih foto profil.',
  it: 'Orlenta apre le tue foto per farti scegliere una foto del profilo.',
  ja: 'プロフィール写真を選ぶために写真ライブラリを開きます。',
  pt: 'O Orlenta abre suas fotos para você escolher uma foto de perfil.',
  ru: 'Orlenta открывает ваши фото, чтобы вы выбрали фото для профиля.',
  tr: 'Orlenta, profil fotoğrafı seçebilmen için fotoğraflarını açar.',
};

/**
 * The profile picture, and the accelerometer that opens the developer menu. The latter needs no permission.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({
  plugins: [
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-sensors', { motionPermission: false }],
  ],
  android: { blockedPermissions: ['android.permission.ACTIVITY_RECOGNITION'] },
  permissionTexts: { NSCameraUsageDescription: CAMERA_TEXT, NSPhotoLibraryUsageDescription: PHOTOS_TEXT },
});
