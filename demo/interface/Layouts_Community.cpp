// Other players: menus on them, parties, friends.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFAnimationDlg.h"
#include "dialogs/community/CFChattingMacroDlg.h"
#include "dialogs/community/CFClassMateListDlg.h"
#include "dialogs/community/CFCommunityClassMate2Dlg.h"
#include "dialogs/community/CFCommunityFriendDlg.h"
#include "dialogs/community/CFCommunityGuildDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFCommunityNationDlg.h"
#include "dialogs/community/CFCommunityNewbieDlg.h"
#include "dialogs/community/CFEmoInfoDlg.h"
#include "dialogs/community/CFEmoticonDlg.h"
#include "dialogs/community/CFFriendAddAcceptDlg.h"
#include "dialogs/community/CFFriendMemoDlg.h"
#include "dialogs/community/CFGuildAddAcceptDlg.h"
#include "dialogs/community/CFGuildBoardDlg.h"
#include "dialogs/community/CFGuildBoard_DetailInfoDlg.h"
#include "dialogs/community/CFGuildCreateDlg.h"
#include "dialogs/community/CFInfoDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyExpGetDlg.h"
#include "dialogs/community/CFPartyInviteDlg.h"
#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "dialogs/community/CFPartyNoticeDlg.h"
#include "dialogs/community/CFRequestGMChatDlg.h"
#include "dialogs/community/CFSpeakerAddDlg.h"
#include "dialogs/community/CFSpeakerDlg.h"
#include "dialogs/community/CFWaitPersonDlg.h"
#include "dialogs/community/FCommunity_RightMouseActiveMenu.h"

using namespace demo;

// --- Menus -----------------------------------------------------------------------------------------------------------

static constexpr ControlPlace Entry(std::u16string_view name, int32_t text, int32_t row = 0, int32_t top = 8)
{
    // An entry is 108 by 20 and lies 20 below the one before it if row is counted up. The friend
    // menu leaves row and top at their defaults, so its five entries start out in the same
    // rectangle, 8, 8 to 116, 28. Five rows would reach 108, within the window's height of 120.
    return { .name = name,
        .place = { 8, top + 20 * row, 116, top + 20 * row + 20 },
        .art = &kNoArt,
        .fontSize = 13,
        .text = text };
}

// The selection's rectangle repeats by hand what Entry works out for row 0, so a change of width
// or height there has to be made here too.
static constexpr ControlPlace kFriendMenu[] = {
    { .name = u"imagestatic_selmenu", .place = { 8, 8, 116, 28 }, .art = &kSelectArt },
    Entry(u"button_instruct", 9833),
    Entry(u"button_party", 9831),
    Entry(u"button_housing", 9837),
    Entry(u"button_postoffice", 9843),
    Entry(u"button_friendmemo", 9844),
};
DRAWN_LAYOUT(FCommunity_RightMouseActiveMenu, PopUp({ 124, 120 }), kFriendMenu);

// --- Parties ---------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kParty[] = {
    { .name = u"statictext_title", .place = { 12, 4, 200, 24 }, .color = kGold, .text = 9831 },
    { .name = u"statictext_Party_User_Num", .place = { 12, 34, 268, 54 } },
    { .name = u"listbox_Party_list", .place = { 14, 58, 266, 142 } },
    { .name = u"button_privatechat", .place = { 14, 150, 96, 174 }, .text = 9812 },
    { .name = u"button_partyfollow", .place = { 99, 150, 181, 174 }, .text = 9836 },
    { .name = u"button_partywarp", .place = { 184, 150, 266, 174 }, .text = 9845 },
    { .name = u"button_partytrust", .place = { 14, 178, 96, 202 }, .text = 9846 },
    { .name = u"button_makeraid", .place = { 99, 178, 181, 202 }, .text = 9847 },
    { .name = u"button_partyleave", .place = { 184, 178, 266, 202 }, .text = 9848 },
    { .name = u"statictext_SearchModeTitle", .place = { 14, 212, 266, 232 }, .color = kGold },
    { .name = u"combobox_getmode", .place = { 14, 234, 176, 256 } },
    { .name = u"button_change", .place = { 184, 233, 266, 257 }, .text = 9849 },
};
// The six buttons stand in three columns of 82 with 3 between them: 14 to 96, 99 to 181 and 184 to
// 266. That fills the width of the list above them.
DRAWN_LAYOUT(CFPartyDlg, { { 280, 270 }, { 700, 120 } }, kParty);

