import { aboutme } from './aboutme';
import { account } from './account';
import { backup } from './backup';
import { care } from './care';
import { catlines } from './catlines';
import { dashboard } from './dashboard';
import { data } from './data';
import { editor } from './editor';
import { gifts } from './gifts';
import { hometutorial } from './hometutorial';
import { insights } from './insights';
import { invite } from './invite';
import { journals } from './journals';
import { kit } from './kit';
import { lock } from './lock';
import { mail } from './mail';
import { moods } from './moods';
import { notify } from './notify';
import { onboarding } from './onboarding';
import { pageitems } from './pageitems';
import { prompts } from './prompts';
import { recap } from './recap';
import { rewards } from './rewards';
import { roomnames } from './roomnames';
import { scene } from './scene';
import { season } from './season';
import { settings } from './settings';
import { shell } from './shell';
import { shop } from './shop';
import { signin } from './signin';
import { stickerart } from './stickerart';
import { stickerjar } from './stickerjar';
import { stickernames } from './stickernames';
import { stickers } from './stickers';
import { streaks } from './streaks';
import { sync } from './sync';
import { thanks } from './thanks';
import { thanksBooks } from './thanksBooks';
import { universe } from './universe';
import { universeScreens } from './universeScreens';
import { village } from './village';
import { villagelife } from './villagelife';

export const en = {
  ...shell,
  ...data,
  ...kit,
  ...editor,
  ...pageitems,
  ...journals,
  ...moods,
  ...insights,
  ...dashboard,
  ...prompts,
  ...catlines,
  ...mail,
  ...streaks,
  ...rewards,
  ...roomnames,
  ...scene,
  ...care,
  ...stickernames,
  ...stickers,
  ...stickerart,
  ...stickerjar,
  ...gifts,
  ...shop,
  ...signin,
  ...village,
  ...villagelife,
  ...season,
  ...aboutme,
  ...universe,
  ...universeScreens,
  ...thanks,
  ...thanksBooks,
  ...recap,
  ...sync,
  ...account,
  ...invite,
  ...backup,
  ...notify,
  ...onboarding,
  ...hometutorial,
  ...settings,
  ...lock,
} as const;
