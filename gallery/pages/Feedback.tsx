import {
  AwaitableAlert,
  IcCircularClose,
  LumetraButton,
  LumetraText,
  useLumetraTheme,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { useState } from 'react';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

const LONG_MESSAGE = 'This habit could not be saved. Please check your connection and try again in a moment.';

function Toasts() {
  const { themeValueProvider } = useLumetraTheme();
  const toaster = useLumetraToaster();
  const custom = {
    type: 'custom',
    title: 'A new badge is waiting for you',
    message: 'Seven days in a row: look at it, then show it to a friend who would like to join in.',
    titleColor: themeValueProvider.getColor('textColor'),
    descriptionColor: themeValueProvider.getColor('globalUiCoolGray500'),
    backgroundColor: themeValueProvider.getColor('habitYellow30'),
    Visual: () => <IcCircularClose size="massive" />,
  } as const;
  return (
    <Section title="Toasts">
      <LumetraButton title="Success" onPress={() => toaster.showSuccessMessage('Your habit is saved.')} />
      <LumetraButton title="Error" onPress={() => toaster.showErrorMessage(LONG_MESSAGE)} />
      <LumetraButton
        title="Warning"
        onPress={() => toaster.show({ type: 'warning', message: 'You are offline.' })}
      />
      <LumetraButton
        title="Three at once"
        onPress={() => ['One', 'Two', 'Three'].forEach(toaster.showSuccessMessage)}
      />
      <LumetraButton title="Card to close" onPress={() => toaster.show({ ...custom, variant: 'close' })} />
      <LumetraButton
        title="Card that leads on"
        onPress={() => toaster.show({ ...custom, variant: 'detail', shouldHideOnPress: true })}
      />
    </Section>
  );
}

function Alerts() {
  const [answer, setAnswer] = useState('Nothing yet');
  return (
    <Section title="Alert">
      <LumetraButton
        title="Ask"
        onPress={async () => {
          await AwaitableAlert('Delete this habit?', 'Its days and notes go with it.', [
            { text: 'Cancel', style: 'cancel', onPress: () => setAnswer('Kept') },
            { text: 'Delete', style: 'destructive', onPress: () => setAnswer('Deleted') },
          ]);
          setAnswer((chosen) => `${chosen}, and done`);
        }}
      />
      <LumetraButton title="Tell" onPress={() => void AwaitableAlert('Your data is on its way')} />
      <LumetraText variant="body2Regular">{answer}</LumetraText>
    </Section>
  );
}

export default function Feedback() {
  return (
    <Page>
      <Toasts />
      <Alerts />
    </Page>
  );
}
