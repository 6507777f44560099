declare module 'pathkit-wasm/bin/pathkit.js' {
  interface SkPath {
    transform(...matrix: number[]): SkPath;
    stroke(options: { width: number; cap: unknown; join: unknown }): SkPath;
    op(other: SkPath, operation: unknown): SkPath;
    toCmds(): [number, ...number[]][];
  }
  interface PathKit {
    NewPath(): SkPath;
    FromSVGString(path: string): SkPath;
    PathOp: Record<'DIFFERENCE' | 'INTERSECT' | 'UNION', unknown>;
    StrokeCap: Record<'ROUND', unknown>;
    StrokeJoin: Record<'ROUND', unknown>;
  }
  export default function load(options: { wasmBinary: Uint8Array }): Promise<PathKit>;
}
