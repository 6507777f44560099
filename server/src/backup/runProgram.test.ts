import { expect, it } from 'vitest';

import { runProgram } from './runProgram';

it.each([
  ['all of a short error', 'echo full >&2; echo really >&2', 'sh failed: full\nreally'],
  ['the first lines of a long error', 'seq 900 >&2', 'sh failed: 1\n2\n3\n4\n5\n…'],
])('says %s', async (_name, script, message) => {
  await expect(runProgram('sh', ['-c', `${script}; exit 1`])).rejects.toThrow(new Error(message));
});
