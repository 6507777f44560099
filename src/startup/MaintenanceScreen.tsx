export const MaintenanceScreen = () => null;
