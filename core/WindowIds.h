// Windows that others open, though their class stands in no header, or lower rooms do. All others are named by their
// class: CFLetterDlg::kId.
#pragma once

#include <cstdint>

inline constexpr int32_t kExitWindow = 10;
inline constexpr int32_t kSecondPassInitWindow = 53;
inline constexpr int32_t kMakeGuildWindow = 89;
inline constexpr int32_t kCityhallApplyWindow = 97;
inline constexpr int32_t kWareHouseWindow = 102;
inline constexpr int32_t kAutoBattleOrderWindow = 116;
inline constexpr int32_t kSpecialStrengthenWindow = 128;
inline constexpr int32_t kSecondPassWindow = 151;
inline constexpr int32_t kNewSecondPassWindow = 152;
inline constexpr int32_t kGuildGateWindow = 153;
inline constexpr int32_t kPartyNoticeRegistWindow = 172;
inline constexpr int32_t kCreditsWindow = 182;
inline constexpr int32_t kBaterPostChildWindow = 189;
inline constexpr int32_t kQuestTimerWindow = 282;
inline constexpr int32_t kGuildIndunRankWindow = 294;
inline constexpr int32_t kQuestInitWindow = 432;
inline constexpr int32_t kPersonEventNoticeWindow = 437;
inline constexpr int32_t kNationInviteWindow = 453;
inline constexpr int32_t kTiredInfoWindow = 485;
inline constexpr int32_t kStaminaHelpWindow = 487;
inline constexpr int32_t kItemShopPasswordWindow = 518;
inline constexpr int32_t kBookMarkWindow = 524;
inline constexpr int32_t kBirthDayConfirmWindow = 529;
inline constexpr int32_t kHouseStewardStartWindow = 590;
inline constexpr int32_t kBattleFieldApplySolWindow = 609;
inline constexpr int32_t kFieldContributionWindow = 621;
inline constexpr int32_t kFieldObjectMenuWindow = 624;
inline constexpr int32_t kSiegeWeaponsWindow = 625;
inline constexpr int32_t kFieldWarpWindow = 643;
inline constexpr int32_t kRaidGroupInviteWindow = 668;
inline constexpr int32_t kRaidGroupGiveMoneyWindow = 670;
inline constexpr int32_t kSoftKeyboardWindow = 671;
inline constexpr int32_t kCharKeepWindow = 678;
inline constexpr int32_t kServerFightScheduleWindow = 684;
inline constexpr int32_t kBFTeamPartyInviteWindow = 698;
inline constexpr int32_t kWelcomeBackWindow = 721;
inline constexpr int32_t kEventScrollWindow = 781;
inline constexpr int32_t kEventScrollNoticeWindow = 782;
inline constexpr int32_t kLOATierdWindow = 904;
inline constexpr int32_t kCollectionBuffInfoWindow = 936;
inline constexpr int32_t kTutorialJumpMsgWindow = 971;
inline constexpr int32_t kItemRotationSynthesizeSeasonWindow = 1002;
