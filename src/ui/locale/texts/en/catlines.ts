/** What the cat says: one pool of lines for each occasion. */
export const catlines = {
  'nolloBand.a11yHint': 'Tap to hear what Nollo has to say',
  'nolloBand.greetingMorning': [
    'Morning. The page is still cool from the night.',
    'I was up before the birds. They noticed.',
    'The sun found my spot. I moved over for it.',
    'Good morning. I kept the window open for you.',
    'I dreamed of soup. A good start.',
  ],
  'nolloBand.greetingAfternoon': [
    'Half the day is ink already.',
    'The warm spot has moved to the left.',
    'I counted clouds. There was one.',
    'Afternoon. I was only resting my eyes.',
    'Someone nearby is baking. I’m listening closely.',
  ],
  'nolloBand.greetingEvening': [
    'Evening. The lamp and I were just starting.',
    'The day is soft around the edges now.',
    'I smelled dinner three doors down.',
    'The sky went violet. My color, by the way.',
    'Evening. My tail has fresh ink.',
  ],
  'nolloBand.greetingNight': [
    'Late pages are fine. I left the lamp on.',
    'The moon is reading over my shoulder.',
    'It’s quiet. Even the fridge is whispering.',
    'Night is when my handwriting is best.',
    'The stars are out. I’m staying in.',
  ],
  'nolloBand.regreet': [
    'Oh, it’s you. I had just found a good position.',
    'Back again. The cushion is still warm.',
    'Hello once more. I moved one paw.',
    'You again. Nice.',
    'I was just thinking about string.',
  ],
  'nolloBand.general': [
    'I dipped my tail. Now I have to write something.',
    'There’s a crumb under the rug. It’s mine.',
    'I practiced the letter S today. It’s a lying-down cat.',
    'The curtain moved. I’m watching it.',
    'I wrote half a page about a moth.',
    'My left ear is full of ink. I like it that way.',
    'Blank pages don’t bite. I tried one.',
    'I know a shelf with a very good view.',
  ],
  'nolloBand.celebrate': [
    'You wrote today. I’m going to lie down on that page.',
    'Fresh ink in the room. I can smell it.',
    'A new page. It rustles nicely.',
    'You wrote. I turned around twice and sat down.',
    'Today has a page now. So does mine.',
  ],
  'nolloBand.waiting': [
    'Oh, it’s you. Nothing to catch up on, only today.',
    'The ink is still wet. It keeps well.',
    'I slept a lot. It went very well.',
    'Hello. Your pages and I had a quiet time.',
  ],
  'nolloBand.encouragementNew': [
    'My first page said “cat”. It’s still my favorite.',
    'A short line fits on any page.',
    'I smudge my words all the time. They dry.',
    'New pages smell like nothing yet. I like that.',
  ],
  'nolloBand.encouragementEstablished': [
    'You have so many pages. I could build a fort.',
    'I tried to lift your journal. I sat on it instead.',
    'Your pages and my pages get along.',
    'I like the sound when you turn a page.',
  ],
  'nolloBand.streakSupport': [
    'One line is a whole entry. I counted twice.',
    'The fire is small today. Small fires are warm too.',
    'I put my paws near the fire. Very good fire.',
    'The flame waved. I waved back.',
  ],
  'nolloBand.heavyMoodYesterday': [
    'Yesterday was heavy. I’ll just sit here with you.',
    'I’m here. There’s room beside me.',
    'I brought my quiet paws today.',
    'I’m lying right next to you. That’s all.',
  ],
  'nolloBand.attachHint': ['A photo or a sticker looks good on a page. So do I.'],
  'nolloBand.insightStreak': [
    '%{count} days in a row. I’ll go and find more ink.',
    '%{count} days in a row. The fire is purring.',
    'I counted %{count} days in a row. On my paws, then on yours.',
  ],
  'nolloBand.insightEntries': [
    '%{count} entries. I could sleep on that stack.',
    '%{count} entries. I know where each one rustles.',
    'I counted %{count} entries. It took me two naps.',
  ],
  'nolloBand.insightMoodImproving': [
    'The air is lighter in here lately.',
    'The room has felt sunny these weeks.',
  ],
  'nolloBand.insightMoodSteady': [
    'These weeks walk evenly, like me on a wall.',
    'Calm water lately. I looked at it for a while.',
  ],
  'nolloBand.insightMoodHeavier': [
    'These weeks are heavy. I’m staying close.',
    'I moved my cushion next to yours.',
  ],
  'nolloBand.insightBestDay': [
    'I like this day of the week best: %{day}. It’s soft.',
    'The gentlest day around here: %{day}.',
  ],
  'nolloBand.insightWritingMorning': [
    'You write in the morning. The ink and I are up by then.',
    'Morning ink is the thinnest. I like it.',
  ],
  'nolloBand.insightWritingAfternoon': [
    'You write in the afternoon, right in my nap. I don’t mind.',
    'Afternoon pages are warm from the sun.',
  ],
  'nolloBand.insightWritingNight': [
    'You write at night. So do owls, but they can’t spell.',
    'Night pages glow a little. I checked.',
  ],
  'nolloBand.insightThanksGoodDays': [
    'Good days and thanks notes like to sit together.',
    'I hear the thanks jar clink on good days.',
  ],
  'nolloBand.insightPhotoGoodDays': [
    'Good days like to leave a photo.',
    'On good days I hear the camera click.',
  ],
  'nolloBand.insightLongerGoodDays': [
    'On good days your pages get longer.',
    'Good days use more ink. I bring extra.',
  ],
  'nolloBand.insightGoodRun': [
    '%{count} good days in a row. I’m purring in my sleep.',
    '%{count} good days in a row. The cushion noticed too.',
  ],
  'nolloBand.insightBounceBack': [
    'After heavy days, a lighter one came. I wrote it down.',
    'I’ve seen heavy days end here. Quietly.',
  ],
  'nolloBand.insightMoreGoodDays': [
    'This month holds more good days than the last one.',
    'More good days this month. I drew a small sun.',
  ],
  'nolloBand.soundRain': [
    'Rain on the roof. The best sound for doing nothing.',
    'I like rain. From in here.',
    'Every drop says the same word. I like it.',
  ],
  'nolloBand.soundFireplace': [
    'The fire crackles. I crackle back.',
    'A fire is a cat that never sits still.',
    'My belly faces the fire. That’s the right way round.',
  ],
  'nolloBand.soundCrickets': [
    'The crickets are telling the one about the moon.',
    'Crickets write with their legs. Respect.',
    'I answered a cricket. It stopped.',
  ],
  'nolloBand.soundBirds': [
    'Birds. I’m only listening. Only.',
    'The birds are gossiping about me again.',
    'I know what that bird said. I won’t write it down.',
  ],
  'nolloBand.soundWriting': [
    'A scratching pen. My kind of music.',
    'Someone is writing. I hope about fish.',
    'That pen needs a tail.',
  ],
  'nolloBand.soundOceanWaves': [
    'The sea comes in, forgets why, goes out again.',
    'So much water, and all of it full of fish.',
    'Waves breathe slower than I do.',
  ],
  'nolloBand.soundCoffeeShop': [
    'Cups, spoons, small talk. I’d like some milk.',
    'Someone ordered cake. I heard the plate.',
    'So many people, and no one on my chair.',
  ],
  'nolloBand.soundWind': [
    'The wind tries every door. I know that feeling.',
    'The wind reads fast. It turned all the pages.',
    'My whiskers say: wind from the left.',
  ],
  'nolloBand.soundKeyboard': [
    'Click, click. Very small mice.',
    'Keyboards are warm. I speak from experience.',
    'I once typed a poem. It was mostly J.',
  ],
  'nolloBand.soundRainFireplace': [
    'Rain outside, fire inside. I’ve nothing to add.',
    'The rain and the fire are taking turns.',
  ],
  'nolloBand.soundRainWriting': [
    'Rain and a pen. Both leave small dark dots.',
    'The rain writes too. It never keeps a copy.',
  ],
  'nolloBand.soundCricketsFireplace': [
    'Crickets and a fire. Summer with a blanket.',
    'The fire cracks a joke. The crickets laugh.',
  ],
  'nolloBand.soundBirdsWriting': [
    'Birds and a pen. A morning with plans.',
    'The birds dictate. The pen can’t keep up.',
  ],
  'nolloBand.seasonSpring': [
    'Spring. I sneezed at a flower, and it nodded.',
    'The wall is warm again. I tested all of it.',
    'Everything is growing. I’m mostly stretching.',
    'The first bee came by. We kept it short.',
  ],
  'nolloBand.seasonSummer': [
    'Summer. I’m lying as long as I can get.',
    'The floor is the coolest place. Trust me.',
    'It stays light so late. My nap lost its edges.',
    'I smell peaches somewhere.',
  ],
  'nolloBand.seasonAutumn': [
    'Autumn. Every leaf is a small letter.',
    'The leaves rustle. I rustle back.',
    'I smell chestnuts and wet socks.',
    'The light is the color of tea now.',
  ],
  'nolloBand.seasonWinter': [
    'Winter. I’m mostly blanket now.',
    'I wrote my name on the cold window.',
    'My paws were in the snow. For a second.',
    'It smells of oranges and wool.',
  ],
  'nolloBand.seasonAcornCabin': [
    'There’s an acorn in my slipper. I’m leaving it there.',
    'The cabin creaks. It’s only stretching.',
    'I smell moss, smoke and something with cinnamon.',
    'A squirrel looked in. We have an agreement.',
  ],
  'nolloBand.roof': [
    'From up here your chimney looks sleepy.',
    'The roof is warm. I own it now.',
    'I can see three gardens and a bird with a secret.',
    'I came up easily. Down is for later.',
  ],
  'nolloBand.lightSwitchDay': [
    'The sun is still on. I checked.',
    'That switch is for the dark. It’s resting.',
    'Click. Nothing. I do that all day too.',
  ],
  'nolloBand.welcomeHome': [
    'This is home. I picked the corner with the sun.',
    'Come in. I’ve kept half the cushion for you.',
    'Our room. It already smells a little of ink.',
  ],
  'nolloBand.aboutMe': [
    'I like your stars. One of them winked.',
    'So many small lights, and all of them you.',
    'I’m lying under your sky. Good sky.',
    'I tried to catch a star. It stayed yours.',
  ],
  'nolloBand.aboutMeEmpty': [
    'An empty sky. Tell it one thing you like.',
    'It’s dark up there. Dark is a good start.',
    'One star is enough to see by.',
  ],
  'nolloBand.aboutMeBorn': [
    'A new star. I felt it in my whiskers.',
    'There. It’s shining already.',
    'I saw that one being born.',
  ],
} as const;
