// Where the maker can be found: settings of the build. What has no address isn't offered.
export const PICTURES_PAGE = process.env.EXPO_PUBLIC_PICTURES_PAGE ?? '';
export const VIDEOS_PAGE = process.env.EXPO_PUBLIC_VIDEOS_PAGE ?? '';
export const SUPPORT_MAIL = process.env.EXPO_PUBLIC_SUPPORT_MAIL ?? '';
