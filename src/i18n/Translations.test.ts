/*
 * Checks how `t` fills and finds texts, and that the Chinese table has the names that shared
 * features rely on. The first group calls `t` with real keys and compares whole sentences, so
 * rewording one of those texts means changing its row here too. The last group skips `t` and
 * compares the table's own keys with the word lists in `SHARED_TEXTS`. A name removed from a
 * section must therefore leave its list as well.
 */
import { describe, expect, it } from 'vitest';
import { type TranslationKey, t } from './Translations';
import * as StringTableZhHk from './zh_hk';

/** All keys of the sections that several features share. Each must have a text. */
const SHARED_TEXTS = {
  General: `
    agree confirm cancel close save error preview chinese english updateSucc updateFail autosave reminder
    nameVerify uniVerify secVerify name surname pleaseInput sex new pleaseSelect selectArea job public
    uploadCert reupload repeatedupload backMain email willlost cannotUploadIcn usernotlogin pleaselogin
    register loginnow emailNotVerified pleaseWrite notpublic okay tutorRule pleaseInputvalidemail grade
    student verified add notVerified pending vfail result certUpdated sysError select change
    internationalExam chinesePaper engPaper marks publicExam verifyUpload reVerify successuploadcert subject
    back teachExp optional tutorComment keep search course lesson chat account university secondary tutor
    addToRequest failCancel cancelTutorSuccess confirm2 uploadSucess uploadFail submit done untitled female
    male reconnect cantconnectserver quit wrongVer maintaining maintain gotostore updateVer update sysMsg
    other_chineseInput goToSetting takePhoto record fromAlbum fromFolder publicExamSub selectDistrict multi
    visitor logout login locationerr setLocationPer currentLocation no yes reset min other resource
    understand nextStep invite reject download get home go phoneNum resendEmail pleasenote
    whatsappNumberTitle whatsappNumber`,
  LoginSystem: `
    comfirmPhone phoneNo pleaseFillEmail fillEmailReason phoneUsage verify back phoneReged emailReged
    phoneSolution loginNow tutor student registerNow register oneStepOnly nextStep complete setPw
    pwLimitation noAccountYet haveAccountAlready guestLogin or quickLoginOrReg cannotRegOrLogin fbLogin
    googleLogin appleLogin pleaseTryGFLogin noti_use_whatsapp_phoneno`,
  ModalCaseInfoFeeDetail: 'feeplatform feeplatformwill complete type reduct needFee onetoone',
  ModalLessonFeeDetail: 'title content feeformula agree alert',
  ModalChatroomRuleQuizTutor: `
    title column_correct column_wrong question1 question2 question3 question4 question5 enter_chatroom`,
  ModalChatroomRuleQuiz: 'title failed_question failed_question_pre failed_question_suf',
  Selector: 'all',
  ModalCoupon: 'couponInfo name des exchange expired use plscoupon discountIntro nodiscount',
  ModalChatroomSpeedDatingCaseDetail: 'phrase1 phrase2 phrase3 phrase4',
  StudentPositionView: 'subject select area selectarea studentGrade selectGrade save',
  NewPriceModal: 'detail r1 r2 r3 r4 r5 r6 fix r7 7day acc r8',
  TutorFixedPriceDetailView: `
    desp title_individual title_group header_level header_price_individual header_price_group header_local
    header_international header_music header_language level_U level_PG_individual level_PG_group level_I7
    level_instrument level_none level_language level_other remark1 remark2 feeWhen feeWhenAns_pre
    feeWhenAns_pre_hl feeWhenAns_suf feeWhenAns_hl`,
  ModalChatFee: `
    plat all deposit guarantee fix phrase0 fee onetoone kin p1p2 p3p4 p5p6 f1f2 f3 f4 f5 f6 adult intl other
    group groupkin groupp groupf groupadult groupmusic each cal noreturn why content refund temp temp2`,
  ModalAudioRecorder: 'upload delete record recording recorded playing',
  TutorConfirmationLetterView: `
    phrase0 caseInfo temp1 temp2 y mn d am pm temp3 temp4 rule temp5 temp6 temp7 temp8 old temp9 temp10
    temp11 use click typetwo_desp_pre typetwo_desp_hl typetwo_remark1_pre typetwo_remark1_hl
    typetwo_remark1_suf typetwo_remark1_p1 typetwo_remark1_p2 typefive_remark1_p1 typefive_remark1_p2
    typetwo_remark2 checkbox_group_title checkbox_group_item_1 checkbox_group_item_2 checkbox_group_item_3
    checkbox_group_item_4`,
  SMSOTPPage: `
    codelengtherr err resendsuc resendFail createAcc inputCode sms sms2 resend nextstep findhelp resendAfter`,
  StudentYearProject: 'welcome becomeTevrinstudent year secondary pri nextstep selectGrade',
  Case: `
    overLimit overChatroomLimit selectmust pend sd modify comp contact send suggest phrase0 self selfContent
    fee groupFee phrase1 level rook middle high top onetoone phrase2 private studentlevel uni unigrad full
    current group group2 studentGrade studentLevel pri jun sen unitutor eachperhour feePerHour note phrase3
    phrase4 phrase5 tip phrase6 numclass lesson howtochoose sub selectsub phraes7 pleaseselect grade
    selectgrade grade2 selectgrade2 subDetail content studentSex tutorSex tutorialmode groupSize groupSize2
    groupppl tutorialMethod selectTutorialMethod videotutorial phrase8 knowmore tutorialarea selectArea
    areatitle areaexp eachweek weekcontent requestcontent classtime hour phrase9 eachperson fee2 45min each
    flexible fix later predict dollar suggestfee each1 each2 temp lessontime selectdate first session
    availabledate showmore otherrequest inputotherrequest temp1 temp2 temp3 temp4 temp5 temp6 temp7 temp8
    temp9 temp10 selectinstrument selectlanguage tep10 above self2 num ppl preivew other other_please_enter
    leave_title leave_content leave_btn_continue`,
};

