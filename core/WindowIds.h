// Windows that others open, though their class stands in no header, or lower rooms do. All others are named by their
// class: CFLetterDlg::kId.
#pragma once

#include "core/WindowId.h"

// The list rises by number and holds none twice, so a new entry goes in by its value. A gap does
// not mean that a number is free: windows named by their class take theirs from the same range.
inline constexpr WindowId kSystemChatModeWindow{ 6 };
inline constexpr WindowId kExitWindow{ 10 };
inline constexpr WindowId kSecondPassInitWindow{ 53 };
inline constexpr WindowId kMakeGuildWindow{ 89 };
inline constexpr WindowId kCityhallApplyWindow{ 97 };
inline constexpr WindowId kWareHouseWindow{ 102 };
inline constexpr WindowId kAutoBattleOrderWindow{ 116 };
inline constexpr WindowId kSpecialStrengthenWindow{ 128 };
// This number and the two after it are neighbours but no family: each has its own name, and none
// is reached by adding a place to another.
inline constexpr WindowId kSecondPassWindow{ 151 };
inline constexpr WindowId kNewSecondPassWindow{ 152 };
inline constexpr WindowId kGuildGateWindow{ 153 };
inline constexpr WindowId kPartyNoticeRegistWindow{ 172 };
inline constexpr WindowId kCreditsWindow{ 182 };
inline constexpr WindowId kBaterPostChildWindow{ 189 };
inline constexpr WindowId kQuestTimerWindow{ 282 };
inline constexpr WindowId kGuildIndunRankWindow{ 294 };
inline constexpr WindowId kQuestInitWindow{ 432 };
inline constexpr WindowId kPersonEventNoticeWindow{ 437 };
inline constexpr WindowId kNationInviteWindow{ 453 };
inline constexpr WindowId kTiredInfoWindow{ 485 };
inline constexpr WindowId kStaminaHelpWindow{ 487 };
inline constexpr WindowId kItemShopPasswordWindow{ 518 };
inline constexpr WindowId kBookMarkWindow{ 524 };
inline constexpr WindowId kBirthDayConfirmWindow{ 529 };
inline constexpr WindowId kHouseStewardStartWindow{ 590 };
inline constexpr WindowId kBattleFieldApplySolWindow{ 609 };
inline constexpr WindowId kFieldContributionWindow{ 621 };
inline constexpr WindowId kFieldObjectMenuWindow{ 624 };
inline constexpr WindowId kSiegeWeaponsWindow{ 625 };
inline constexpr WindowId kFieldWarpWindow{ 643 };
inline constexpr WindowId kRaidGroupInviteWindow{ 668 };
inline constexpr WindowId kRaidGroupGiveMoneyWindow{ 670 };
inline constexpr WindowId kSoftKeyboardWindow{ 671 };
inline constexpr WindowId kCharKeepWindow{ 678 };
inline constexpr WindowId kServerFightScheduleWindow{ 684 };
inline constexpr WindowId kSelectChatWindow{ 690 };
inline constexpr WindowId kBFTeamPartyInviteWindow{ 698 };
inline constexpr WindowId kWelcomeBackWindow{ 721 };
// Moving this one alone would not move its neighbour below, which is written out as a number and
// not as this one + 1.
inline constexpr WindowId kEventScrollWindow{ 781 };
inline constexpr WindowId kEventScrollNoticeWindow{ 782 };
inline constexpr WindowId kLOATierdWindow{ 904 };
inline constexpr WindowId kCollectionBuffInfoWindow{ 936 };
inline constexpr WindowId kTutorialJumpMsgWindow{ 971 };
// The highest of the list. Adding a place to a WindowId checks no bound, and from here only 22
// more fit below the end at 1024.
inline constexpr WindowId kItemRotationSynthesizeSeasonWindow{ 1002 };
