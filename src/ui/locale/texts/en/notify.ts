export const notify = {
  'dailyReminder.notificationTitle': 'Nollo',
  'dailyReminder.lookForward': 'Today is a day you looked forward to. Tell me how it goes.',
  // The 1st, 5th and 13th line suit an evening only.
  'dailyReminder.messages': [
    'The lamp is on. One line before bed?',
    'I’ve begun my page. Would you like to write too?',
    'There’s a blank page here. It’s very comfortable.',
    'What smelled best today?',
    'The day is getting sleepy. I kept it a page.',
    'Three words are a whole entry. I checked.',
    'I wrote about a moth. And you?',
    'Something small happened today, I’m sure of it.',
    'The ink is fresh.',
    'I found a pen under the rug. It’s yours.',
    'How is the weather in you?',
    'A page and a warm cat. That’s the whole plan.',
    'The moon looks like a comma. What comes next?',
    'I’m lying next to your journal. No hurry.',
  ],
  'dailyReminder.ask.title': 'A tap on the shoulder?',
  'dailyReminder.ask.body': 'One short reminder a day, at %{time}.',
  'dailyReminder.ask.confirm': 'Yes, please',
  'dailyReminder.ask.notNow': 'Not now',

  // In the system settings of a phone, each with a switch
  'notificationChannel.dailyReminder': 'Daily reminder',
  'notificationChannel.village': 'Nollo Village',
  'notificationChannel.comments': 'Nollo’s comments',

  'settingsPage.widgetCardTitle': 'Nollo on your home screen',
  'settingsPage.widgetCardIntro': 'See your week without opening the app.',
  'settingsPage.widgetHowToLink': 'How it works',
  'settingsPage.widgetHowToTitle': 'Add the widget',
  'settingsPage.widgetHowToIntro': 'It takes three steps.',
  'settingsPage.widgetHowToStep1': 'Touch and hold an empty spot on your home screen.',
  'settingsPage.widgetHowToStep2Android': 'Tap “Widgets” and look for Nollo.',
  'settingsPage.widgetHowToStep3': 'Drag the widget to where you like it.',
} as const;
