import type english from './en';

export default {
  control_back: "Kembali",
  control_close: "Tutup",
  control_expand: "Perluas",
  control_hidePassword: "Sembunyikan kata sandi",
  control_loading: "Memuat",
  control_progress: "Kemajuan",
  control_settings: "Pengaturan",
  control_showPassword: "Tampilkan kata sandi",
  field_emailInvalid: "Alamat email ini tidak valid.",
  field_passwordTooShort: "Kata sandi ini terlalu pendek.",
  story_loadFailed: "Cerita tidak dapat dimuat.",
  story_nextPage: "Halaman berikutnya",
  story_previousPage: "Halaman sebelumnya",
  story_retry: "Coba lagi",
} satisfies typeof english;