// The rows call `t` while the tests are being collected, before any of them runs. The 0 must
// survive as a value and not turn into a blank. The dollar row needs a replacer function: in a
// plain replacement string, `$&` would insert the matched placeholder itself. The row on case
// joins two texts whose keys differ in one letter, so mixing them up changes the result.
describe('t', () => {
  it.each([
    ['a blank', t('SMSOTPPage.resendAfter', { sec: 59 }), '在59秒後重發驗證碼'],
    ['a blank filled with 0', t('Case.session', { value: 0 }), '第0堂'],
    ['a value with a dollar sign', t('Case.session', { value: '$&$1' }), '第$&$1堂'],
    ['a member without a blank', t('General.confirm', { value: 1 }), '確認'],
    ['names that differ in case', t('Case.studentlevel') + t('Case.studentLevel'), '學生年級級別'],
    ['spaces at either end', t('ModalChatFee.each') + t('TutorConfirmationLetterView.am'), ' 每人上午 '],
  ])('writes %s', (_, text, expected) => {
    // An exact comparison, which also guards the spaces at both ends in the last row.
    expect(text).toBe(expected);
  });

  // Each key fails in its own way: an unknown name in a real section, an unknown section, a path
  // that stops at a section instead of a text, and a path that goes on past a text. In the last
  // one `confirm` is already a string, so the walk must stop there and not return the string's
  // `length`.
  it.each(['General.nothing', 'Nothing.confirm', 'General', 'General.confirm.length'])(
    'marks %s as missing',
    (key) => {
      // The cast is needed because such keys don't compile as `TranslationKey`. A missing text
      // comes back as the key in brackets, such as "[General.nothing]", so it is enough that the
      // key is contained.
      expect(t(key as TranslationKey)).toContain(key);
    },
  );
});

describe('the Chinese texts', () => {
  // The wider type allows a section to be looked up by a plain string.
  const sections: Record<string, object> = StringTableZhHk;

  // Makes one test per section, so a failure names the section that lacks something.
  it.each(Object.entries(SHARED_TEXTS))('%s is complete', (section, names) => {
    // For an absent section the empty object makes the assertion list the missing names, where
    // `Object.keys(undefined)` would only throw.
    const texts = sections[section] ?? {};
    // Extra keys in a section are allowed; only absent ones fail. The lists start with a line
    // break and indentation, so without `trim` the split would yield an empty first name that no
    // section has. Only the presence of top-level keys is compared, not their texts.
    expect(Object.keys(texts)).toEqual(expect.arrayContaining(names.trim().split(/\s+/)));
  });
});
