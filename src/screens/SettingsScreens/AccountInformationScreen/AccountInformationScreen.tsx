import {
  inNameOrder,
  type ILumetraTextInputRef,
  type LocalizationKey,
  LumetraFormField,
  LumetraModalForm,
  UpdateIdentityUserCommand,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { useRef } from 'react';

import { pictures } from '#/assets/pictures';
import { ErrorNames } from '#/constants/errorNames';
import { Events } from '#/constants/events';
import { useCommand, useQelNavigation } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';
import { InsertOrUpdateUserOnboardingDataCommand, SyncUserStoreCommand } from '#/services/user/commands';
import { watchSignedInUser } from '#/services/user/watchSignedInUser';
import { useAuthenticationStore, useUserStore } from '#/stores';

import { type AccountForm, canSave, useAccountForm } from './accountForm';

const MAX_NICKNAME_LENGTH = 30;

/** Stops at the first command that fails, and when the user changes. */
async function saveAccount({ name, surname, nickname }: AccountForm) {
  const commandBus = resolveService('ICommandBus');
  const isSameUser = watchSignedInUser();
  try {
    for (const command of [
      new UpdateIdentityUserCommand({ name: name.trim(), surname: surname.trim() }),
      new InsertOrUpdateUserOnboardingDataCommand({ nickname: nickname.trim() || null }),
    ]) {
      await commandBus.sendAsync(command);
      if (!command.result) return command;
      if (!isSameUser()) return { result: false };
    }
    await commandBus.sendAsync(new SyncUserStoreCommand());
    logEvent(Events.PROFILE_EDIT);
    return { result: true };
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(error, ErrorNames.UpdateUser);
    return { result: false };
  }
}

export default function AccountInformationScreen() {
  const navigation = useQelNavigation();
  const { localize, languageTag } = useLocalization();
  const { showSuccessMessage } = useLumetraToaster();
  const { send, isBusy } = useCommand();
  const user = useAuthenticationStore((state) => state.userInfo);
  const nickname = useUserStore((state) => state.userSummary?.nickname);
  const stored = { name: user?.name ?? '', surname: user?.surname ?? '', nickname: nickname ?? '' };
  const { form, change } = useAccountForm(stored);
  const second = useRef<ILumetraTextInputRef>(null);
  const nicknameField = useRef<ILumetraTextInputRef>(null);

  const titled = (key: LocalizationKey) => ({ title: localize(key), placeholder: localize(key) });
  const field = (name: keyof AccountForm) => ({
    value: form[name],
    onChangeText: (text: string) => change(name, text),
  });
  const [firstField, secondField] = inNameOrder(
    languageTag,
    { ...titled('accountSection_name_text_UC'), ...field('name'), autoComplete: 'given-name' as const },
    {
      ...titled('accountSection_surname_text_UC'),
      ...field('surname'),
      autoComplete: 'family-name' as const,
    },
  );
  const save = async () => {
    if (!(await send(() => saveAccount(form)))) return;
    showSuccessMessage(localize('editProfilePicture_successMessage_text'));
    navigation.goBack();
  };

  return (
    <LumetraModalForm
      figure={pictures.accountInformationBeaver}
      ground={pictures.formGround}
      title={localize('editProfileScreen_accountSection_title_text')}
      onClosePress={() => navigation.goBack()}
      onSavePress={save}
      canSave={!isBusy && canSave(form, stored)}
      isSaving={isBusy}
    >
      <LumetraFormField {...firstField} next={second} />
      <LumetraFormField {...secondField} ref={second} next={nicknameField} />
      <LumetraFormField
        {...titled('accountSection_nickname_text_UC')}
        {...field('nickname')}
        ref={nicknameField}
        autoComplete="nickname"
        maxLength={MAX_NICKNAME_LENGTH}
      />
      <LumetraFormField {...titled('accountSection_email_text_UC')} value={user?.email ?? ''} disabled />
    </LumetraModalForm>
  );
}
