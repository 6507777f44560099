import { HabitScreenBody } from './components/HabitScreenBody/HabitScreenBody';

/** A new habit of one's own. */
export default function CustomHabitScreen() {
  return <HabitScreenBody habitType="custom" headerVariant="custom" />;
}
