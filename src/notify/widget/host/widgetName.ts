/** As the home screen knows it. */
export const MOOD_WIDGET = 'NolloMoodWidget';
