// What battles bring, who fights by himself, and where mercenaries of a house hunt.
#include "demo/interface/BattleNewsArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/HouseArt.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battle/CFBubbleGageDlg.h"
#include "dialogs/battle/CFFastHuntRewardInfoDlg.h"
#include "dialogs/housing/CFHouseSolHuntMap.h"
#include "dialogs/housing/CFVisualGoodEyeDlg.h"
#include "dialogs/item/CFBootyItemDlg.h"
#include "dialogs/item/CFItemListDlg.h"
#include "dialogs/map/CFWorldMapPopUpWarpDlg.h"

using namespace demo;

static constexpr Point kNextPrize = { 0, 50 }, kSecondColumn = { 364, 0 };

// The prizes fill two columns, row by row: the first is at 12, 32, the second 364 to the right at
// 376, 32, the third 50 lower at 12, 82. Pictures, icons and names must keep the same two steps or
// they drift apart. Six rows, twelve prizes, fit above the gauge: the sixth ends at 331 and the
// gauge starts at 336. The right column ends at 736, as do the gauge and the last button.
static constexpr ControlPlace kBooty[] = {
    Heading(u"statictext_title", { 12, 4, 600, 24 }, 40158),
    Many({ .name = u"imagestatic_list_%d",
             .place = { 12, 32, 372, 81 },
             .art = &kBootyRowArt,
             .part = { 0, 0, 360, 49 } },
        kSecondColumn, 2, kNextPrize),
    Many({ .name = u"listview_list_%d", .place = { 15, 34, 61, 80 }, .art = &kNoArt, .cell = { 44, 44 } },
        kSecondColumn, 2, kNextPrize),
    Many(Line(u"statictext_list_%d", { 70, 48, 366, 66 }), kSecondColumn, 2, kNextPrize),
    { .name = u"imagestatic_parameter", .place = { 12, 336, 736, 344 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    Line(u"colorstatic_view", { 14, 354, 250, 372 }, 40159),
    Push(u"button_priceinfo", { 256, 352, 346, 376 }, 9404),
    Push(u"button_lotto", { 350, 352, 440, 376 }, 9964),
    Push(u"button_cancel", { 444, 352, 534, 376 }, 70757),
    Push(u"button_getall", { 538, 352, 638, 376 }, 40160),
    Push(u"button_help", { 642, 352, 736, 376 }, 9960),
};
DRAWN_LAYOUT(CFBootyItemDlg, { { 748, 388 } }, kBooty);

// Rows are made from one, as many as there are things.
static constexpr ControlPlace kList[] = {
    { .name = u"imagestatic_headbg", .place = { 0, 0, 248, 36 }, .art = &kSheetArt },
    { .name = u"imagestatic_bodybg", .place = { 0, 36, 248, 86 }, .art = &kSheetArt },
    { .name = u"imagestatic_tailbg", .place = { 0, 86, 248, 98 }, .art = &kSheetArt },
    Heading(u"statictext_title", { 14, 8, 234, 28 }),
    { .name = u"imagestatic_slotbg", .place = { 14, 36, 234, 86 }, .art = &kPackRowArt, .part = { 0, 0, 220, 50 } },
    { .name = u"listview_slotitem", .place = { 17, 39, 61, 83 }, .art = &kNoArt, .cell = { 44, 44 } },
    Line(u"statictext_slottext", { 70, 36, 230, 86 }),
};
// The size is that of a list with one row: a head of 36, a body of 50 and a tail of 12 make 98. By
// the same sum three rows need 198. The window has no art, since the three sheet pieces are its
// background and have to grow with the rows.
DRAWN_LAYOUT(CFItemListDlg, { { 248, 98 }, { 388, 100 }, &kNoArt }, kList);

// Captions on the left have fixed texts, while statictext_level2 and statictext_exp2 have none in
// this table, because they hold the values that go with them.
static constexpr ControlPlace kFastHunt[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40161),
    Heading(u"statictext_rewardinfo", { 16, 34, 300, 52 }, 40162),
    Line(u"statictext_level1", { 24, 56, 120, 74 }, 1270),
    Line(u"statictext_level2", { 124, 56, 300, 74 }),
    Line(u"statictext_exp1", { 24, 78, 120, 96 }, 9),
    Line(u"statictext_exp2", { 124, 78, 300, 96 }),
    Heading(u"statictext_rewardpriority", { 16, 106, 300, 124 }, 40163),
    { .name = u"radiobutton_battlesquad", .place = { 24, 128, 164, 146 }, .text = 40164 },
    { .name = u"radiobutton_myhome", .place = { 170, 128, 310, 146 }, .text = 40165 },
    Push(u"button_ok", { 56, 160, 156, 184 }, 31134),
    Push(u"button_help", { 164, 160, 264, 184 }, 9960),
};
DRAWN_LAYOUT(CFFastHuntRewardInfoDlg, { { 320, 196 } }, kFastHunt);

// Seven icons in a single row. At a step of 46 they take 322 from 190, ending at 512 in a window
// 526 wide, so an eighth would not fit.
static constexpr ControlPlace Helpers(std::u16string_view name, int32_t top)
{
    return Things(name, { 190, top }, 7, 1);
}

// The tops 54 and 104 appear twice, once for the icons and once for the frames that mark them, and
// the frames repeat the icons' step of 46. Change them in pairs. A frame is 48 by 50 and so
// reaches a little beyond its icon, while imagestatic_selectautobot is exactly 44 by 44.
static constexpr ControlPlace kHelpers[] = {
    Heading(u"statictext_title", { 40, 4, 480, 24 }, 3208),
    Line(u"statictext_view", { 14, 34, 176, 52 }, 40166, kGold),
    Picture(u"imagestatic_view", { 14, 54, 176, 234 }, kNoArt),
    Helpers(u"listview_autobot1", 54),
    Helpers(u"listview_autobot2", 104),
    Many(Picture(u"imagestatic_Registerautobot_1%d", { 190, 54, 238, 104 }, kChosenArt), { 46, 0 }),
    Many(Picture(u"imagestatic_Registerautobot_2%d", { 190, 104, 238, 154 }, kChosenArt), { 46, 0 }),
    Picture(u"imagestatic_selectautobot", { 190, 54, 234, 98 }, kChosenArt),
    Push(u"button_prev", { 290, 156, 326, 176 }, 9542),
    Line(u"statictext_pagenumber", { 332, 158, 372, 176 }),
    Push(u"button_next", { 378, 156, 414, 176 }, 9543),
    Line(u"statictext_autobotinfo", { 190, 182, 510, 200 }, 40167, kGold),
    Things(u"listview_autoboticon", { 190, 204 }),
    Lines(u"colorstatic_autobotinfo", { 244, 204, 510, 254 }, 0, 13),
    Line(u"colorstatic_autobottime", { 190, 260, 400, 278 }),
    { .name = u"checkbox_register", .place = { 14, 244, 32, 262 } },
    Line(u"statictext_register", { 38, 244, 176, 262 }, 40168),
};
DRAWN_LAYOUT_OF(827, { { 526, 290 } }, kHelpers);

// The title ends at 160, short of the usual right margin, to leave room for button_mini at 170.
// The explanation is set in size 12 to get its lines into a height of 38.
static constexpr ControlPlace kStandingOrders[] = {
    Heading(u"statictext_title", { 12, 4, 160, 24 }, 40169),
    { .name = u"button_mini", .place = { 170, 5, 188, 23 }, .fontSize = 13, .text = 9542 },
    Line(u"statictext_order", { 14, 34, 80, 52 }, 40170),
    Field(u"combobox_order", { 14, 54, 206, 76 }),
    { .name = u"listbox_currentorder", .place = { 14, 84, 206, 164 } },
    Push(u"button_addorder", { 14, 172, 108, 196 }, 14046),
    Push(u"button_delorder", { 112, 172, 206, 196 }, 9609),
    Lines(u"statictext_explain", { 14, 202, 206, 240 }, 40171, 12),
};
DRAWN_LAYOUT_OF(116, { { 220, 250 }, { 700, 60 } }, kStandingOrders);

// --- Spirits of a battle, as bubbles: those that are full glow ---

static constexpr ControlPlace kBubbles[] = {
    Picture(u"imagestatic_bg", { 0, 0, 148, 40 }, kShadeArt),
    Many({ .name = u"imagestatic_Bubble%d", .place = { 6, 4, 38, 36 }, .art = &kBubbleArt, .part = { 0, 0, 32, 32 } },
        { 34, 0 }),
    Many({ .name = u"imagestatic_BubbleRed%d",
             .place = { 6, 4, 38, 36 },
             .art = &kBubbleArt,
             .part = { 32, 0, 64, 32 } },
        { 34, 0 }),
};
// Both kinds of bubble have the same places and differ only in the part of the picture they show,
// 0 to 32 or 32 to 64, so one covers the other exactly. With a step of 34 four fit: the fourth
// runs from 108 to 140 in a width of 148.
DRAWN_LAYOUT(CFBubbleGageDlg, { { 148, 40 }, { 876, 5 }, &kNoArt }, kBubbles);

// --- A house's people ---

static constexpr ControlPlace kHuntingGround[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }),
    Field(u"combobox_selectmap", { 14, 34, 354, 56 }),
    Picture(u"imagestatic_selectmap", { 14, 64, 354, 338 }, kNoArt),
    Heading(u"statictext_mapname", { 16, 344, 354, 362 }),
    Lines(u"colorstatic_mapinfo", { 16, 366, 354, 402 }, 0, 13),
    Push(u"button_selectmap", { 134, 410, 234, 434 }, 31134),
};
// The title, the map's name and its description have no fixed text here, as they depend on the map
// chosen. The button is centred: 134 to 234 in a width of 368.
DRAWN_LAYOUT(CFHouseSolHuntMap, { { 368, 446 }, {}, &kHuntMapArt }, kHuntingGround);

