/** The app's own data, which is in the same folder as the photos. */
const APP_DATA = /\.(json|db|sqlite)[\w-]*$|^(image|nollo-care|editor-fonts|widget|SQLite)$/i;

/** Whether a name from elsewhere can be that of a photo or recording. It must never give access to other files. */
export const isMediaName = (name: string): boolean =>
  name !== '' && !/^\.+$|[/\\]/.test(name) && !APP_DATA.test(name);
