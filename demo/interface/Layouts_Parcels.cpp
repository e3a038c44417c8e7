// What waits in the item mall; the connoisseur; boxes for things.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "dialogs/trade/CFMakeSkillMasterInfoDlg.h"
#include "dialogs/trade/CFNoticeTimeLimitItemDlg.h"
#include "dialogs/trade/CFRouletteDlg.h"

using namespace demo;

// Describes five dialogs and one numbered window as constant tables, with no code that runs on its
// own. Each table lists controls by name with a left, top, right, bottom rectangle, and the macro
// after it joins the table to its window. Icons builds the entries for item grids from the two
// sizes here, so those grids keep one pitch. Fields left out of an entry take their defaults, and
// those given must stay in the order ControlPlace declares them.
static constexpr Size kCell = { 44, 44 };
static constexpr int32_t kStep = 46;

static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns = 1, int32_t rows = 1)
{
    // The rectangle counts whole steps, so it includes the gap after the last cell. Five by two
    // from 12, 52 gives 12, 52, 242, 144, while the last cell ends at 240, 142. The gap is
    // derived, 46 - 44 = 2, so changing either constant keeps cells and rectangle in agreement.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// The imagestatic_item%d frames must follow the grid of listview_buyitem: same step, five to a
// row. Each is 48 wide and starts 2 before its cell, so the first spans 10 to 58 around a cell
// from 12 to 56, and the second row starts at 50 + 46 = 96. Moving the grid means moving the
// frames too. The one-unit statictext_solinvenpos can only mark a spot; the room below it, left of
// x 270, holds no other control.
static constexpr ControlPlace kParcels[] = {
    { .name = u"statictext_title", .place = { 10, 4, 400, 24 }, .color = kGold, .text = 4142 },
    { .name = u"statictext_subtitle", .place = { 12, 30, 240, 48 }, .color = kGrey, .fontSize = 13, .text = 12885 },
    Icons(u"listview_buyitem", { 12, 52 }, 5, 2),
    { .name = u"imagestatic_item%d",
        .place = { 10, 50, 58, 98 },
        .step = { kStep, 0 },
        .art = &kNoArt,
        .perRow = 5,
        .rowStep = { 0, kStep } },
    { .name = u"imagestatic_highlight", .place = { 0, 0, 46, 46 }, .art = &kChosenArt },
    { .name = u"button_prev", .place = { 12, 150, 44, 172 }, .text = 9542 },
    { .name = u"statictext_count", .place = { 48, 150, 98, 172 } },
    { .name = u"button_next", .place = { 102, 150, 134, 172 }, .text = 9543 },
    { .name = u"button_updateitem", .place = { 160, 150, 242, 172 }, .fontSize = 13, .text = 9395 },
    { .name = u"statictext_solinvenpos", .place = { 12, 180, 13, 181 } },
    Icons(u"listview_selectitem", { 272, 52 }),
    { .name = u"statictext_text1", .place = { 328, 52, 400, 70 }, .color = kGrey, .fontSize = 13, .text = 9321 },
    { .name = u"editbox_itemnum", .place = { 328, 72, 400, 96 } },
    { .name = u"statictext_imgexplainbg", .place = { 270, 106, 502, 276 }, .art = &kPanelArt },
    { .name = u"statictext_explain", .place = { 278, 112, 494, 270 }, .fontSize = 12, .format = DT_WORDBREAK },
    { .name = u"button_moveitem", .place = { 320, 284, 450, 310 }, .text = 12886 },
};
DRAWN_LAYOUT(CFItemMallReceiveItemDlg, { { 514, 324 } }, kParcels);

static constexpr ControlPlace kCoupon[] = {
    { .name = u"statictext_coupontitle", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 2768 },
    { .name = u"statictext_inputcounonnum", .place = { 14, 34, 286, 54 }, .fontSize = 13, .text = 12893 },
    { .name = u"imeedit_inputcouponnum", .place = { 14, 58, 196, 82 } },
    { .name = u"button_accept", .place = { 204, 58, 286, 82 }, .text = 12894 },
};
// Joined by the number 130 instead of a class, so no dialog header is needed for this table.
DRAWN_LAYOUT_OF(130, { { 300, 96 } }, kCoupon);

static constexpr ControlPlace kConnoisseur[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 12887 },
    { .name = u"statictext_npcname", .place = { 14, 32, 264, 50 }, .color = kGold },
    { .name = u"editbox_chat", .place = { 14, 52, 264, 112 }, .art = &kNoArt },
    Icons(u"listview_item", { 14, 120 }),
    { .name = u"statictext_artname", .place = { 68, 124, 264, 142 } },
    { .name = u"button_appraise_sell", .place = { 68, 144, 200, 168 } },
    { .name = u"statictext_solinven", .place = { 16, 176, 17, 177 } },
};
// The listed controls end at 177 but the window is 320 high. That leaves 144 below the top of
// statictext_solinven, which is a marker of one unit and not a visible field.
DRAWN_LAYOUT(CFArtAppraiseDlg, { { 278, 320 }, { 60, 0 } }, kConnoisseur);

static constexpr ControlPlace kBoxes[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold },
    { .name = u"editbox_npcname", .place = { 14, 32, 264, 52 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_chat", .place = { 14, 54, 264, 112 }, .art = &kNoArt },
    Icons(u"listview_inven", { 14, 120 }),
    { .name = u"statictext_item_name", .place = { 68, 122, 264, 140 } },
    { .name = u"editbox_item_num", .place = { 68, 144, 128, 168 } },
    { .name = u"button_exchange", .place = { 136, 144, 264, 168 }, .text = 12888 },
    { .name = u"statictext_item_inven", .place = { 16, 176, 17, 177 } },
};
// Same size and position as the connoisseur's window, with the icon at the same corner; a change
// to one breaks the likeness.
DRAWN_LAYOUT(CFRouletteDlg, { { 278, 320 }, { 60, 0 } }, kBoxes);

static constexpr ControlPlace kMasters[] = {
    { .name = u"statictext_title", .place = { 10, 4, 280, 24 }, .color = kGold, .text = 4133 },
    { .name = u"statictext_skilltype", .place = { 14, 34, 80, 54 }, .color = kGrey, .fontSize = 13, .text = 12890 },
    { .name = u"combobox_skilltype", .place = { 84, 32, 250, 54 }, .fontSize = 13 },
    { .name = u"listbox_master", .place = { 12, 62, 312, 202 }, .fontSize = 13 },
    { .name = u"statictext_mastertext", .place = { 14, 210, 312, 230 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_explain", .place = { 14, 234, 312, 280 }, .fontSize = 13, .format = DT_WORDBREAK },
    { .name = u"button_postmsg", .place = { 12, 288, 158, 312 }, .text = 12891 },
    { .name = u"button_privatechat", .place = { 166, 288, 312, 312 }, .text = 12892 },
};
// The two buttons and the gap fill the list's width: 146 + 8 + 146 = 300. The left edge 350 plus
// half of 324 puts the middle at 512, so a new width needs a new left edge.
DRAWN_LAYOUT(CFMakeSkillMasterInfoDlg, { { 324, 324 }, { 350, 160 } }, kMasters);

// There are no controls to place, so an empty span stands where the others pass an array. Its type
// is spelled out because there is no array to take it from.
DRAWN_LAYOUT(CFNoticeTimeLimitItemDlg, { { 226, 112 }, {}, &kNoArt }, std::span<const ControlPlace>());
