export enum LumetraMeasurementUnitSystem {
  Metric = 0,
  Imperial = 1,
}

export enum LumetraVolumeUnitSystem {
  Liters = 0,
  Ounces = 1,
}

export enum LumetraGender {
  Male = 0,
  Female = 1,
  NonBinary = 2,
  Other = 3,
}
