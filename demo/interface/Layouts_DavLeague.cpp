// The league of duels: its lobby, the choice of mercenaries, results.
#include "demo/interface/DavArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/league/CFLOAAcceptDlg.h"
#include "dialogs/league/CFLOABanPickDlg.h"
#include "dialogs/league/CFLOAHelpDlg.h"
#include "dialogs/league/CFLOALeagueInfoDlg.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/league/CFLOAMatchingDlg.h"
#include "dialogs/league/CFLOAMyInfoDlg.h"
#include "dialogs/league/CFLOAObserveDlg.h"
#include "dialogs/league/CFLOARankInfoDlg.h"
#include "dialogs/league/CFLOARankingListDlg.h"
#include "dialogs/league/CFLOAResultDlg.h"
#include "dialogs/league/CFLOARewardDlg.h"
#include "dialogs/league/CFLOASolDicDlg.h"
#include "dialogs/league/CFLOASolDicInfoDlg.h"
#include "dialogs/league/CFLOASolSkillInfoDlg.h"
#include "dialogs/league/CFLOASwitchSolDlg.h"

using namespace demo;

// Lays out the league's windows: each constexpr table lists controls by name with a pixel
// rectangle, art, colour and text number, and the registration after it ties the table to a dialog
// and a window size. Small helpers such as Plain, Words and Button build the common kinds of row.
// A name with %d or %s stands for a series: step moves from one member to the next, and perRow
// with rowStep breaks the series into rows. Text numbers in a series climb mostly by ten and can
// end just before one used elsewhere. The lobby's pages share kPage, the size of the area kept for
// them.
static constexpr Color kWarm = 0xFFFF9A60, kCool = 0xFF8CC8FF;

// For controls that get a place but no picture from here. With a step the same row describes a
// series; left out, the step is zero and the row stands for one control.
static constexpr ControlPlace Plain(std::u16string_view name, Rect place, Point step = {})
{
    // Designated initialisers must follow the order in which ControlPlace declares its fields, so
    // a new field has to go in at its declared place or the table does not compile.
    return { .name = name, .place = place, .step = step, .art = &kNoArt };
}
// A line of writing with no art behind it. The words themselves are never given here, just a text
// number, and many callers pass 0 for it. The default format of -1 is overridden by the one
// heading that asks for kLineCentre.
static constexpr ControlPlace Words(
    std::u16string_view name, Rect place, int32_t text, int32_t size = 14, Color color = kDimText, int32_t format = -1)
{
    return {
        .name = name, .place = place, .art = &kNoArt, .color = color, .fontSize = size, .text = text, .format = format
    };
}
// Unlike Plain and Words this leaves art, colour and font size at ControlPlace's own defaults, so
// a change to those defaults reaches these buttons too.
static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .text = text };
}

// --- The choice ------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kFrame[] = { Plain(u"button_dummy", { 0, 0, 1, 1 }) };
// Registered under an id and not a dialog class. It has the same 1024 by 768 size as the choice
// itself, and the same cover art as the strips above and below the list there, so the three should
// change together.
DRAWN_LAYOUT_OF(kDAVBanPickFrame, { { 1024, 768 }, {}, &kDavCoverArt }, kFrame);

// From one mercenary's card to the next: 132 across, or 96 down to a new row. Cards are 73 by 89,
// so rows stand 7 apart.
static constexpr Point kNextPick{ 132, 0 }, kNextRow{ 0, 96 };
// A series of boxes, two to a row. The cards and their weapon marks both go through here, so they
// share one pitch and each mark stays beside its own card.
static constexpr ControlPlace Pick(std::u16string_view name, int32_t left, int32_t top, Size size, const Art& art)
{
    // For the left side the first card spans 16 to 89 and its mark 92 to 143; the second card
    // starts at 16 + 132 = 148, five past the mark. Both end at 325, since 236 + 89 = 306 + 19.
    // The third card starts a new row at 236 + 96 = 332.
    return { .name = name,
        .place = { left, top, left + size.width, top + size.height },
        .step = kNextPick,
        .art = &art,
        .perRow = 2,
        .rowStep = kNextRow };
}

// The heading of one stage of the choice; place counts from 0 at the left.
static constexpr ControlPlace Step(std::u16string_view name, int32_t place) // along the top
{
    // Place 2 gives left 296 + 224 = 520, right 616 and text 78028. The pitch of 112 is also that
    // of the light boxes and icon places in kChoice, so a heading moved alone would no longer sit
    // over its light. Place 3 uses text 78038; a fifth would run into 78048, the label of the
    // remaining time.
    return { .name = name,
        .place = { 296 + 112 * place, 16, 392 + 112 * place, 37 }, // as high as its words
        .art = &kDavPlateArt,
        .fontSize = 15,
        .text = 78008 + 10 * place };
}

