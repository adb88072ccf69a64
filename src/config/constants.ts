/*
 * Holds small values for use across the app and passes on those of neighbouring modules, so that
 * one import path serves for all of them. Beside the constants stand two contexts and a wrapper
 * that turns one of them into a prop.
 */
import { type ComponentType, createContext, createElement, use } from 'react';

export { appJson } from './appJson';
export { GoodItemType, ListStyleMap } from './goodsLayouts';
export { AuthPageName, FnPageName, QdzPageName, ZyPageName } from './pageNames';

/**
 * One shared function: as a default value it keeps its identity from one drawing to the next.
 */
export const noop = () => {};

/** Business types of tabs, links and goods; 1 is the affiliate guide. */
export const localLife = 2;
export const mall = 3;

/** Category of an SMS code. */
export const SMS_TYPE = {
  REGISTER: 'register',
  FORGET_PWD: 'forget_password',
  LOGIN: 'log_in',
  RESET_PWD: 'reset_password',
  BIND_PHONE: 'bind_phone',
} as const;

export const LOGIN_TYPE = { WX: 'wechat', SMS: 'sms_code', PWD: 'password' } as const;

export const SubCategoryType = { HeadSideslip: 0, GoodModule: 1 } as const;

export const TIP = {
  SMS_SUCCESS: '验证码发送成功',
  SMS_FAILED: '验证码错误，请重新输入',
  SMS_EMPTY: '验证码不能为空',
  FETCH_ERROR: '网络请求失败，请检查您的网络设置',
  LOGIN_SUCCESS: '登录成功',
  PWD_FAILED: '密码错误，请重新输入',
  PWD_EMPTY: '密码不能为空',
  PHONE_FAILED: '请输入正确的手机号',
  PHONE_EMPTY: '手机号不能为空',
} as const;

export const DevContext = createContext<unknown>(undefined);
/**
 * Undefined where no provider stands above. `WithCheckContext` then hands on an undefined
 * `isCheck`, which also replaces one that its caller passed.
 */
export const CheckContext = createContext<{ isCheck?: boolean } | undefined>(undefined);

/** Gives a component the `isCheck` of the nearest `CheckContext`. */
export const WithCheckContext =
  <P extends object>(element: ComponentType<P & { isCheck?: boolean }>) =>
  (props: P) =>
    createElement(element, { ...props, isCheck: use(CheckContext)?.isCheck });
