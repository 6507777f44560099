import { HabitScreenBody } from './components/HabitScreenBody/HabitScreenBody';

/** Creates a custom habit. */
export default function CustomHabitScreen() {
  return <HabitScreenBody habitType="custom" headerVariant="custom" />;
}