// Rows are 16 high and begin at 16, directly under the two header buttons. Row 0 is the leader's.
static constexpr ControlPlace MemberName(std::u16string_view name, int32_t row)
{
    return { .name = name, .place = { 8, 16 + 16 * row, 96, 32 + 16 * row }, .fontSize = 12 };
}
// A bar for the same row as MemberName: it starts 5 below the row's top, is 7 high and begins 2 to
// the right of the name. Both functions must keep the same row height of 16.
static constexpr ControlPlace MemberBar(std::u16string_view name, int32_t row, const Art& art)
{
    // The entry keeps the address of the art, so the argument has to be an object of static
    // storage, such as kLifeArt. With a temporary, the constexpr table would not compile.
    return { .name = name, .place = { 98, 21 + 16 * row, 150, 28 + 16 * row }, .art = &art };
}

// Background and life bar of a member share one rectangle, the background being listed first.
// Three rows end at 16 + 3 * 16 = 64, exactly the window's height, so a further member needs 16
// more there, and the window's lower edge, now at 186 + 64 = 250, moves down with it.
static constexpr ControlPlace kPartyList[] = {
    { .name = u"button_partyinfo", .place = { 4, 1, 116, 16 }, .fontSize = 11, .text = 9831 },
    { .name = u"button_fold", .place = { 120, 1, 152, 16 }, .fontSize = 11, .text = 9850 },
    MemberName(u"statictext_leadername", 0),
    MemberBar(u"statictext_leaderhpbg", 0, kFieldArt),
    MemberBar(u"statictext_leaderhp", 0, kLifeArt),
    MemberName(u"statictext_member1name", 1),
    MemberBar(u"statictext_member1hpbg", 1, kFieldArt),
    MemberBar(u"statictext_member1hp", 1, kLifeArt),
    MemberName(u"statictext_member2name", 2),
    MemberBar(u"statictext_member2hpbg", 2, kFieldArt),
    MemberBar(u"statictext_member2hp", 2, kLifeArt),
};
// So low that it ends above the window of a dungeon, which hangs beside the next button of the menu.
DRAWN_LAYOUT(CFPartyListDlg, { { 156, 64 }, { 6, 186 }, &kShadeArt }, kPartyList);

// Shares its name with a table of the combat layouts. As static objects of separately compiled
// files they do not clash; putting both into one source file would make them.
static constexpr ControlPlace kInvitation[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 9831 },
    { .name = u"editbox_Party_Invite", .place = { 14, 36, 266, 106 }, .art = &kNoArt },
    { .name = u"button_Accept", .place = { 30, 114, 130, 138 }, .text = 9851 },
    { .name = u"button_Cancel", .place = { 150, 114, 250, 138 }, .text = 9852 },
};
DRAWN_LAYOUT(CFPartyInviteDlg, { { 280, 152 } }, kInvitation);

// The two buttons keep the places across that the other questions of this width use: 30 to 130 and
// 150 to 250 leave 30 at each side of 280 and 20 between.
static constexpr ControlPlace kPartyMode[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 9831 },
    { .name = u"statictext_typetext", .place = { 14, 36, 266, 56 }, .text = 9853 },
    { .name = u"combobox_searchtype", .place = { 14, 60, 266, 82 } },
    { .name = u"editbox_explain", .place = { 14, 88, 266, 138 } },
    { .name = u"button_confirm", .place = { 30, 146, 130, 170 }, .text = 9851 },
    { .name = u"button_cancel", .place = { 150, 146, 250, 170 }, .text = 9852 },
};
DRAWN_LAYOUT(CFPartyModeDlg, { { 280, 184 }, { 372, 260 } }, kPartyMode);

// --- Friends ---------------------------------------------------------------------------------------------------------

static constexpr ControlPlace Tab(std::u16string_view name, int32_t place, int32_t text)
{
    // Tabs are 74 wide and 78 apart, with place counted from 0. The fifth, place 4, runs from 326
    // to 400 and ends flush with the child area below; a sixth would leave the window.
    return { .name = name,
        .place = { 14 + 78 * place, 34, 88 + 78 * place, 54 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = text };
}

// The area statictext_childdlg measures 400 - 14 = 386 by 346 - 56 = 290. The friend, guild,
// nation, newbie and class mate pages all have that very size, so resizing the area means resizing
// five windows.
static constexpr ControlPlace kCommunity[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 9854 },
    Tab(u"button_friend", 0, 9855),
    Tab(u"button_guild", 1, 9033),
    Tab(u"button_nation", 2, 9034),
    Tab(u"button_classmate2", 3, 9035),
    Tab(u"button_newbie", 4, 9856),
    { .name = u"statictext_childdlg", .place = { 14, 56, 400, 346 } },
};
DRAWN_LAYOUT(CFCommunityListDlg, { { 414, 356 } }, kCommunity);

