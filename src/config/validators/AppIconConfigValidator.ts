import dayjs from 'dayjs';

import { DateType } from '../remoteConfig/documents';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class AppIconConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'app_icon_config';

  protected override emptyDocumentError(): string {
    return 'AppIconConfig is empty!';
  }

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    const { appIconConfigId, enabled, iconName, dateType, startDate, endDate } = config;
    if (!this.isValidString({ value: appIconConfigId })) {
      yield 'appIconConfigId is undefined or not a string with at least 1 character';
    }
    if (typeof enabled !== 'boolean') yield 'enabled is invalid or missing';
    if (!this.isValidString({ value: iconName })) {
      yield 'iconName is undefined or not a string with at least 1 character';
    }
    if (!this.isValidString({ value: dateType, isOptional: true })) yield 'dateType is invalid or missing';
    else if (dateType !== undefined && !isNameOf(DateType, dateType)) {
      yield 'dateType must be either "local" or "global"';
    }

    const now = dayjs();
    const [start, end] = [startDate, endDate].map((date) =>
      date === undefined ? now : dayjs(date as string),
    );
    if (typeof startDate !== 'string' || !start?.isValid()) yield 'startDate is invalid or missing';
    if (typeof endDate !== 'string' || !end?.isValid()) yield 'endDate is invalid or missing';
    if (!start?.isBefore(end)) yield 'startDate must be earlier than endDate';
  }
}
