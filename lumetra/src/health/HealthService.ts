import type { HostModule } from '@orlenta/platform';

import { AwaitableAlert } from '../alert';
import { HealthKitConnectedPubSubData, LumetraPubSub } from '../bus';
import { LumetraErrorNames } from '../constants';
import { resolveService } from '../container';
import { LumetraMeasurementUnitSystem } from '../enumerations';
import { HealthKitConnectStatus } from './IHealthKitService';

enum HealthKitUserConsentStatus {
  REJECTED,
  ALLOWED,
}

export interface HealthStore<Module> {
  name: string;
  module: HostModule<Module>;
  /** Crash tag of a failed load. */
  loadTag: string;
  consentTexts: 'appleHealthConnect' | 'googleFitConnect';
}

/** What the three health services share: the native module, the unit system and the order of connecting. */
export abstract class HealthService<Module> {
  protected readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly localization = resolveService('ILocalizationService');
  protected isConnected = false;
  private module?: Module;
  private unitSystem?: LumetraMeasurementUnitSystem;

  protected constructor(private readonly store: HealthStore<Module>) {}

  protected abstract isAvailable(module: Module): Promise<boolean>;

  /** The outcome of connecting when the user has decided on the permissions before. */
  protected getEarlierDecision?(module: Module): Promise<HealthKitConnectStatus | undefined>;

  /** Shows the platform's permission dialog. Resolves to CONNECTED or to the reason for the failure. */
  protected abstract requestPermissions(module: Module): Promise<HealthKitConnectStatus>;

  getIsConnected(): boolean {
    return this.isConnected;
  }

  async connect(): Promise<HealthKitConnectStatus> {
    try {
      const module = await this.getModule();
      if (!module || !(await this.isAvailable(module))) return HealthKitConnectStatus.NOT_AVAILABLE;
      if (this.isConnected) return HealthKitConnectStatus.ALREADY_CONNECTED;

      const status = (await this.getEarlierDecision?.(module)) ?? (await this.askUser(module));
      if (
        status === HealthKitConnectStatus.CONNECTED ||
        status === HealthKitConnectStatus.ALREADY_AUTHORIZED
      ) {
        this.markConnected();
      }
      return status;
    } catch (error) {
      this.crashlytics.recordError(error, LumetraErrorNames.HealthKitServiceConnect);
      return HealthKitConnectStatus.ERROR_DETECTED;
    }
  }

  getMeasurementUnitSystem(): LumetraMeasurementUnitSystem | undefined {
    return this.unitSystem;
  }

  setMeasurementUnitSystem(unitSystem: LumetraMeasurementUnitSystem): void {
    this.unitSystem = unitSystem;
  }

  /** Read it before the first `await` of an operation: another caller may set the unit system meanwhile. */
  protected get isImperial(): boolean {
    return this.unitSystem === LumetraMeasurementUnitSystem.Imperial;
  }

  protected markConnected(): void {
    this.isConnected = true;
    LumetraPubSub.publish(new HealthKitConnectedPubSubData());
  }

  /** A failed load is not remembered, so the next operation tries again. */
  protected async getModule(): Promise<Module | undefined> {
    try {
      return (this.module ??= await this.store.module.load());
    } catch (cause) {
      this.recordMissingModule(cause, this.store.loadTag);
      return undefined;
    }
  }

  protected recordMissingModule(cause: unknown, tag: string): void {
    const message = `The ${this.store.name} module was requested but is not installed.`;
    this.crashlytics.recordError(new Error(message, { cause }), tag);
  }

  private async askUser(module: Module): Promise<HealthKitConnectStatus> {
    return (await this.requestUserConsent()) === HealthKitUserConsentStatus.ALLOWED
      ? this.requestPermissions(module)
      : HealthKitConnectStatus.PERMISSION_DIALOG_REJECTED;
  }

  private async requestUserConsent(): Promise<HealthKitUserConsentStatus> {
    const text = (part: 'title' | 'description' | 'reject' | 'ok') =>
      this.localization.localize(`${this.store.consentTexts}_popUp_${part}_text`);

    let consent = HealthKitUserConsentStatus.REJECTED;
    await AwaitableAlert(
      text('title'),
      text('description'),
      [
        { text: text('reject'), style: 'cancel' },
        { text: text('ok'), onPress: () => (consent = HealthKitUserConsentStatus.ALLOWED) },
      ],
      { cancelable: false },
    );
    return consent;
  }
}
