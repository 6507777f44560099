import {
  LumetraButton,
  LumetraModal,
  type LumetraModalRef,
  LumetraParsedText,
  LumetraText,
  LumetraTextInput,
  LumetraTextOnlyButton,
  ModalTitle,
  patternOf,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useCommand, useTypedLumetraTheme } from '#/hooks';
import { useFontStyle } from '#/hooks/useFontStyle';
import { resolveService } from '#/services/serviceLocator';

import { isDeleteWord } from './isDeleteWord';

/** After a success the signed-out stack replaces the whole screen. */
async function deleteAccount() {
  const { isSuccessful, errorMessage } = await resolveService('IAuthenticationService').deleteUser();
  return { result: isSuccessful, errorMessage };
}

export function DeleteDialog() {
  const { localize, languageTag } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { send, isBusy } = useCommand();
  const modal = useRef<LumetraModalRef>(null);
  const [typed, setTyped] = useState('');
  const word = localize('deleteAccountDialog_delete_input_text');
  const color = themeValueProvider.getColor('globalUiCoolGray800');
  const { fontFamily, fontWeight } = useFontStyle('body1SemiBold');

  return (
    <>
      <LumetraTextOnlyButton
        title={localize('editProfileScreen_deleteButton_text_UC')}
        color={themeValueProvider.getColor('globalUiSystemError')}
        onPress={() => modal.current?.show()}
      />
      <LumetraModal ref={modal} swipeDisabled={isBusy} onModalHide={() => setTyped('')}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <ModalTitle>
            <LumetraText variant="headline2" color={color}>
              {localize('deleteAccountDialogBox_title_text')}
            </LumetraText>
          </ModalTitle>
          <LumetraParsedText
            variant="body1Regular"
            parse={[{ pattern: patternOf(word), style: { fontFamily, fontWeight, color } }]}
            margin={{ top: scaleHeight(12) }}
          >
            {localize('deleteAccountDialogBox_description_text')}
          </LumetraParsedText>
          <LumetraText variant="body1Regular" margin={{ top: scaleHeight(24) }}>
            {localize('deleteAccountDialogBox_note_text')}
          </LumetraText>
          <LumetraTextInput
            placeholder={localize('deleteAccountDialogBox_placeholder_text')}
            autoCorrect={false}
            autoComplete="off"
            value={typed}
            onChangeText={setTyped}
            margin={{ top: scaleHeight(24) }}
          />
          <LumetraButton
            size="large"
            title={localize('deletedialogBox_cancelButton_text')}
            disabled={isBusy}
            onPress={() => modal.current?.hide()}
            margin={{ top: scaleHeight(24) }}
          />
          <LumetraButton
            size="large"
            variant="text-only"
            title={localize('deletedialogBox_confirmButton_text_SC')}
            loading={isBusy}
            disabled={!isDeleteWord(typed, word, languageTag)}
            onPress={() => send(deleteAccount)}
            margin={{ top: scaleHeight(12) }}
          />
        </ScrollView>
      </LumetraModal>
    </>
  );
}

const styles = StyleSheet.create({ content: { padding: scaleWidth(24) } });