// The strip from 206 to 254 is used twice: by statictext_friend_greed, and by the explanation,
// name field and add button together. The dialog has to show one or the other. Of the two
// captions, one stands at 27 and one at 310, above the list that starts at 20.
static constexpr ControlPlace kFriends[] = {
    { .name = kCaption, .place = { 27, 2, 200, 20 }, .color = kGold, .fontSize = 13, .text = 370 },
    { .name = kCaption, .place = { 310, 2, 378, 20 }, .color = kGold, .fontSize = 13, .text = 1270 },
    { .name = u"listbox_friend", .place = { 4, 20, 382, 176 } },
    { .name = u"button_prev", .place = { 4, 178, 44, 202 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 46, 178, 106, 202 } },
    { .name = u"button_next", .place = { 108, 178, 148, 202 }, .text = 9804 },
    { .name = u"statictext_friendNum", .place = { 302, 178, 382, 202 } },
    { .name = u"statictext_friend_greed", .place = { 8, 206, 378, 254 } },
    { .name = u"statictext_friend_explain", .place = { 8, 206, 378, 226 }, .text = 9857 },
    { .name = u"editbox_friend_name", .place = { 8, 228, 230, 252 } },
    { .name = u"button_friend_add", .place = { 238, 228, 338, 252 }, .text = 9858 },
    { .name = u"button_friend_addmode", .place = { 4, 260, 114, 284 }, .text = 9841 },
    { .name = u"button_friend_whisper_chat", .place = { 138, 260, 248, 284 }, .text = 9812 },
    { .name = u"button_friend_del", .place = { 272, 260, 382, 284 }, .text = 9859 },
};
// A page to be shown inside another window: kNoArt leaves the frame to that window, and the empty
// braces leave the position at its default.
DRAWN_LAYOUT(CFCommunityFriendDlg, { { 386, 290 }, {}, &kNoArt }, kFriends);

// The panel from 180 to 254 carries two sets of controls that overlap: the notice with its
// greeting, and the explanation with name field and add button. The greeting has kNoArt, so the
// panel's art serves as its background.
static constexpr ControlPlace kGuildPage[] = {
    { .name = u"listbox_guildinfo", .place = { 4, 4, 382, 176 } },
    { .name = u"imagestatic_editbg", .place = { 4, 180, 382, 254 }, .art = &kPanelArt },
    { .name = u"statictext_guildmeet", .place = { 8, 182, 378, 202 }, .color = kGold, .text = 14062 },
    { .name = u"editbox_greeting", .place = { 8, 204, 378, 252 }, .art = &kNoArt },
    { .name = u"statictext_guild_explain", .place = { 8, 186, 378, 206 }, .text = 14072 },
    { .name = u"editbox_guild_name", .place = { 16, 222, 238, 246 } },
    { .name = u"button_guild_add", .place = { 246, 222, 370, 246 }, .text = 14082 },
    { .name = u"button_guild_addmode", .place = { 4, 260, 92, 284 }, .fontSize = 13, .text = 14082 },
    { .name = u"button_chat", .place = { 98, 260, 186, 284 }, .fontSize = 13, .text = 14052 },
    { .name = u"button_guild_guildcraft", .place = { 192, 260, 280, 284 }, .fontSize = 13, .text = 14092 },
    { .name = u"button_guild_warp", .place = { 286, 260, 382, 284 }, .fontSize = 13, .text = 14102 },
};
DRAWN_LAYOUT(CFCommunityGuildDlg, { { 386, 290 }, {}, &kNoArt }, kGuildPage);

