import { navigationService } from '~/core/navigationService';

/** An empty name stands for the user's own level. */
export const openUpgrade = () => navigationService.openScreen('UpgradeCenter', { level_name: '' });
