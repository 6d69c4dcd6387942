/*
 * Gives the salary and withdrawal pages one shared back handler.
 */
import { loggedBack } from '@/managers/loggedBack';

export const leaveWallet = loggedBack('C_Tutor_DP_Back');
