import { useEffect } from 'react';
import { startAutoBackup } from './autoBackup';

export function AutoBackupHost() {
  useEffect(startAutoBackup, []);
  return null;
}
