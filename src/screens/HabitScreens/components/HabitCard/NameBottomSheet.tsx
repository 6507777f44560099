import {
  type ILumetraTextInputRef,
  type LumetraModalRef,
  LumetraText,
  LumetraTextInput,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { type Ref, useRef, useState } from 'react';

import { useTypedLumetraTheme } from '#/hooks';

import { DetailSheet } from '../DetailSheet/DetailSheet';
import { NAME_CHARACTER_LIMIT } from './nameCharacterLimit';

interface NameBottomSheetProps {
  nameBottomSheetRef: Ref<LumetraModalRef>;
  /** Put into the field every time the sheet opens. */
  initialName?: string;
  /** The owner hides the sheet. */
  onApplyButton: (name: string) => void;
}

/** Edits a habit's name in a sheet. No screen opens it: the editor has the name field on the card. */
export function NameBottomSheet({
  nameBottomSheetRef,
  initialName = '',
  onApplyButton,
}: NameBottomSheetProps) {
  const { localize, localizeNum } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const field = useRef<ILumetraTextInputRef>(null);
  const [name, setName] = useState(initialName);
  const description = localize('editNameSheet_description_text');

  return (
    <DetailSheet
      modalRef={nameBottomSheetRef}
      title={localize('editNameSheet_topBar_text')}
      headerRight={
        <LumetraText
          variant="body2Regular"
          color={themeValueProvider.getColor('globalUiCoolGray200')}
          margin={{ horizontal: scaleWidth(24) }}
        >
          {`${localizeNum(name.length)}/${localizeNum(NAME_CHARACTER_LIMIT)}`}
        </LumetraText>
      }
      onModalWillShow={() => {
        setName(initialName);
        field.current?.focus();
      }}
      onModalWillHide={() => field.current?.blur()}
      onApply={() => onApplyButton(name)}
    >
      <LumetraText variant="headline1" margin={{ top: scaleHeight(16), bottom: scaleHeight(16) }}>
        {description}
      </LumetraText>
      <LumetraTextInput
        ref={field}
        accessibilityLabel={description}
        placeholder={localize('editNameSheet_placeholder_text')}
        maxLength={NAME_CHARACTER_LIMIT}
        value={name}
        onChangeText={setName}
      />
    </DetailSheet>
  );
}
