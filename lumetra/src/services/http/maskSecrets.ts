const MASK = '***';
const SECRET_NAME =
  /(password|token|authorization|authorization_?code|^code|advertisingId|adjustAdId|idfv)$/i;
const FIELD_OF_A_FORM = /([^?&=\s]+)=([^&\s]*)/g;
const BEARER_TOKEN = /\bBearer [^\s"]+/gi;

function maskText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(JSON.parse(text), maskField);
    } catch {
      // Not JSON after all.
    }
  }
  return text
    .replace(FIELD_OF_A_FORM, (field, name: string) => (SECRET_NAME.test(name) ? `${name}=${MASK}` : field))
    .replace(BEARER_TOKEN, `Bearer ${MASK}`);
}

/** A failed request drags its whole connection along; these are the parts worth reading. */
function partsOfFailure(failure: Error) {
  const { code, config } = failure as {
    code?: unknown;
    config?: { method?: string; url?: string; headers?: object; data?: unknown };
  };
  return {
    name: failure.name,
    message: failure.message,
    reason: code,
    request: config && { method: config.method, url: config.url, headers: config.headers, data: config.data },
    cause: failure.cause,
  };
}

function maskField(this: Record<string, unknown>, name: string, field: unknown): unknown {
  // The field itself: a failure that can turn itself into JSON has done so already.
  if (this[name] instanceof Error) return partsOfFailure(this[name]);
  if (SECRET_NAME.test(name) && field) return MASK;
  return typeof field === 'string' ? maskText(field) : field;
}

/**
 * JSON for the logs, without passwords, tokens, codes and advertising ids, however deep they sit: in records, in
 * texts that hold JSON or a form, in failures. Nothing when the value has no JSON form.
 */
export function maskedJson(value: unknown): string | undefined {
  try {
    return JSON.stringify(value, maskField);
  } catch {
    return undefined;
  }
}

/** The same as a value. The original stays as it is: it may still be on its way to the server. */
export function maskSecrets(value: unknown): unknown {
  const json = maskedJson(value);
  return json && JSON.parse(json);
}

/** What may go to the crash reports in place of the failure, which still holds the request that failed. */
export function maskedFailure(failure: unknown): unknown {
  if (!(failure instanceof Error)) return maskSecrets(failure);
  const masked = new Error(maskText(failure.message));
  masked.name = failure.name;
  masked.stack = failure.stack && maskText(failure.stack);
  return masked;
}