// At 24 a row, the list's height of 80 shows three whole rows and leaves 8 over.
static constexpr ControlPlace kWayOfLife[] = {
    Heading(u"statictext_title", { 12, 4, 270, 24 }, 40172),
    { .name = u"listbox_policy", .place = { 14, 34, 274, 114 }, .rowHeight = 24 },
    Push(u"button_ok", { 40, 124, 140, 148 }, 31134),
    Push(u"button_cancel", { 148, 124, 248, 148 }, 9607),
};
DRAWN_LAYOUT_OF(553, { { 288, 160 } }, kWayOfLife);

// Neither the tabs nor the two buttons below have a text in this table, so their captions must
// come from the window. Tabs are 100 wide with a step of 102; four fit, the last ending at 420 of
// the 446 that the contents use.
static constexpr ControlPlace kEmployment[] = {
    Heading(u"statictext_ListTitle", { 12, 4, 400, 24 }, 40173),
    Lines(u"statictext_Explain", { 14, 32, 446, 52 }, 40174),
    { .name = u"button_tab%d", .place = { 14, 58, 114, 76 }, .step = { 102, 0 }, .art = &kTabArt, .fontSize = 13 },
    { .name = u"listbox_EmploymentList", .place = { 14, 78, 294, 288 } },
    Field(u"statictext_Status", { 304, 78, 446, 288 }),
    Push(u"button_1", { 124, 298, 226, 322 }),
    Push(u"button_2", { 234, 298, 336, 322 }),
};
DRAWN_LAYOUT_OF(554, { { 460, 334 }, { 60, 0 } }, kEmployment);

