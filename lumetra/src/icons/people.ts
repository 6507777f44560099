import { createCircularIcon } from './createCircularIcon';
import { createIcon } from './createIcon';
import {
  ankle,
  back,
  bend1,
  bend2,
  bend3,
  body,
  breath,
  community,
  easy,
  exercise,
  female,
  hip,
  jump,
  knee,
  male,
  mood,
  noJump,
  nonbinary,
  profile,
  profile2,
  proud,
  rotate,
  sad,
  shoulder,
  smile,
  stand,
  sweaty,
  walk,
  wrist,
} from './outlines/people';
import { withRTL } from './withRTL';

export const IcAnkle = createIcon(ankle);
export const IcBack = createIcon(back);
export const IcBend1 = createIcon(bend1);
export const IcBend2 = createIcon(bend2);
export const IcBend3 = createIcon(bend3);
export const IcBody = createIcon(body);
export const IcBreath = createIcon(breath);
export const IcCircularBody = withRTL(createCircularIcon(body));
export const IcCommunity = createIcon(community);
export const IcEasy = createIcon(easy);
export const IcExercise = createIcon(exercise);
export const IcFemale = createIcon(female);
export const IcHip = createIcon(hip);
export const IcJump = createIcon(jump);
export const IcKnee = createIcon(knee);
export const IcMale = withRTL(createIcon(male));
export const IcMood = createIcon(mood);
export const IcNoJump = createIcon(noJump);
export const IcNonbinary = withRTL(createIcon(nonbinary));
export const IcProfile = createIcon(profile);
export const IcProfile2 = createIcon(profile2);
export const IcProud = createIcon(proud);
export const IcRotate = withRTL(createIcon(rotate));
export const IcSad = createIcon(sad);
export const IcShoulder = createIcon(shoulder);
export const IcSmile = createIcon(smile);
export const IcStand = createIcon(stand, { nonZero: [1] });
export const IcSweaty = createIcon(sweaty, { nonZero: [2] });
export const IcWalk = createIcon(walk, { nonZero: [1] });
export const IcWrist = createIcon(wrist);
