import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': 'ลบบัญชี',
  'accountDeletion.confirmTitle': 'ลบบัญชีของคุณไหม',
  'accountDeletion.confirmBody1': 'ข้อมูลสำรองและสิ่งที่เก็บไว้ให้อุปกรณ์เครื่องอื่นจะถูกลบไปด้วย',
  'accountDeletion.confirmBody2': 'บันทึกในอุปกรณ์นี้ยังอยู่ที่นี่',
  'accountDeletion.confirmBody3': 'ระบบจะออกจากบัญชีทันที',
  'accountDeletion.confirmBody4': 'เปลี่ยนใจหรือเปล่า เข้าสู่ระบบอีกครั้งในไม่กี่วันนี้ แล้วบัญชีจะยังอยู่',
  'accountDeletion.confirm': 'ลบบัญชี',
  'accountDeletion.error': 'ลบบัญชีไม่ได้ ลองอีกครั้ง',
  'accountDeletion.doneToast': 'จะถูกลบหลัง %{date}',

  'computerSignIn.title': 'เข้าสู่ระบบบนคอมพิวเตอร์',
  'computerSignIn.hint': 'เล็งกล้องไปที่โค้ดบนคอมพิวเตอร์',
  'computerSignIn.permission': 'นอลโลต้องใช้กล้องเพื่ออ่านโค้ด',
  'computerSignIn.permissionCta': 'อนุญาตให้ใช้กล้อง',
  'computerSignIn.confirmTitle': 'เข้าสู่ระบบบนคอมพิวเตอร์เครื่องนี้ไหม',
  'computerSignIn.warning': 'ไปต่อเฉพาะเมื่อคอมพิวเตอร์อยู่ตรงหน้าคุณ',
  'computerSignIn.checking': 'สักครู่…',
  'computerSignIn.allow': 'เข้าสู่ระบบ',
  'computerSignIn.cancel': 'ยกเลิก',
  'computerSignIn.aBrowser': 'เบราว์เซอร์',
  'computerSignIn.browserOn': '%{browser} บน %{os}',
  'computerSignIn.signedIn': 'เข้าสู่ระบบบนคอมพิวเตอร์แล้ว',
  'computerSignIn.expired': 'โค้ดนี้เก่าเกินไป ขอโค้ดใหม่บนคอมพิวเตอร์',
  'computerSignIn.used': 'โค้ดนี้ใช้ไม่ได้แล้ว ขอโค้ดใหม่บนคอมพิวเตอร์',
  'computerSignIn.notOurs': 'โค้ดนี้ใช้กับอย่างอื่น สแกนโค้ดในหน้าเข้าสู่ระบบ',
  'computerSignIn.signedOut': 'เข้าสู่ระบบบนโทรศัพท์เครื่องนี้ก่อน',
  'computerSignIn.unreachable': 'ไม่มีการเชื่อมต่อ ลองอีกครั้งเมื่อออนไลน์',
  'computerSignIn.scanAgain': 'สแกนอีกครั้ง',
};