// Pictures are 32 wide and 37 apart. The tenth ends at 8 + 9 * 37 + 32 = 373; an eleventh would
// pass the page's right edge at 386.
static constexpr ControlPlace kNationPage[] = {
    { .name = u"statictext_explain", .place = { 8, 4, 380, 24 }, .color = kGold, .fontSize = 13 },
    { .name = u"imagestatic_NONAME%d", .place = { 8, 28, 40, 60 }, .step = { 37, 0 }, .art = &kNoArt },
    { .name = u"statictext_NONAME1", .place = { 8, 66, 200, 84 }, .fontSize = 13, .text = 18022 },
    { .name = u"listbox_NONAME1", .place = { 4, 86, 382, 188 }, .fontSize = 13 },
    { .name = u"statictext_NONAME2", .place = { 8, 192, 378, 210 }, .color = kGold, .fontSize = 13, .text = 18032 },
    { .name = u"statictext_nationnotice", .place = { 8, 212, 378, 254 }, .fontSize = 13 },
    { .name = u"button_NONAME1", .place = { 252, 260, 382, 284 }, .fontSize = 13, .text = 1308 },
};
DRAWN_LAYOUT(CFCommunityNationDlg, { { 386, 290 }, {}, &kNoArt }, kNationPage);

// Refresh and chat have the same places as on the class mates' page, so they stay put when the tab
// changes.
static constexpr ControlPlace kNewbies[] = {
    { .name = u"statictext_notice", .place = { 8, 4, 378, 24 }, .color = kGold, .fontSize = 13 },
    { .name = u"listbox_newbie", .place = { 4, 28, 382, 250 }, .fontSize = 13 },
    { .name = u"button_refresh", .place = { 4, 260, 114, 284 }, .text = 9817 },
    { .name = u"button_chat", .place = { 272, 260, 382, 284 }, .text = 9812 },
};
DRAWN_LAYOUT(CFCommunityNewbieDlg, { { 386, 290 }, {}, &kNoArt }, kNewbies);

// The free-standing counterpart of kClassMates. List, greeting and both buttons bear the same
// names in the two tables, so a search for a name finds both; this one adds a title and has its
// own frame.
static constexpr ControlPlace kClass[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold },
    { .name = u"statictext_greeting", .place = { 12, 32, 268, 72 }, .fontSize = 13 },
    { .name = u"listbox_classmateinfo", .place = { 8, 76, 272, 280 }, .fontSize = 13 },
    { .name = u"button_refresh", .place = { 8, 288, 108, 312 }, .text = 9817 },
    { .name = u"button_chat", .place = { 172, 288, 272, 312 }, .text = 9812 },
};
DRAWN_LAYOUT(CFClassMateListDlg, { { 280, 320 }, { 372, 160 } }, kClass);

static constexpr ControlPlace kFounding[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"colorstatic_explain", .place = { 16, 40, 324, 110 } },
    { .name = u"button_exit", .place = { 120, 118, 220, 142 }, .text = 3182 },
};
DRAWN_LAYOUT(CFGuildCreateDlg, { { 340, 152 } }, kFounding);

// Measures match the question of a new friend, 280 by 132 with the buttons at 94, but no position
// or draw options are given here.
static constexpr ControlPlace kGuildAsks[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 9033 },
    { .name = u"colorstatic_guildaddexplain", .place = { 14, 36, 266, 86 } },
    { .name = u"button_guildaddaccept", .place = { 30, 94, 130, 118 }, .text = 9851 },
    { .name = u"button_guildaddrefuse", .place = { 150, 94, 250, 118 }, .text = 9852 },
};
DRAWN_LAYOUT(CFGuildAddAcceptDlg, { { 280, 132 } }, kGuildAsks);

