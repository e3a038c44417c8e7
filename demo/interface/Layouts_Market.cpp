// The market: what others offer, and the player's own stall.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/town/CFMarketDetailSearchDlg.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"

using namespace demo;

// Tables lay out the market's two pages, for buying and for the player's own stall, along with a
// window of prices and one for a detailed search. The helpers keep the tables short: Nowhere
// covers controls that are not drawn, Icons works out grids of items, and Label makes small grey
// captions. Both market pages use the one kPage, so they agree in size and background, while the
// two windows state their own.
static constexpr Size kCell = { 44, 44 };
// A cell of 44 and a gap of 2. The stall's covers use the same step, so they stay on the grid if
// it changes.
static constexpr int32_t kStep = 46;
static constexpr WindowPlace kPage{ { 384, 386 }, {}, &kPanelArt };

// Gives a control neither place nor picture while still listing its name in the table. A control
// taken into use needs a full entry in its stead.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

// Works out the rectangle from the number of columns and rows, so a caller gives only the corner.
// The last column's gap is counted too: one column is 46 wide, and eight from 8 reach 376.
static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns, int32_t rows)
{
    // The gap is derived from kStep and the cell's width, 46 less 44. It would turn negative if
    // kStep fell below the cell size.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// Every label is 90 by 18, whatever its text, so a long text may not fit. A field below usually
// starts 16 to 18 lower than the label's top.
static constexpr ControlPlace Label(std::u16string_view name, Point corner, int32_t text)
{
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + 90, corner.y + 18 },
        .color = kGrey,
        .fontSize = 12,
        .text = text };
}

// The filters stand in three columns at the top, then the search line, the chosen item with its
// description, the list of offers and the purchase. The description begins at 62, clear of the
// item's grid, which ends at 54.
static constexpr ControlPlace kBuying[] = {
    Nowhere(u"imagestatic_title"),
    Nowhere(u"imagestatic_title2"),
    Nowhere(u"statictext_title"),
    Nowhere(u"imagestatic_itemback"),
    Nowhere(u"imagestatic_listBack"),
    Nowhere(u"img_line1"),
    Label(u"statictext_text1", { 10, 4 }, 9400),
    { .name = u"combobox_itemtype", .place = { 8, 22, 96, 44 }, .fontSize = 13 },
    Label(u"statictext_text2", { 102, 4 }, 9401),
    { .name = u"combobox_item", .place = { 100, 22, 230, 44 }, .fontSize = 13 },
    Label(u"statictext_text3", { 236, 4 }, 9402),
    { .name = u"combobox_materiallist", .place = { 234, 22, 376, 44 }, .fontSize = 13 },
    { .name = u"editbox_serch", .place = { 8, 50, 204, 72 } },
    { .name = u"button_serch", .place = { 210, 49, 290, 73 }, .fontSize = 13, .text = 9527 },
    { .name = u"button_refresh", .place = { 296, 49, 376, 73 }, .fontSize = 13, .text = 9395 },
    Icons(u"listview_item", { 8, 80 }, 1, 1),
    { .name = u"statictext_systemitem", .place = { 62, 80, 376, 158 }, .fontSize = 12 },
    { .name = u"listbox_orderlist", .place = { 8, 164, 376, 308 }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 120, 312, 150, 334 }, .text = 9542 },
    { .name = u"statictext_currentpage", .place = { 154, 312, 230, 334 } },
    { .name = u"button_next", .place = { 234, 312, 264, 334 }, .text = 9543 },
    Label(u"statictext_text4", { 10, 340 }, 9321),
    { .name = u"editbox_amount", .place = { 8, 356, 70, 378 } },
    Label(u"statictext_text6", { 80, 340 }, 9331),
    { .name = u"static_price", .place = { 78, 356, 240, 378 }, .color = kGold },
    { .name = u"button_buy", .place = { 256, 354, 376, 380 }, .text = 135 },
    Nowhere(u"statictext_text7"),
    { .name = u"button_detailsearch", .place = { 270, 311, 376, 335 }, .fontSize = 13, .text = 10685 },
    Nowhere(u"combobox_itemrank"),
};
// Both pages carry the number 85 and differ in the second number, 1 here and 0 for the stall.
// Names such as listview_item occur in both tables, so that second number is what keeps them
// apart.
DRAWN_PAGE_LAYOUT(85, 1, kPage, kBuying);

