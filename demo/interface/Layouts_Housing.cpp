// The hero's house: its menus, furnishing, chests, post, and the people who work there.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/HouseArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/LightCells.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/housing/CFFunitureDlg.h"
#include "dialogs/housing/CFFunitureMenuDlg.h"
#include "dialogs/housing/CFHouseBasicInfoDlg.h"
#include "dialogs/housing/CFHouseChestDlg.h"
#include "dialogs/housing/CFHouseChestListDlg.h"
#include "dialogs/housing/CFHouseEmployRestFeeDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseEmployeeManagerRoomDlg.h"
#include "dialogs/housing/CFHouseFurnitureWareHouse.h"
#include "dialogs/housing/CFHouseHoldDesignDlg.h"
#include "dialogs/housing/CFHouseInfoMenuDlg.h"
#include "dialogs/housing/CFHouseMenuDlg.h"
#include "dialogs/housing/CFHouseMenuList.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFHousePostBoxDlg.h"
#include "dialogs/housing/CFHousePostBoxRecieveDlg.h"
#include "dialogs/housing/CFHousePostBoxSendDlg.h"
#include "dialogs/housing/CFHousePreviewDlg.h"
#include "dialogs/housing/CFHouseShortcutSubMenuDlg.h"
#include "dialogs/housing/CFHouseStewardDecoState.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"

using namespace demo;

// Lays out the windows of the house itself: menus, furnishing, chests, post, the people employed
// there and the furniture shop. Each constexpr table describes one window's controls, and
// DRAWN_LAYOUT joins it to a dialog class with a size and optional position, background and
// option. Numbered names are families spread by step, and wrapped by perRow and rowStep where they
// form a grid. Item cells share this 44 square size and mostly stand 46 apart, a figure repeated
// by hand in many rectangles, so changing the cell means changing those too.
static constexpr Size kCell = { 44, 44 };

// The right edge is a parameter because windows differ in width and some headings share their
// line: in kAllChests the title stops at 270 so that the chest count can start at 300.
static constexpr ControlPlace Title(std::u16string_view name, int32_t right, int32_t text = 0)
{
    return { .name = name, .place = { 12, 4, right, 26 }, .color = kGold, .fontSize = 16, .text = text };
}

// Unlike Title, the text has no default here, so a caption cannot be written without its wording.
static constexpr ControlPlace Caption(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGrey, .fontSize = 13, .text = text };
}

static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns, int32_t rows)
{
    // The 46 is a cell of 44 plus the gap of 2. Five columns and two rows from 10, 108 give { 10,
    // 108, 240, 200 }, which includes one unused gap after the last column and row.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * 46, corner.y + rows * 46 },
        .cell = kCell,
        .cellGap = 2 };
}

// --- Menus -----------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kWays[] = {
    { .name = u"button_gotomyhome", .place = { 4, 4, 116, 26 }, .text = 9700 },
};
// The button leaves 4 free on all four sides of the 120 by 30 window.
DRAWN_LAYOUT(CFHouseShortcutSubMenuDlg, { { 120, 30 }, {}, &kFieldArt }, kWays);

// The picture and the part cut from it are both taken from the same kSignKey lookup. They belong
// together: a part from another key would cut the wrong piece out of the sheet.
static constexpr ControlPlace kMenu[] = {
    { .name = u"button_menu",
        .place = { 17, 5, 51, 36 },
        .art = PictureOf(kSignKey).art,
        .part = PictureOf(kSignKey).part },
};
// With kNoArt as its background the window adds no picture of its own, and the sign is what shows.
DRAWN_LAYOUT(CFHouseMenuDlg, { { 51, 51 }, { 0, 455 }, &kNoArt }, kMenu); // below the menu's shorter column

static constexpr ControlPlace kMenuList[] = {
    { .name = u"button_list%d", .place = { 0, 0, 180, 22 }, .step = { 0, 22 }, .fontSize = 13 },
};
// The height of 132 is six entries of 22, with no room left over. A seventh would start exactly at
// the lower edge.
DRAWN_LAYOUT(CFHouseMenuList, { { 180, 132 }, {}, &kFieldArt }, kMenuList);

