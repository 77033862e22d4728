/** In the user's drive, Google lets the app read what it has written there itself. */
export const OWN_FILES = 'https://www.googleapis.com/auth/drive.file';