// The list runs from 166 to 506, and the two covers overlap it by four at each end: the upper one
// ends at 170, the lower one begins at 502. List parts share the first cell, 51 by 62, and the
// selection box is four larger on each side. Four weapon groups fit: the last spans 632 to 744,
// the list's right edge, with text 78098; the next number, 78108, already names team A. The select
// and ready buttons share one rectangle, so they are meant to take turns.
static constexpr ControlPlace kChoice[] = {
    // Only places for a light, which shines a little to the right of and below their middles.
    { .name = u"imagestatic_statBackGround0%d", .place = { 286, 2, 398, 35 }, .step = { 112, 0 }, .art = &kNoArt },
    Plain(u"imagestatic_HeroPickIcon", { 292, 12, 293, 13 }),
    Plain(u"imagestatic_SolBanIcon", { 404, 12, 405, 13 }),
    Plain(u"imagestatic_SolPickIcon", { 516, 12, 517, 13 }),
    Plain(u"imagestatic_SwitchSolIcon", { 628, 12, 629, 13 }),
    Step(u"colorstatic_statHeroPick", 0),
    Step(u"colorstatic_statSolBan", 1),
    Step(u"colorstatic_statSolPick", 2),
    Step(u"colorstatic_statSwitchSol", 3),
    Words(u"colorstatic_Remaintime", { 440, 60, 506, 82 }, 78048, 14, kDimText),
    Words(u"colorstatic_Time1", { 508, 52, 528, 84 }, 0, 26, kGold),
    Words(u"colorstatic_Time2", { 526, 52, 546, 84 }, 0, 26, kGold),
    Words(u"colorstatic_CurrentMessage", { 300, 88, 724, 110 }, 0, 15, 0xFFFFFFFF),

    // Whom one can choose
    { .name = u"colorstatic_scroll", .place = { 288, 166, 744, 506 }, .art = &kPanelArt },
    Plain(u"statictext_rayout", { 292, 176, 343, 238 }),
    { .name = u"imagestatic_SolListItemBG", .place = { 292, 176, 343, 238 }, .art = &kNoArt },
    { .name = u"imagestatic_SolList", .place = { 292, 176, 343, 238 }, .art = &kNoArt },
    { .name = u"imagestatic_solWpnType", .place = { 292, 219, 343, 238 }, .art = &kNoArt },
    { .name = u"imagestatic_SolListOverlay", .place = { 292, 176, 343, 238 }, .art = &kNoArt },
    { .name = u"imagestatic_SolSelectedBox", .place = { 288, 172, 347, 242 }, .art = &kDavOwnArt },
    { .name = u"imagestatic_topCover", .place = { 280, 112, 750, 170 }, .art = &kDavCoverArt },
    { .name = u"imagestatic_bottomCover", .place = { 280, 502, 750, 520 }, .art = &kDavCoverArt },
    { .name = u"imagestatic_search", .place = { 292, 114, 520, 138 }, .art = &kNoArt },
    Words(u"statictext_search", { 292, 115, 350, 137 }, 78058, 13),
    { .name = u"imeedit_search", .place = { 352, 115, 516, 137 } },
    { .name = u"button_wpnGroup%s",
        .place = { 290, 142, 402, 167 },
        .step = { 114, 0 },
        .art = &kDavGroupArt,
        .fontSize = 13,
        .text = 78068,
        .textStep = 10 },

    // Two sides
    Plain(u"imagestatic_RedEffect", { 0, 360, 14, 400 }),
    Plain(u"imagestatic_BlueEffect", { 1010, 360, 1024, 400 }),
    { .name = u"imagestatic_HeroBox_A", .place = { 10, 46, 146, 200 }, .art = &kDavOwnArt },
    { .name = u"imagestatic_HeroBox_B", .place = { 758, 46, 894, 200 }, .art = &kDavOtherArt },
    { .name = u"imagestatic_BanTitle_A", .place = { 150, 70, 274, 200 }, .art = &kDavOwnArt },
    { .name = u"imagestatic_BanTitle_B", .place = { 898, 70, 1014, 200 }, .art = &kDavOtherArt },
    Plain(u"imagestatic_HeroA", { 16, 52, 141, 195 }),
    Plain(u"imagestatic_HeroB", { 764, 52, 889, 195 }),
    Words(u"colorstatic_TeamA", { 12, 20, 272, 44 }, 78108, 18, kWarm),
    Words(u"colorstatic_TeamB", { 760, 20, 1012, 44 }, 78118, 18, kCool),
    Words(u"colorstatic_SolBanA", { 156, 71, 270, 89 }, 78128, 13, kWarm),
    Words(u"colorstatic_SolBanB", { 904, 71, 1012, 89 }, 78128, 13, kCool),
    Words(u"colorstatic_HeroName_A", { 16, 202, 274, 224 }, 0, 15, kGold),
    Words(u"colorstatic_HeroName_B", { 764, 202, 1012, 224 }, 0, 15, kGold),
    Plain(u"imagestatic_BanListA0%d", { 156, 100, 209, 165 }, { 58, 0 }),
    Plain(u"imagestatic_BanListB0%d", { 904, 100, 957, 165 }, { 56, 0 }),
    Words(u"statictext_BanListNameA01", { 156, 167, 272, 183 }, 0, 12),
    Words(u"statictext_BanListNameA02", { 156, 182, 272, 198 }, 0, 12),
    Words(u"statictext_BanListNameB01", { 904, 167, 1012, 183 }, 0, 12),
    Words(u"statictext_BanListNameB02", { 904, 182, 1012, 198 }, 0, 12),
    Pick(u"imagestatic_SolA0%d", 16, 236, { 73, 89 }, kDavSlotArt),
    Pick(u"imagestatic_SolB0%d", 756, 236, { 73, 89 }, kDavSlotArt),
    Pick(u"imagestatic_SolA0%dWpnType", 92, 306, { 51, 19 }, kNoArt),
    Pick(u"imagestatic_SolB0%dWpnType", 832, 306, { 51, 19 }, kNoArt),

    // What he can do
    Words(u"statictext_skillSolName", { 292, 526, 736, 550 }, 0, 18, kGold),
    { .name = u"button_skill%d", .place = { 292, 556, 332, 596 }, .step = { 46, 0 }, .art = &kNoArt },
    Words(u"statictext_skillName", { 292, 602, 470, 622 }, 0, 15, kGold),
    Words(u"colorstatic_skillExplain", { 292, 624, 474, 712 }, 0, 13),
    Plain(u"imagestatic_skillDesc", { 480, 606, 736, 692 }),

    { .name = u"button_select", .place = { 432, 718, 592, 752 }, .fontSize = 17, .text = 78138 },
    { .name = u"button_ready", .place = { 432, 718, 592, 752 }, .fontSize = 17, .text = 78148 },
    Button(u"button_RandomPick", { 292, 722, 412, 748 }, 78158),
    Button(u"button_close", { 904, 730, 1012, 756 }, 78168),
};
// The window is 1024 wide, and the right side nearly fills it: the second weapon mark there starts
// at 832 + 132 = 964 and ends at 1015. A wider card or pitch has to be paid for by moving the
// whole column left.
DRAWN_LAYOUT(CFLOABanPickDlg, { { 1024, 768 }, {}, &kDavBackArt }, kChoice);

