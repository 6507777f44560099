export interface ILumetraAngleConverter {
  degreesToRadians(degrees: number): number;
  radiansToDegrees(radians: number): number;
}

export class LumetraAngleConverter implements ILumetraAngleConverter {
  degreesToRadians(degrees: number): number {
    return (degrees * Math.PI) / 180;
  }

  radiansToDegrees(radians: number): number {
    return (radians * 180) / Math.PI;
  }
}
