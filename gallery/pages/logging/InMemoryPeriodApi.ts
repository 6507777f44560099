/*
 * Answers the period client's requests from tables in memory. The adapter waits, checks `isDown`,
 * then hands method, path and parsed body to `answer`, which reads or replaces the tables in
 * `usePeriodApiData`. Changes other than GET are also recorded in `changes`, so a component that
 * subscribes to the store sees both the data and the requests.
 */
import { type LogUploadEntry, PeriodApiService, sleep } from '@orlenta/lumetra';
import dayjs from 'dayjs';
import { create } from 'zustand';

interface StoredLog {
  type: string;
  date: string;
  data: string[];
}

interface StoredPeriod {
  id: string;
  periodDate: string;
  periodType: number;
}

/** The fields of all request bodies; each route reads its own. */
interface Body extends LogUploadEntry {
  date: string;
  startDate: string;
  endDate: string;
  logData: LogUploadEntry[];
  periodHistories: (Omit<StoredPeriod, 'id'> & { id?: string })[];
  ids: string[];
}

interface PeriodApiData {
  logs: StoredLog[];
  periods: StoredPeriod[];
  /** Every request that has changed the tables. */
  changes: string[];
  /**
   * Read after the delay of each request, so a switch made while a request waits still affects it.
   */
  isDown: boolean;
}

/**
 * Computed once when the module loads, at local midnight and written in UTC.
 */
const yesterday = dayjs().subtract(1, 'day').startOf('day').toISOString();

/** Yesterday has logs from the start. */
export const usePeriodApiData = create<PeriodApiData>(() => ({
  logs: [
    { type: 'symptom', date: yesterday, data: ['0', '5', '8', '9', '12'] },
    { type: 'weight', date: yesterday, data: ['70'] },
    { type: 'note', date: yesterday, data: ['Slept well'] },
    { type: 'pill', date: yesterday, data: ['0'] },
  ],
  periods: [{ id: 'period-0', periodDate: yesterday, periodType: 2 }],
  changes: [],
  isDown: false,
}));

const LATENCY_MS = 150;

/**
 * The seeded period is 'period-0', and the counter is raised before use, so the first new id is
 * 'period-1'.
 */
let periodCount = 0;

/**
 * Runs without an await between reading the tables and writing them, so two requests cannot
 * overwrite each other's changes.
 */
function answer(method: string, path: string, body: Body): unknown {
  const { logs, periods } = usePeriodApiData.getState();
  // The leading slash makes the first part empty, and two more parts are skipped.
  // '/a/b/log/S/E/weight,note' gives resource 'log', start 'S', end 'E' and types 'weight,note'.
  const [, , , resource, start = '', end = '', types = ''] = path.split('/');
  // Both ends are inclusive. Dates are compared as strings, which matches time order only while
  // they share one ISO format.
  const isLogOf = (kinds: string[], from: string, to: string) => (log: StoredLog) =>
    kinds.includes(log.type) && log.date >= from && log.date <= to;
  const isAsked = isLogOf(types.split(','), start, end);

  switch (`${method} ${resource}`) {
    case 'GET period':
      return periods.filter(({ periodDate }) => periodDate >= start && periodDate <= end);
    case 'POST period': {
      const saved = body.periodHistories.map((entry) => ({
        ...entry,
        id: entry.id ?? `period-${++periodCount}`,
      }));
      // An entry that arrives with a known id replaces the stored one, and the result moves to the
      // end of the table.
      const kept = periods.filter(({ id }) => !saved.some((entry) => entry.id === id));
      return usePeriodApiData.setState({ periods: [...kept, ...saved] });
    }
    case 'DELETE period':
      return usePeriodApiData.setState({ periods: periods.filter(({ id }) => !body.ids.includes(id)) });
    case 'GET log':
      // Values are stored as plain strings but read back as objects, so '70' becomes `{ data:
      // '70', dataType: null }`.
      return logs
        .filter(isAsked)
        .map((log) => ({ ...log, data: log.data.map((data) => ({ data, dataType: null })) }));
    case 'POST log': {
      // The 'multiple' route carries a list and the plain route a single entry in the body itself.
      // Both take their date from the body, not from the entry.
      const saved = (start === 'multiple' ? body.logData : [body]).map(({ type, data }) => ({
        type,
        data,
        date: body.date,
      }));
      // Saving replaces logs of the same types within the range. A new weight removes that day's
      // old weight but leaves its note.
      const isReplaced = isLogOf(
        saved.map(({ type }) => type),
        body.startDate,
        body.endDate,
      );
      return usePeriodApiData.setState({ logs: [...logs.filter((log) => !isReplaced(log)), ...saved] });
    }
    case 'DELETE log':
      return usePeriodApiData.setState({ logs: logs.filter((log) => !isAsked(log)) });
    default:
      throw new Error(`No route for ${method} ${path}`);
  }
}

/** The real client with all its hooks. Only the network is replaced. */
export class InMemoryPeriodApi extends PeriodApiService {
  constructor() {
    super();
    this.httpClient.defaults.adapter = async (config) => {
      await sleep(LATENCY_MS);
      const [method, path] = [config.method!.toUpperCase(), config.url!];
      if (usePeriodApiData.getState().isDown)
        return { status: 503, statusText: '', headers: {}, data: '', config };
      // Requests without a body parse as an empty object. An unknown route throws here, before
      // anything is added to `changes`.
      const data = answer(method, path, JSON.parse(config.data ?? '{}'));
      if (method !== 'GET') {
        usePeriodApiData.setState(({ changes }) => ({
          changes: [...changes, `${method} ${path.split('/')[3]}`],
        }));
      }
      return { status: 200, statusText: 'OK', headers: {}, data, config };
    };
  }
}
