import {
  LocalNotificationGroupTag,
  LocalNotificationIndividualTag,
} from '../remoteConfig/localNotifications';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class LocalNotificationConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'local_notification_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'localNotificationConfigId');
    if (typeof config.enabled !== 'boolean') yield 'enabled is undefined or empty';
    if (!this.isValidObject(config.groups)) {
      yield 'groups is undefined or empty';
      return;
    }
    for (const [tag, group] of Object.entries(config.groups)) yield* this.findErrorsOfGroup(tag, group);
  }

  private *findErrorsOfGroup(tag: string, group: unknown): Iterable<string> {
    if (!isNameOf(LocalNotificationGroupTag, tag)) {
      yield `${tag} is not included in the groups.`;
      return;
    }
    if (!this.isValidObject(group)) {
      yield `${tag} group is undefined or empty in groups`;
      return;
    }
    if (!isNameOf(LocalNotificationGroupTag, group.id)) yield `id in groups.${tag} is invalid or empty`;
    if (typeof group.enabled !== 'boolean') yield `enabled in groups.${tag} is invalid or empty`;
    if (!Array.isArray(group.children)) {
      yield `children in groups.${tag} is not an array`;
      return;
    }
    for (const [position, child] of group.children.entries()) {
      if (!this.isValidObject(child)) {
        yield `chidren ${position} index the group ${tag} is invalid or empty`;
        continue;
      }
      if (!isNameOf(LocalNotificationIndividualTag, child.id)) {
        yield `id value of ${position} index the groups.${tag}.children  is invalid or empty`;
      }
      if (typeof child.enabled !== 'boolean') {
        yield `enable value of ${position} index the groups.${tag}.children is invalid or empty`;
      }
    }
  }
}
