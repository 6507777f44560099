/*
 * Shows three wheel pickers, two for weight and one for height, under a single unit switch. Each
 * picker sends its selected value to its own useReports channel, whose output is rendered directly
 * below it, so the reports of the three never mix.
 */
import {
  HeightPicker,
  LumetraMeasurementUnitSystem,
  WeightPicker,
  WeightWheelPicker,
} from '@orlenta/lumetra';
import { useState } from 'react';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';
import { UnitSwitch } from '../parts/UnitSwitch';
import { useReports } from '../parts/useReports';

export default function Wheels() {
  // Shared by all three pickers, which is why the switch stands above the sections.
  const [unitType, setUnitType] = useState(LumetraMeasurementUnitSystem.Metric);
  const isMetric = unitType === LumetraMeasurementUnitSystem.Metric;
  const [reportSingle, single] = useReports('single');
  const [reportWeight, weights] = useReports('weights');
  const [reportHeight, heights] = useReports('heights');
  // The one-wheel picker starts from 65 in both systems. The other two choose their initial value
  // by system, 65.99 or 143 for weight and 180 or 510 for height, so a switch hands them a new
  // initialValue along with the new unitType.
  return (
    <Page>
      <UnitSwitch unitType={unitType} onChange={setUnitType} />
      <Section title="Weight on one wheel">
        <WeightWheelPicker
          unitType={unitType}
          initialValue={65}
          onSelect={({ value }) => reportSingle(value)}
        />
        {single}
      </Section>
      <Section title="Weight on two wheels">
        <WeightPicker
          unitType={unitType}
          initialValue={isMetric ? 65.99 : 143}
          onSelect={({ value }) => reportWeight(value)}
        />
        {weights}
      </Section>
      <Section title="Height">
        <HeightPicker
          unitType={unitType}
          initialValue={isMetric ? 180 : 510}
          onSelect={({ value }) => reportHeight(value)}
        />
        {heights}
      </Section>
    </Page>
  );
}
