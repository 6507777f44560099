import { LumetraPubSub, PersonChangedPubSubData, type StoredEntries } from '@orlenta/lumetra';

import { NavigationStack } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { NavigationStackUpdatedPubSubData } from '#/messages';

import { logAttributionEvent, logEvent } from '../events/logEvent';
import { resolveService } from '../serviceLocator';

type AppDateEntry = StoredEntries['AppDate'];

/** Token "IAppDateEntryManager": remembers when the app and its signed-in part were first seen. */
export class AppDateEntryManager {
  private readonly storage = resolveService('IDeviceStorage');

  constructor() {
    LumetraPubSub.subscribe(NavigationStackUpdatedPubSubData.token, this.onStackUpdated);
    LumetraPubSub.subscribe(PersonChangedPubSubData.token, this.onPersonChanged);
  }

  async init(): Promise<void> {
    if (this.entry.firstOpenDateIso) return;
    this.write({ firstOpenDateIso: new Date().toISOString() });
    logAttributionEvent(Events.FIRST_OPEN);
    logEvent(Events.FIRST_OPEN);
  }

  private readonly onStackUpdated = (_: string, { data }: NavigationStackUpdatedPubSubData) => {
    if (data?.stack !== NavigationStack.INTERNAL_STACK || this.entry.internalStackFirstDisplayedDateIso)
      return;
    this.write({ internalStackFirstDisplayedDateIso: new Date().toISOString() });
  };

  private readonly onPersonChanged = () => this.write({ internalStackFirstDisplayedDateIso: undefined });

  private get entry(): AppDateEntry {
    return this.storage.getItem('AppDate') ?? {};
  }

  private write(fields: AppDateEntry): void {
    this.storage.setItem('AppDate', { ...this.entry, ...fields });
  }
}
