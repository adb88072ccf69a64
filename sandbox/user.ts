import { picture } from './pictures/address';

/** An account with everything that its owner can change. */
export interface User {
  id: number;
  mobile: string;
  nickname: string;
  avatar: string;
  sex: string;
  inviteCode: string;
  balance: number;
}

export function newUser(id: number, mobile: string): User {
  return {
    id,
    mobile,
    nickname: id === 1 ? '测试用户' : `禾友${mobile.slice(-4)}`,
    avatar: picture('avatar', id),
    sex: '1',
    inviteCode: `TEST${String(id).padStart(2, '0')}`,
    balance: 0,
  };
}
