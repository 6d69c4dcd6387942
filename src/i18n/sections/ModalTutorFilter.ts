/** Sorting and filtering the applicants of a case. */
export const ModalTutorFilter = {
  reset: '重設',
  fee: '學費',
  result: '成績',
  asc: '由低至高',
  dis: '由高至低',
  college: '院校',
  gender: '性別',
  Both: '不限',
  Male: '男',
  Female: '女',
  offer: '導師提供',
} as const;
