import { lazyScreen } from '@/app/screen/loading/lazyScreen';

export const Dashboard = lazyScreen(async () => (await import('./DashboardRoute')).DashboardRoute);
