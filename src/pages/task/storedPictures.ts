/*
 * Builds the addresses of the pictures for the demand task pages from the configured storage
 * address, once when the module loads.
 */
import { settings } from '~/config/settings';

const folder = `${settings.storageUrl}/common/app/miniapp`;
/**
 * `stored('icon-shop')` ends in `/demand/icon-shop.png`. The two pictures under `community` lie
 * outside that folder and spell out their path.
 */
const stored = (name: string) => `${folder}/demand/${name}.png`;

/** Pictures of the demand tasks in the operator's storage. */
export const demandPictures = {
  ticked: stored('icon-selected'),
  unticked: stored('icon-unselect'),
  tag: stored('icon-tags'),
  greyTag: stored('icon-tags-grey'),
  ownTemplate: stored('zj-model-img'),
  platformTemplate: stored('pt-model-img'),
  add: stored('add_icon'),
  shop: stored('icon-shop'),
  list: stored('icon-task-list'),
  close: stored('icon-close'),
  empty: stored('empty-task'),
  appointed: `${folder}/community/community-point-task.png`,
  appointedCancelled: `${folder}/community/community-point-cancel-task.png`,
};