// Button and portrait are separate series with the same step, perRow and rowStep, which keeps each
// portrait inside its button, 7 from the left and 9 from the top. The portrait is 73 by 89, like
// the cards of the choice. The part is 352 wide, four times the button's 88.
static constexpr ControlPlace kPlaces[] = {
    { .name = u"button_sol_%d",
        .place = { 0, 0, 88, 108 },
        .step = { 116, 0 },
        .art = &kDavMemberArt,
        .part = { 0, 0, 352, 108 },
        .perRow = 3,
        .rowStep = { 0, 114 } },
    { .name = u"imagestatic_sol_%d",
        .place = { 7, 9, 80, 98 },
        .step = { 116, 0 },
        .art = &kNoArt,
        .perRow = 3,
        .rowStep = { 0, 114 } },
};
// Holds three columns and three rows: the last cell starts at 232 across and 228 down and ends at
// 320 and 336, inside 348 by 340. A fourth row would need a taller window.
DRAWN_LAYOUT(CFLOASwitchSolDlg, { { 348, 340 }, {}, &kNoArt }, kPlaces);

// --- An opponent -----------------------------------------------------------------------------------------------------

static constexpr ControlPlace kMatching[] = {
    Plain(u"imagestatic_type", { 0, 0, 1, 1 }),
    Plain(u"imagestatic_time00", { 0, 0, 1, 1 }),
    Plain(u"imagestatic_time01", { 0, 0, 1, 1 }),
    Words(u"colorstatic_notify", { 18, 12, 300, 32 }, 78178, 15, kGold),
    Words(u"statictext_notify2", { 18, 40, 110, 60 }, 78188, 13),
    Words(u"statictext_minute00", { 116, 36, 132, 64 }, 0, 22, 0xFFFFFFFF),
    Words(u"statictext_minute01", { 132, 36, 148, 64 }, 0, 22, 0xFFFFFFFF),
    Words(u"statictext_none", { 148, 36, 156, 62 }, 78198, 22, 0xFFFFFFFF),
    Words(u"statictext_second00", { 156, 36, 172, 64 }, 0, 22, 0xFFFFFFFF),
    Words(u"statictext_second01", { 172, 36, 188, 64 }, 0, 22, 0xFFFFFFFF),
    Button(u"button_close", { 212, 38, 302, 62 }, 78208),
};
// The clock is five boxes touching each other: two digits of 16, a separator of 8, and two more
// digits, from 116 to 188. Changing one width means shifting the boxes to its right. The first
// three images get one pixel and no art, so they keep their names in the table without taking
// room.
DRAWN_LAYOUT(CFLOAMatchingDlg, { { 318, 76 }, {}, &kFieldArt }, kMatching);

