export { default as FontEntypo } from '@expo/vector-icons/Entypo';
export { default as FontAwesomeIcon } from '@expo/vector-icons/FontAwesome';
export { default as FontAwesome5Icon, default as FontAwesome5ProIcon } from '@expo/vector-icons/FontAwesome5';
export { default as SimpleLineIcon } from '@expo/vector-icons/SimpleLineIcons';
export { FontAntDesignIcon } from './FontAntDesignIcon';
export { ToviIcon } from './ToviIcon';
