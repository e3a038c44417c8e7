// What opens beside the pointer, and notices that come by themselves.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/map/CFTreasureMapDlg.h"
#include "dialogs/map/CFWarpReserveStateDlg.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/menu/CFRightMouseMiniDlg.h"
#include "dialogs/menu/CFRightMouseMonsterDlg.h"
#include "dialogs/notice/CFGeneralNotify.h"
#include "dialogs/notice/CFNotifyMonsterDlg.h"
#include "dialogs/world/CFDeathDlg.h"
#include "dialogs/world/CFObjWaitDlg.h"

using namespace demo;

// --- Menus of a right click: their entries close up by themselves ---

static constexpr ControlPlace Entry(std::u16string_view name, int32_t width, int32_t top, int32_t text)
{
    // The entries of one menu are all given the same top, so as listed they lie on one another: in
    // the player's menu each is 6, 30, 88, 50. The order in the table is therefore no position on
    // the screen, and a new entry needs no top of its own.
    return { .name = name, .place = { 6, top, 6 + width, top + 20 }, .art = &kNoArt, .fontSize = 13, .text = text };
}

// The name above ends at 24, so entries can start at 30. Three columns of 82 take 246, which with
// 6 at the left ends at 252 in a window 260 wide.
static constexpr int32_t kColumn = 82, kTop = 30;

// The first entry is written by position, since C++ does not let one initializer mix named and
// unnamed fields. Its empty braces fill the step so that the art lands in the fourth field;
// without them the art would go to the wrong one. It has the size of an entry, so it can lie
// behind any of them.
static constexpr ControlPlace kPlayer[] = {
    { u"imagestatic_selmenu", { 6, kTop, 6 + kColumn, kTop + 20 }, {}, &kSelectArt },
    { .name = u"statictext_username", .place = { 6, 5, 254, 24 }, .color = kGold },
    Entry(u"button_whisper", kColumn, kTop, 9900),
    Entry(u"button_trade", kColumn, kTop, 9901),
    Entry(u"button_party", kColumn, kTop, 9902),
    Entry(u"button_detailinfo", kColumn, kTop, 9903),
    Entry(u"button_instruct", kColumn, kTop, 9904),
    Entry(u"button_battlejoin", kColumn, kTop, 160),
    Entry(u"button_mento", kColumn, kTop, 9905),
    Entry(u"button_privateshop", kColumn, kTop, 9906),
    Entry(u"button_follow", kColumn, kTop, 9907),
    Entry(u"button_housing", kColumn, kTop, 9908),
    Entry(u"button_copyname", kColumn, kTop, 9909),
    Entry(u"button_mtbattlejoin", kColumn, kTop, 9910),
    Entry(u"button_pk", kColumn, kTop, 9911),
    Entry(u"button_chiefpk", kColumn, kTop, 1624),
    Entry(u"button_macro", kColumn, kTop, 9912),
};
DRAWN_LAYOUT(CFRightMouseMenuDlg, PopUp({ 260, 84 }), kPlayer);

// These two menus have no name line above, so their entries start at 10 and not at 30. One column
// of 120 from 6 ends at 126 in a window 132 wide, which leaves 6 on either side.
static constexpr int32_t kWide = 120, kFirst = 10;

// Entries share names with the player's menu but not always texts: button_battlejoin has 139 here
// and 160 there, while button_detailinfo and button_follow keep the same numbers. The selection
// bar ends at 124, 2 short of the entries.
static constexpr ControlPlace kMonster[] = {
    { u"imagestatic_selmenu", { 6, kFirst, 4 + kWide, kFirst + 20 }, {}, &kSelectArt },
    Entry(u"button_detailinfo", kWide, kFirst, 9903),
    Entry(u"button_follow", kWide, kFirst, 9907),
    Entry(u"button_battlejoin", kWide, kFirst, 139),
    Entry(u"button_withmonster", kWide, kFirst, 9913),
};
DRAWN_LAYOUT(CFRightMouseMonsterDlg, PopUp({ 132, 60 }), kMonster);

static constexpr ControlPlace kName[] = {
    { u"imagestatic_selmenu", { 6, kFirst, 4 + kWide, kFirst + 20 }, {}, &kSelectArt },
    Entry(u"button_whisper", kWide, kFirst, 9900),
    Entry(u"button_instruct", kWide, kFirst, 9904),
    Entry(u"button_party", kWide, kFirst, 9902),
    Entry(u"button_friend", kWide, kFirst, 9914),
    Entry(u"button_guild", kWide, kFirst, 9915),
    Entry(u"button_copy", kWide, kFirst, 9909),
};
// Six entries of 20 from a top of 10 reach 130 when stacked, so the height of 160 holds them all.
DRAWN_LAYOUT(CFRightMouseMiniDlg, PopUp({ 132, 160 }), kName);