// Everything is placed in the coordinates of the full 1024 by 768 window, not of the message box.
// The two digits meet at 512, the middle of both, and the buttons end and begin ten to either side
// of it. Moving the box therefore means moving each of its rows.
static constexpr ControlPlace kAccept[] = {
    { .name = u"imagestatic_msgbox", .place = { 332, 280, 692, 480 }, .art = &kPanelArt },
    Plain(u"imagestatic_type", { 332, 280, 333, 281 }),
    Plain(u"imagestatic_time", { 332, 280, 333, 281 }),
    Words(u"statictext_notify2", { 352, 292, 672, 320 }, 78218, 20, kGold, kLineCentre),
    Words(u"colorstatic_notify", { 372, 328, 662, 350 }, 0, 14),
    Words(u"statictext_second00", { 486, 356, 512, 408 }, 0, 40, 0xFFFFFFFF),
    Words(u"statictext_second01", { 512, 356, 538, 408 }, 0, 40, 0xFFFFFFFF),
    { .name = u"button_ok", .place = { 372, 426, 502, 458 }, .fontSize = 16, .text = 78228 },
    { .name = u"button_cancel", .place = { 522, 426, 652, 458 }, .fontSize = 16, .text = 78238 },
};
// Full size with the league's background, as in the choice, although the message box covers just
// 360 by 200 of it.
DRAWN_LAYOUT(CFLOAAcceptDlg, { { 1024, 768 }, {}, &kDavBackArt }, kAccept);

// --- The lobby -------------------------------------------------------------------------------------------------------

static constexpr Art kTabsArt{ u"LANG/eng/DUI/Button/Dav_front_button_01_620x58.tga", 620, 58, false };
// Shared by the seven pages of the lobby. It has no art of its own; six of the pages bring a panel
// of 660 by 530, and the book of mercenaries puts one behind its list instead.
static constexpr WindowPlace kPage{ { 670, 540 }, {}, &kNoArt };

// The place for the pages, 196 to 866 by 88 to 628, is exactly kPage's 670 by 540, so both have to
// change together. The tabs are 155 wide, a quarter of the 620 of kTabsArt, and as high as that
// picture. They follow each other every 68, except the shop, which stands apart near the bottom.
static constexpr ControlPlace kBoard[] = {
    Plain(u"statictext_rightbg", { 196, 88, 866, 628 }),
    Words(kCaption, { 22, 28, 400, 58 }, 78478, 22, kGold),
    Words(u"statictext_lp", { 620, 30, 826, 52 }, 0, 15, kGold),
    { .name = u"button_Close", .place = { 846, 26, 870, 50 }, .text = 78248 },
    { .name = u"button_mode", .place = { 22, 92, 177, 150 }, .art = &kTabsArt, .fontSize = 15, .text = 78258 },
    { .name = u"button_MyInfo", .place = { 22, 160, 177, 218 }, .art = &kTabsArt, .fontSize = 15, .text = 78268 },
    { .name = u"button_MerDic", .place = { 22, 228, 177, 286 }, .art = &kTabsArt, .fontSize = 15, .text = 78278 },
    { .name = u"button_Rank", .place = { 22, 296, 177, 354 }, .art = &kTabsArt, .fontSize = 15, .text = 78288 },
    { .name = u"button_observe", .place = { 22, 364, 177, 422 }, .art = &kTabsArt, .fontSize = 15, .text = 78298 },
    { .name = u"button_help", .place = { 22, 432, 177, 490 }, .art = &kTabsArt, .fontSize = 15, .text = 78308 },
    { .name = u"button_Shop", .place = { 22, 560, 177, 618 }, .art = &kTabsArt, .fontSize = 15, .text = 78318 },
};
DRAWN_LAYOUT(CFLOAMainBGDlg, { { 888, 661 }, {}, &kDavBackArt }, kBoard);

