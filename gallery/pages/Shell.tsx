/*
 * Displays the app's add button, the cards of its menu and a group of chips in their different
 * states. The buttons and cards are inert, because their required handlers get a shared empty
 * function. Only the chips react to a press, through state that lives in Chips itself, so choosing
 * one does not render the rest of the page again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AddReflectionButtonIllustration,
  AddReflectionDisableButtonIllustration,
} from '#/assets/illustrations/AppIllustrations';
import { AddButtonActionTypeContainer } from '#/components/AddButtonActionTypeContainer';
import { CheckboxItem } from '#/components/CheckboxItem';
import { QelTabBarAddButton } from '#/navigation/tabBar';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

/**
 * Satisfies onPress without an effect, so that pressing a sample leaves the page as it is.
 */
const nothing = () => {};

/**
 * Returns a bare array, which makes each chip a direct child of the surrounding row, so the row's
 * wrapping and gap apply between the chips.
 */
function Chips() {
  // Holds the text of the single chosen chip. Pressing "Walk" stores "Walk", which makes "Read"
  // inactive in the same render; pressing the active chip again keeps it chosen. The texts act as
  // identity and React key, so they must differ.
  const [chosen, setChosen] = useState('Read');
  return ['Read', 'Drink a glass of water', 'Walk'].map((text) => (
    <CheckboxItem
      key={text}
      text={text}
      emoji="sparkles"
      active={chosen === text}
      onPress={() => setChosen(text)}
      bgColor="#F5F7F9"
    />
  ));
}

export default function Shell() {
  // The Image prop takes the illustration component itself, not a rendered element.
  return (
    <Page>
      <Section title="Add button: at rest, as a cross, disabled">
        <View style={styles.row}>
          <QelTabBarAddButton label="Add" onPress={nothing} />
          <QelTabBarAddButton label="Close" onPress={nothing} rotateOnMount />
          <QelTabBarAddButton label="Add" onPress={nothing} disabled />
        </View>
      </Section>
      <Section title="Cards of the add menu">
        <View style={styles.row}>
          <AddButtonActionTypeContainer title="Add habit" description="Build a new one" onPress={nothing} />
          <AddButtonActionTypeContainer
            title="Add reflection"
            description="How was your day so far, all in all?"
            background="yellowBackground"
            rotate="4deg"
            textContainerRotate="6deg"
            Image={AddReflectionButtonIllustration}
            onPress={nothing}
          />
          <AddButtonActionTypeContainer
            title="Add reflection"
            description="Not for tomorrow"
            Image={AddReflectionDisableButtonIllustration}
            onPress={nothing}
            disabled
          />
        </View>
      </Section>
      <Section title="Chips">
        <View style={styles.row}>
          <Chips />
        </View>
      </Section>
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingTop: 20 },
});
