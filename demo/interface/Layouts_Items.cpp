// What the player carries and wears.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "demo/texts/DemoText.h"
#include "dialogs/item/CFGetPackAllItemDlg.h"
#include "dialogs/item/CFItemNum.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/item/CFSolInfoSpecialItemDlg.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/FRepositoryMsgDlg.h"
#include "dialogs/login/CFQuickSlot.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolExtraInvenDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"

using namespace demo;

// Lays out the windows for bags, storage, packs, quick slots and worn equipment as constant
// tables, each joined to its dialog class by DRAWN_LAYOUT. A rectangle is left, top, right,
// bottom, counted from the corner of its own window. A name with %d or %s stands for a run of
// controls, set apart by step and, where perRow is given, broken into rows by rowStep. Icon grids
// come from Icons; worn equipment comes from Worn and Back, and Left shifts those same places for
// the window of another player.
static constexpr Size kCell = { 44, 44 };
// From one cell to the next: 44 for the cell and 2 for the gap. The gap is worked out as kStep
// minus the cell's width, so kStep must not fall below 44. Several rectangles further down are
// plain numbers fitted to this grid and do not follow when it changes.
static constexpr int32_t kStep = 46;

// The dialogs make the places behind the icons themselves.
static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns, int32_t rows)
{
    // The rectangle counts a gap after the last cell too. Ten columns from x = 18 give a right
    // edge of 18 + 460 = 478, while the last cell ends at 476.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .art = &kNoArt,
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// The tabs end at 44 and the grid begins at 45, so they touch without overlapping. Nine rows reach
// down to 45 + 9 * 46 = 459, which leaves 5 above the buttons at 464.
static constexpr ControlPlace kBag[] = {
    { .name = kCaption, .place = { 14, 4, 300, 24 }, .color = kGold, .text = 32001 },
    { .name = u"button_category%s", .place = { 18, 27, 92, 44 }, .step = { 76, 0 }, .art = &kTabArt, .fontSize = 12 },
    Icons(u"listview_inventory", { 18, 45 }, 10, 9),
    { .name = u"button_massboxopen", .place = { 18, 464, 108, 488 }, .fontSize = 13 },
    { .name = u"button_extrainvenall", .place = { 112, 464, 202, 488 }, .fontSize = 13 },
    { .name = u"button_autosort", .place = { 206, 464, 276, 488 }, .fontSize = 13 },
    { .name = u"button_trash", .place = { 388, 464, 478, 488 }, .fontSize = 13 },
};
// The width keeps equal margins: the cells run from 18 to 476, and 494 - 476 is 18 again.
DRAWN_LAYOUT(CFSolInvenAllDlg, { { 494, 496 } }, kBag);

// Fifteen cells in five columns. The last column ends at 11 + 5 * 46 - 2 = 239, which leaves 11 at
// the right of a window 250 wide, as at the left.
static constexpr ControlPlace kExtraBag[] = {
    { .name = u"colorstatic_title", .place = { 12, 5, 220, 23 }, .color = kGold, .fontSize = 12 },
    { .name = u"button_exit", .place = { 224, 4, 245, 25 }, .art = &kCloseArt },
    Icons(u"listview_inven", { 11, 27 }, 5, 3),
};
DRAWN_LAYOUT(CFSolExtraInvenDlg, { { 250, 179 }, {}, &kFieldArt }, kExtraBag);

// These cells are smaller than kCell, so the grid is written out instead of calling Icons. A cell
// of 28 and a gap of 2 make 30, and the key labels must use that same step to stay on their cells.
// Ten cells take 4 + 10 * 30 = 304, the right edge of the list.
static constexpr ControlPlace kQuickBar[] = {
    { .name = u"listview_quickslot", .place = { 4, 4, 304, 34 }, .art = &kNoArt, .cell = { 28, 28 }, .cellGap = 2 },
    { .name = u"statictext_shortkey%d", .place = { 5, 2, 32, 14 }, .step = { 30, 0 }, .color = kGold, .fontSize = 9 },
};
// The fields are named here because the position between size and art is left out.
DRAWN_LAYOUT(CFQuickSlot, { .size = { 308, 36 }, .art = &kQuickBarArt, .isOfScreen = true }, kQuickBar);

// The same ten slots at the size of the bag's cells. Each label starts 2 to the right of its cell
// and 1 below its top, and moves by kStep so that it follows the grid.
static constexpr ControlPlace kQuickBarOfBag[] = {
    Icons(u"listview_quickslot", { 20, 13 }, 10, 1),
    { .name = u"statictext_shortkey%d",
        .place = { 22, 14, 60, 28 },
        .step = { kStep, 0 },
        .color = kGold,
        .fontSize = 11 },
};
DRAWN_LAYOUT(CFQuickSlotInvenChild, { { 498, 70 }, {}, &kFieldArt }, kQuickBarOfBag);

// The list and the shades behind it are two separate controls that must cover the same ten cells.
// Both start at 8, 8 and use kStep; perRow breaks the shades after five, so the sixth stands at 8,
// 54. The list does not come from Icons, which would set kNoArt on it.
static constexpr ControlPlace kBagPage[] = {
    { .name = u"listview_solinven",
        .place = { 8, 8, 8 + 5 * kStep, 8 + 2 * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width },
    { .name = u"imagestatic_sol%d",
        .place = { 8, 8, 52, 52 },
        .step = { kStep, 0 },
        .art = &kShadeArt,
        .perRow = 5,
        .rowStep = { 0, kStep } },
    { .name = u"imagestatic_highlight", .place = { 8, 8, 50, 50 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { 8, 104, 48, 126 }, .text = 9542 },
    { .name = u"colorstatic_pageInfo", .place = { 52, 104, 194, 126 } },
    { .name = u"button_next", .place = { 198, 104, 238, 126 }, .text = 9543 },
};
// Two rows of cells end at 8 + 2 * 46 - 2 = 98, which leaves 6 above the page buttons at 104.
DRAWN_LAYOUT(CFSolInven, { { 246, 132 }, {}, &kPanelArt }, kBagPage);

static constexpr ControlPlace kCount[] = {
    { .name = u"statictext_title", .place = { 10, 4, 190, 24 }, .color = kGold, .text = 9080 },
    { .name = u"listview_item", .place = { 14, 36, 60, 82 }, .cell = kCell },
    { .name = u"statictext_itemname", .place = { 68, 36, 220, 54 } },
    { .name = u"editbox_itemnum", .place = { 68, 58, 140, 82 } },
    { .name = u"statictext_maxitemnum", .place = { 150, 58, 220, 82 } },
    { .name = u"button_move", .place = { 24, 94, 110, 118 }, .text = 9081 },
    { .name = u"button_cancel", .place = { 120, 94, 206, 118 }, .text = 24 },
};
// The position centres the window on 1024 by 768: 397 + 230 + 397 and 319 + 130 + 319. A new size
// needs a new position.
DRAWN_LAYOUT(CFItemNum, { { 230, 130 }, { 397, 319 } }, kCount);

// --- The storage, and packs ---

static constexpr ControlPlace kStorage[] = {
    { .name = u"button_page%d", .place = { 18, 27, 92, 44 }, .step = { 76, 0 }, .art = &kTabArt, .fontSize = 12 },
    Icons(u"listview_itemslot", { 18, 45 }, 10, 9),
    { .name = u"imagestatic_slotlock", .place = { 18, 45, 476, 457 }, .art = &kShadeArt },
    { .name = u"button_autosort", .place = { 18, 464, 108, 488 }, .fontSize = 13, .text = 1143 },
    { .name = u"colorstatic_duration", .place = { 116, 464, 380, 488 } },
    { .name = u"button_enable", .place = { 388, 464, 478, 488 }, .fontSize = 13 },
};
// Window, tabs and grid have the same measures as the bag's. The lock's shade covers the 90 cells
// exactly, without the outer gap: 18 + 10 * 46 - 2 = 476 and 45 + 9 * 46 - 2 = 457. Those are
// plain numbers, to be worked out again if the grid changes.
DRAWN_LAYOUT(CFRepositoryDlg, { { 494, 496 } }, kStorage);

// The part cut from kChoiceArt is 13 by 21, just like the place it fills, so the mark is drawn
// without stretching.
static constexpr ControlPlace kPayment[] = {
    { .name = u"statictext_Repository", .place = { 10, 4, 260, 24 }, .color = kGold },
    { .name = u"colorstatic_Help", .place = { 16, 34, 280, 54 } },
    { .name = u"imagestatic_ItemSelect%d", .place = { 16, 72, 29, 93 }, .art = &kChoiceArt, .part = { 16, 1, 29, 22 } },
    { .name = u"listview_ItemView%d", .place = { 36, 60, 80, 104 }, .cell = kCell },
    { .name = u"statictext_ItemExplain%d", .place = { 88, 72, 280, 92 } },
    { .name = u"button_Ok", .place = { 56, 116, 142, 140 }, .text = 22 },
    { .name = u"button_Close", .place = { 154, 116, 240, 140 }, .text = 24 },
};
// Centred across a width of 1024: 364 + 296 + 364.
DRAWN_LAYOUT(FRepositoryMsgDlg, { { 296, 152 }, { 364, 120 } }, kPayment);

// Head, body and tail meet at 60 and 620 and together make the background, 670 high. A row
// consists of a picture, an icon and a name, and the three must keep the same step of 50 or they
// drift apart. The icon is 44 high in a row of 50, so 3 remain above and below. Eleven rows fit on
// the body: 62 + 11 * 50 = 612.
static constexpr ControlPlace kPackWindow[] = {
    { .name = u"imagestatic_body", .place = { 0, 60, 248, 620 }, .art = &kSheetArt },
    { .name = u"imagestatic_head", .place = { 0, 0, 248, 60 }, .art = &kSheetArt },
    { .name = u"imagestatic_tail", .place = { 0, 620, 248, 670 }, .art = &kSheetArt },
    { .name = u"statictext_itemname", .place = { 14, 8, 234, 28 }, .color = kGold },
    { .name = u"statictext_recvitem", .place = { 14, 32, 234, 52 }, .text = 9082 },
    { .name = u"imagestatic_destselect%d",
        .place = { 14, 62, 234, 112 },
        .step = { 0, 50 },
        .art = &kPackRowArt,
        .part = { 0, 0, 220, 50 } },
    { .name = u"listview_destselect%d", .place = { 17, 65, 61, 109 }, .step = { 0, 50 }, .cell = kCell },
    { .name = u"statictext_destname%d", .place = { 70, 77, 230, 97 }, .step = { 0, 50 } },
    { .name = u"button_request", .place = { 79, 632, 169, 656 } },
    { .name = u"button_exit", .place = { 222, 5, 243, 26 }, .art = &kCloseArt },
};
// The window itself has no art, since the three sheets in the table cover it fully. It is centred
// on 1024 by 768: 388 + 248 + 388 and 49 + 670 + 49.
DRAWN_LAYOUT(CFGetPackAllItemDlg, { { 248, 670 }, { 388, 49 }, &kNoArt }, kPackWindow);

static constexpr ControlPlace kItemMenu[] = {
    { .name = u"imagestatic_buttonbg", .place = { 0, 0, 90, 100 }, .art = &kSheetArt },
};
// Here too the background is a control of the table and not the window's own art; it covers the
// upper 100 of the 200.
DRAWN_LAYOUT(CFSolInfoSpecialItemDlg, { { 90, 200 }, {}, &kNoArt }, kItemMenu);

// --- What is worn: the places stand round the figure ---

static constexpr Point kPlaces = { 66, 34 };

// Column and row count from zero at kPlaces. Column 5, row 4 gives x = 66 + 5 * 46 = 296 and y =
// 34 + 4 * 46 = 218.
static constexpr ControlPlace Worn(std::u16string_view name, int32_t column, int32_t row)
{
    return Icons(name, { kPlaces.x + column * kStep, kPlaces.y + row * kStep }, 1, 1);
}
// Draws the place behind the icon that Worn puts at the same column and row. Its rectangle is the
// bare cell, without the gap that Icons adds: at column 5 it runs from 296 to 340, and the list
// above it to 342.
static constexpr ControlPlace Back(std::u16string_view name, int32_t column, int32_t row)
{
    const int32_t x = kPlaces.x + column * kStep, y = kPlaces.y + row * kStep;
    return { .name = name, .place = { x, y, x + kCell.width, y + kCell.height }, .art = &kPlaceArt };
}

// An entry made by Worn has a partner made by Back with the same column and row; move one and the
// other must move with it. The places stand in columns 0 and 5 and along row 4, with the model in
// the space between. Only listview_ride, at column 4, row 3, stands inside the model's rectangle:
// it starts at 250, 172.
static constexpr ControlPlace kWorn[] = {
    { .name = u"statictext_title", .place = { 10, 4, 320, 24 }, .color = kGold },
    { .name = u"imagestatic_sol%d", .place = { 12, 34, 56, 86 }, .step = { 0, 54 }, .art = &kCardArt },
    { .name = u"imagestatic_solSelect", .place = { 8, 34, 60, 86 }, .art = &kCardArt },
    Worn(u"listview_helmet", 0, 0),
    Worn(u"listview_armor", 0, 1),
    Worn(u"listview_glove", 0, 2),
    Worn(u"listview_pants", 0, 3),
    Worn(u"listview_boots", 0, 4),
    Worn(u"listview_wpndm1", 5, 0),
    Worn(u"listview_wpndm2", 5, 1),
    Worn(u"listview_neck", 5, 2),
    Worn(u"listview_ring1", 5, 3),
    Worn(u"listview_ring2", 5, 4),
    Worn(u"listview_cap", 1, 4),
    Worn(u"listview_decoration", 2, 4),
    Worn(u"listview_dress", 3, 4),
    Worn(u"listview_charm", 4, 4),
    Worn(u"listview_ride", 4, 3),
    Back(u"imagestatic_helmet", 0, 0),
    Back(u"imagestatic_armor", 0, 1),
    Back(u"imagestatic_glove", 0, 2),
    Back(u"imagestatic_pants", 0, 3),
    Back(u"imagestatic_boots", 0, 4),
    Back(u"imagestatic_wpndm1", 5, 0),
    Back(u"imagestatic_wpndm2", 5, 1),
    Back(u"imagestatic_neck", 5, 2),
    Back(u"imagestatic_ring1", 5, 3),
    Back(u"imagestatic_ring2", 5, 4),
    Back(u"imagestatic_cap", 1, 4),
    Back(u"imagestatic_decoration", 2, 4),
    Back(u"imagestatic_dress", 3, 4),
    Back(u"imagestatic_charm", 4, 4),
    Back(u"imagestatic_ride", 4, 3),
    { .name = u"colorstatic_modelbg", .place = { 114, 38, 294, 214 } },
    { .name = u"button_%sinfo", .place = { 66, 272, 156, 292 }, .step = { 92, 0 }, .art = &kTabArt, .fontSize = 12 },
    { .name = u"imagestatic_explain", .place = { 66, 292, 342, 446 }, .art = &kPanelArt },
    { .name = u"editbox_explain", .place = { 72, 296, 338, 442 }, .art = &kNoArt, .fontSize = 12 },
    { .name = u"button_atmileage", .place = { 8, 452, 62, 476 }, .fontSize = 12, .text = 14386 },
    { .name = u"button_equipoff", .place = { 66, 452, 134, 476 }, .fontSize = 12 },
    { .name = u"button_changeHeroName", .place = { 136, 452, 204, 476 }, .fontSize = 12 },
    { .name = u"button_grade", .place = { 206, 452, 274, 476 }, .fontSize = 12, .text = 9625 },
    { .name = u"button_solskin", .place = { 118, 188, 178, 210 }, .fontSize = 12, .text = 31001 },
    { .name = u"button_fire", .place = { 276, 452, 344, 476 }, .fontSize = 12, .text = 9626 },
    { .name = u"button_Dropdown", .place = { 252, 452, 342, 476 }, .fontSize = 13 },
    { .name = u"imagestatic_OptionBack", .place = { 66, 292, 342, 446 }, .art = &kFieldArt },
    { .name = u"checkbox_Show%s", .place = { 80, 302, 320, 322 }, .step = { 0, 16 }, .text = 9084, .textStep = 1 },
    { .name = u"button_Commit", .place = { 230, 416, 330, 440 }, .text = 22 },
};
// The option page has exactly the rectangle of the explanation, 66, 292 to 342, 446, so it covers
// it when both are shown. Its checkboxes count their text up by textStep: the first has 9084, the
// second 9085.
DRAWN_LAYOUT(CFSolEquipInven, { { 352, 496 }, { 448, 120 } }, kWorn); // beside the hall, whose people it shows, too

// --- Another player: what he wears, and who goes with him ---

static constexpr ControlPlace Left(ControlPlace place) // there is no column of cards before it
{
    // The width the cards take in the player's own window, where the chosen card runs from 8 to
    // 60. Without them the first column moves from 66 to 14 and the last from 296 to 244.
    constexpr int32_t column = 52;
    // The place is passed by value, so this changes a copy and the result of Worn or Back can be
    // wrapped directly. Both edges move by the same amount, which keeps the width.
    place.place.left -= column;
    place.place.right -= column;
    return place;
}

// Repeats the arrangement of kWorn, with each place moved by Left. The model's rectangle is
// already shifted by hand, 114 - 52 = 62 and 294 - 52 = 242, so it does not follow a change in
// Left. The pictures below and their captions share perRow, step and rowStep, and both are centred
// on x = 58, so a caption stays under its picture.
static constexpr ControlPlace kOther[] = {
    { .name = u"statictext_title", .place = { 10, 4, 270, 24 }, .color = kGold },
    Left(Worn(u"listview_helmet", 0, 0)),
    Left(Worn(u"listview_armor", 0, 1)),
    Left(Worn(u"listview_glove", 0, 2)),
    Left(Worn(u"listview_pants", 0, 3)),
    Left(Worn(u"listview_boots", 0, 4)),
    Left(Worn(u"listview_wpndm1", 5, 0)),
    Left(Worn(u"listview_wpndm2", 5, 1)),
    Left(Worn(u"listview_neck", 5, 2)),
    Left(Worn(u"listview_ring1", 5, 3)),
    Left(Worn(u"listview_ring2", 5, 4)),
    Left(Worn(u"listview_cap", 1, 4)),
    Left(Worn(u"listview_decoration", 2, 4)),
    Left(Worn(u"listview_dress", 3, 4)),
    Left(Worn(u"listview_charm", 4, 4)),
    Left(Worn(u"listview_ride", 4, 3)),
    Left(Back(u"imagestatic_helmet", 0, 0)),
    Left(Back(u"imagestatic_armor", 0, 1)),
    Left(Back(u"imagestatic_glove", 0, 2)),
    Left(Back(u"imagestatic_pants", 0, 3)),
    Left(Back(u"imagestatic_boots", 0, 4)),
    Left(Back(u"imagestatic_wpndm1", 5, 0)),
    Left(Back(u"imagestatic_wpndm2", 5, 1)),
    Left(Back(u"imagestatic_neck", 5, 2)),
    Left(Back(u"imagestatic_ring1", 5, 3)),
    Left(Back(u"imagestatic_ring2", 5, 4)),
    Left(Back(u"imagestatic_cap", 1, 4)),
    Left(Back(u"imagestatic_decoration", 2, 4)),
    Left(Back(u"imagestatic_dress", 3, 4)),
    Left(Back(u"imagestatic_charm", 4, 4)),
    Left(Back(u"imagestatic_ride", 4, 3)),
    { .name = u"statictext_modelbg", .place = { 62, 38, 242, 214 } },
    { .name = u"statictext_info", .place = { 14, 270, 290, 306 }, .fontSize = 13 },
    { .name = u"imagestatic_sol%d",
        .place = { 36, 308, 80, 361 },
        .step = { 92, 0 },
        .art = &kNoArt,
        .perRow = 3,
        .rowStep = { 0, 76 } },
    { .name = u"colorstatic_sol%d",
        .place = { 12, 352, 104, 384 },
        .step = { 92, 0 },
        .fontSize = 11,
        .perRow = 3,
        .rowStep = { 0, 76 } },
};
// The height has room for three rows of companions: the third caption ends at 384 + 2 * 76 = 536.
DRAWN_LAYOUT(CFCharInfoDlg, { { 300, 542 } }, kOther);

// Each %s takes one value when the text is used, so it has to stay in a changed wording. 4044 and
// 4619 carry the same words under separate numbers and are changed separately.
DEMO_TEXTS(OtherPlayer, { 8, 4044, u"Strength: %s" }, { 8, 4619, u"Strength: %s" }, { 8, 2139, u"From %s" });