// Four times 125 wide, so buttons using it at full width are 125 by 39.
static constexpr Art kModeArt{ u"LANG/eng/DUI/Button/Dav_front_button_10_500x39.tga", 500, 39, false };
// Centred on 330, the middle of the 660 wide panel: the modes span 190 to 470, the description 90
// to 570 and the start button 230 to 430. Keep the sums of left and right at 660 when resizing a
// row.
static constexpr ControlPlace kLeagueInfo[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 660, 530 }, .art = &kPanelArt },
    { .name = u"button_1on1", .place = { 190, 60, 315, 99 }, .art = &kModeArt, .fontSize = 15, .text = 78328 },
    { .name = u"button_Practice", .place = { 345, 60, 470, 99 }, .art = &kModeArt, .fontSize = 15, .text = 78338 },
    Words(u"statictext_desc", { 90, 130, 570, 250 }, 0, 15, 0xFFE8E4D8),
    Words(u"statictext_opentime", { 90, 290, 570, 340 }, 0, 15, kGold),
    { .name = u"button_GameStart", .place = { 230, 380, 430, 428 }, .fontSize = 20, .text = 78348 },
};
DRAWN_LAYOUT(CFLOALeagueInfoDlg, kPage, kLeagueInfo);

// Again centred on 330. The rank picture gets a square of 256, and the three lines of figures
// below follow each other every 30.
static constexpr ControlPlace kMyInfo[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 660, 530 }, .art = &kPanelArt },
    Plain(u"imagestatic_rank", { 202, 50, 458, 306 }),
    Words(u"statictext_tier", { 130, 312, 530, 346 }, 0, 24, kGold),
    Words(u"statictext_rating", { 130, 360, 530, 384 }, 0, 16),
    Words(u"statictext_gamecount", { 130, 390, 530, 414 }, 0, 16),
    Words(u"statictext_win", { 130, 420, 530, 444 }, 0, 16),
};
DRAWN_LAYOUT(CFLOAMyInfoDlg, kPage, kMyInfo);

// The first cell is 51 by 62, as in the list of the choice. The covers differ: here they are one
// pixel wide and without art, so they mark heights near the list's edges, 56 to 64 and 518 to 522,
// and hide nothing themselves.
static constexpr ControlPlace kBook[] = {
    { .name = u"colorstatic_scroll", .place = { 90, 60, 560, 522 }, .art = &kPanelArt },
    Plain(u"statictext_rayout", { 98, 72, 149, 134 }),
    { .name = u"imagestatic_solBG", .place = { 98, 72, 149, 134 }, .art = &kNoArt },
    { .name = u"imagestatic_sol", .place = { 98, 72, 149, 134 }, .art = &kNoArt },
    { .name = u"imagestatic_topCover", .place = { 90, 56, 91, 64 }, .art = &kNoArt },
    { .name = u"imagestatic_bottomCover", .place = { 90, 518, 91, 522 }, .art = &kNoArt },
    Plain(u"imagestatic_selectWpn", { 0, 0, 1, 1 }),
    { .name = u"button_selectHero", .place = { 90, 10, 215, 49 }, .art = &kModeArt, .fontSize = 15, .text = 78358 },
    { .name = u"button_selectSol", .place = { 225, 10, 321, 49 }, .art = &kModeArt, .fontSize = 15, .text = 78368 },
    { .name = u"combobox_selectWpn", .place = { 400, 18, 560, 40 } },
};
DRAWN_LAYOUT(CFLOASolDicDlg, kPage, kBook);

