/** The app's own data lies in the same folder as the photos. */
const APP_DATA = /\.(json|db|sqlite)[\w-]*$|^(image|nollo-care|editor-fonts|widget|SQLite)$/i;

/** Whether a name from elsewhere may be a photo's or a recording's: it must never reach other files. */
export const isMediaName = (name: string): boolean =>
  name !== '' && !/^\.+$|[/\\]/.test(name) && !APP_DATA.test(name);