// --- Notices ---

static constexpr ControlPlace kDefeat[] = {
    { .name = u"statictext_title", .place = { 12, 5, 300, 25 }, .color = kGold, .text = 9920 },
    { .name = u"statictext_solback", .place = { 14, 38, 154, 248 } },
    { .name = u"statictext_deathtitle",
        .place = { 168, 50, 366, 74 },
        .color = 0xFFE8705C,
        .fontSize = 18,
        .text = 9921 },
    { .name = u"statictext_notice", .place = { 168, 90, 366, 200 }, .fontSize = 15, .format = DT_WORDBREAK },
};
DRAWN_LAYOUT(CFDeathDlg, { { 380, 260 } }, kDefeat);

// The confirm button is centred under the notice and not in the window: the notice spans 146 to
// 346 and the button 196 to 296, both with their middle at 246.
static constexpr ControlPlace kNews[] = {
    { .name = u"statictext_title", .place = { 12, 5, 300, 25 }, .color = kGold, .text = 9922 },
    { .name = u"statictext_anibg", .place = { 14, 38, 134, 208 } },
    { .name = u"editbox_notice", .place = { 146, 44, 346, 170 }, .art = &kNoArt, .fontSize = 15 },
    { .name = u"button_confirm", .place = { 196, 182, 296, 208 }, .text = 22 },
};
// The left edge is worked out by hand from the width, 512 - 360 / 2 = 332. The waiting notice (382
// for 260) and the treasure map (342 for 340) follow the same middle, so a new width needs a new
// left edge.
DRAWN_LAYOUT(CFGeneralNotify, { { 360, 222 }, { 332, 240 } }, kNews);

static constexpr ControlPlace kMonsterBook[] = {
    { .name = u"statictext_title", .place = { 12, 5, 170, 25 }, .color = kGold, .text = 9923 },
    { .name = u"statictext_anibg", .place = { 10, 34, 228, 210 }, .art = &kPanelArt },
    { .name = u"editbox_msg", .place = { 12, 218, 226, 322 }, .art = &kNoArt },
    { .name = u"statictext_getinfo", .place = { 12, 326, 226, 344 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_parameterbar", .place = { 10, 348, 228, 356 }, .art = &kSelectArt },
    { .name = u"button_close", .place = { 69, 370, 169, 396 }, .text = 3182 },
};
// A full bar is 218 wide. Beside the menu, which is four buttons wide at its top.
DRAWN_LAYOUT(CFNotifyMonsterDlg, { { 238, 409 }, { 640, 0 } }, kMonsterBook);

// There is no button in this table, so the player gets nothing here to close the notice with. The
// title has no text number and must be filled by the dialog.
static constexpr ControlPlace kWait[] = {
    { .name = u"statictext_title", .place = { 12, 5, 240, 25 }, .color = kGold },
    { .name = u"editbox_explain", .place = { 16, 36, 244, 76 }, .art = &kNoArt, .fontSize = 15 },
};
DRAWN_LAYOUT(CFObjWaitDlg, { { 260, 86 }, { 382, 120 } }, kWait);

static constexpr ControlPlace kQueue[] = {
    { .name = u"statictext_reserveinfo", .place = { 12, 8, 318, 30 }, .color = kGold },
    { .name = u"button_cancel", .place = { 326, 6, 416, 32 }, .text = 24 },
};
// A strip and not a framed window: it names its own background as the third value, and its
// controls start at 6 and 8 because there is no title line to leave room for.
DRAWN_LAYOUT(CFWarpReserveStateDlg, { { 424, 38 }, { 0, 60 }, &kDropArt }, kQueue);

// Both buttons sit 16 from the window's sides, the first at 16 and the second ending at 324 of
// 340; they differ in width, 150 against 100.
static constexpr ControlPlace kTreasure[] = {
    { .name = u"statictext_titme", .place = { 12, 5, 300, 25 }, .color = kGold, .text = 9924 },
    { .name = u"editbox_explain", .place = { 16, 38, 324, 136 }, .art = &kNoArt, .fontSize = 15 },
    { .name = u"button_worldmap", .place = { 16, 146, 166, 172 }, .text = 4124 },
    { .name = u"button_close", .place = { 224, 146, 324, 172 }, .text = 3182 },
};
DRAWN_LAYOUT(CFTreasureMapDlg, { { 340, 186 }, { 342, 260 } }, kTreasure);