// Three buttons of 88 with gaps of 4 fill the width from 14 to 286 exactly, so a wider one has to
// take its space from the others.
static constexpr ControlPlace kEyeGlass[] = {
    Heading(u"statictext_title", { 12, 4, 240, 24 }),
    Lines(u"colorstatic_explain1", { 16, 34, 284, 74 }, 0, 13),
    Lines(u"colorstatic_explain2", { 16, 78, 284, 118 }, 0, 13),
    Push(u"button_Use", { 14, 128, 102, 152 }),
    Push(u"button_help", { 106, 128, 194, 152 }, 9960),
    Push(u"button_close", { 198, 128, 286, 152 }, 874),
};
DRAWN_LAYOUT(CFVisualGoodEyeDlg, { { 300, 164 }, { 0, 267 } }, kEyeGlass);

// The world map's list of maps in one place: the window measures and places the rows itself.
static constexpr ControlPlace kMapsOfPlace[] = {
    { .name = u"imagestatic_selmenu", .place = { 4, 30, 136, 50 }, .art = &kSelectArt },
    { .name = u"button_submap%d", .place = { 10, 30, 130, 50 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_line", .place = { 10, 32, 130, 34 }, .art = &kShadeArt },
    Heading(u"static_mapname", { 10, 10, 130, 30 }, 0, 13),
};
// The height of 60 is that of a single row: 30 above it, 20 for the row and 10 below. The entry
// for button_submap%d has no step, so its place is only that of the first row. The selection bar
// has the same height but reaches 6 further on either side.
DRAWN_LAYOUT(CFWorldMapPopUpWarpDlg, { { 140, 60 }, {}, &kDropArt }, kMapsOfPlace);
