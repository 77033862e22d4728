/** The scope that lets the app read only its own files in the user's Google Drive. */
export const OWN_FILES_SCOPE = 'https://www.googleapis.com/auth/drive.file';