// Label, bar background and gauge are three series with one pitch, 180 across and 24 down, so they
// stay paired. Background and gauge share a rectangle, and its middle, 140, is the label's middle
// too. Six stats use texts 78388 to 78438 and fill three rows down to 198; a seventh would take
// 78448, which is the heading of the skills.
static constexpr ControlPlace kMember[] = {
    Words(u"statictext_name", { 14, 5, 400, 25 }, 0, 16, kGold),
    Plain(u"imagestatic_sol", { 16, 40, 378, 467 }),
    Words(u"colorstatic_explain", { 394, 42, 746, 96 }, 0, 15, 0xFFE8E4D8),
    Words(u"statictext_stat", { 394, 104, 560, 124 }, 78378, 15, kGold),
    { .name = u"statictext_statText%s",
        .place = { 394, 130, 480, 150 },
        .step = { 180, 0 },
        .fontSize = 13,
        .text = 78388,
        .textStep = 10,
        .perRow = 2,
        .rowStep = { 0, 24 } },
    { .name = u"imagestatic_statBG%s",
        .place = { 486, 136, 565, 144 },
        .step = { 180, 0 },
        .art = &kDavPlaceArt,
        .perRow = 2,
        .rowStep = { 0, 24 } },
    { .name = u"imagestatic_statGauge%d",
        .place = { 486, 136, 565, 144 },
        .step = { 180, 0 },
        .art = &kDavBarArt,
        .perRow = 2,
        .rowStep = { 0, 24 } },
    Words(u"statictext_skill", { 394, 214, 560, 234 }, 78448, 15, kGold),
    { .name = u"button_skill%d", .place = { 394, 240, 434, 280 }, .step = { 46, 0 }, .art = &kNoArt },
    Words(u"statictext_skillName", { 394, 288, 740, 308 }, 0, 15, kGold),
    Words(u"colorstatic_skillExplain", { 394, 312, 746, 368 }, 0, 13),
    Plain(u"imagestatic_skillDesc", { 394, 376, 650, 462 }),
    Button(u"button_close", { 650, 444, 746, 468 }, 8906),
};
// The close button shares some rows with the skill picture, but begins at 650, just where the
// picture ends. Widening the picture would put it under the button.
DRAWN_LAYOUT(CFLOASolDicInfoDlg, { { 760, 480 } }, kMember);

// A smaller cousin of the skill part of kMember, with the same heading text and the same button
// pitch of 46. The picture is 256 by 86 here, there and in the choice.
static constexpr ControlPlace kSkills[] = {
    Words(u"statictext_skill", { 14, 5, 300, 25 }, 78448, 15, kGold),
    { .name = u"button_skill%d", .place = { 14, 38, 54, 78 }, .step = { 46, 0 }, .art = &kNoArt },
    Words(u"statictext_skillName", { 14, 86, 290, 106 }, 0, 15, kGold),
    Words(u"colorstatic_skillExplain", { 14, 110, 290, 170 }, 0, 13),
    Plain(u"imagestatic_skillDesc", { 20, 176, 276, 262 }),
};
DRAWN_LAYOUT(CFLOASolSkillInfoDlg, { { 300, 276 } }, kSkills);

// The list is 314 high, enough for seven rows of 44 with 6 left over. The page number lies between
// the two arrows with a gap of 4 on each side.
static constexpr ControlPlace kBattles[] = {
    { .name = u"imagestatic_listbg", .place = { 0, 0, 660, 530 }, .art = &kPanelArt },
    { .name = u"listbox_observe", .place = { 70, 30, 590, 344 }, .fontSize = 14, .rowHeight = 44 },
    Button(u"button_prev", { 240, 360, 270, 384 }, 9803),
    Words(u"statictext_page", { 274, 362, 386, 382 }, 0),
    Button(u"button_next", { 390, 360, 420, 384 }, 9804),
    Button(u"button_reload", { 70, 360, 170, 384 }, 9817),
    { .name = u"button_obverse", .place = { 480, 360, 590, 384 } },
};
DRAWN_LAYOUT(CFLOAObserveDlg, kPage, kBattles);

// The two tabs must keep the same rectangles as in kTiers, or they would jump when one page
// replaces the other. Here the ranking's tab has the open art. The list has room for nine rows of
// 44.
static constexpr ControlPlace kRanking[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 660, 530 }, .art = &kPanelArt },
    Plain(u"imagestatic_listbg", { 0, 0, 1, 1 }),
    { .name = u"button_rankinglist", .place = { 110, 14, 230, 40 }, .art = &kOpenTabArt, .text = 78458 },
    { .name = u"button_rankinfo", .place = { 236, 14, 356, 40 }, .art = &kTabArt, .text = 78468 },
    { .name = u"listbox_observe", .place = { 110, 46, 550, 450 }, .fontSize = 15, .rowHeight = 44 },
    Button(u"button_prev", { 270, 460, 300, 484 }, 9803),
    Words(u"statictext_page", { 304, 462, 356, 482 }, 0),
    Button(u"button_next", { 360, 460, 390, 484 }, 9804),
    { .name = u"imeedit_name", .place = { 110, 492, 250, 514 } },
    Button(u"button_search", { 256, 491, 336, 515 }, 78058),
};
DRAWN_LAYOUT(CFLOARankingListDlg, kPage, kRanking);

