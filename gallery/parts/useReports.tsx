import { LumetraText } from '@orlenta/lumetra';
import { useState } from 'react';

/** Lists what a sample has reported. Returns the function to report with and the line to draw. */
export function useReports(name: string) {
  const [reports, setReports] = useState<(string | number)[]>([]);
  const report = (what: string | number) => setReports((earlier) => [...earlier, what]);
  const line = (
    <LumetraText variant="footnote1Regular" testID={name}>
      {`Reported: ${reports.join(', ') || 'nothing'}`}
    </LumetraText>
  );
  return [report, line] as const;
}
