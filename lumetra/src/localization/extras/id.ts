import type english from './en';

export default {
  control_back: "Kembali",
  control_close: "Tutup",
  control_hidePassword: "Sembunyikan kata sandi",
  control_loading: "Memuat",
  control_showPassword: "Tampilkan kata sandi",
} satisfies typeof english;
