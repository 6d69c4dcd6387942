/** The about page's text about the platform. */
export const AboutUs = {
  phrase:
    'Tevrin 是香港的補習配對平台。學生發出補習請求後，可以比較導師的成績與評價，在聊天室直接商議課堂，再經平台安心付款。\n\n如有任何查詢或意見，歡迎透過以下方法聯絡我們。',
} as const;
