import { QdzComponent as Id } from '../componentIds';
import type { BlockEntry } from './blockTypes';

const EmptyBlock = () => null;

/** The blocks by component id. */
export const blockTable: Record<string, BlockEntry> = {
  [Id.TopNavOne]: { Block: EmptyBlock, type: 0 },
  [Id.TopNavTwo]: { Block: EmptyBlock, type: 1 },
  [Id.HeadSideslipTwo]: { Block: EmptyBlock, type: 1 },
  [Id.HeadSideslipOne]: { Block: EmptyBlock, type: 0 },
  [Id.MainBanner]: { Block: EmptyBlock },
  [Id.EyesNavOne]: { Block: EmptyBlock, type: 0 },
  [Id.EyesNavTwo]: { Block: EmptyBlock, type: 1 },
  [Id.EyesNavThree]: { Block: EmptyBlock, type: 2 },
  [Id.EyesNavFour]: { Block: EmptyBlock, type: 3 },
  [Id.AdBanner]: { Block: EmptyBlock },
  [Id.PicBoxOne]: { Block: EmptyBlock, type: 0 },
  [Id.PicBoxTwo]: { Block: EmptyBlock, type: 1 },
  [Id.PicBoxFour]: { Block: EmptyBlock, type: 3 },
  [Id.PicBoxFive]: { Block: EmptyBlock, type: 4 },
  [Id.PicBoxThree]: { Block: EmptyBlock, type: 2 },
  [Id.HorizontalGoodList]: { Block: EmptyBlock },
  [Id.VerticalGoodList]: {},
  [Id.HeadLine]: { Block: EmptyBlock },
  [Id.RushToBuy]: { Block: EmptyBlock },
  [Id.ZiyingNav]: { Block: EmptyBlock },
  [Id.ZiyingNavTow]: { Block: EmptyBlock },
  [Id.ZiyingNavThree]: { Block: EmptyBlock },
  [Id.CustomNav]: { Block: EmptyBlock },
  [Id.CustomNavTow]: { Block: EmptyBlock },
  [Id.CustomNavThree]: { Block: EmptyBlock },
  [Id.OtoMainShop]: { Block: EmptyBlock },
  [Id.OtoNav]: { Block: EmptyBlock },
  [Id.HomeShareBtn]: { Block: EmptyBlock },
  [Id.OtoErrorPage]: { Block: EmptyBlock },
};
