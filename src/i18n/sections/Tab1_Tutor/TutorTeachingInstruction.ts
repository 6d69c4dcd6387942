/** Advice on teaching. */
export const TutorTeachingInstruction = {
  teachingStyle: '教學心得',
  1: '1',
  2: '2',
  3: '3',
  step1: '課前做好準備',
  step1Description: '先了解學生的程度和目標，準備合適的筆記與練習，讓第一堂就有收穫。',
  step2: '多問、多聽',
  step2Description: '請學生用自己的話解釋一次，找出真正不明白的地方，再調整講解的方法。',
  step3: '讓進步看得見',
  step3Description: '每堂總結重點，多加鼓勵，並定期向家長交代學習進度。',
  otherContent: '其他內容',
} as const;
