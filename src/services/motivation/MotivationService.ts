import type { MotivationConfig, MotivationTheme } from '#/config/AppConfigIndex';
import type { ScreenName } from '#/constants/AppConstantsIndex';
import {
  INITIAL_MOTIVATION_STORE_STATE,
  type MotivationStoreState,
  useAppStore,
  useCalendarDayStore,
  useMotivationStore,
} from '#/stores';

import { resolveService } from '../serviceLocator';
import { AffirmationTitles, type QuoteKey } from './AffirmationTitles';

/** Counted from the end of the splash, so that the first screen has the network to itself. */
const PREFETCH_DELAY_MS = 5000;

const quoteAt = (position: number) => AffirmationTitles[position % AffirmationTitles.length]!;

/** The remote document may hold 0, a fraction, or more than there are quotes. */
const quotesPerDay = ({ howManyTextWillDisplayEachDay: count }: MotivationConfig) =>
  Math.min(Math.max(Math.floor(count), 1), AffirmationTitles.length);

/** Token "IMotivationService": the day's quotes, their theme and the banner's switch, kept across starts. */
export class MotivationService {
  private readonly remoteConfig = resolveService('IRemoteConfigJsonGetter');
  private readonly storage = resolveService('IDeviceStorage');
  /** Running and successful downloads by URL. */
  private readonly prefetches = new Map<string, Promise<void>>();
  private isStarted = false;

  async init(): Promise<void> {
    this.syncMotivationStore();
    if (this.isStarted) return;
    this.isStarted = true;
    useCalendarDayStore.subscribe(
      ({ today }) => today,
      () => this.syncMotivationStore(),
    );
    useAppStore.subscribe(
      ({ isSplashClosed }) => isSplashClosed,
      (isSplashClosed) => isSplashClosed && setTimeout(this.prefetchInBackground, PREFETCH_DELAY_MS),
      { fireImmediately: true },
    );
  }

  /** Loads the stored record, and advances the quotes once if it is from an earlier day. */
  syncMotivationStore(): void {
    const config = this.getMotivationConfig();
    const stored = this.storage.getItem('MotivationEntry');
    if (stored) useMotivationStore.setState(stored);
    if (!config.enabled) return;
    if (!stored) return this.resetMotivationStore();

    // A record has no theme if it was written while the feature was off or the theme list was empty.
    if (!stored.selectedItem?.image) this.save({ selectedItem: this.getDefaultTheme() });
    // After a fast clock was corrected, the quote would otherwise stay until the date that it showed.
    if (Date.parse(stored.syncDate) > Date.now()) this.save({ syncDate: new Date().toISOString() });
    if (!this.shouldChangeMotivationDataByDate(stored)) return;
    this.save({
      dailyTextItem: this.updateDailyMotivationText(stored.dailyTextItem, config),
      syncDate: new Date().toISOString(),
    });
  }

  /** Stores the record of a first start. */
  resetMotivationStore(): void {
    this.save({
      ...INITIAL_MOTIVATION_STORE_STATE,
      selectedItem: this.getDefaultTheme(),
      syncDate: new Date().toISOString(),
    });
  }

  getMotivationConfig(): MotivationConfig {
    return this.remoteConfig.get('motivation_config');
  }

  /** The day's quotes; the banner shows the first. */
  getMotivationCarouselData(): QuoteKey[] {
    const start = this.findMotivationTextIndex(useMotivationStore.getState().dailyTextItem);
    return Array.from({ length: quotesPerDay(this.getMotivationConfig()) }, (_, step) =>
      quoteAt(start + step),
    );
  }

  getMotivationBannerVisibilityByScreen(screen: ScreenName): boolean {
    const { enabled, plusUserSpaces } = this.getMotivationConfig();
    const { isBannerActive } = useMotivationStore.getState();
    return enabled && isBannerActive && plusUserSpaces.some((space) => space === screen);
  }

  setSelectedMotivationTheme(selectedItem: MotivationTheme): void {
    this.save({ selectedItem });
  }

  setIsSwipeAnimationDisplayed(isSwipeAnimationDisplayed: boolean): void {
    this.save({ isSwipeAnimationDisplayed });
  }

  setisBannerActive(isBannerActive: boolean): void {
    this.save({ isBannerActive });
  }

  /** Rejects as soon as one picture fails; the other downloads go on. */
  async cacheThemeImages(): Promise<void> {
    await this.prefetchThemes(this.getMotivationConfig().themeImageData);
  }

  /** Downloads a picture into the image cache, once. After a failure the next call tries again. */
  prefetch(url: string): Promise<void> {
    const download = this.prefetches.get(url) ?? this.download(url);
    this.prefetches.set(url, download);
    return download;
  }

  /** False for a date in the future, as after the clock was set back; true for one that can't be read. */
  shouldChangeMotivationDataByDate({ syncDate }: MotivationStoreState): boolean {
    const startOfToday = new Date().setHours(0, 0, 0, 0);
    return !(Date.parse(syncDate) >= startOfToday);
  }

  /** The first position of the key; 0 for an unknown one. */
  findMotivationTextIndex(key: string): number {
    return Math.max(AffirmationTitles.indexOf(key as QuoteKey), 0);
  }

  /** The first quote of the day after the one that started with `key`. */
  updateDailyMotivationText(key: string, config: MotivationConfig): QuoteKey {
    return quoteAt(this.findMotivationTextIndex(key) + quotesPerDay(config));
  }

  private getDefaultTheme(): MotivationTheme {
    return this.getMotivationConfig().themeImageData[0] ?? INITIAL_MOTIVATION_STORE_STATE.selectedItem;
  }

  /** Another tab of the browser may have stored changes that this one has not loaded. */
  private save(fields: Partial<MotivationStoreState>): void {
    useMotivationStore.setState({ ...this.storage.getItem('MotivationEntry'), ...fields });
    this.storage.setItem('MotivationEntry', useMotivationStore.getState());
  }

  /** The selected theme comes first: the configuration may no longer list it. */
  private readonly prefetchInBackground = () => {
    const { enabled, themeImageData } = this.getMotivationConfig();
    if (!enabled) return;
    const themes = [useMotivationStore.getState().selectedItem, ...themeImageData];
    // A picture that fails here is fetched when it is shown.
    this.prefetchThemes(themes.filter(({ image }) => image)).catch(() => {});
  };

  private prefetchThemes(themes: MotivationTheme[]): Promise<unknown> {
    return Promise.all(
      themes.flatMap(({ tinyImage, image }) => [this.prefetch(tinyImage), this.prefetch(image)]),
    );
  }

  private async download(url: string): Promise<void> {
    // Loaded on demand: the image library would otherwise be part of the first download.
    const isFetched = await import('./prefetchPicture')
      .then(({ prefetchPicture }) => prefetchPicture(url))
      .catch(() => false);
    if (isFetched) return;
    this.prefetches.delete(url);
    throw new Error(`The picture ${url} could not be fetched.`);
  }
}
