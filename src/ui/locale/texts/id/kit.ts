import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Batal',
  confirm: 'Konfirmasi',
  ok: 'OK',
  done: 'Selesai',
  close: 'Tutup',
  error: 'Belum berhasil',
  loading: 'Sebentar…',
  today: 'Hari ini',
  edit: 'Ubah',
  search: 'Cari',
  clear: 'Hapus',
  next: 'Berikutnya',
  skip: 'Lewati',
  continue: 'Lanjut',
  'languageRestart.title': 'Mulai ulang Nollo?',
  'languageRestart.description':
    'Bahasa ini dibaca dari arah sebaliknya. Aplikasi dimulai ulang untuk membalik halamannya.',
  'languageRestart.confirm': 'Mulai ulang',
  'languageRestart.manualRestart': 'Tutup aplikasi, lalu buka lagi untuk menyelesaikannya.',
};