// Builds either half of a line about the house's state. Without art it is a worded label on the
// left; with art it is a bar on the right. The same row number keeps the two halves level.
static constexpr ControlPlace Kept(std::u16string_view name, int32_t row, const Art* art)
{
    // Lines are 16 apart: row 0 starts at 30 and row 1 at 46.
    const int32_t top = 30 + 16 * row;
    // For row 1 the label gets { 8, 46, 80, 60 } and text 9728, while the bar gets { 82, 50, 170,
    // 56 }, no text and the strip { 0, 4, 84, 8 }. The row thus selects the wording and the strip
    // as well as the height, so reordering rows changes all three.
    return { .name = name,
        .place = art ? Rect{ 82, top + 4, 170, top + 10 } : Rect{ 8, top, 80, top + 14 },
        .art = art,
        .color = kGrey,
        .fontSize = 12,
        .text = art ? 0 : 9727 + row,
        .part = art ? Rect{ 0, 4 * row, 84, 4 * row + 4 } : Rect{} };
}
// Each row number appears twice, once with nullptr for the label and once with kBarsArt for the
// bar. Adding a line takes both, plus a text that follows on from 9727 and a strip in the art.
static constexpr ControlPlace kHouseState[] = {
    { .name = u"colorstatic_housename", .place = { 8, 6, 172, 26 }, .color = kGold, .fontSize = 13 },
    Kept(u"statictext_cleannes", 0, nullptr),
    Kept(u"statictext_durability", 1, nullptr),
    Kept(u"statictext_cleannesbar", 0, &kBarsArt),
    Kept(u"statictext_durabilitybar", 1, &kBarsArt),
};
// Two lines are all that fit: a third label would run from 62 to 76, past the height of 66.
DRAWN_LAYOUT(CFHouseInfoMenuDlg, { { 180, 66 }, {}, &kFieldArt }, kHouseState);

// The name takes the top 20 and the buttons follow directly, each 20 high and 20 apart, so they
// touch without a gap.
static constexpr ControlPlace kPieceMenu[] = {
    { .name = u"statictext_itemname", .place = { 0, 0, 150, 20 }, .art = &kTitleArt, .color = kGold, .fontSize = 13 },
    { .name = u"button_use%d", .place = { 0, 20, 150, 40 }, .step = { 0, 20 }, .fontSize = 13 },
};
// The height of 80 holds the name and three buttons, the last one from 60 to 80.
DRAWN_LAYOUT(CFHouseObjRClickDlg, { { 150, 80 }, {}, &kFieldArt }, kPieceMenu);

// --- Furnishing ------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kDesign[] = {
    Title(u"statictext_title", 230, 9710),
    { .name = u"button_tab%d",
        .place = { 10, 34, 68, 54 },
        .step = { 59, 0 },
        .art = &kTabArt,
        .fontSize = 12,
        .text = 9711,
        .textStep = 1 },
    { .name = u"listview_household", // what is being placed is only a shade there
        .place = { 10, 58, 10 + 5 * 46, 58 + 2 * 46 },
        .art = &kLightCellsArt,
        .part = { 0, 0, 5 * 46, 2 * 46 },
        .cell = kCell,
        .cellGap = 2 },
    { .name = u"imagestatic_focus", .place = { 0, 0, 44, 44 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { 10, 158, 40, 180 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 44, 158, 90, 180 } },
    { .name = u"button_next", .place = { 94, 158, 124, 180 }, .text = 9717 },
    { .name = u"button_setobject", .place = { 140, 157, 240, 181 }, .text = 9715 },
};
// The tabs are 58 wide and 59 apart. The fourth runs from 187 to 245, and with textStep 1 it gets
// text 9714. The list is written out in full instead of through Icons because it needs its own art
// and part, whose size must match the five by two cells.
DRAWN_LAYOUT(CFHouseHoldDesignDlg, { { 250, 192 }, { 20, 300 } }, kDesign);