// The counterpart of kRanking with the open and closed tab art exchanged. Tier names count their
// texts downwards: 6459, 6458, 6457 and so on. Names and ratings share the step of 54, so each
// rating stays level with its name; eight rows fit, the last ending at 488 of the panel's 530.
static constexpr ControlPlace kTiers[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 660, 530 }, .art = &kPanelArt },
    { .name = u"button_rankinglist", .place = { 110, 14, 230, 40 }, .art = &kTabArt, .text = 78458 },
    { .name = u"button_rankinfo", .place = { 236, 14, 356, 40 }, .art = &kOpenTabArt, .text = 78468 },
    { .name = u"statictext_rankname%d",
        .place = { 130, 80, 330, 110 },
        .step = { 0, 54 },
        .color = kGold,
        .fontSize = 19,
        .text = 6459,
        .textStep = -1 },
    { .name = u"statictext_rating%d", .place = { 350, 80, 530, 110 }, .step = { 0, 54 }, .fontSize = 18 },
};
DRAWN_LAYOUT(CFLOARankInfoDlg, kPage, kTiers);

static constexpr ControlPlace kTier[] = {
    Words(kCaption, { 12, 4, 300, 24 }, 78478, 14, kGold),
    Words(u"statictext_title", { 20, 50, 400, 84 }, 0, 26, kGold),
    Words(u"statictext_desc", { 20, 96, 400, 120 }, 0, 15),
};
// Registered by number, as no dialog class is named for it here; the window's writing takes up
// just the top 120 of its 440.
DRAWN_LAYOUT_OF(904, { { 420, 440 } }, kTier);

// Topics stand two to a row, with texts from 78498 in tens. Nine of them end at 78578, and the
// following number, 78588, belongs to the return button, so a tenth topic needs other numbers. The
// ninth stands alone in the fifth row, at 308 to 348.
static constexpr ControlPlace kHelp[] = {
    { .name = u"imagestatic_background", .place = { 0, 0, 660, 530 }, .art = &kPanelArt },
    Words(u"statictext_dav", { 20, 494, 200, 514 }, 78478, 13),
    Words(u"statictext_battle_tip", { 100, 30, 560, 56 }, 78488, 19, kGold),
    Words(u"statictext_page", { 280, 492, 380, 514 }, 0),
    { .name = u"button_%s",
        .place = { 110, 84, 320, 124 },
        .step = { 230, 0 },
        .fontSize = 15,
        .text = 78498,
        .textStep = 10,
        .perRow = 2,
        .rowStep = { 0, 56 } },
    Button(u"button_prev", { 244, 490, 274, 514 }, 9803),
    Button(u"button_next", { 386, 490, 416, 514 }, 9804),
    Button(u"button_return", { 540, 490, 640, 514 }, 78588),
};
DRAWN_LAYOUT(CFLOAHelpDlg, kPage, kHelp);

// One dialog class serves all the help pages and takes its page in the constructor. A template
// argument carries that number, so each page gets a plain function without parameters to register.
template <int32_t page>
static std::unique_ptr<CDialogInterface> MakeHelpPage()
{
    // Ownership of the new dialog passes to the caller, as a pointer to the base.
    return std::make_unique<CFLOAHelpCommonDlg>(page);
}
// Each page number makes its own table. The title reuses the text of the topic's button in kHelp:
// page 3 has 78528 for both, and its description is 78638. Changing the numbers in one table means
// changing them in the other.
template <int32_t page>
static constexpr ControlPlace kHelpPage[] = {
    Plain(u"imagestatic_Image", { 0, 0, 1, 1 }),
    Words(u"statictext_Title", { 40, 30, 620, 62 }, 78498 + 10 * page, 22, kGold),
    Words(u"statictext_Description", { 60, 90, 600, 440 }, 78608 + 10 * page, 16, 0xFFE8E4D8),
};
// The page must be a bare number, since it is pasted into the variable's name: HELP_PAGE(3)
// defines drawnHelpPage3. That static object registers the page as it is constructed; its table is
// a compile-time constant, so it is ready by then.
#define HELP_PAGE(page)                                                                                                \
    static const Registered<DrawnLayout> drawnHelpPage##page(                                                          \
        { MakeHelpPage<page>, { { 660, 480 }, {}, &kNoArt }, kHelpPage<page> })
