import { box, oval } from '../kit/curves';
import { drawing, fill } from '../kit/nodes';
import { PASTELS } from '../parts/scenery';

/** The blurred background of the maintenance screen. */
const maintenanceBackground = drawing(
  375,
  812,
  fill('#F5F7F9', box(0, 0, 375, 812)),
  fill(PASTELS.lilac, oval(60, 130, 170)),
  fill(PASTELS.apricot, oval(330, 330, 150)),
  fill('#D2EFFD', oval(50, 600, 150)),
  fill(PASTELS.rose, oval(320, 760, 160)),
);

export const drawings = { maintenanceBackground };
