/** The rows of the about page. */
export const AboutUs = {
  aboutUs: '關於我們',
  terms: '使用條款',
  privacy: '私隱政策',
} as const;
