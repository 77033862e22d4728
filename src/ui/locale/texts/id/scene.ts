import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Lampu',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Hias',
  'room.menu.close': 'Tutup',
  'room.edit.flip': 'Balik',
  'room.edit.clothes': 'Baju Nollo',
  'room.edit.putAway': 'Ke gudang',
  'room.edit.revertAsk': 'Atur ulang kamar?',
  'room.edit.revertAskOutfit': 'Atur ulang kostum?',
  'room.edit.revertAskBody': 'Semuanya kembali seperti sebelum kamu menata.',
  'room.edit.roofs': 'Atap',
  'room.storage.new': 'Baru di gudangmu',
  'room.storage.more': 'Tampilkan lebih banyak',
  'room.storage.less': 'Tampilkan lebih sedikit',
  'room.sell.sold': '“%{name}” terjual',
  'room.sell.nothing': 'Tidak ada yang bisa dijual',
  'room.sell.refused': 'Tidak bisa dikembalikan: %{name}',
  'room.homes.intro': 'Tata tiap kamar sesukamu. Nollo ikut pindah bersamamu.',
  'room.homes.menu': 'Ganti nama atau hapus',
};