// They stand round the piece, whose foot is in their middle.
static constexpr ControlPlace TurnButton(std::u16string_view name, Point corner, int32_t text)
{
    // Only the corner varies; 94 by 22 is common to all. A corner of 206, 80 gives { 206, 80, 300,
    // 102 }, which ends exactly at the window's right edge.
    return {
        .name = name, .place = { corner.x, corner.y, corner.x + 94, corner.y + 22 }, .fontSize = 13, .text = text
    };
}
// The upper four corners leave 94 to 206 open in the middle, where the piece can be seen. The
// third button of the bottom row, like the first, lines up with the column above it, and the one
// between has 9 free on either side.
static constexpr ControlPlace kTurn[] = {
    TurnButton(u"button_rotateleft", { 0, 80 }, 9720),
    TurnButton(u"button_rotateright", { 206, 80 }, 9721),
    TurnButton(u"button_reverse", { 0, 106 }, 9725),
    TurnButton(u"button_ok", { 0, 160 }, 9722),
    TurnButton(u"button_relocation", { 103, 160 }, 9723),
    TurnButton(u"button_cancel", { 206, 160 }, 9724),
};
// kNoArt keeps a background from covering the piece between the buttons. The empty position is
// needed to reach that value and the option after it.
DRAWN_LAYOUT(CFPopupFurnitureRotateDlg, { { 300, 220 }, {}, &kNoArt, DLG_OPTION_LASTDRAW }, kTurn);

// A row is one cell of 44 and a gap of 2. Eleven rows fit: the last runs from 106 + 10 * 46 = 566
// to 610, just above the page buttons at 618.
static constexpr int32_t kRow = 46;
// The four tabs are written singly because their names end in words, not numbers, and so cannot
// share a step. They use texts 9711 to 9714, the same as the tabs in kDesign. The background, item
// and name of a row all step by kRow and must keep doing so together.
static constexpr ControlPlace kPreview[] = {
    Title(u"statictext_title", 270, 9730),
    Caption(u"statictext_subtitle", { 12, 30, 280, 48 }, 9731),
    { .name = u"button_furniture", .place = { 10, 52, 76, 72 }, .art = &kTabArt, .fontSize = 12, .text = 9711 },
    { .name = u"button_sofum", .place = { 78, 52, 144, 72 }, .art = &kTabArt, .fontSize = 12, .text = 9712 },
    { .name = u"button_wallpaper", .place = { 146, 52, 212, 72 }, .art = &kTabArt, .fontSize = 12, .text = 9713 },
    { .name = u"button_floorpaper", .place = { 214, 52, 280, 72 }, .art = &kTabArt, .fontSize = 12, .text = 9714 },
    { .name = u"combobox_midlist", .place = { 10, 78, 180, 100 } },
    { .name = u"imagestatic_slot%d",
        .place = { 10, 106, 280, 106 + kRow - 2 },
        .step = { 0, kRow },
        .art = &kPreviewRowArt,
        .part = { 0, 65, 257, 130 } },
    { .name = u"listview_slotitem%d",
        .place = { 12, 106, 56, 150 },
        .step = { 0, kRow },
        .art = &kNoArt,
        .cell = kCell },
    { .name = u"statictext_itemname%d", .place = { 66, 118, 276, 138 }, .step = { 0, kRow } },
    { .name = u"button_prev", .place = { 80, 618, 110, 640 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 114, 618, 176, 640 } },
    { .name = u"button_next", .place = { 180, 618, 210, 640 }, .text = 9717 },
};
// The window's height of 650 leaves 10 below the page buttons, so an extra row of furniture needs
// both those buttons and this height moved down by 46.
DRAWN_LAYOUT(CFHousePreviewDlg, { { 290, 650 }, { 20, 60 } }, kPreview);

