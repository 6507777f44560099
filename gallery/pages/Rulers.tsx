/*
 * Shows a weight ruler and a height ruler that share one unit system, each followed by the output
 * of its own useReports channel. A selection travels from the ruler's onSelect through the
 * matching report function, and the node returned beside that function is rendered under the
 * ruler. The weight ruler can also be driven from outside, through its ref.
 */
import {
  LumetraButton,
  LumetraMeasurementUnitSystem,
  LumetraRulerHeightSelect,
  LumetraRulerWeightSelect,
  type MeasurementPickerRef,
  SCREEN_WIDTH,
  scaleHeight,
  useLocalization,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';
import { UnitSwitch } from '../parts/UnitSwitch';
import { useReports } from '../parts/useReports';

/**
 * Kept at module level so that both rulers receive the same object on every render.
 */
const MARGIN = { bottom: scaleHeight(20) };

export default function Rulers() {
  const { localize } = useLocalization();
  // One state serves both rulers: the switch stands in the weight section but changes the height
  // ruler too. The initial values stay 65.3 and 152 in either system.
  const [unitType, setUnitType] = useState(LumetraMeasurementUnitSystem.Metric);
  const isMetric = unitType === LumetraMeasurementUnitSystem.Metric;
  // Null until the ruler has mounted, hence the optional call in the "Set 200" button.
  const weight = useRef<MeasurementPickerRef>(null);
  const [reportWeight, weights] = useReports('weights');
  const [reportHeight, heights] = useReports('heights');
  return (
    <Page>
      <Section title="Weight ruler">
        <LumetraRulerWeightSelect
          ref={weight}
          accessibilityLabel="Weight"
          unitType={unitType}
          initialValue={65.3}
          unit={localize(isMetric ? 'unit_KG' : 'unit_LBS')}
          width={SCREEN_WIDTH}
          margin={MARGIN}
          onSelect={({ value }) => reportWeight(value)}
        />
        {weights}
        <LumetraButton title="Set 200" size="small" onPress={() => weight.current?.setValue(200)} />
        <UnitSwitch unitType={unitType} onChange={setUnitType} />
      </Section>
      <Section title="Height ruler">
        <LumetraRulerHeightSelect
          accessibilityLabel="Height"
          unitType={unitType}
          initialValue={152}
          unit={localize(isMetric ? 'unit_CM' : 'unit_FT')}
          width={SCREEN_WIDTH}
          margin={MARGIN}
          onSelect={({ value }) => reportHeight(value)}
        />
        {heights}
      </Section>
    </Page>
  );
}
