import { QdzComponent as Id } from '../componentIds';
import { AdBanner, MainBanner } from './Banner';
import type { BlockEntry } from './blockTypes';
import { CustomNav } from './CustomNav';
import { EyesNav } from './EyesNav';
import { HeadLine } from './HeadLine';
import { HeadSideslip } from './HeadSideslip';
import { HorizontalGoodList } from './HorizontalGoodList';
import { OtoErrorPage } from './OtoErrorPage';
import { OtoNav } from './OtoNav';
import { PicBox } from './PicBox';
import { RushToBuy } from './RushToBuy';
import { TopNav } from './TopNav';
import { ZiyingNav } from './ZiyingNav';

/** The blocks by component id. */
export const blockTable: Record<string, BlockEntry> = {
  [Id.TopNavOne]: { Block: TopNav, type: 0 },
  [Id.TopNavTwo]: { Block: TopNav, type: 1 },
  [Id.HeadSideslipTwo]: { Block: HeadSideslip, type: 1 },
  [Id.HeadSideslipOne]: { Block: HeadSideslip, type: 0 },
  [Id.MainBanner]: { Block: MainBanner },
  [Id.EyesNavOne]: { Block: EyesNav, type: 0 },
  [Id.EyesNavTwo]: { Block: EyesNav, type: 1 },
  [Id.EyesNavThree]: { Block: EyesNav, type: 2 },
  [Id.EyesNavFour]: { Block: EyesNav, type: 3 },
  [Id.AdBanner]: { Block: AdBanner },
  [Id.PicBoxOne]: { Block: PicBox, type: 0 },
  [Id.PicBoxTwo]: { Block: PicBox, type: 1 },
  [Id.PicBoxFour]: { Block: PicBox, type: 3 },
  [Id.PicBoxFive]: { Block: PicBox, type: 4 },
  [Id.PicBoxThree]: { Block: PicBox, type: 2 },
  [Id.HorizontalGoodList]: { Block: HorizontalGoodList },
  [Id.VerticalGoodList]: {},
  [Id.HeadLine]: { Block: HeadLine },
  [Id.RushToBuy]: { Block: RushToBuy },
  [Id.ZiyingNav]: { Block: ZiyingNav },
  [Id.ZiyingNavTow]: { Block: ZiyingNav },
  [Id.ZiyingNavThree]: { Block: ZiyingNav },
  [Id.CustomNav]: { Block: CustomNav },
  [Id.CustomNavTow]: { Block: CustomNav },
  [Id.CustomNavThree]: { Block: CustomNav },
  [Id.OtoMainShop]: {},
  [Id.OtoNav]: { Block: OtoNav },
  [Id.HomeShareBtn]: {},
  [Id.OtoErrorPage]: { Block: OtoErrorPage },
};