// Pages count from 0, which makes the first title 78498. The numbers must stay unique, as a
// repeated one would define the same variable twice.
HELP_PAGE(0);
HELP_PAGE(1);
HELP_PAGE(2);
HELP_PAGE(3);
HELP_PAGE(4);
HELP_PAGE(5);
HELP_PAGE(6);
HELP_PAGE(7);
HELP_PAGE(8);

// --- The result ------------------------------------------------------------------------------------------------------

static constexpr Point kNextFact{ 0, 22 };
// One line of the comparison of both players, either what is counted or the count itself; line
// starts at 0.
static constexpr ControlPlace Fact(std::u16string_view name, int32_t left, int32_t line, bool isLabel)
{
    const int32_t top = 268 + line * kNextFact.y;
    // Labels are 160 wide and counts 100. With labels at 100 and counts at 270, ten stay free
    // between them; the other player's 450 and 620 keep the same gap.
    return Words(name, { left, top, left + (isLabel ? 160 : 100), top + 20 }, 0, 14, isLabel ? kDimText : 0xFFE8E4D8);
}
// The other player's column is one's own moved 350 to the right: portraits 150 and 500, names 110
// and 460, labels 100 and 450. Move both sides together to keep that. Points and wins stand just
// under one's own side. A label and its count need the same line number to be level.
static constexpr ControlPlace kResult[] = {
    Plain(u"imagestatic_myplayerportrait", { 150, 70, 275, 213 }),
    Plain(u"imagestatic_youplayerportrait", { 500, 70, 625, 213 }),
    Words(u"statictext_mycharname", { 110, 30, 315, 60 }, 0, 20, kWarm),
    Words(u"statictext_youcharname", { 460, 30, 665, 60 }, 0, 20, kCool),
    Words(u"colorstatic_myrating", { 112, 220, 312, 240 }, 0, 15, kGold),
    Words(u"colorstatic_yourating", { 462, 220, 662, 240 }, 0, 15, kGold),
    Words(u"colorstatic_lp", { 100, 242, 400, 262 }, 0, 14),
    Words(u"colorstatic_winlose", { 112, 410, 312, 430 }, 0, 14),
    Fact(u"statictext_myphydamage", 100, 0, true),
    Fact(u"statictext_mymagicdamage", 100, 1, true),
    Fact(u"statictext_myrecover", 100, 2, true),
    Fact(u"statictext_mysyncope", 100, 3, true),
    Fact(u"statictext_myusemagic", 100, 4, true),
    Fact(u"statictext_mymove", 100, 5, true),
    Fact(u"statictext_myphydmgsum", 270, 0, false),
    Fact(u"statictext_mymagicdmgsum", 270, 1, false),
    Fact(u"statictext_myrecoversum", 270, 2, false),
    Fact(u"statictext_mysyncopecount", 270, 3, false),
    Fact(u"statictext_myusemagiccount", 270, 4, false),
    Fact(u"statictext_mymovecount", 270, 5, false),
    Fact(u"statictext_youphydamage", 450, 0, true),
    Fact(u"statictext_youmagicdamage", 450, 1, true),
    Fact(u"statictext_yourecover", 450, 2, true),
    Fact(u"statictext_yousyncope", 450, 3, true),
    Fact(u"statictext_youusemagic", 450, 4, true),
    Fact(u"statictext_youmove", 450, 5, true),
    Fact(u"statictext_youphydmgsum", 620, 0, false),
    Fact(u"statictext_youmagicdmgsum", 620, 1, false),
    Fact(u"statictext_yourecoversum", 620, 2, false),
    Fact(u"statictext_yousyncopecount", 620, 3, false),
    Fact(u"statictext_youusemagiccount", 620, 4, false),
    Fact(u"statictext_youmovecount", 620, 5, false),
    { .name = u"imeedit_chat", .place = { 100, 440, 786, 580 }, .art = &kNoArt },
    { .name = u"imeedit_chatinput", .place = { 100, 588, 640, 612 } },
    { .name = u"button_exit", .place = { 660, 586, 786, 614 } },
};
DRAWN_LAYOUT(CFLOAResultDlg, { { 888, 661 }, {}, &kDavBackArt }, kResult);
