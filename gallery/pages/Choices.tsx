import {
  IcChevronRight,
  IcLanguage,
  IcNotification,
  IcStar,
  LumetraCheckboxGroup,
  LumetraChip,
  LumetraDivider,
  LumetraListItem,
  LumetraListItemWithBorder,
  LumetraRadioGroup,
  LumetraSelectionListItem,
  LumetraTag,
  LumetraText,
  LumetraTextToggle,
  LumetraToggle,
  scaleHeight,
  scaleWidth,
  type ILumetraSelectionListItemType,
  type LumetraTextToggleId,
} from '@orlenta/lumetra';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

const types: ILumetraSelectionListItemType[] = ['radiobutton', 'checkbox', 'toggle'];
const times = [
  { key: 'morning', label: 'Morning' },
  { key: 'noon', label: 'Noon', footnote: 'Right after lunch' },
  { key: 'night', label: 'Night', disabled: true },
  { key: 'evening', label: 'Evening' },
];
const periods = [
  { id: 'day', label: 'Day' },
  { id: 'week', label: 'Week' },
  { id: 'month', label: 'Month' },
];

const toggled = (keys: string[], key: string) =>
  keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key];

export default function Choices() {
  const [time, setTime] = useState('morning');
  const [days, setDays] = useState(['noon']);
  const [period, setPeriod] = useState<LumetraTextToggleId>('week');
  const [isOn, setIsOn] = useState(true);
  const [feelings, setFeelings] = useState(['Calm']);
  const [cards, setCards] = useState<string[]>(['checkbox']);
  const [presses, setPresses] = useState(0);

  return (
    <Page>
      <Section title="LumetraRadioGroup">
        <LumetraRadioGroup
          data={times}
          activeKey={time}
          onChange={({ key }) => setTime(key)}
          divider={<LumetraDivider />}
        />
      </Section>

      <Section title="LumetraCheckboxGroup">
        <LumetraCheckboxGroup
          data={times}
          activeKeys={days}
          onChange={({ key }) => setDays(toggled(days, key))}
          divider={<LumetraDivider />}
        />
      </Section>

      <Section title="LumetraSelectionListItem">
        <LumetraSelectionListItem
          type="toggle"
          label="Reminders"
          footnote="At half past eight"
          Icon={<IcNotification size="medium" />}
          isSelected={isOn}
          hapticEnabled
          onPress={() => setIsOn(!isOn)}
        />
        <LumetraSelectionListItem
          label="With a tag and an icon at the label"
          LabelIcon={<IcStar size="small" style={styles.labelIcon} />}
          renderTag={() => <LumetraTag text="NEW" color="#58CC02" size="regular" />}
          onPress={() => setPresses(presses + 1)}
        />
        {types.map((type) => (
          <LumetraSelectionListItem
            key={type}
            type={type}
            label={`Disabled ${type}`}
            footnote="Nothing happens"
            disabled
            isSelected
            onPress={() => setPresses(presses + 1)}
          />
        ))}
        <LumetraSelectionListItem
          type="checkbox"
          label="Disabled, still readable"
          footnote="Available with the next level"
          disabled
          footnoteVisibleOnDisable
          leftIconOpacityOnDisable={0.4}
          Icon={<IcStar size="medium" />}
        />
        <LumetraText variant="footnote1Regular">{`Row presses: ${presses}`}</LumetraText>
      </Section>

      <Section title="LumetraListItemWithBorder">
        <View>
          {types.map((type) => (
            <LumetraListItemWithBorder
              key={type}
              type={type}
              label={`Card ${type}`}
              footnote={type === 'checkbox' ? 'With a second line' : undefined}
              Icon={type === 'radiobutton' ? <IcStar size="medium" /> : undefined}
              isSelected={cards.includes(type)}
              onPress={() => setCards(toggled(cards, type))}
            />
          ))}
          <LumetraListItemWithBorder type="checkbox" label="Disabled card" isSelected disabled />
        </View>
      </Section>

      <Section title="LumetraTextToggle">
        <View style={styles.start}>
          <LumetraTextToggle data={periods} selectedId={period} onPress={setPeriod} />
        </View>
      </Section>

      <Section title="LumetraToggle: on, off, disabled">
        <View style={styles.row}>
          <LumetraToggle isActive={isOn} />
          <LumetraToggle isActive={!isOn} />
          <LumetraToggle isActive disabled />
        </View>
      </Section>

      <Section title="LumetraChip">
        <View style={styles.row}>
          {['Calm', 'Happy', 'Proud', 'Tired'].map((feeling) => (
            <LumetraChip
              key={feeling}
              text={feeling}
              active={feelings.includes(feeling)}
              onPress={() => setFeelings(toggled(feelings, feeling))}
            />
          ))}
          <LumetraChip text="Icon" Icon={IcStar} activeOpacity={0.6} />
          <LumetraChip text="Border" borderStyle={{ borderWidth: 1, borderColor: '#FF6243' }} />
          <LumetraChip
            text="Shadow"
            enableShadow
            inactiveBackgroundColor="white"
            textVariant="body2Medium"
            borderStyle={{ borderRadius: 20 }}
            paddingStyle={{ paddingVertical: scaleHeight(8), paddingHorizontal: scaleWidth(16) }}
          />
        </View>
      </Section>

      <Section title="LumetraListItem">
        <View>
          <LumetraListItem
            label="Language"
            LeftIcon={IcLanguage}
            rightLabel="English"
            RightIcon={IcChevronRight}
            rightIconSize="small"
          />
          <LumetraListItem
            label="Disabled"
            LeftIcon={IcLanguage}
            rightLabel="English"
            RightIcon={IcChevronRight}
            rightIconSize="small"
            disabled
          />
          <LumetraListItem
            label="A long label that needs a second line on every phone that people use"
            LeftIcon={IcNotification}
            leftIconVerticalAlign="start"
            leftIconColor="#58CC02"
          />
        </View>
      </Section>
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleWidth(8) },
  start: { alignItems: 'flex-start' },
  labelIcon: { marginStart: scaleWidth(4) },
});
