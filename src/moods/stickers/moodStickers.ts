import type { ImageSourcePropType } from 'react-native';
import { emojiArt } from '@/ui/art/emoji.generated';
import { friendsArt } from '@/ui/art/friends.generated';
import { moodsArt } from '@/ui/art/moods.generated';
import type { Picture } from '@/ui/art/picture';

/** A sticker that an entry can wear as its mood. The order of a table is that of the picker. */
export type MoodSticker = { id: number; readonly fileName: ImageSourcePropType };

const sticker = (id: number, picture: Picture): MoodSticker => ({
  id,
  get fileName() {
    return picture.source;
  },
});

export const CAT_MOOD_STICKERS: readonly MoodSticker[] = [
  sticker(1, moodsArt['mood/cat-soso']),
  sticker(2, moodsArt['mood/cat-happy']),
  sticker(3, moodsArt['mood/cat-rage']),
  sticker(4, moodsArt['mood/cat-sad']),
  sticker(5, moodsArt['mood/cat-stupid']),
  sticker(6, moodsArt['mood/cat-fever']),
  sticker(7, moodsArt['mood/cat-cheerup']),
  sticker(8, moodsArt['mood/cat-proud']),
  sticker(9, moodsArt['mood/cat-eating']),
  sticker(10, moodsArt['mood/cat-worry']),
  sticker(11, moodsArt['mood/cat-inlove']),
  sticker(12, moodsArt['mood/cat-tired']),
  sticker(13, moodsArt['mood/cat-melji']),
];

export const BASIC_MOOD_STICKERS: readonly MoodSticker[] = [
  sticker(201, emojiArt['mood/basic/emoji-heart']),
  sticker(202, emojiArt['mood/basic/emoji-poo']),
  sticker(203, emojiArt['mood/basic/emoji-bread']),
  sticker(204, emojiArt['mood/basic/emoji-donut']),
  sticker(205, emojiArt['mood/basic/emoji-flower']),
  sticker(206, emojiArt['mood/basic/emoji-rainbow']),
  sticker(207, emojiArt['mood/basic/emoji-cherry']),
  sticker(208, emojiArt['mood/basic/emoji-coffee']),
  sticker(209, emojiArt['mood/basic/emoji-egg']),
  sticker(213, emojiArt['mood/basic/emoji-bulb']),
  sticker(210, emojiArt['mood/basic/emoji-note']),
  sticker(211, emojiArt['mood/basic/emoji-soccer']),
  sticker(212, emojiArt['mood/basic/emoji-cake']),
  sticker(214, emojiArt['mood/basic/emoji-check']),
  sticker(215, emojiArt['mood/basic/emoji-think']),
  sticker(216, emojiArt['mood/basic/emoji-clock']),
  sticker(217, emojiArt['mood/basic/emoji-magnify']),
  sticker(218, emojiArt['mood/basic/emoji-gift']),
  sticker(219, emojiArt['mood/basic/emoji-music']),
  sticker(220, emojiArt['mood/basic/emoji-star']),
  sticker(221, emojiArt['mood/basic/emoji-calendar']),
  sticker(222, emojiArt['mood/basic/emoji-saturn']),
];

export const CAT_FRIEND_MOOD_STICKERS: readonly MoodSticker[] = [
  sticker(136, friendsArt['mood/nollo-friends/cat-angel-heart']),
  sticker(130, friendsArt['mood/nollo-friends/cat-angel']),
  sticker(126, friendsArt['mood/nollo-friends/cat-give-heart']),
  sticker(128, friendsArt['mood/nollo-friends/cat-gift']),
  sticker(129, friendsArt['mood/nollo-friends/cat-blanket']),
  sticker(131, friendsArt['mood/nollo-friends/cat-bubbletea']),
  sticker(103, friendsArt['mood/nollo-friends/cat-hotpot']),
  sticker(137, friendsArt['mood/nollo-friends/cat-tea']),
  sticker(101, friendsArt['mood/nollo-friends/cat-reading']),
  sticker(106, friendsArt['mood/nollo-friends/cat-fat']),
  sticker(105, friendsArt['mood/nollo-friends/cat-rollcake']),
  sticker(104, friendsArt['mood/nollo-friends/cat-dance']),
  sticker(132, friendsArt['mood/nollo-friends/cat-sleep']),
  sticker(102, friendsArt['mood/nollo-friends/cat-nah']),
  sticker(107, friendsArt['mood/nollo-friends/cat-sweet']),
  sticker(114, friendsArt['mood/nollo-friends/joy-what']),
  sticker(113, friendsArt['mood/nollo-friends/joy-excited']),
  sticker(138, friendsArt['mood/nollo-friends/joy-clumsy']),
  sticker(139, friendsArt['mood/nollo-friends/joy-egg']),
  sticker(145, friendsArt['mood/nollo-friends/joy-wink']),
  sticker(108, friendsArt['mood/nollo-friends/cat-cape']),
  sticker(140, friendsArt['mood/nollo-friends/cat-santa']),
  sticker(141, friendsArt['mood/nollo-friends/cat-snowman']),
  sticker(142, friendsArt['mood/nollo-friends/cat-cape2']),
  sticker(143, friendsArt['mood/nollo-friends/cat-tree']),
  sticker(134, friendsArt['mood/nollo-friends/cat-sad2']),
  sticker(144, friendsArt['mood/nollo-friends/cat-sing']),
  sticker(127, friendsArt['mood/nollo-friends/cat-rest']),
  sticker(120, friendsArt['mood/nollo-friends/cat-surprised']),
  sticker(133, friendsArt['mood/nollo-friends/cat-surprised2']),
  sticker(109, friendsArt['mood/nollo-friends/cat-panic']),
  sticker(118, friendsArt['mood/nollo-friends/cat-imfine']),
  sticker(116, friendsArt['mood/nollo-friends/cat-spooky']),
  sticker(135, friendsArt['mood/nollo-friends/cat-mad2']),
  sticker(115, friendsArt['mood/nollo-friends/cat-fire']),
  sticker(111, friendsArt['mood/nollo-friends/po-blue']),
  sticker(112, friendsArt['mood/nollo-friends/po-pink']),
  sticker(110, friendsArt['mood/nollo-friends/po-orange']),
  sticker(5001, friendsArt['mood/nollo-friends/zivi-in-the-box']),
];
