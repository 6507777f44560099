/*
 * Gives each log type an object that tells which tab component to show and which texts go with it.
 * The shared base class answers the questions, and the subclasses mostly just fill in its fields.
 * A handler returns the component itself, not a rendered element, so its caller renders it and
 * supplies the props. Labels are translated on each call and not kept here.
 */
import type { ComponentType } from 'react';

import { resolveService } from '../../container';
import type { LocalizationKey } from '../../localization';
import { LumetraLoggingId } from '../data/LumetraLoggingId';
import * as Tabs from './choices/choiceTabs';
import type { ILoggingTabHandler, LoggingTabProps } from './ILoggingTabHandler';
import { NotesLoggingTab } from './NotesLoggingTab';
import { WeightLoggingTab } from './weight/WeightLoggingTab';

/**
 * Subclass fields are set only after the base constructor has finished. The base must therefore
 * read `tab`, `labelKey` and `buttonKey` inside methods, as it does; a field initializer here
 * would still find them undefined.
 */
abstract class LoggingTabHandler implements ILoggingTabHandler {
  abstract readonly id: LumetraLoggingId;
  protected abstract readonly tab: ComponentType<LoggingTabProps>;
  protected abstract readonly labelKey: LocalizationKey;
  protected abstract readonly buttonKey: LocalizationKey;
  /**
   * Resolved while a handler is being constructed, once for each handler, so the container has to
   * be able to supply the service by then.
   */
  protected readonly localization = resolveService('ILocalizationService');

  /**
   * Returns the same component reference on every call. React would see a wrapper created here per
   * call as a new type, remount the tab and lose its unsaved draft.
   */
  getLoggingTab() {
    return this.tab;
  }

  getTabLabel() {
    return this.localization.localize(this.labelKey);
  }

  getLogButtonTitle() {
    return this.localization.localize(this.buttonKey);
  }
}

export class MenstruationLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Menstruation;
  protected readonly tab = Tabs.MenstruationLoggingTab;
  protected readonly labelKey = 'calendarScreen_loggingModal_tab_1_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_1_button_text';
}

export class VaginalDischargeLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.VaginalDischarge;
  protected readonly tab = Tabs.VaginalDischargeLoggingTab;
  /**
   * The tab label uses a day detail key while the button uses a logging modal key. Emotion, weight
   * and notes mix the two families in the same way, so don't derive one key from the other.
   */
  protected readonly labelKey = 'calendarScreen_dayDetail_item_2_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_2_button_text';
}

export class EmotionLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Emotion;
  protected readonly tab = Tabs.EmotionLoggingTab;
  protected readonly labelKey = 'calendarScreen_dayDetail_item_3_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_3_button_text';
}

export class SymptomsLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Symptoms;
  protected readonly tab = Tabs.SymptomsLoggingTab;
  protected readonly labelKey = 'calendarScreen_loggingModal_tab_4_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_4_button_text';
}

export class WeightLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Weight;
  /**
   * Set only here and on the notes handler. The other handlers leave the property out, so a reader
   * gets `undefined` from them, not `false`.
   */
  readonly tabScrollDisabled = true;
  protected readonly tab = WeightLoggingTab;
  protected readonly labelKey = 'calendarScreen_dayDetail_item_5_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_5_button_text';
}

export class SexLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Sex;
  protected readonly tab = Tabs.SexLoggingTab;
  protected readonly labelKey = 'calendarScreen_loggingModal_tab_7_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_7_button_text';
}

export class OvulationTestLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.OvulationTest;
  /**
   * This component's name lacks the `Logging` part that the other choice tabs have.
   */
  protected readonly tab = Tabs.OvulationTestTab;
  protected readonly labelKey = 'calendarScreen_loggingModal_tab_6_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_6_button_text';
}

export class NotesLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Notes;
  readonly tabScrollDisabled = true;
  protected readonly tab = NotesLoggingTab;
  protected readonly labelKey = 'calendarScreen_dayDetail_item_9_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_9_button_text';
}

export class PillLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Pill;
  protected readonly tab = Tabs.PillLoggingTab;
  protected readonly labelKey = 'calendarScreen_loggingModal_tab_10_text';
  protected readonly buttonKey = 'calendarScreen_loggingModal_tab_10_button_text';

  /**
   * Only this handler and the pregnancy perks handler define a summary label of their own. Code
   * that works with all handlers must allow for the method being absent.
   */
  getSummaryItemLabel() {
    return this.localization.localize('loggingSheet_listItem_pill_text');
  }
}

export class PregnancyPerksLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.PregnancyPerks;
  protected readonly tab = Tabs.PregnancyPerksLoggingTab;
  protected readonly labelKey = 'loggingModal_perks_tab_text';
  protected readonly buttonKey = 'loggingModal_perks_button_text';

  /**
   * Differs from `getTabLabel`, which uses `loggingModal_perks_tab_text`, so the summary and the
   * tab can word it differently.
   */
  getSummaryItemLabel() {
    return this.localization.localize('loggingSheet_listItem_perks_text');
  }
}

export class SupplementsLoggingTabHandler extends LoggingTabHandler {
  readonly id = LumetraLoggingId.Supplements;
  protected readonly tab = Tabs.SupplementsLoggingTab;
  protected readonly labelKey = 'loggingModal_supplements_tab_text';
  protected readonly buttonKey = 'loggingModal_supplements_button_text';
}
