/** The widget's name for the home screen. */
export const MOOD_WIDGET = 'NolloMoodWidget';
