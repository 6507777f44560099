/** Base of every message on the bus: its topic and, unless it only signals an event, its payload. */
export class LumetraPubSubData<Data = unknown> {
  constructor(
    readonly token: string,
    readonly data?: Data,
  ) {}
}
