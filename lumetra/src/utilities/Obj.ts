/** An object whose fields are not known in advance. */
export type Obj = Record<string, unknown>;
