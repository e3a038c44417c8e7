// Packs and boxes, the cube, sockets, and things that are joined.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/item/CFConfirmRewardItemDlg.h"
#include "dialogs/item/CFCubeDlg.h"
#include "dialogs/item/CFCubeItemDlg.h"
#include "dialogs/item/CFGetPackBonusItemDlg.h"
#include "dialogs/item/CFGetPackItemDlg.h"
#include "dialogs/item/CFGetPackSelectDlg.h"
#include "dialogs/item/CFItemHistoryDlg.h"
#include "dialogs/item/CFItemcombinationDlg.h"
#include "dialogs/item/CFItemcombinationSubDlg.h"
#include "dialogs/item/CFMassBoxOpenDlg.h"
#include "dialogs/item/CFMassBoxOpenResultDlg.h"
#include "dialogs/item/CFSocketSystemDlg.h"
#include "dialogs/trade/CFNotifyGetItemDlg.h"

using namespace demo;

// The size of an item's picture in these windows. Section and Material write the same 44 out in
// their places, so they have to follow a change here.
static constexpr Size kCell = { 44, 44 };
// From one slot to the next: a cell of 44 and a gap of 2.
static constexpr int32_t kStep = 46;

// The place is a whole step wide, 46, and the gap is worked out from the step and the cell, so the
// three always agree. A corner of 12, 30 gives 12, 30, 58, 76; texts beside an icon have to start
// after that.
static constexpr ControlPlace Icon(std::u16string_view name, Point corner)
{
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + kStep, corner.y + kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// --- What came into the bag ---

static constexpr ControlPlace kGot[] = {
    { .name = u"statictext_title", .place = { 10, 4, 200, 24 }, .color = kGold, .text = 12815 },
    Icon(u"listview_item", { 12, 30 }),
    { .name = u"colorstatic_text", .place = { 64, 32, 250, 72 }, .fontSize = 13 },
    { .name = u"button_iteminfo", .place = { 64, 76, 150, 98 }, .fontSize = 12, .text = 12816 },
    { .name = u"button_enchant", .place = { 156, 76, 250, 98 }, .fontSize = 12, .text = 12817 },
};
// The last button ends at y 98, 8 above the lower edge. From x 590 the window reaches 852.
DRAWN_LAYOUT(CFNotifyGetItemDlg, { { 262, 106 }, { 590, 70 } }, kGot);

// --- Packs ---

static constexpr ControlPlace kDrawing[] = {
    { .name = u"statictext_itemname", .place = { 10, 4, 200, 24 }, .color = kGold },
    { .name = u"statictext_recvitem", .place = { 68, 32, 240, 50 }, .color = kGrey, .fontSize = 12, .text = 12818 },
    Icon(u"listview_item", { 14, 34 }),
    { .name = u"imagestatic_sol", .place = { 14, 34, 58, 78 }, .art = &kCardArt },
    { .name = u"editbox_explain", .place = { 66, 52, 244, 76 }, .art = &kNoArt },
};
// The item and the mercenary's card start on the same corner, 14, 34, as one slot for either;
// shown together, one would hide the other. The window is centred across the screen: 385 + 254 +
// 385 is 1024, so a new width needs a new x.
DRAWN_LAYOUT(CFGetPackItemDlg, { { 254, 92 }, { 385, 300 } }, kDrawing);

// The bar is only 6 wide here, though its part of the picture is 60 wide. This is its starting
// width and not that of a full bar.
static constexpr ControlPlace kBonus[] = {
    { .name = u"imagestatic_progressbar", .place = { 54, 28, 60, 36 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"statictext_count", .place = { 6, 6, 184, 24 }, .color = kGold, .fontSize = 13 },
};
DRAWN_LAYOUT(CFGetPackBonusItemDlg, { { 190, 44 }, {}, &kFieldArt }, kBonus);

// Like the bonus window in size, ground and count, but the bar is laid out at 130, with 30 free on
// both sides.
static constexpr ControlPlace kConfirmed[] = {
    { .name = u"imagestatic_progressbar", .place = { 30, 28, 160, 36 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"statictext_count", .place = { 6, 6, 184, 24 }, .color = kGold, .fontSize = 13 },
};
DRAWN_LAYOUT(CFConfirmRewardItemDlg, { { 190, 44 }, {}, &kFieldArt }, kConfirmed);

// Three pictures make up the ground: the head to 62, the body from 50 to 560, so that it overlaps
// the head and leaves no seam, and the tail to 600. Row, icon and name all step by 50 and must go
// on doing so; the icon lies 3 inside its row. Nine rows end at 512, above the page buttons at
// 540.
static constexpr ControlPlace kChoosing[] = {
    { .name = u"imagestatic_head", .place = { 0, 0, 248, 62 }, .art = &kWindowArt },
    { .name = u"imagestatic_body", .place = { 0, 50, 248, 560 }, .art = &kPanelArt },
    { .name = u"imagestatic_tail", .place = { 0, 560, 248, 600 }, .art = &kPanelArt },
    { .name = u"statictext_itemname", .place = { 10, 5, 210, 25 }, .color = kGold },
    { .name = u"statictext_recvitem", .place = { 14, 36, 234, 56 }, .color = kGrey, .fontSize = 12, .text = 12819 },
    { .name = u"imagestatic_destselect%d",
        .place = { 14, 62, 234, 112 },
        .step = { 0, 50 },
        .art = &kPackRowArt,
        .part = { 0, 0, 220, 50 } },
    { .name = u"listview_destselect%d", .place = { 17, 65, 61, 109 }, .step = { 0, 50 }, .cell = kCell },
    { .name = u"statictext_destname%d", .place = { 70, 77, 230, 97 }, .step = { 0, 50 } },
    { .name = u"button_request", .place = { 79, 565, 169, 589 }, .text = 2883 },
    { .name = u"button_prev", .place = { 70, 540, 100, 560 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 104, 540, 144, 560 } },
    { .name = u"button_next", .place = { 148, 540, 178, 560 }, .text = 9543 },
};
// Again centred across, as 388 + 248 + 388 is 1024. The height is the lower edge of the tail.
DRAWN_LAYOUT(CFGetPackSelectDlg, { { 248, 600 }, { 388, 49 } }, kChoosing);

// --- Many boxes ---

static constexpr ControlPlace kBoxes[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 12820 },
    { .name = u"button_%s",
        .place = { 16, 28, 126, 46 },
        .step = { 112, 0 },
        .art = &kTabArt,
        .fontSize = 12,
        .text = 12821,
        .textStep = 1 },
    { .name = u"statictext_subtitletext", .place = { 16, 50, 262, 68 }, .color = kGrey, .fontSize = 12 },
    Icon(u"listview_box", { 62, 74 }),
    { .name = u"statictext_box", .place = { 40, 120, 130, 138 }, .color = kGold, .fontSize = 12, .text = 12823 },
    { .name = u"editbox_num", .place = { 164, 84, 224, 106 } },
    { .name = u"statictext_numtitle", .place = { 144, 120, 246, 138 }, .color = kGold, .fontSize = 12 },
    { .name = u"imagestatic_imgexplainbg", .place = { 16, 142, 262, 194 }, .art = &kPanelArt },
    { .name = u"colorstatic_explain", .place = { 24, 148, 254, 190 }, .fontSize = 12 },
    { .name = u"imagestatic_gaugebarbg", .place = { 16, 198, 262, 206 }, .art = &kFieldArt },
    { .name = u"imagestatic_gaugebar", .place = { 16, 198, 262, 206 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"button_auto", .place = { 16, 212, 136, 236 }, .text = 9254 },
    { .name = u"button_run", .place = { 142, 212, 262, 236 } },
    { .name = u"colorstatic_solinven", .place = { 16, 244, 262, 376 } },
};
// The tabs are 110 wide in steps of 112, with text numbers one apart: 12821 and 12822, for 12823
// already belongs to the box's label. The gauge and its ground share one rectangle. The space for
// the bag at the bottom is 246 x 132, exactly the size of the filtered bag's window below, so the
// two must be changed together.
DRAWN_LAYOUT(CFMassBoxOpenDlg, { { 278, 388 } }, kBoxes);

// Five slots to a row: the first starts at x 8 and the fifth at 192, ending at 236 of 246. The
// sixth goes back to 8, one step lower at y 54. Two rows end at 98, just above the page buttons at
// 104, so ten slots are the most a page can hold.
static constexpr ControlPlace kFilteredBag[] = {
    { .name = u"listview_solInven%d",
        .place = { 8, 8, 52, 52 },
        .step = { kStep, 0 },
        .art = &kPlaceArt,
        .cell = kCell,
        .perRow = 5,
        .rowStep = { 0, kStep } },
    { .name = u"button_prev", .place = { 8, 104, 48, 126 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 52, 104, 194, 126 } },
    { .name = u"button_next", .place = { 198, 104, 238, 126 }, .text = 9543 },
};
DRAWN_LAYOUT(FFIlterSolInvenDlg, { { 246, 132 }, {}, &kPanelArt }, kFilteredBag);

// The table has a single slot, at the upper left, with no number in its name and no step. The
// space from there down to the explanation at 266 is left free for the results. The item is 40 and
// its ground 44, which leaves a rim of 2 all round.
static constexpr ControlPlace kBoxesOpened[] = {
    { .name = u"statictext_title", .place = { 10, 4, 300, 24 }, .color = kGold, .text = 12824 },
    { .name = u"imagestatic_slotbg", .place = { 14, 32, 58, 76 }, .art = &kPlaceArt },
    { .name = u"listview_slot", .place = { 16, 34, 56, 74 }, .art = &kNoArt, .cell = { 40, 40 } },
    { .name = u"colorstatic_explain", .place = { 14, 266, 474, 306 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFMassBoxOpenResultDlg, { { 488, 314 } }, kBoxesOpened);

// --- The cube: eight things round one ---

static constexpr Point kRing[] = { { 168, 62 }, { 262, 90 }, { 302, 168 }, { 262, 246 }, { 168, 274 }, { 74, 246 },
    { 34, 168 }, { 74, 90 } };
// Turns a corner into a slot of 44: the corner 302, 168 gives 302, 168, 346, 212. The points of
// kRing are such corners and not middles. They go clockwise from the top, and two that face each
// other add up to 336, 336, twice the corner of the centre slot; moving one without its opposite
// makes the ring lopsided.
static constexpr ControlPlace Section(std::u16string_view name, Point corner)
{
    return {
        .name = name, .place = { corner.x, corner.y, corner.x + 44, corner.y + 44 }, .art = &kPlaceArt, .cell = kCell
    };
}
// Takes the same corner as the slot and reaches 7 beyond it on every side, so it is 58 wide and
// shows as a rim. For 168, 62 it runs from 161, 55 to 219, 113.
static constexpr ControlPlace Light(std::u16string_view name, Point corner)
{
    return { .name = name, .place = { corner.x - 7, corner.y - 7, corner.x + 51, corner.y + 51 }, .art = &kLifeArt };
}
// The lights come before the slots in the table, as the ground comes before what lies on it
// elsewhere. Names count from 1 and kRing from 0, so section1 takes kRing[0]. A light and its slot
// must use the same point. The lowest light ends at 325, 7 above the explanation.
static constexpr ControlPlace kCubeWindow[] = {
    { .name = u"colorstatic_title", .place = { 10, 4, 300, 24 }, .color = kGold },
    { .name = u"colorstatic_subtitle", .place = { 16, 30, 364, 48 }, .color = kGrey, .fontSize = 12 },
    Light(u"imagestatic_section1", kRing[0]),
    Light(u"imagestatic_section2", kRing[1]),
    Light(u"imagestatic_section3", kRing[2]),
    Light(u"imagestatic_section4", kRing[3]),
    Light(u"imagestatic_section5", kRing[4]),
    Light(u"imagestatic_section6", kRing[5]),
    Light(u"imagestatic_section7", kRing[6]),
    Light(u"imagestatic_section8", kRing[7]),
    Section(u"listview_section1", kRing[0]),
    Section(u"listview_section2", kRing[1]),
    Section(u"listview_section3", kRing[2]),
    Section(u"listview_section4", kRing[3]),
    Section(u"listview_section5", kRing[4]),
    Section(u"listview_section6", kRing[5]),
    Section(u"listview_section7", kRing[6]),
    Section(u"listview_section8", kRing[7]),
    Section(u"listview_center", { 168, 168 }),
    { .name = u"colorstatic_explain", .place = { 16, 332, 364, 372 }, .fontSize = 12 },
    { .name = u"button_autosearch", .place = { 16, 378, 130, 402 } },
    { .name = u"button_synthesis", .place = { 134, 378, 248, 402 } },
    { .name = u"button_help", .place = { 252, 378, 306, 402 }, .fontSize = 13, .text = 9255 },
    { .name = u"button_close", .place = { 310, 378, 364, 402 }, .fontSize = 13, .text = 12825 },
};
DRAWN_LAYOUT(CFCubeDlg, { { 380, 414 } }, kCubeWindow);

static constexpr ControlPlace kCubeGift[] = {
    { .name = u"statictext_itemname", .place = { 10, 4, 200, 24 }, .color = kGold },
    { .name = u"statictext_recvitem", .place = { 68, 32, 240, 50 }, .color = kGrey, .fontSize = 12, .text = 12815 },
    Icon(u"listview_item", { 14, 34 }),
    { .name = u"colorstatic_explain", .place = { 68, 54, 244, 76 } },
    { .name = u"button_close", .place = { 154, 80, 244, 102 }, .fontSize = 13, .text = 12825 },
};
// It stands straight above the place of the pack's window, at the same x 385: from y 120 it ends
// at 230, and the other begins at 300, so both can be open without covering each other.
DRAWN_LAYOUT(CFCubeItemDlg, { { 254, 110 }, { 385, 120 } }, kCubeGift);

// --- Sockets: an item and its material above, the bag below ---

static constexpr ControlPlace kSockets[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 5207 },
    { .name = u"statictext_explain", .place = { 16, 28, 262, 48 }, .fontSize = 12 },
    Icon(u"listview_targetitem", { 62, 52 }),
    Icon(u"listview_material", { 170, 52 }),
    { .name = u"statictext_text1", .place = { 40, 98, 130, 116 }, .color = kGold, .fontSize = 12, .text = 9251 },
    { .name = u"statictext_text2", .place = { 148, 98, 238, 116 }, .color = kGold, .fontSize = 12, .text = 12826 },
    { .name = u"statictext_subtitle1", .place = { 16, 120, 262, 236 }, .art = &kPanelArt },
    { .name = u"statictext_itemtext", .place = { 24, 126, 254, 232 }, .fontSize = 12 },
    { .name = u"checkbox_socketlock_%d", .place = { 20, 240, 40, 258 }, .step = { 82, 0 }, .fontSize = 12 },
    { .name = u"imagestatic_parameter", .place = { 16, 262, 262, 270 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"button_autoinsert", .place = { 16, 274, 76, 298 }, .fontSize = 13, .text = 9254 },
    { .name = u"button_materialchange", .place = { 78, 274, 138, 298 }, .fontSize = 13, .text = 12827 },
    { .name = u"button_start", .place = { 140, 274, 200, 298 }, .fontSize = 13, .text = 12828 },
    { .name = u"button_help", .place = { 202, 274, 262, 298 }, .fontSize = 13, .text = 9255 },
    { .name = u"statictext_solinven", .place = { 16, 304, 262, 436 } },
};
// The inner width is 246 throughout: three locks in steps of 82 share it evenly, and the four
// buttons of 60 with gaps of 2 fill it. Each label is centred under its icon: the first icon runs
// from 62 to 108 and its label from 40 to 130, both around 85. The bag's space at the bottom is
// once more 246 x 132.
DRAWN_LAYOUT(CFSocketSystemDlg, { { 278, 448 }, { 60, 0 } }, kSockets);

// --- Joining things ---

static constexpr ControlPlace Material(std::u16string_view name, int32_t place, int32_t count)
{
    // Spreads a row of slots about the middle of the window, x 190. A slot takes 54 with its gap
    // of 10, so half the row is 27 for each slot. With three of them the row starts at 190 - 81 =
    // 109 and goes on at 163 and 217. The place counts from 0 and has to stay below the count, or
    // the slot falls outside its row.
    const int32_t x = 190 - count * 27 + place * 54;
    return { .name = name, .place = { x, 268, x + 44, 312 }, .art = &kPlaceArt, .cell = kCell };
}
// There is a separate set of slots for two, three, four and five materials, all at the same height
// and over each other, so only one set may be shown. In a name the first digit is the count less
// one and the second the place plus one: materialtem23 is the last of three. A new slot has to
// keep the name and the two numbers in step.
static constexpr ControlPlace kJoining[] = {
    { .name = u"statictext_title", .place = { 10, 4, 300, 24 }, .color = kGold, .text = 12830 },
    { .name = u"statictext_modelpos", .place = { 14, 30, 164, 210 } },
    { .name = u"statictext_subtitle1", .place = { 176, 30, 360, 48 }, .color = kGrey, .fontSize = 12, .text = 12831 },
    Section(u"listview_makeitem", { 176, 52 }),
    { .name = u"colorstatic_makeexplain", .place = { 176, 102, 366, 210 }, .fontSize = 12 },
    { .name = u"colorstatic_explain", .place = { 14, 216, 366, 244 }, .fontSize = 12 },
    { .name = u"statictext_subtitle2", .place = { 14, 246, 360, 264 }, .color = kGrey, .fontSize = 12, .text = 12832 },
    Material(u"listview_materialtem11", 0, 2),
    Material(u"listview_materialtem12", 1, 2),
    Material(u"listview_materialtem21", 0, 3),
    Material(u"listview_materialtem22", 1, 3),
    Material(u"listview_materialtem23", 2, 3),
    Material(u"listview_materialtem31", 0, 4),
    Material(u"listview_materialtem32", 1, 4),
    Material(u"listview_materialtem33", 2, 4),
    Material(u"listview_materialtem34", 3, 4),
    Material(u"listview_materialtem41", 0, 5),
    Material(u"listview_materialtem42", 1, 5),
    Material(u"listview_materialtem43", 2, 5),
    Material(u"listview_materialtem44", 3, 5),
    Material(u"listview_materialtem45", 4, 5),
    { .name = u"button_runitemcombination", .place = { 130, 322, 250, 348 }, .text = 12830 },
};
// The widest row, five materials, runs from 55 to 315 and fits in 380. A sixth would still fit,
// from 28 to 342, if its set were added.
DRAWN_LAYOUT(CFItemcombinationDlg, { { 380, 358 } }, kJoining);

// The model's space keeps 4 from every edge of a window of 150 x 180, so it should grow with the
// window.
static constexpr ControlPlace kJoined[] = { { .name = u"statictext_modelpos", .place = { 4, 4, 146, 176 } } };
DRAWN_LAYOUT(CFItemcombinationSubDlg, { { 150, 180 }, {}, &kPanelArt }, kJoined);

// Labels are in the left column, to 90, with fixed text numbers; the values start at 96 and have
// none. A label and its value share the same top and bottom, 32 to 50 and 54 to 72, and a new line
// would go 22 lower and need a higher window.
static constexpr ControlPlace kHistory[] = {
    { .name = u"statictext_title", .place = { 10, 4, 200, 24 }, .color = kGold, .text = 12833 },
    { .name = u"colorstatic_makecharname", .place = { 14, 32, 90, 50 }, .fontSize = 13, .text = 12834 },
    { .name = u"colorstatic_maketime", .place = { 14, 54, 90, 72 }, .fontSize = 13, .text = 12835 },
    { .name = u"colorstatic_charname", .place = { 96, 32, 250, 50 }, .fontSize = 13 },
    { .name = u"colorstatic_time", .place = { 96, 54, 250, 72 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFItemHistoryDlg, { { 262, 84 } }, kHistory);
