import { useEffect } from 'react';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';

const exitWindow = 2000;

/** The first back press only warns; a second one soon after leaves the app. */
export function useBackKeyExit() {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = hostApp.onBackKey(() => {
      if (timer) {
        clearTimeout(timer);
        timer = undefined;
        return false;
      }
      Toast.show('再按一次返回键退出');
      timer = setTimeout(() => {
        timer = undefined;
      }, exitWindow);
      return true;
    });
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, []);
}
