import { dayOf, type HabitItem } from '@orlenta/contract';
import { LumetraPubSub, LumetraPubSubToken } from '@orlenta/lumetra';
import { type HabitTrackerWidgetData, WIDGET_KEY, type WidgetHabitItem } from '@orlenta/platform';

import { ErrorNames, IS_RTL, PubSubToken } from '#/constants/AppConstantsIndex';
import type { HabitDataChangedPubSubData } from '#/messages';
import { afterFirstScreen } from '#/utilities/afterFirstScreen';
import { useAuthenticationStore, useUserStore } from '#/stores';

import { GetHabitDataQuery } from '../habits/queries/habitQueries';
import { daySpan } from '../habits/records/daySpan';
import { sortWidgetHabits } from '../habits/records/sortHabits';
import { resolveService } from '../serviceLocator';
import { WidgetCenter } from './WidgetCenter';
import { WIDGET_SOURCE } from './widgetSource';

const FAILURE_MESSAGES = {
  [ErrorNames.WidgetInitializeFailed]: 'Failed to initialize widget updater',
  [ErrorNames.WidgetUpdateFailed]: 'Failed to update widget',
  [ErrorNames.WidgetClearFailed]: 'Failed to clear widget data',
  [ErrorNames.WidgetReloadFailed]: 'Failed to reload widget',
};
type FailureTag = keyof typeof FAILURE_MESSAGES;

async function toWidgetItems(habits: HabitItem[]): Promise<WidgetHabitItem[]> {
  if (habits.length === 0) return [];
  // Loaded on demand: the emoji table would otherwise be part of the first download.
  const { toWidgetItem } = await import('./toWidgetItem');
  return [...habits].sort(sortWidgetHabits).map(toWidgetItem);
}

/** Token "IWidgetUpdater": keeps the record of the home-screen widget in step with today's list. */
export class HabitTrackerWidgetUpdater {
  private readonly preferences = resolveService('ISharedPreferences');
  private readonly localization = resolveService('ILocalizationService');
  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly crashReports = resolveService('ICrashlyticsService');

  /** Writes run in order, so that none undoes a later sign-out. The first one waits for the translations. */
  private writes = afterFirstScreen();
  private hasTodaysData = false;

  async init(): Promise<void> {
    LumetraPubSub.subscribe(PubSubToken.HABIT_DATA_CHANGED, this.onHabitDataChanged);
    LumetraPubSub.subscribe(PubSubToken.LANGUAGE_UPDATE, this.loadToday);
    LumetraPubSub.subscribe(LumetraPubSubToken.PERSON_CHANGED, this.onDataRemoved);
    LumetraPubSub.subscribe(PubSubToken.RESET_HABITS_AND_PERSONAL_DATA, this.onDataRemoved);
    this.hasTodaysData = false;
    await this.write(ErrorNames.WidgetInitializeFailed, () => this.initialRecord());
    // A link may have opened the app on another screen than Today.
    if (!this.hasTodaysData) this.loadToday();
  }

  async updateWidget({ habitData, date }: { habitData?: HabitItem[]; date: string }): Promise<void> {
    if (dayOf(date) !== dayOf(new Date())) return this.loadToday();
    this.hasTodaysData = true;
    await this.write(ErrorNames.WidgetUpdateFailed, async () => ({
      ...(await this.storedRecord()),
      ...this.recordOf(await toWidgetItems(habitData ?? [])),
      day: dayOf(date),
    }));
  }

  clearWidget(): Promise<void> {
    return this.write(ErrorNames.WidgetClearFailed, async () => ({ ...this.recordOf([]), rateText: '' }));
  }

  reloadWidget(): Promise<void> {
    return WidgetCenter.reloadAllTimelines().catch((error) =>
      this.report(error, ErrorNames.WidgetReloadFailed),
    );
  }

  private readonly onHabitDataChanged = (_topic: string, { data }: HabitDataChangedPubSubData) => {
    if (data) void this.updateWidget(data);
  };

  private readonly onDataRemoved = () => void this.clearWidget();

  /** The result arrives as a message on the bus. */
  private readonly loadToday = (): void => {
    if (!useAuthenticationStore.getState().isAuthenticated) return;
    void this.queryProcessor.processAsync(new GetHabitDataQuery(...daySpan(dayOf(new Date()))));
  };

  /** An update keeps the fields that this version does not know. */
  private async storedRecord(): Promise<HabitTrackerWidgetData | undefined> {
    const stored = await this.preferences.getItem<HabitTrackerWidgetData[]>(WIDGET_KEY, WIDGET_SOURCE.store);
    return stored?.[0];
  }

  /** On a bad network, this record stays for long: it keeps today's items, and never calls an unknown day free. */
  private async initialRecord(): Promise<HabitTrackerWidgetData> {
    const stored = await this.storedRecord();
    if (!useAuthenticationStore.getState().isAuthenticated) return { ...stored, ...this.recordOf([]) };
    return stored?.day === dayOf(new Date())
      ? { ...stored, ...this.recordOf(stored.items) }
      : { ...stored, ...this.recordOf([]), day: undefined, emptyStateText: '' };
  }

  private recordOf(items: WidgetHabitItem[]): HabitTrackerWidgetData {
    const { localization } = this;
    const doneCount = items.filter(({ isCompleted }) => isCompleted).length;
    const counts = [doneCount, items.length].map((count) => localization.localizeNum(count));
    return {
      items,
      rateText: localization.localize('widgetBottomsheet_preview_completedTaskAmount', counts),
      isCongratsEnabled: doneCount > 0 && doneCount === items.length,
      isRTL: IS_RTL,
      isOnboardingCompleted: useUserStore.getState().userSummary?.onboardingCompleted ?? false,
      todayText: localization.localize('tabBar_today_text_UC'),
      emptyStateText: localization.localize('widgets_emptyState_text'),
      unknownDayText: localization.localize('widgetBottomsheet_todayHabits_description_text'),
      congratsTitle: localization.localize('widgets_allTasksCompleted_title_text'),
      congratsDescription: localization.localize('widgets_allTasksCompleted_description_text'),
    };
  }

  private write(tag: FailureTag, buildRecord: () => Promise<HabitTrackerWidgetData>): Promise<void> {
    this.writes = this.writes
      .then(async () => {
        await this.preferences.setItem(WIDGET_KEY, [await buildRecord()], WIDGET_SOURCE.store);
        await this.reloadWidget();
      })
      .catch((error) => this.report(error, tag));
    return this.writes;
  }

  private report(error: unknown, tag: FailureTag): void {
    this.crashReports.log(FAILURE_MESSAGES[tag], { error });
    this.crashReports.recordError(new Error(FAILURE_MESSAGES[tag]), tag);
  }
}
