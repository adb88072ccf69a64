/** The merchant kit under the names of its screens. Below the screens import the concrete files. */

export { ShopToast as Toast } from '~/feedback/ShopToast';
export { FontAntDesignIcon, FontAwesome5Icon, FontAwesome5ProIcon, FontAwesomeIcon, FontEntypo, SimpleLineIcon } from '~/theme/icons';
export { CityCheckbox } from './area/CityCheckbox';
export { BaseTextInput } from './BaseTextInput';
export { DebouncedTouchable as Touchable } from './buttons/DebouncedTouchable';
export { ShopDialog as Dialog } from './dialog/ShopDialog';
export { Image } from './image/Image';
export { GatedFlatList as PeloFlatList } from './lists/GatedFlatList';
export { AlertModel } from './modals/AlertModel';
export { OkModal } from './modals/OkModal';
export { SeparatorLine } from './rows/SeparatorLine';
export { ShopEmptyView as EmptyView } from './views/EmptyView';
export { ShopHeader as Header } from './views/HeaderBar';
export { SafeAreaView } from './views/SafeAreaView';