// --- Chests ----------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kChest[] = {
    Title(u"statictext_title", 230),
    { .name = u"listview_selectitem", .place = { 12, 36, 56, 80 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_explain", .place = { 66, 48, 240, 70 }, .fontSize = 15 },
    Caption(u"statictext_subtitle", { 12, 88, 150, 106 }, 9740),
    { .name = u"button_alllist", .place = { 154, 84, 244, 106 }, .fontSize = 12, .text = 79219 },
    Icons(u"listview_itemlist", { 10, 108 }, 5, 2),
    { .name = u"imagestatic_slot%d",
        .place = { 10, 108, 54, 152 },
        .step = { 46, 0 },
        .art = &kShadeArt,
        .perRow = 5,
        .rowStep = { 0, 46 } },
    { .name = u"imagestatic_focus", .place = { 0, 0, 44, 44 }, .art = &kChosenArt },
    Caption(u"statictext_ex1", { 12, 208, 76, 228 }, 9742),
    { .name = u"editbox_outputitemnum", .place = { 78, 207, 130, 229 } },
    { .name = u"button_outputitem", .place = { 138, 206, 244, 230 }, .text = 9744 },
    Caption(u"statictext_ex2", { 12, 238, 240, 256 }, 9741),
    { .name = u"statictext_solinven", .place = { 6, 258, 7, 259 } },
    Caption(u"statictext_ex3", { 12, 398, 76, 418 }, 9742),
    { .name = u"editbox_inputitemnum", .place = { 78, 397, 130, 419 } },
    { .name = u"button_inputitem", .place = { 138, 396, 244, 420 }, .text = 9743 },
};
// The shaded slots must lie exactly under the item list, so they start at the same corner, 10,
// 108, and wrap after five. The sixth is at { 10, 154, 54, 198 }. statictext_solinven is a single
// pixel and so marks only a corner, 6, 258; the 138 below it, down to the button at 396, is left
// free of controls.
DRAWN_LAYOUT(CFHouseChestDlg, { { 256, 430 }, { 600, 110 } }, kChest);

// Two pages share this space, chosen by button_info1 and button_info2. The lists of facts and the
// controls about moving overlap from 60 downwards, so one group has to be hidden while the other
// shows. Within the first page, colorstatic_facilityexplain also lies over its list, 4 in from
// each edge.
static constexpr ControlPlace kFacts[] = {
    Title(u"statictext_housename", 270, 4256),
    { .name = u"listbox_basicexplain", .place = { 10, 60, 304, 192 } },
    Caption(u"statictext_facilitystate", { 12, 198, 200, 216 }, 9718),
    { .name = u"listbox_facilityexplain", .place = { 10, 218, 304, 270 } },
    { .name = u"colorstatic_facilityexplain", .place = { 14, 222, 300, 266 }, .fontSize = 13, .text = 9729 },
    Caption(u"statictext_cabinetstate", { 12, 280, 200, 298 }, 9719),
    { .name = u"listbox_cabinetexplain", .place = { 10, 300, 304, 328 } },
    { .name = u"combobox_movinglist", .place = { 10, 60, 200, 82 } },
    { .name = u"imagestatic_movinghouseimage", .place = { 22, 94, 292, 203 }, .art = &kNoArt },
    { .name = u"button_prev", .place = { 216, 60, 246, 82 }, .text = 9716 },
    { .name = u"button_next", .place = { 250, 60, 280, 82 }, .text = 9717 },
    { .name = u"colorstatic_movinginfo", .place = { 14, 212, 300, 360 }, .fontSize = 13 },
    { .name = u"button_info1", .place = { 10, 32, 148, 54 }, .art = &kTabArt, .fontSize = 13, .text = 10615 },
    { .name = u"button_info2", .place = { 150, 32, 288, 54 }, .art = &kTabArt, .fontSize = 13, .text = 10625 },
    { .name = u"button_cabinetlist", .place = { 192, 376, 302, 400 } },
};
// The cabinet button ends at 400, which leaves 12 below it. It stands under both pages and
// overlaps neither.
DRAWN_LAYOUT(CFHouseBasicInfoDlg, { { 314, 412 }, { 560, 110 } }, kFacts);

// One line for each chest, 48 apart, and ten lines fit: the last background ends at 34 + 9 * 48 +
// 46 = 512, above the page buttons at 518. The slots are one family across all lines, so after ten
// in a row the eleventh falls at { 64, 83, 108, 127 }, the first cell of the second chest.
static constexpr ControlPlace kAllChests[] = {
    Title(u"statictext_title", 270, 4275),
    { .name = u"imagestatic_listbg%d", .place = { 8, 34, 528, 80 }, .step = { 0, 48 }, .art = &kPanelArt },
    { .name = u"listview_chest%d", .place = { 10, 35, 54, 79 }, .step = { 0, 48 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"listview_itemlist%d",
        .place = { 64, 35, 524, 79 },
        .step = { 0, 48 },
        .art = &kNoArt,
        .cell = kCell,
        .cellGap = 2 },
    { .name = u"imagestatic_slot%s",
        .place = { 64, 35, 108, 79 },
        .step = { 46, 0 },
        .art = &kShadeArt,
        .perRow = 10,
        .rowStep = { 0, 48 } },
    { .name = u"statictext_chestcount", .place = { 300, 4, 490, 26 }, .color = kGrey, .fontSize = 13 },
    { .name = u"button_prev", .place = { 200, 518, 230, 540 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 234, 518, 296, 540 } },
    { .name = u"button_next", .place = { 300, 518, 330, 540 }, .text = 9717 },
};
// Ten cells at 46 make the item lists 460 wide, and with the chest's own cell in front they set
// the width of this window. More columns would widen it and need perRow raised to match.
DRAWN_LAYOUT(CFHouseChestListDlg, { { 536, 550 }, { 240, 80 } }, kAllChests);

// Here the shading comes as one strip for each row, not one for each cell. A strip is 228 wide,
// five cells with the four gaps between them, and the fourth ends at 260, within the list's 262.
// As in kChest, the inventory is marked by a single pixel, at 5, 316.
static constexpr ControlPlace kStore[] = {
    Title(u"statictext_title", 230, 3723),
    { .name = u"checkbox_furniture", .place = { 12, 34, 120, 52 }, .fontSize = 13, .text = 9711 },
    { .name = u"checkbox_sofum", .place = { 128, 34, 244, 52 }, .fontSize = 13, .text = 9712 },
    { .name = u"checkbox_wallpaper", .place = { 12, 54, 120, 72 }, .fontSize = 13, .text = 9713 },
    { .name = u"checkbox_floorpaper", .place = { 128, 54, 244, 72 }, .fontSize = 13, .text = 9714 },
    Icons(u"listview_furniturewarehouse", { 10, 78 }, 5, 4),
    { .name = u"imagestatic_noinven%d", .place = { 10, 78, 238, 122 }, .step = { 0, 46 }, .art = &kShadeArt },
    { .name = u"imagestatic_focus", .place = { 0, 0, 44, 44 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { 10, 268, 36, 290 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 38, 268, 80, 290 } },
    { .name = u"button_next", .place = { 82, 268, 108, 290 }, .text = 9717 },
    { .name = u"statictext_warehousenum", .place = { 112, 268, 166, 290 }, .fontSize = 13 },
    { .name = u"button_outputitem", .place = { 168, 267, 246, 291 }, .fontSize = 13, .text = 9744 },
    Caption(u"statictext_textwarehouse", { 12, 296, 150, 314 }, 9741),
    { .name = u"statictext_solinven", .place = { 5, 316, 6, 317 } },
    { .name = u"button_inputitem", .place = { 140, 454, 246, 478 }, .fontSize = 13, .text = 9743 },
};
// It has the same position and width as the chest window, so the two cover each other if both are
// open. The 138 between the inventory's corner at 316 and the button at 454 is also the same.
DRAWN_LAYOUT(CFHouseFurnitureWareHouse, { { 256, 488 }, { 600, 110 } }, kStore);

// --- Post ------------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kPost[] = {
    Title(u"statictext_Title", 230, 9750),
    { .name = u"statictext_mode", .place = { 14, 34, 240, 54 }, .color = kGold },
    { .name = u"colorstatic_Notice", .place = { 14, 56, 300, 76 }, .fontSize = 13 },
    { .name = u"button_Refresh", .place = { 300, 34, 396, 56 }, .fontSize = 13, .text = 9751 },
    { .name = u"colorstatic_Inventory", .place = { 80, 330, 81, 331 } },
};
// The receiving and sending pages are 384 wide and start at 12, 84. Taken from this window's
// corner they leave 12 on both sides of its 408 and end at 316, above the inventory's corner at
// 330. Moving the notice or the inventory has to respect that band.
DRAWN_LAYOUT(CFHousePostBoxDlg, { { 408, 480 }, { 308, 110 } }, kPost);

// The list is 108 high and its rows 36, so exactly three letters show at once. The captions above
// it, starting at 10 and 184, head the date and the sender.
static constexpr ControlPlace kReceived[] = {
    Caption(u"statictext_Date", { 10, 4, 130, 22 }, 9752),
    Caption(u"statictext_Sender", { 184, 4, 300, 22 }, 9753),
    { .name = u"listbox_recieveList", .place = { 6, 24, 378, 132 }, .rowHeight = 36 },
    { .name = u"listview_item", .place = { 10, 140, 54, 184 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_ItemName", .place = { 64, 142, 270, 162 }, .color = kGold },
    { .name = u"colorstatic_Contents", .place = { 64, 164, 374, 226 } },
    { .name = u"button_recieve", .place = { 280, 138, 374, 162 }, .text = 9754 },
};
// Same size, place and background as the sending page, so that either can take the other's place
// without anything around it moving.
DRAWN_LAYOUT(CFHousePostBoxRecieveDlg, { { 384, 232 }, { 12, 84 }, &kPanelArt }, kReceived);

// The names are spelt for this page alone: the item's name is colorstatic_itemName here but
// colorstatic_ItemName in kReceived. Copying entries between the two tables needs the spelling
// checked.
static constexpr ControlPlace kSent[] = {
    { .name = u"listview_item", .place = { 10, 10, 54, 54 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_itemName", .place = { 64, 10, 270, 30 }, .color = kGold },
    Caption(u"statictext_informItem", { 64, 34, 130, 52 }, 9742),
    { .name = u"editbox_itemNum", .place = { 134, 32, 190, 54 } },
    Caption(u"statictext_InformMoney", { 10, 66, 130, 84 }, 9756),
    { .name = u"imeedit_transferAmount", .place = { 134, 64, 250, 86 } },
    { .name = u"statictext_Fee", .place = { 258, 66, 378, 84 }, .fontSize = 13 },
    Caption(u"statictext_informContent", { 10, 94, 130, 112 }, 9757),
    { .name = u"imeedit_letterText", .place = { 10, 114, 374, 196 } },
    { .name = u"button_send", .place = { 280, 202, 374, 226 }, .text = 9755 },
};
// Keep this line's size and position equal to those of the receiving page.
DRAWN_LAYOUT(CFHousePostBoxSendDlg, { { 384, 232 }, { 12, 84 }, &kPanelArt }, kSent);

// --- People ----------------------------------------------------------------------------------------------------------

static constexpr int32_t kCard = 104;
// A card is 102 high and the next starts 104 below, so four fit, the last ending at 472 above the
// page buttons at 482. button_sol%d has the same rectangle as the card's picture but no art, which
// makes the whole card a button without hiding it. button_changewait and button_rest also share
// one place, so only one of them can be offered at a time.
static constexpr ControlPlace kRoom[] = {
    Title(u"statictext_title", 330, 9760),
    { .name = u"checkbox_showactive", .place = { 14, 34, 120, 52 }, .text = 9761 },
    { .name = u"checkbox_showwaiting", .place = { 130, 34, 250, 52 }, .text = 9762 },
    { .name = u"statictext_sol%d",
        .place = { 10, 58, 350, 56 + kCard },
        .step = { 0, kCard },
        .art = &kWorkerArt,
        .part = { 0, 0, 257, 88 } },
    { .name = u"button_sol%d", .place = { 10, 58, 350, 56 + kCard }, .step = { 0, kCard }, .art = &kNoArt },
    { .name = u"imagestatic_sol%d", .place = { 18, 64, 82, 142 }, .step = { 0, kCard }, .art = &kNoArt },
    { .name = u"statictext_solLevelName%d", .place = { 94, 62, 340, 80 }, .step = { 0, kCard }, .color = kGold },
    { .name = u"colorstatic_solname%d", .place = { 94, 82, 340, 152 }, .step = { 0, kCard }, .fontSize = 13 },
    { .name = u"imagestatic_energygageskin%d", .place = { 14, 146, 88, 154 }, .step = { 0, kCard }, .art = &kShadeArt },
    { .name = u"imagestatic_energy%d",
        .place = { 15, 148, 86, 152 },
        .step = { 0, kCard },
        .art = &kBarsArt,
        .part = { 0, 0, 84, 4 } },
    { .name = u"button_prev", .place = { 10, 482, 40, 504 }, .text = 9716 },
    { .name = u"statictext_pagenum", .place = { 44, 482, 100, 504 } },
    { .name = u"button_next", .place = { 104, 482, 134, 504 }, .text = 9717 },
    { .name = u"button_changewait", .place = { 230, 481, 350, 505 }, .text = 9763 },
    { .name = u"button_rest", .place = { 230, 481, 350, 505 }, .text = 9764 },
};
// The width of 360 leaves 10 on each side of the cards, which run from 10 to 350.
DRAWN_LAYOUT(CFHouseEmployeeManagerRoomDlg, { { 360, 516 }, { 576, 110 } }, kRoom);

// The buttons, 60 to 156 and 166 to 262, are centred to within a pixel of the middle of the 320
// wide window.
static constexpr ControlPlace kLeave[] = {
    { .name = u"colorstatic_title", .place = { 12, 5, 260, 25 }, .color = kGold, .text = 9765 },
    { .name = u"colorstatic_explain", .place = { 16, 36, 304, 84 } },
    { .name = u"button_ok", .place = { 60, 92, 156, 116 }, .text = 22 },
    { .name = u"button_cancel", .place = { 166, 92, 262, 116 }, .text = 24 },
};
DRAWN_LAYOUT(CFHouseEmployRestFeeDlg, { { 320, 128 }, { 352, 300 } }, kLeave);

static constexpr ControlPlace Answers()
{
    // The answers are 22 high and 24 apart. In a window 284 high six fit, the last from 250 to
    // 272; a seventh would end at 296, beyond the edge.
    return { .name = u"button_UserChoice%d", .place = { 12, 130, 318, 152 }, .step = { 0, 24 } };
}
// The gauge and the button for changing the name take the space under the heading, so the talk
// starts at 52. It ends at 124, 6 above the first answer. The bar again sits 2 in from the ends of
// its gauge and 3 from top and bottom.
static constexpr ControlPlace kWorker[] = {
    { .name = u"colorstatic_EmployeeName", .place = { 14, 5, 280, 25 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_StatLampSkin", .place = { 14, 34, 154, 44 }, .art = &kShadeArt },
    { .name = u"imagestatic_StatLampBar", .place = { 16, 37, 152, 41 }, .art = &kBarsArt, .part = { 0, 0, 84, 4 } },
    { .name = u"colorstatic_EmployeeTalk", .place = { 14, 52, 316, 124 }, .fontSize = 15 },
    Answers(),
    { .name = u"button_ChangeEmployeeName", .place = { 222, 30, 318, 48 }, .fontSize = 12, .text = 10145 },
};
DRAWN_LAYOUT(CFHouseEmployeeDlg, { { 330, 284 } }, kWorker);

// With neither gauge nor rename button the talk can start at 40, 12 higher than for other workers.
// Its lower edge stays at 124 because the answers below are the shared ones.
static constexpr ControlPlace kSteward[] = {
    { .name = u"colorstatic_EmployeeName", .place = { 14, 5, 280, 25 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_EmployeeTalk", .place = { 14, 40, 316, 124 }, .fontSize = 15 },
    Answers(),
};
// The size matches the worker's window, and Answers depends on that: lowering either height cuts
// off answers there.
DRAWN_LAYOUT(CFHouseStewardDlg, { { 330, 284 } }, kSteward);

// Ten lines fit. The row picture is 50 high, 2 more than the step, so neighbours overlap slightly
// and the tenth ends at 34 + 9 * 48 + 50 = 516, just above button_repairall at 517.
static constexpr int32_t kLine = 48;
// The repair button of a line starts at 316, outside the row picture that ends at 310, yet uses
// the same step to stay level with it. Name and state also stop short of each other, at 230 and
// 244, within that picture.
static constexpr ControlPlace kStates[] = {
    { .name = u"colorstatic_title", .place = { 12, 5, 300, 25 }, .color = kGold, .fontSize = 16, .text = 4424 },
    { .name = u"imagestatic_slot%d", .place = { 8, 34, 310, 84 }, .step = { 0, kLine }, .art = &kStewardRowArt },
    { .name = u"listview_deco%d", .place = { 10, 35, 54, 79 }, .step = { 0, kLine }, .art = &kNoArt, .cell = kCell },
    { .name = u"colorstatic_deconame%d", .place = { 64, 49, 230, 69 }, .step = { 0, kLine } },
    { .name = u"colorstatic_decostate%d", .place = { 244, 49, 306, 69 }, .step = { 0, kLine } },
    { .name = u"button_repair%d", .place = { 316, 47, 392, 69 }, .step = { 0, kLine }, .fontSize = 13, .text = 10595 },
    { .name = u"button_repairall", .place = { 292, 517, 392, 541 }, .fontSize = 13, .text = 10605 },
    { .name = u"button_prev", .place = { 110, 518, 140, 540 }, .text = 9716 },
    { .name = u"static_page", .place = { 144, 518, 206, 540 } },
    { .name = u"button_next", .place = { 210, 518, 240, 540 }, .text = 9717 },
};
DRAWN_LAYOUT(CFHouseStewardDecoState, { { 400, 550 } }, kStates);

// --- The furniture shop ----------------------------------------------------------------------------------------------

static constexpr ControlPlace kMerchant[] = {
    Title(u"statictext_title", 230),
    { .name = u"statictext_explain", .place = { 12, 36, 248, 110 }, .format = DT_WORDBREAK },
    { .name = u"button_Entrance", .place = { 16, 118, 124, 142 } },
    { .name = u"button_close", .place = { 136, 118, 244, 142 }, .text = 9997 },
};
// The explanation has DT_WORDBREAK so that a long text wraps between words within its 236 by 74
// rectangle. Without it the text would break only where it contains a line break.
DRAWN_LAYOUT(CFFunitureDlg, { { 260, 154 } }, kMerchant); // beside the squad

// The buttons are 53 high and 56 apart. Three fit, at 34, 90 and 146, the last ending at 199.
static constexpr ControlPlace kServices[] = {
    { .name = u"statictext_colosseumname", .place = { 10, 4, 90, 26 }, .color = kGold },
    { .name = u"button_str%d",
        .place = { 10, 34, 84, 87 },
        .step = { 0, 56 },
        .art = &kSmallButtonArt,
        .part = { 0, 0, 64, 16 } },
};
// A fourth service would start at 202 and run past the height of 208, so the window has to grow by
// 56 for each one added.
DRAWN_LAYOUT(CFFunitureMenuDlg, { { 94, 208 } }, kServices);
