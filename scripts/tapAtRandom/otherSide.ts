/*
 * Plays the other person in a chat room, or the staff, during a random walk. The dice pick a room
 * and then a deed, which runs at once against the local server's scene.
 */
import type { Scene } from '@local-server/scene';
import type { LocalServer } from '@local-server/server';
import type { UserType } from '@/session/types';
import type { Dice } from './dice';

const ROOMS = [3001, 3004, 3006, 3007, 3008, 3009];

/**
 * Lets the other party or the staff do something, which sends pushes to the phone. Returns what it was, unless it was
 * refused.
 */
export const letOthersAct = ({ scene }: LocalServer, role: UserType, dice: Dice): string | undefined => {
  const CID = dice.pick(ROOMS) ?? 0;
  const room = scene.room(CID);
  // A student's walk moves the tutor, and any other role's walk moves the student, so the walker's
  // own side is left alone here.
  const other = role === 'STUDENT' ? room.tutor : room.student;
  const deeds: Record<string, (scene: Scene) => unknown> = {
    writes: () => other.says('你好，想再問一問時間'),
    proposes: () => other.proposes(),
    accepts: () => other.accepts(),
    declines: () => other.declines(),
    cancels: () => other.cancels(),
    renews: () => other.renews(),
    'pays or signs': () => (role === 'STUDENT' ? room.tutor.signs() : room.student.pays()),
    'applies or invites': () => (role === 'STUDENT' ? scene.apply(3005, 2005) : scene.roomAt('locked')),
    'lets ten days pass': () => scene.staff.age({ CID, hours: 240 }),
  };
  const [name, deed] = dice.pick(Object.entries(deeds)) ?? [];
  try {
    deed?.(scene);
    return `the other side ${name} (${CID})`;
  } catch (error) {
    // A refusal leaves no step in the walk's trail. Other errors reach the walk, which records
    // them as a fault.
    if (String(error).includes('was refused')) return undefined;
    throw error;
  }
};