// The covers start on the fifth cell of the second row: 8 plus 4 times 46 is 192, and 28 plus 46
// is 74. Four of them reach the end of the row. These corners are written by hand, so moving the
// grid means moving them too. static_feerate lies over both the label and the value of the rate.
static constexpr ControlPlace kStall[] = {
    { .name = u"imagestatic_title", .place = { 4, 4, 380, 24 }, .art = &kTitleArt },
    { .name = u"statictext_title", .place = { 10, 4, 230, 24 }, .color = kGold, .text = 9403 },
    { .name = u"statictext_feeratelabel", .place = { 250, 4, 324, 24 }, .color = kGrey, .fontSize = 13, .text = 9300 },
    { .name = u"statictext_feerate", .place = { 326, 4, 374, 24 }, .fontSize = 13 },
    { .name = u"static_feerate", .place = { 250, 4, 374, 24 }, .art = &kNoArt }, // explains it
    Icons(u"listview_marketstorage", { 8, 28 }, 8, 2),
    { .name = u"imagestatic_focus", .place = { 0, 0, 44, 44 }, .art = &kChosenArt },
    { .name = u"imagestatic_disable%d", .place = { 192, 74, 236, 118 }, .step = { kStep, 0 }, .art = &kShadeArt },
    { .name = u"button_cancel_order", .place = { 8, 124, 128, 148 }, .fontSize = 13, .text = 9322 },
    { .name = u"button_priceinfo2", .place = { 134, 124, 254, 148 }, .fontSize = 13, .text = 9404 },
    Nowhere(u"imagestatic_explainbg"),
    Nowhere(u"imagestatic_highlight"),
    Nowhere(u"imagestatic_item1"),
    Nowhere(u"imagestatic_item2"),
    { .name = u"static_solinvenpos", .place = { 20, 162, 21, 163 } },
    Icons(u"listview_item", { 262, 162 }, 1, 1),
    { .name = u"button_priceinfo", .place = { 312, 172, 376, 196 }, .fontSize = 13, .text = 9404 },
    Label(u"m_pStatic_count", { 262, 212 }, 9321),
    { .name = u"editbox_amount", .place = { 262, 228, 376, 250 } },
    Label(u"statictext_price", { 262, 254 }, 9330),
    { .name = u"editbox_price", .place = { 262, 270, 376, 292 } },
    Label(u"statictext_totalprice", { 10, 304 }, 9331),
    Shown(ControlPlace{ .name = u"editbox_money_unit", .place = { 8, 320, 130, 342 } }),
    Label(u"statictext_tag", { 140, 304 }, 9314),
    Shown(ControlPlace{ .name = u"editbox_fee", .place = { 138, 320, 254, 342 } }),
    { .name = u"button_sell", .place = { 262, 318, 376, 344 }, .text = 9405 },
    Nowhere(u"statictext_gold1"),
    Nowhere(u"statictext_gold2"),
    Nowhere(u"statictext_gold3"),
    Nowhere(u"m_pStatic_countText"),
};
DRAWN_PAGE_LAYOUT(85, 0, kPage, kStall);

// The item's name stands to the right of its icon, and the list takes the width below.
static constexpr ControlPlace kPrices[] = {
    { .name = u"statictext_title", .place = { 40, 4, 400, 26 }, .color = kGold, .text = 9404 },
    Nowhere(u"img_listback"),
    Nowhere(u"img_titleback"),
    Nowhere(u"img_itemback"),
    Nowhere(u"img_explainback"),
    Icons(u"listview_item", { 12, 34 }, 1, 1),
    { .name = u"editbox_item", .place = { 66, 40, 440, 74 } },
    { .name = u"listbox_orderinfo", .place = { 10, 86, 442, 290 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFMarketPriceInfoDlg, { { 452, 300 }, { 300, 160 } }, kPrices);

// Fields are 22 high, so 6 stays free between two rows.
static constexpr Point kNextEffect = { 0, 28 };
// Type, minimum and maximum form one row and share kNextEffect. Five rows fit above the buttons:
// the fifth covers 148 to 170, and the buttons start at 180. A sixth would run into them.
static constexpr ControlPlace kDetails[] = {
    { .name = u"button_close", .place = { 230, 4, 251, 25 }, .art = &kCloseArt },
    { .name = u"combobox_effecttype%d", .place = { 10, 36, 150, 58 }, .step = kNextEffect, .fontSize = 13 },
    { .name = u"editbox_effectvaluemin%d", .place = { 158, 36, 198, 58 }, .step = kNextEffect },
    { .name = u"editbox_effectvaluemax%d", .place = { 206, 36, 246, 58 }, .step = kNextEffect },
    { .name = u"statictext_position", .place = { 4, 0, 5, 1 } },
    { .name = u"button_requestrefreshorder", .place = { 28, 180, 124, 204 }, .fontSize = 13, .text = 9527 },
    { .name = u"button_closedlg", .place = { 132, 180, 228, 204 }, .fontSize = 13, .text = 24 },
};
DRAWN_LAYOUT(CFMarketDetailSearchDlg, { { 256, 214 } }, kDetails);
