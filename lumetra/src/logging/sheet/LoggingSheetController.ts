import { createStore } from 'zustand';

import { LumetraPubSub } from '../../bus';
import { resetLoggingCtaButton } from '../ctaButton/useLoggingCtaButton';
import { insertMultipleLog } from '../data/dayLogs';
import { LoggingBottomSheetClosedPubSubData, LoggingBottomSheetOpenedPubSubData } from '../data/messages';
import type { ShowError } from '../data/sendCommand';
import { hasStagedLogs, resetLoggingSheetStore } from '../data/useLoggingSheetStore';
import type { ILoggingBottomSheetRef, LoggingBottomSheetConfig } from './types';
import { useLoggingBottomSheetPropsStore } from './useLoggingBottomSheetPropsStore';

interface SheetState {
  config?: LoggingBottomSheetConfig;
  isVisible: boolean;
  isSaving: boolean;
  /** Counts the openings. Each opening remounts the screens. */
  opening: number;
}

/** Opens and closes one logging sheet, and runs the close routine once for each opening. */
export class LoggingSheetController {
  readonly state = createStore<SheetState>(() => ({ isVisible: false, isSaving: false, opening: 0 }));
  /** True from an opening until its close routine starts. */
  private isOpen = false;
  private isClosedByHideFunction = false;
  private isMoving = false;

  /** `isDraggable`: the iOS sheet, which moves between snap points and reports when it is down. */
  constructor(
    private readonly isDraggable: boolean,
    private readonly showError: ShowError,
  ) {}

  readonly hostHandle: ILoggingBottomSheetRef = {
    show: (config) => {
      if (this.isMoving || this.isClosing) return;
      const shownDate = this.state.getState().config?.date;
      // Loading another day empties the store.
      if (this.isOpen && shownDate && hasStagedLogs(shownDate) && !hasStagedLogs(config.date))
        void this.save(shownDate).then(() => this.open(config));
      else this.open(config);
      LumetraPubSub.publish(new LoggingBottomSheetOpenedPubSubData());
    },
    updateTabIds: (customLoggingTabIds) => {
      const { config, isVisible } = this.state.getState();
      if (!config || this.isClosing) return;
      if (isVisible) this.state.setState({ config: { ...config, customLoggingTabIds } });
      else this.open({ ...config, customLoggingTabIds });
    },
    resetBottomSheetState: () => {
      this.state.setState({ config: undefined });
      resetLoggingCtaButton();
      useLoggingBottomSheetPropsStore.getState().reset();
      resetLoggingSheetStore();
    },
    hide: () => {
      if (!this.isOpen || !this.state.getState().isVisible) return;
      this.isClosedByHideFunction = true;
      this.slideOut();
      if (!this.isDraggable) void this.close();
    },
    getCurrentConfig: () => this.state.getState().config,
  };

  readonly screenHandle: ILoggingBottomSheetRef = { ...this.hostHandle, hide: () => void this.close() };

  /** The close routine follows when the sheet is down. */
  readonly slideOut = () => {
    if (!this.state.getState().isVisible) return;
    this.setMoving(true);
    this.state.setState({ isVisible: false });
  };

  readonly setMoving = (isMoving: boolean) => {
    this.isMoving = this.isDraggable && isMoving;
  };

  readonly onHidden = () => {
    this.setMoving(false);
    if (!this.state.getState().isVisible) void this.close();
  };

  /** The close routine is due or is saving. A new opening would lose the staged logs. */
  private get isClosing(): boolean {
    const { isVisible, isSaving } = this.state.getState();
    return isSaving || (this.isOpen && !isVisible);
  }

  private open(config: LoggingBottomSheetConfig): void {
    this.isOpen = true;
    this.isClosedByHideFunction = false;
    this.state.setState(({ opening }) => ({ config, isVisible: true, opening: opening + 1 }));
  }

  private async save(date: Date): Promise<void> {
    this.state.setState({ isSaving: true });
    await insertMultipleLog(date, this.showError);
    this.state.setState({ isSaving: false });
  }

  private async close(): Promise<void> {
    if (!this.isOpen) return;
    this.isOpen = false;
    const { config } = this.state.getState();
    const { isClosedByHideFunction } = this;
    const { onClose } = useLoggingBottomSheetPropsStore.getState();
    if (config && !isClosedByHideFunction) await this.save(config.date);
    // Before `onClose`, so that it does not close a sheet that the host shows again from there.
    this.slideOut();
    if (!config) return;
    onClose?.(config.date, isClosedByHideFunction);
    LumetraPubSub.publish(
      new LoggingBottomSheetClosedPubSubData({ isClosedByHideFunction, date: config.date }),
    );
  }
}
