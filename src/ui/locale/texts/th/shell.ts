import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': 'มีเวอร์ชันใหม่แล้ว',
  'inAppUpdate.updateMessage': 'ใช้เวลาแค่นาทีเดียว บันทึกยังอยู่ที่เดิม',
  'inAppUpdate.updateNow': 'อัปเดต',
  'inAppUpdate.later': 'ไว้ทีหลัง',
  'inAppUpdate.continueAnyway': 'ไปต่อโดยไม่อัปเดต',
  'tabs.room': 'ห้อง',
  'tabs.journals': 'ไดอารี่',
  'tabs.folders': 'โฟลเดอร์',
  'tabs.thanks': 'ขอบคุณ',
  'tabs.write': 'เขียนบันทึก',
  'tabs.stickers': 'สติกเกอร์',
  'tabs.aboutMe': 'เกี่ยวกับฉัน',
  'tabs.settings': 'การตั้งค่า',
  'openElsewhere.title': 'เปิดอยู่ในแท็บอื่น',
  'openElsewhere.body': 'ไดอารี่เปิดได้ครั้งละหนึ่งแท็บ สิ่งที่เขียนไว้ที่นั่นยังอยู่ครบ',
  'openElsewhere.action': 'เปิดที่นี่',
  'launchFailed.title': 'ไดอารี่เปิดไม่ได้',
  'launchFailed.body': 'สิ่งที่เขียนไว้ยังอยู่ครบ ถ้าพื้นที่เต็ม ให้ลบบางอย่างออกแล้วลองอีกครั้ง',
  'launchFailed.action': 'ลองอีกครั้ง',
  'drawer.open': 'เมนู',
  'drawer.close': 'ปิดเมนู',
  'drawer.share': 'แชร์นอลโล',
};
