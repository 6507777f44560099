interface RequestOptions {
  method: string;
  headers: [string, string][];
}

/** The native half of Expo's `fetch`, on Node's. */
export function nativeFetch(SharedObject: new () => object) {
  class NativeResponse extends SharedObject {
    private response = Response.error();

    receive(response: Response) {
      this.response = response;
    }
    get _rawHeaders() {
      return [...this.response.headers];
    }
    get status() {
      return this.response.status;
    }
    get url() {
      return this.response.url;
    }
    text() {
      return this.response.text();
    }
    arrayBuffer() {
      return this.response.arrayBuffer();
    }
  }

  class NativeRequest extends SharedObject {
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(url: string, { method, headers }: RequestOptions, body: Uint8Array<ArrayBuffer> | null) {
      this.response.receive(await fetch(url, { method, headers, body }));
    }
    cancel() {}
  }

  return { NativeRequest, NativeResponse };
}
