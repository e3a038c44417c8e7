// The league, and what stands on the screen for a moment while it is fought.
#include "demo/interface/Art.h"
#include "demo/interface/DavArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/battle/CFBattleObserverDlg.h"
#include "dialogs/battle/CFBattleUseMagicListDlg.h"
#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/league/CFLG3MatchDlg.h"
#include "dialogs/league/LeagueScreens.h"

using namespace demo;

// Lays out the league's windows, its short messages and results, and two displays for a battle,
// the observer's and the list of magic used. Each table of control places is joined to one dialog
// class by DRAWN_LAYOUT, with the window's size, position and art. Windows given kNoArt have no
// background of their own, so only their controls are drawn. The picture kClassArt is shared by
// the versus window and the observer's display, and its measures fix the size of the places there.
static constexpr Art kClassArt{ u"DUI/Demo/LeagueClasses.tga", 492, 427, false };

static constexpr ControlPlace kLeague[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold },
    { .name = u"statictext_explain", .place = { 12, 34, 328, 134 }, .fontSize = 13 },
    { .name = u"statictext_lgexplain", .place = { 12, 140, 328, 190 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"checkbox_autobattle", .place = { 12, 196, 328, 216 }, .text = 8985 },
    { .name = u"button_apply", .place = { 12, 222, 112, 246 } },
    { .name = u"button_detailview", .place = { 120, 222, 220, 246 }, .text = 8986 },
    { .name = u"button_solrental", .place = { 12, 254, 112, 278 }, .text = 3208 },
};
DRAWN_LAYOUT(CFLG3ApplyDlg, { { 340, 288 }, { 300, 160 } }, kLeague);

// The two lists have the same top, bottom and font size, so that their rows can stand side by
// side; change them together. The last button ends at 496, flush with the right list.
static constexpr ControlPlace kMatches[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold },
    { .name = u"listbox_fight", .place = { 12, 34, 372, 460 }, .fontSize = 13 },
    { .name = u"listbox_village", .place = { 376, 34, 496, 460 }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 12, 468, 42, 490 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 44, 468, 104, 490 } },
    { .name = u"button_next", .place = { 106, 468, 136, 490 }, .text = 9804 },
    { .name = u"button_renew", .place = { 196, 468, 292, 492 }, .text = 9817 },
    { .name = u"button_move", .place = { 298, 468, 394, 492 }, .text = 8987 },
    { .name = u"button_observe", .place = { 400, 468, 496, 492 }, .text = 8947 },
};
DRAWN_LAYOUT(CFLG3MatchDlg, { { 508, 502 }, { 200, 120 } }, kMatches);

static constexpr ControlPlace kWord[] = {
    { .name = u"statictext_title", .place = { 12, 4, 308, 24 }, .color = kGold },
    { .name = u"statictext_context", .place = { 14, 36, 306, 76 } },
};
// Centred across 1024: 352 + 320 + 352. The larger message box below does the same with 332 + 360
// + 332.
DRAWN_LAYOUT(CFLg3MsgBox, { { 320, 90 }, { 352, 120 } }, kWord);

// The edit boxes have no art, so the message reads as plain text on the window and not as a field
// for typing.
static constexpr ControlPlace kWords[] = {
    { .name = u"statictext_title", .place = { 12, 4, 348, 24 }, .color = kGold },
    { .name = u"editbox_message", .place = { 14, 36, 346, 76 }, .art = &kNoArt },
    { .name = u"editbox_context", .place = { 14, 80, 346, 100 }, .art = &kNoArt, .fontSize = 13 },
};
DRAWN_LAYOUT(CFLg3BigMsgBox, { { 360, 112 }, { 332, 120 } }, kWords);