// The page buttons and number span 140 to 260, centred on 200, the middle of the window. The lower
// half is one board from 312 to 410: writer and content lie on it, and the content has kNoArt so
// that the board stays visible behind the words.
static constexpr ControlPlace kGuildBoard[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 14112 },
    { .name = u"statictext_subtitle", .place = { 10, 30, 390, 48 }, .fontSize = 13, .text = 14122 },
    { .name = u"listbox_record", .place = { 8, 52, 392, 280 }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 140, 286, 164, 306 }, .text = 9368 },
    { .name = u"statictext_page", .place = { 168, 286, 232, 306 } },
    { .name = u"button_next", .place = { 236, 286, 260, 306 }, .text = 9369 },
    { .name = u"button_refresh", .place = { 320, 285, 392, 307 }, .fontSize = 13, .text = 9817 },
    { .name = u"imagestatic_ReadBack", .place = { 8, 312, 392, 410 }, .art = &kBoardArt },
    { .name = u"statictext_writer", .place = { 16, 316, 384, 334 }, .color = kGold, .fontSize = 13 },
    { .name = u"editbox_content", .place = { 14, 336, 386, 406 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"editbox_guidance", .place = { 8, 416, 196, 440 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_detailinfo", .place = { 200, 416, 294, 440 }, .fontSize = 13, .text = 14132 },
    { .name = u"button_chat", .place = { 298, 416, 392, 440 }, .fontSize = 13, .text = 14052 },
};
DRAWN_LAYOUT(CFGuildBoardDlg, { { 400, 448 }, { 538, 150 } }, kGuildBoard);

// Both edit boxes lie inside the panel and have kNoArt, so imagestatic_subback supplies their
// common background.
static constexpr ControlPlace kGuildDetail[] = {
    { .name = u"statictext_static1", .place = { 12, 4, 200, 24 }, .color = kGold, .text = 14132 },
    { .name = u"imagestatic_subback", .place = { 8, 32, 228, 170 }, .art = &kPanelArt },
    { .name = u"editbox_guildname", .place = { 14, 38, 222, 60 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_guildinfo", .place = { 14, 64, 222, 166 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_Guildjoin", .place = { 58, 178, 178, 202 }, .text = 14142 },
};
DRAWN_LAYOUT(CFGuildBoard_DetailInfoDlg, { { 236, 212 } }, kGuildDetail); // ends where the board begins

// Two buttons of 110 leave 30 at the sides and 20 between them in the width of 300.
static constexpr ControlPlace kQueue[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 14152 },
    { .name = u"statictext_waitpersontext", .place = { 10, 40, 290, 60 }, .text = 14162 },
    { .name = u"statictext_waitpersonnum", .place = { 10, 64, 290, 90 }, .color = kGold, .fontSize = 18 },
    { .name = u"button_login", .place = { 30, 102, 140, 126 }, .text = 9026 },
    { .name = u"button_exit", .place = { 160, 102, 270, 126 }, .text = 9064 },
};
DRAWN_LAYOUT(CFWaitPersonDlg, { { 300, 138 } }, kQueue);

static constexpr ControlPlace kGains[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold },
    { .name = u"listbox_exp", .place = { 6, 30, 346, 234 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFPartyExpGetDlg, { { 353, 241 } }, kGains);

// Has no title of its own, since it is a page under one of the tabs. The greeting ends at 254 and
// the buttons begin at 260, like those of the friend and guild pages.
static constexpr ControlPlace kClassMates[] = {
    { .name = u"listbox_classmateinfo", .place = { 4, 4, 382, 210 } },
    { .name = u"statictext_greeting", .place = { 8, 214, 378, 254 } },
    { .name = u"button_refresh", .place = { 4, 260, 114, 284 }, .text = 9817 },
    { .name = u"button_chat", .place = { 272, 260, 382, 284 }, .text = 9812 },
};
DRAWN_LAYOUT(CFCommunityClassMate2Dlg, { { 386, 290 }, {}, &kNoArt }, kClassMates);

static constexpr ControlPlace kFriendAsks[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 9855 },
    { .name = u"editbox_friendaddexplain", .place = { 14, 36, 266, 86 }, .art = &kNoArt },
    { .name = u"button_friendaddaccept", .place = { 30, 94, 130, 118 }, .text = 9851 },
    { .name = u"button_friendaddrefuse", .place = { 150, 94, 250, 118 }, .text = 9852 },
};
// The values are positional, so nullptr stands in for the art merely to reach the fourth one, the
// options. The two flags are joined with a bitwise or; dropping either changes how the window is
// layered. A left edge of 372 and half of 280 put the middle at 512.
DRAWN_LAYOUT(CFFriendAddAcceptDlg, { { 280, 132 }, { 372, 200 }, nullptr, DLG_OPTION_LASTDRAW | DLG_OPTION_TOPDRAW },
    kFriendAsks);

static constexpr ControlPlace kMemo[] = {
    { .name = u"statictext_title", .place = { 12, 4, 240, 24 }, .color = kGold, .text = 9844 },
    { .name = u"statictext_notice", .place = { 14, 34, 286, 54 }, .text = 9860 },
    { .name = u"editbox_memo", .place = { 14, 58, 286, 82 } },
    { .name = u"button_register", .place = { 100, 92, 200, 116 }, .text = 9849 },
};
DRAWN_LAYOUT(CFFriendMemoDlg, { { 300, 130 } }, kMemo);

// The cut for button_mini is 64 by 16, four times the width of its place of 16 by 16. In the lower
// half, the input field ends at 246 like button_refresh, and button_regist lines up with
// button_request from 250 to 336.
static constexpr ControlPlace kNotices[] = {
    { .name = u"statictext_title", .place = { 12, 4, 260, 24 }, .color = kGold, .text = 8800 },
    { .name = u"button_mini", .place = { 296, 6, 312, 22 }, .art = &kSmallButtonArt, .part = { 0, 16, 64, 32 } },
    { .name = u"listbox_Notice", .place = { 8, 36, 336, 372 } },
    { .name = u"button_prev", .place = { 8, 378, 48, 402 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 50, 378, 110, 402 } },
    { .name = u"button_next", .place = { 112, 378, 152, 402 }, .text = 9804 },
    { .name = u"button_refresh", .place = { 160, 378, 246, 402 }, .text = 9817 },
    { .name = u"button_request", .place = { 250, 378, 336, 402 }, .text = 9812 },
    { .name = u"editbox_input", .place = { 8, 414, 246, 438 } },
    { .name = u"button_regist", .place = { 250, 414, 336, 438 } },
};
DRAWN_LAYOUT(CFPartyNoticeDlg, { { 344, 460 }, { 340, 120 } }, kNotices);

// --- Lines, gestures, emoticons --------------------------------------------------------------------------------------

static constexpr ControlPlace kSayings[] = {
    { .name = u"statictext_title", .place = { 12, 4, 260, 24 }, .color = kGold, .text = 4109 },
    { .name = u"button_tab_chatting", .place = { 14, 34, 114, 54 }, .art = &kTabArt, .fontSize = 13, .text = 8801 },
    { .name = u"button_tab_animation", .place = { 118, 34, 218, 54 }, .art = &kTabArt, .fontSize = 13, .text = 8802 },
    { .name = u"button_tab_emoticon", .place = { 222, 34, 322, 54 }, .art = &kTabArt, .fontSize = 13, .text = 8803 },
    { .name = u"statictext_child", .place = { 14, 56, 326, 312 } },
};
// The area statictext_child begins at 14, 56 and measures 312 by 256. The pages for lines,
// gestures and emoticons repeat both the corner and the size in their own places, so the area
// cannot be moved alone.
DRAWN_LAYOUT(CFEmoInfoDlg, { { 340, 320 }, { 60, 204 } }, kSayings); // beside the hero, who shows it

// The fields are 20 high and 20 apart, so they touch. From 66 on, eight of them end at 226, within
// the list's 230, where the register button begins. The first 80 of the list's width stay free to
// the left of the fields.
static constexpr ControlPlace kMacros[] = {
    { .name = u"editbox_information", .place = { 4, 4, 308, 44 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"listbox_macro", .place = { 4, 46, 308, 230 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"editbox_text%d", .place = { 84, 66, 308, 86 }, .step = { 0, 20 }, .fontSize = 13 },
    { .name = u"button_register", .place = { 104, 230, 208, 252 }, .text = 9849 },
};
DRAWN_LAYOUT(CFChattingMacroDlg, { { 312, 256 }, { 14, 56 }, &kNoArt }, kMacros);

// The list is 165 - 5 = 160 high, which at a rowHeight of 20 gives room for eight whole rows.
// Another row needs 20 more here and in the window's height.
static constexpr ControlPlace kOfferedLines[] = {
    { .name = u"listbox_texts", .place = { 5, 5, 229, 165 }, .art = &kNoArt, .fontSize = 13, .rowHeight = 20 },
};
DRAWN_LAYOUT(CFInfoDlg, { { 234, 170 }, {}, &kShadeArt }, kOfferedLines);

// From one column of gestures to the next. Four columns take 304 of the page's 312, so there is
// little room to widen it.
static constexpr int32_t kGesture = 76;
// Sets a picture of 59 by 59 into a grid of four columns, with place counted from 0 along the
// rows. The place is the spot in the grid, not the number in the control's name.
static constexpr ControlPlace GestureOf(std::u16string_view picture, int32_t place)
{
    // The remainder gives the column and the whole quotient the row. Place 6 is column 2 of row 1:
    // left is 8 + 2 * 76 = 160 and top is 4 + 84 = 88.
    const int32_t left = 8 + kGesture * (place % 4), top = 4 + 84 * (place / 4);
    return { .name = picture, .place = { left, top, left + 59, top + 59 }, .art = &kGestureArt };
}
// The caption for a picture at the same place. It is 72 wide against the picture's 59 and starts 6
// further left, which centres it to within half a unit, and it begins 1 below the picture's lower
// edge.
static constexpr ControlPlace NameOfGesture(std::u16string_view name, int32_t place)
{
    // Column width and the row height of 84 have to equal those in GestureOf. Captions of the
    // third row, places 8 to 11, span 64 + 168 = 232 to 250 and still fit the page's 256.
    const int32_t left = 2 + kGesture * (place % 4), top = 64 + 84 * (place / 4);
    return { .name = name, .place = { left, top, left + 72, top + 18 }, .fontSize = 12 };
}
// Item 3 sits at place 3 and item 4 at place 2, so the first row reads 1, 2, 4, 3; elsewhere the
// place is the item's number less one. The captions below make the same exchange, and a change to
// one half must be made in the other, or a name ends up under the wrong picture.
static constexpr ControlPlace kGestures[] = {
    GestureOf(u"button_item1", 0),
    GestureOf(u"button_item2", 1),
    GestureOf(u"button_item3", 3), // the demo's people know no third one
    GestureOf(u"button_item4", 2),
    GestureOf(u"button_item5", 4),
    GestureOf(u"button_item6", 5),
    GestureOf(u"button_item7", 6),
    GestureOf(u"button_item8", 7),
    GestureOf(u"button_item9", 8),
    GestureOf(u"button_item10", 9),
    GestureOf(u"button_item11", 10),
    GestureOf(u"button_item12", 11),
    NameOfGesture(u"statictext_item1", 0),
    NameOfGesture(u"statictext_item2", 1),
    NameOfGesture(u"statictext_item3", 3),
    NameOfGesture(u"statictext_item4", 2),
    NameOfGesture(u"statictext_item5", 4),
    NameOfGesture(u"statictext_item6", 5),
    NameOfGesture(u"statictext_item7", 6),
    NameOfGesture(u"statictext_item8", 7),
    NameOfGesture(u"statictext_item9", 8),
    NameOfGesture(u"statictext_item10", 9),
    NameOfGesture(u"statictext_item11", 10),
    NameOfGesture(u"statictext_item12", 11),
};
DRAWN_LAYOUT(CFAnimationDlg, { { 312, 256 }, { 14, 56 }, &kNoArt }, kGestures);

// Sets a square of 30 into a grid of nine columns, 4 apart. The ninth column ends at 4 + 8 * 34 +
// 30 = 306, within the page's 312.
static constexpr ControlPlace Face(std::u16string_view name, int32_t place)
{
    constexpr int32_t inRow = 9, step = 34, size = 30;
    // Operators of equal rank group from the left, so this is (place % inRow) * step and (place /
    // inRow) * step. Place 51 is column 6 of row 5: left is 4 + 204 = 208 and top is 4 + 170 =
    // 174.
    const int32_t left = 4 + place % inRow * step, top = 4 + place / inRow * step;
    return { .name = name, .place = { left, top, left + size, top + size } };
}
// Names count from 1 and places from 0, so the last face, number 52, has place 51. It ends at 204,
// above the checkbox at 232. One more full row would end at 238 and run into it.
static constexpr ControlPlace kFaces[] = {
    { .name = u"checkbox_onoff", .place = { 4, 232, 200, 252 }, .text = 8804 },
    Face(u"imagestatic_emoticon_1", 0),
    Face(u"imagestatic_emoticon_2", 1),
    Face(u"imagestatic_emoticon_3", 2),
    Face(u"imagestatic_emoticon_4", 3),
    Face(u"imagestatic_emoticon_5", 4),
    Face(u"imagestatic_emoticon_6", 5),
    Face(u"imagestatic_emoticon_7", 6),
    Face(u"imagestatic_emoticon_8", 7),
    Face(u"imagestatic_emoticon_9", 8),
    Face(u"imagestatic_emoticon_10", 9),
    Face(u"imagestatic_emoticon_11", 10),
    Face(u"imagestatic_emoticon_12", 11),
    Face(u"imagestatic_emoticon_13", 12),
    Face(u"imagestatic_emoticon_14", 13),
    Face(u"imagestatic_emoticon_15", 14),
    Face(u"imagestatic_emoticon_16", 15),
    Face(u"imagestatic_emoticon_17", 16),
    Face(u"imagestatic_emoticon_18", 17),
    Face(u"imagestatic_emoticon_19", 18),
    Face(u"imagestatic_emoticon_20", 19),
    Face(u"imagestatic_emoticon_21", 20),
    Face(u"imagestatic_emoticon_22", 21),
    Face(u"imagestatic_emoticon_23", 22),
    Face(u"imagestatic_emoticon_24", 23),
    Face(u"imagestatic_emoticon_25", 24),
    Face(u"imagestatic_emoticon_26", 25),
    Face(u"imagestatic_emoticon_27", 26),
    Face(u"imagestatic_emoticon_28", 27),
    Face(u"imagestatic_emoticon_29", 28),
    Face(u"imagestatic_emoticon_30", 29),
    Face(u"imagestatic_emoticon_31", 30),
    Face(u"imagestatic_emoticon_32", 31),
    Face(u"imagestatic_emoticon_33", 32),
    Face(u"imagestatic_emoticon_34", 33),
    Face(u"imagestatic_emoticon_35", 34),
    Face(u"imagestatic_emoticon_36", 35),
    Face(u"imagestatic_emoticon_37", 36),
    Face(u"imagestatic_emoticon_38", 37),
    Face(u"imagestatic_emoticon_39", 38),
    Face(u"imagestatic_emoticon_40", 39),
    Face(u"imagestatic_emoticon_41", 40),
    Face(u"imagestatic_emoticon_42", 41),
    Face(u"imagestatic_emoticon_43", 42),
    Face(u"imagestatic_emoticon_44", 43),
    Face(u"imagestatic_emoticon_45", 44),
    Face(u"imagestatic_emoticon_46", 45),
    Face(u"imagestatic_emoticon_47", 46),
    Face(u"imagestatic_emoticon_48", 47),
    Face(u"imagestatic_emoticon_49", 48),
    Face(u"imagestatic_emoticon_50", 49),
    Face(u"imagestatic_emoticon_51", 50),
    Face(u"imagestatic_emoticon_52", 51),
};
DRAWN_LAYOUT(CFEmoticonDlg, { { 312, 256 }, { 14, 56 }, &kNoArt }, kFaces);

// --- To everybody, and from who keeps the peace ----------------------------------------------------------------------

static constexpr ControlPlace kLoudspeaker[] = {
    { .name = u"colorstatic_text", .place = { 8, 4, 472, 26 }, .fontSize = 15 },
};
// The text has 8 free at each side and 4 above and below, so a larger font needs the window's 30
// raised along with the rectangle.
DRAWN_LAYOUT(CFSpeakerDlg, { { 480, 30 }, {}, &kShadeArt }, kLoudspeaker);

// The start button, 120 to 220, overlaps both add, 60 to 160, and cancel, 180 to 280. The dialog
// therefore has to show either start alone or the other two as a pair; both arrangements centre on
// 170, the middle of the window.
static constexpr ControlPlace kSpeech[] = {
    { .name = u"statictext_title", .place = { 12, 4, 260, 24 }, .color = kGold, .text = 8805 },
    { .name = u"colorstatic_note", .place = { 14, 36, 326, 90 }, .text = 8806 },
    { .name = u"imeedit_note", .place = { 14, 94, 326, 134 } },
    { .name = u"button_start", .place = { 120, 144, 220, 168 }, .text = 9880 },
    { .name = u"button_AniEmoticon", .place = { 14, 144, 44, 168 }, .text = 9865 },
    { .name = u"button_add", .place = { 60, 144, 160, 168 }, .text = 9884 },
    { .name = u"button_cancel", .place = { 180, 144, 280, 168 }, .text = 9852 },
};
DRAWN_LAYOUT(CFSpeakerAddDlg, { { 340, 182 } }, kSpeech);

static constexpr ControlPlace kMasterAsks[] = {
    { .name = u"colorstatic_explain", .place = { 14, 36, 266, 76 } },
    { .name = u"statictext_limittime", .place = { 14, 80, 266, 100 }, .color = kGold },
    { .name = u"button_acceptchat", .place = { 90, 108, 190, 132 }, .text = 9812 },
};
// The button of 100 is centred on 140, the middle of the window, and the window again on 372 + 140
// = 512.
DRAWN_LAYOUT(CFRequestGMChatDlg, { { 280, 146 }, { 372, 200 } }, kMasterAsks);
