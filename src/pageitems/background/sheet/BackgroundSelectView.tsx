import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { capture } from '@/base/analytics/capture';
import {
  orderWallpaperTabs,
  WALLPAPER_CELL_GAP,
  wallpaperGridLayout,
} from '@/editor/background/wallpaper/wallpaperLayout';
import {
  DEFAULT_BACKGROUND,
  WALLPAPER_TABS,
  WALLPAPERS,
  type findWallpaperFromId as FindWallpaper,
  type Wallpaper,
  type WallpaperTab,
} from '@/stickers/catalog/wallpapers';
import { iconsArt } from '@/ui/art/icons.generated';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { OneLineText } from '@/ui/text/OneLineText';
import { AppColors } from '@/ui/theme/AppColors';
import type { ColorTheme } from '@/ui/theme/ThemeContext';
import { PhotoBackgroundTile } from './PhotoBackgroundTile';
import { WallpaperTile } from './WallpaperTile';

export type BackgroundSelectProps = {
  colorTheme: ColorTheme;
  findWallpaperFromId: typeof FindWallpaper;
  selectBackground: (background: Wallpaper | typeof DEFAULT_BACKGROUND) => void;
  /** The entry's wallpaper. */
  noteBackground: Wallpaper | null;
  showTitle?: boolean;
  photoBackground?: { photoUri: string | null; onOpen: () => void };
};

const TABS = WALLPAPER_TABS.map((name) => ({ name }));

/** The wallpapers, grouped by mood, and a tile for using a photo of one's own. */
export function BackgroundSelectView(props: BackgroundSelectProps) {
  const { colorTheme, noteBackground, selectBackground, photoBackground, showTitle = false } = props;
  const { t } = useSettings().i18n;
  const [tabs] = useState(() => orderWallpaperTabs(TABS, new Date()));
  const [tab, setTab] = useState<WallpaperTab>(noteBackground?.tab ?? tabs[0]?.name ?? 'Calm');
  const [gridWidth, setGridWidth] = useState(0);
  const { cellWidth: width, cellHeight: height } = wallpaperGridLayout(gridWidth);
  const photoUri = photoBackground?.photoUri ?? null;
  const chosen = photoUri ? undefined : (noteBackground?.id ?? null);

  const choose = (id: string | null) => {
    const background = id === null ? DEFAULT_BACKGROUND : props.findWallpaperFromId(id);
    if (!background) return;
    selectBackground(background);
    capture('background_selected', { background_name: id ?? DEFAULT_BACKGROUND.value });
  };

  return (
    <View style={styles.view}>
      {showTitle && (
        <CustomFontText type="label" style={{ color: AppColors.text[colorTheme] }}>
          {t('backgroundSelectModal.title')}
        </CustomFontText>
      )}
      <View style={styles.body}>
        <ScrollView
          style={styles.list}
          onLayout={({ nativeEvent }) => setGridWidth(nativeEvent.layout.width)}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.grid}
        >
          <PhotoBackgroundTile
            width={width}
            height={height}
            colorTheme={colorTheme}
            photoUri={photoUri}
            label={t('backgroundSelectModal.photo')}
            onPress={() => {
              if (!photoBackground) return;
              capture('photo_background_tile_tapped', { has_photo: photoUri !== null });
              photoBackground.onOpen();
            }}
          />
          <WallpaperTile
            width={width}
            height={height}
            label={t('backgroundSelectModal.original')}
            isSelected={chosen === null}
            onPress={() => choose(null)}
            testID="wallpaper-default"
          >
            <Image source={iconsArt['background-default-icon'].source} style={styles.icon} />
            <OneLineText type="small" style={styles.plain}>
              {t('backgroundSelectModal.original')}
            </OneLineText>
          </WallpaperTile>
          {WALLPAPERS.filter((wallpaper) => wallpaper.tab === tab).map(({ id, previewSource }, at) => (
            <WallpaperTile
              key={id}
              width={width}
              height={height}
              preview={previewSource}
              label={`${t(`backgroundSelectModal.tab.${tab}`)} ${at + 1}`}
              isSelected={chosen === id}
              onPress={() => choose(id)}
              testID={`wallpaper-${id}`}
            />
          ))}
        </ScrollView>
        <ScrollView
          role="tablist"
          showsVerticalScrollIndicator={false}
          style={styles.tabList}
          contentContainerStyle={styles.tabs}
        >
          {tabs.map(({ name }) => (
            <Pressable
              key={name}
              role="tab"
              aria-selected={name === tab}
              onPress={() => setTab(name)}
              style={styles.tab}
            >
              <CustomFontText
                type="small"
                style={[
                  styles.tabName,
                  { color: AppColors.settingsRowHelper[colorTheme] },
                  name === tab && {
                    color: AppColors.text[colorTheme],
                    borderColor: AppColors.text[colorTheme],
                  },
                ]}
              >
                {t(`backgroundSelectModal.tab.${name}`)}
              </CustomFontText>
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  body: { flex: 1, flexDirection: 'row', marginTop: 12 },
  // Room for the ring around a focused tile.
  list: { flex: 1, marginTop: -4, marginStart: -4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: WALLPAPER_CELL_GAP, padding: 4, paddingBottom: 16 },
  icon: { width: 32, height: 32 },
  plain: { marginTop: 4, paddingHorizontal: 4, color: AppColors.grey2 },
  tabList: { flexGrow: 0 },
  tabs: { paddingEnd: 12, alignItems: 'center' },
  tab: { minHeight: 44, justifyContent: 'center' },
  tabName: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: 'transparent',
  },
});
