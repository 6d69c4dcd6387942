/**
 * Labels for online videos; a view count goes before `numView_suf`.
 */
export const StudentVideo = { onlineResource: '網上資源', numView_suf: '次觀看' } as const;
