import {
  inNameOrder,
  type ILumetraTextInputRef,
  type LocalizationKey,
  LumetraFormField,
  LumetraModalForm,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { useRef } from 'react';

import { pictures } from '#/assets/pictures';
import { QueryView, SkeletonRows } from '#/components/QueryStates';
import { useAccount, useCommand, useQelNavigation, useUnsavedInput } from '#/hooks';
import { useUserStore } from '#/stores';

import { type AccountForm, useAccountForm } from './accountForm';
import { saveAccount } from './saveAccount';

const MAX_NICKNAME_LENGTH = 30;

export default function AccountInformationScreen() {
  const navigation = useQelNavigation();
  const { localize, languageTag } = useLocalization();
  const { showSuccessMessage } = useLumetraToaster();
  const { send, isBusy } = useCommand();
  const account = useAccount();
  const user = account.status === 'loaded' ? account.data : undefined;
  const nickname = useUserStore((state) => state.userSummary?.nickname);
  const stored = { name: user?.name ?? '', surname: user?.surname ?? '', nickname: nickname ?? '' };
  const { input: unsaved, keepDuring } = useUnsavedInput<Partial<AccountForm>>('account');
  const { form, edits, change, canSave, onSaveFailed } = useAccountForm(stored, unsaved);
  const second = useRef<ILumetraTextInputRef>(null);
  const nicknameField = useRef<ILumetraTextInputRef>(null);

  const titled = (title: LocalizationKey, placeholder: LocalizationKey) => ({
    title: localize(title),
    placeholder: localize(placeholder),
  });
  const field = (name: keyof AccountForm) => ({
    value: form[name],
    onChangeText: (text: string) => change(name, text),
  });
  const [firstField, secondField] = inNameOrder(
    languageTag,
    {
      ...titled('accountSection_name_text_UC', 'signUpScreen_name_placeholder_text'),
      ...field('name'),
      autoComplete: 'given-name' as const,
    },
    {
      ...titled('accountSection_surname_text_UC', 'signUpScreen_lastname_placeholder_text'),
      ...field('surname'),
      autoComplete: 'family-name' as const,
    },
  );
  const save = async () => {
    if (!(await send(() => keepDuring(edits, () => saveAccount(edits))))) return onSaveFailed();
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
      canSave={!isBusy && canSave}
      isSaving={isBusy}
    >
      <QueryView query={account} skeleton={<SkeletonRows count={4} />}>
        {({ email }) => (
          <>
            <LumetraFormField {...firstField} next={second} />
            <LumetraFormField {...secondField} ref={second} next={nicknameField} />
            <LumetraFormField
              {...titled('accountSection_nickname_text_UC', 'accountSection_nickname_placeholder_text')}
              {...field('nickname')}
              ref={nicknameField}
              autoComplete="nickname"
              maxLength={MAX_NICKNAME_LENGTH}
            />
            <LumetraFormField title={localize('accountSection_email_text_UC')} value={email ?? ''} disabled />
          </>
        )}
      </QueryView>
    </LumetraModalForm>
  );
}
