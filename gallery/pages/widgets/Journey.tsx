/*
 * Shows the steps of a sample journey as large cards and again as small ones, then a single small
 * card. Both lists are drawn from `STEPS`, so a change there appears in each. Presses on the large
 * cards and finished image loads on the single card are reported in separate lists.
 */
import {
  LumetraJourneyItem,
  type LumetraJourneyItemProps,
  LumetraJourneyItemSmall,
  LumetraText,
} from '@orlenta/lumetra';
import { View } from 'react-native';

import { Page } from '../../parts/Page';
import { Section } from '../../parts/Section';
import { useReports } from '../../parts/useReports';
import { samplePicture } from './samplePicture';

/**
 * The pictures are data addresses built once at module level, so the strings stay equal between
 * renders and can be compared.
 */
const imageUrl = samplePicture('#FDE2BA', '#58CC02');
const emojiUrl = samplePicture('#FED1D1', '#FF6243');
const appLogoUrl = samplePicture('#E9E9FA', '#5453E3');
const description =
  'Ten calm minutes before breakfast make the rest of the day easier to plan, and easier to enjoy when the plan changes.';

const OwnContent = () => <LumetraText variant="body1Regular">A card with content of its own</LumetraText>;

/**
 * Titles serve as React keys and as press reports, so each step needs one and it must be unique.
 * The steps between 'first' and 'last' leave `itemPosition` out.
 */
const STEPS: LumetraJourneyItemProps[] = [
  {
    itemPosition: 'first',
    title: 'Wake up',
    description,
    imageUrl,
    durationLabel: '5 min',
    isCompleted: true,
  },
  {
    title: 'Stretch from head to toe, slowly',
    description,
    imageUrl,
    emojiUrl,
    durationLabel: '10 min',
    appLogoUrl,
  },
  {
    title: 'Train',
    description: 'Workouts for home',
    imageUrl: appLogoUrl,
    id: 'journey-inhouse-ad',
    adType: 'fitness',
  },
  { title: 'Breathe', description, imageUrl },
  { itemPosition: 'last', title: 'Own content', CustomComponent: OwnContent },
];

/**
 * The small cards set `adType` to undefined after spreading the step. Placed before the spread, it
 * would be overwritten by 'fitness' from the 'Train' step.
 */
export default function Journey() {
  const [reportPress, presses] = useReports('presses');
  // Reports 'own picture' when the loaded image equals `imageUrl`, and otherwise the image itself,
  // which makes a wrong picture visible.
  const [reportPicture, pictures] = useReports('pictures');
  return (
    <Page>
      <View testID="journey">
        {STEPS.map((step) => (
          <LumetraJourneyItem key={step.title} {...step} onPress={() => reportPress(step.title!)} />
        ))}
      </View>
      {presses}
      <Section title="Small cards">
        <View>
          {STEPS.map((step) => (
            <LumetraJourneyItemSmall key={step.title} {...step} adType={undefined} />
          ))}
        </View>
      </Section>
      <Section title="Single">
        <LumetraJourneyItemSmall
          itemPosition="single"
          title="Read"
          description={description}
          imageUrl={imageUrl}
          onImageLoadEnd={({ image }) => reportPicture(image === imageUrl ? 'own picture' : image)}
        />
        {pictures}
      </Section>
    </Page>
  );
}