static constexpr ControlPlace kResult[] = {
    { .name = u"statictext_result", .place = { 10, 70, 382, 100 }, .fontSize = 18 },
    { .name = u"statictext_record", .place = { 10, 108, 382, 130 } },
    { .name = u"button_close", .place = { 146, 134, 246, 158 }, .text = 8906 },
};
// Centred across 1024 with 316 + 392 + 316, and the button is centred in turn: 146 + 100 + 146 =
// 392.
DRAWN_LAYOUT(CFLG3WinLoseDlg, { { 392, 166 }, { 316, 172 }, &kNoArt }, kResult);

static constexpr ControlPlace kClass[] = {
    { .name = u"editbox_context", .place = { 10, 48, 370, 74 }, .fontSize = 18 },
};
DRAWN_LAYOUT(CFLG3UpDownDlg, { { 380, 85 }, { 322, 85 }, &kNoArt }, kClass);

// The class pictures are 123 by 61. The whole of kClassArt, 492 by 427, divides evenly into four
// columns and seven rows of that size, so a place of other measures would no longer match one
// field of it.
static constexpr ControlPlace kVersus[] = {
    { .name = u"statictext_rank1", .place = { 20, 14, 143, 75 }, .art = &kClassArt },
    { .name = u"statictext_rank2", .place = { 257, 14, 380, 75 }, .art = &kClassArt },
    { .name = u"statictext_name1", .place = { 10, 80, 190, 106 }, .color = kGold, .fontSize = 18 },
    { .name = u"statictext_name2", .place = { 210, 80, 390, 106 }, .color = kGold, .fontSize = 18 },
};
DRAWN_LAYOUT(CFLg3VsDlg, { { 400, 116 }, { 312, 281 }, &kPanelArt }, kVersus);

// Icons and class pictures mirror each other about the middle of the 460: the left icon ends at 46
// and the right one starts at 460 - 46 = 414. The texts keep only the outer margin of 10 alike;
// the left ones are 210 wide and the right ones 129.
static constexpr ControlPlace kSides[] = {
    { .name = u"imagestatic_sol_ally_0", .place = { 8, 8, 46, 46 }, .art = &kNoArt },
    { .name = u"imagestatic_sol_ally_1", .place = { 414, 8, 452, 46 }, .art = &kNoArt },
    { .name = u"imagestatic_class_ally_0", .place = { 50, 4, 173, 65 }, .art = &kClassArt },
    { .name = u"imagestatic_class_ally_1", .place = { 287, 4, 410, 65 }, .art = &kClassArt },
    { .name = u"colorstatic_name_ally_0", .place = { 10, 68, 220, 88 }, .color = kGold },
    { .name = u"colorstatic_name_ally_1", .place = { 321, 68, 450, 88 }, .color = kGold },
    { .name = u"statictext_point_ally_0", .place = { 10, 88, 220, 106 }, .fontSize = 13 },
    { .name = u"statictext_point_ally_1", .place = { 321, 88, 450, 106 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFBattleObserverDlg, { { 460, 110 }, {}, &kFieldArt }, kSides);

// An icon of 40 and a gap of 2. Icons and names both use it and so stay in line. Six rows fit
// above the page buttons at 290: the sixth icon ends at 30 + 5 * 42 + 40 = 280.
static constexpr int32_t kMagicRow = 42;
static constexpr ControlPlace kMagics[] = {
    { .name = u"statictext_title", .place = { 10, 4, 180, 24 }, .color = kGold, .text = 14902 },
    { .name = u"button_mini", .place = { 214, 3, 236, 24 }, .text = 14912 },
    { .name = u"imagestatic_magicicon%d", .place = { 10, 30, 50, 70 }, .step = { 0, kMagicRow }, .art = &kNoArt },
    { .name = u"statictext_usemagicname%d", .place = { 58, 40, 230, 60 }, .step = { 0, kMagicRow }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 76, 290, 100, 312 }, .text = 14922 },
    { .name = u"statictext_pagecount", .place = { 102, 290, 140, 312 } },
    { .name = u"button_next", .place = { 142, 290, 166, 312 }, .text = 14932 },
};
DRAWN_LAYOUT(CFBattleUseMagicListDlg, { { 240, 321 }, { 60, 200 }, &kDavLogArt }, kMagics);
