/** How many columns a chart has. */
export enum LumetraBarChartXAxisElementCount {
  Monthly = 5,
  Weekly = 7,
  Yearly = 12,
}
