import {
  LumetraButton,
  LumetraText,
  LumetraTextArea,
  LumetraTextInput,
  type ILumetraTextInputRef,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

export default function Inputs() {
  const [email, setEmail] = useState('');
  const [heard, setHeard] = useState('');
  const note = useRef<ILumetraTextInputRef>(null);
  const password = useRef<ILumetraTextInputRef>(null);
  return (
    <Page>
      <Section title="LumetraTextInput">
        <LumetraTextInput
          title="E-mail"
          placeholder="name@example.com"
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoCapitalize="none"
          returnKeyType="next"
          onSubmitEditing={() => password.current?.focus()}
        />
        <LumetraTextInput ref={password} title="Password" defaultValue="secret beaver" password suffix="kg" />
        <LumetraTextInput placeholder="Without a title" />
        <LumetraTextInput title="Weight" defaultValue="72" suffix="kg" keyboardType="numeric" />
        <LumetraTextInput placeholder="Amount" suffix="ml" bgColor="#E9E9FA" />
        <LumetraTextInput title="Disabled" value="Nobody changes this" disabled />
        <LumetraTextInput password defaultValue="secret" accessibilityLabel="Short password" />
      </Section>

      <Section title="LumetraTextInput without a value">
        <LumetraTextInput
          ref={note}
          placeholder="At most ten letters"
          maxLength={10}
          onChangeText={setHeard}
        />
        <LumetraText variant="footnote1Regular">{`Heard: ${heard}`}</LumetraText>
        <LumetraButton
          title="Fill and focus"
          variant="secondary"
          onPress={() => {
            note.current?.setNativeText('Drink');
            note.current?.focus();
          }}
        />
      </Section>

      <Section title="LumetraTextArea">
        <LumetraTextArea
          title="Your note"
          defaultValue={'Slept well.\nWalked to the river and back, which took longer than I had thought.'}
        />
        <LumetraTextArea placeholder="What went well today?" hasError />
        <LumetraTextArea title="Disabled" value="Over" disabled hasError height={80} />
      </Section>
    </Page>
  );
}
