/**
 * Sample words shared by the gallery: long ones to test wrapping, twelve numbered rules and a
 * price.
 */
export const LONG_TEXT =
  '請細閱以下守則：導師須於首次上堂前至少一天與家長確認時間及地點；如需更改，請在聊天室內通知對方，並以平台確認的時間為準。';

export const LONG_NAME = '香港浸會大學附屬學校王錦輝中小學（國際文憑課程）高中二年級數學延伸部分單元二';

export const RULES = Array.from({ length: 12 }, (_, index) => `${index + 1}. ${LONG_TEXT}`).join('\n\n');

export const PRICE = '$380/小時';
