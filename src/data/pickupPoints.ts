import { setting } from '@/config/settings';
import { SECOND } from '@/tools/durations';

export interface PickupPoint {
  /** The courier's code for the place. */
  id: string;
  /** Empty if the place has no name. */
  name: string;
  address: string;
}

export interface PickupRegion {
  /** 0 Hong Kong Island, 1 Kowloon, 2 New Territories. */
  id: number;
  name: string;
  districts: { name: string; locations: PickupPoint[] }[];
}

/** Places where customers collect the courier's parcels: shops with staff, and lockers. */
export interface PickupPointTable {
  stations: PickupRegion[];
  lockers: PickupRegion[];
}

/** A few places, shown until the current table arrives. */
export const DEFAULT_SF_ADDRESS: PickupPointTable = {
  stations: [
    {
      id: 0,
      name: '香港島',
      districts: [
        {
          name: '上環',
          locations: [
            {
              id: '852M',
              name: '上環文樂商廈營業點',
              address: '香港香港島中西區中上環文咸東街91號及永樂街117號文樂商業大廈地下A號舖 ^852M^',
            },
          ],
        },
      ],
    },
    {
      id: 1,
      name: '九龍',
      districts: [
        {
          name: '九龍灣',
          locations: [
            {
              id: '852H',
              name: '',
              address: '香港九龍觀塘區九龍灣臨興街19號同力工業中心B座地下 ^852H^',
            },
          ],
        },
      ],
    },
    { id: 2, name: '新界', districts: [] },
  ],
  lockers: [
    {
      id: 0,
      name: '香港島',
      districts: [
        {
          name: '中環',
          locations: [{ id: 'H852M038P', name: '', address: '香港香港島中西區中環2號碼頭地下順便智能櫃' }],
        },
        {
          name: '大坑',
          locations: [
            {
              id: 'H852TD08P',
              name: '',
              address: '香港香港島灣仔區大坑大坑徑25號龍華花園2座平台順便智能櫃(只供住戶使用)',
            },
          ],
        },
        {
          name: '鰂魚涌',
          locations: [
            {
              id: 'H852PA40P',
              name: '',
              address: '香港香港島東區鰂魚涌英皇道1065號東達中心停車場地下順便智能櫃+',
            },
          ],
        },
      ],
    },
    { id: 1, name: '九龍', districts: [] },
    { id: 2, name: '新界', districts: [] },
  ],
};

const isPickupPointTable = (answer: Partial<PickupPointTable> | null): answer is PickupPointTable =>
  Array.isArray(answer?.stations) && Array.isArray(answer.lockers);

/** Loads the current table from the web host. Undefined if that fails. */
export const loadPickupPoints = async (): Promise<PickupPointTable | undefined> => {
  try {
    const response = await fetch(`${setting('WEB_HOST')}/api/data/sfaddress`, {
      method: 'POST',
      signal: AbortSignal.timeout(30 * SECOND),
    });
    const answer = await response.json();
    return isPickupPointTable(answer) ? answer : undefined;
  } catch {
    return undefined;
  }
};
