// The menu of the item mall, and the cash exchange.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/trade/CFCashExchangeDlg.h"
#include "dialogs/trade/CashExchangePages.h"

using namespace demo;

static constexpr Size kCell = { 44, 44 };
// From one icon's corner to the next: 44 of cell and 2 of gap. Icons derives the gap from the two,
// so they cannot disagree.
static constexpr int32_t kStep = 46;
// One size for all three pages, made to sit in the exchange's frame. Placed at the frame's 12, 156
// a page ends at 416, 552, inside its 428 by 560.
static constexpr WindowPlace kPage{ { 404, 396 }, {}, &kPanelArt };

// Sizes the box by whole steps, so the gap after the last cell counts too. Eight columns and two
// rows from 8, 26 reach 376, 118: 8 times 46 is 368 and 2 times 46 is 92.
static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns = 1, int32_t rows = 1)
{
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}
// The width matters where a value stands beside the caption: 50 from 300 ends at 350, just where
// the fee begins.
static constexpr ControlPlace Label(std::u16string_view name, Point corner, int32_t text, int32_t width = 130)
{
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + width, corner.y + 18 },
        .color = kGrey,
        .fontSize = 12,
        .text = text };
}
// The name is fixed, so a table can hold this once; the pages differ only in the corner they pass.
static constexpr ControlPlace Balance(Point corner)
{
    return {
        .name = u"statictext_mycash", .place = { corner.x, corner.y, corner.x + 100, corner.y + 20 }, .color = kGold
    };
}

// Three buttons of 22 touch each other and fill the 66 of the menu, so a fourth needs a taller
// window as well.
static constexpr ControlPlace kMallMenu[] = {
    { .name = u"button_gotoitemmall", .place = { 0, 0, 130, 22 }, .fontSize = 13, .text = 4141 },
    { .name = u"button_receiveitem", .place = { 0, 22, 130, 44 }, .fontSize = 13, .text = 4142 },
    { .name = u"button_cashexchange", .place = { 0, 44, 130, 66 }, .fontSize = 13, .text = 13506 },
};
DRAWN_LAYOUT_OF(725, PopUp({ 130, 66 }), kMallMenu);

// The tabs' texts lie 10 apart, 13516, 13526, 13536, unlike their places, which are 102 apart.
// imagestatic_pos is a single pixel without art: it marks the corner for a page and is not meant
// to be seen.
static constexpr ControlPlace kFrame[] = {
    { .name = u"statictext_MainTitle", .place = { 12, 7, 380, 24 }, .color = kGold, .text = 13506 },
    { .name = u"button_Cashexchange%s",
        .place = { 12, 34, 112, 58 },
        .step = { 102, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 13516,
        .textStep = 10 },
    { .name = u"statictext_explain", .place = { 14, 100, 414, 118 }, .color = kGrey, .fontSize = 13 },
    { .name = u"imagestatic_pos", .place = { 12, 156, 13, 157 }, .art = &kNoArt }, // above it is what one buys
    { .name = u"button_help", .place = { 366, 5, 387, 26 }, .text = 9541 },
};
DRAWN_LAYOUT(CFCashExchangeDlg, { { 428, 560 }, { 300, 36 } }, kFrame);

// Gives a control an entry with neither place nor art, for names that a page has but does not
// show.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

// The icon and its description have negative tops because they lie above the page, in the frame.
// With the page at 156, the description's -90 to -4 becomes 66 to 152, under the tabs that end at
// 58. Moving the page or the tabs therefore affects these two as well.
static constexpr ControlPlace kBuying[] = {
    Nowhere(u"statictext_title"),
    Nowhere(u"statictext_subtitle"),
    Label(u"statictext_itemtype", { 10, 4 }, 9400),
    { .name = u"combobox_itemtype", .place = { 8, 22, 138, 44 }, .fontSize = 13 },
    { .name = u"combobox_item", .place = { 144, 22, 290, 44 }, .fontSize = 13 },
    Label(u"statictext_serch", { 146, 4 }, 9401),
    { .name = u"editbox_serch", .place = { 8, 50, 206, 72 } },
    { .name = u"button_serch", .place = { 212, 49, 290, 73 }, .fontSize = 13, .text = 9527 },
    { .name = u"button_refresh", .place = { 310, 49, 394, 73 }, .fontSize = 13, .text = 9395 },
    Icons(u"listview_item", { 30, -78 }),
    { .name = u"statictext_systemitem", .place = { 85, -90, 394, -4 }, .fontSize = 12, .format = DT_WORDBREAK },
    { .name = u"listbox_orderlist", .place = { 8, 80, 394, 304 }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 130, 310, 160, 332 }, .text = 9542 },
    { .name = u"statictext_currentpage", .place = { 164, 310, 240, 332 } },
    { .name = u"button_next", .place = { 244, 310, 274, 332 }, .text = 9543 },
    Label(u"statictext_ammount", { 10, 342 }, 9321, 60),
    { .name = u"editbox_amount", .place = { 8, 360, 70, 382 } },
    Label(u"statictext_totalprice", { 82, 342 }, 9331, 60),
    { .name = u"editbox_price", .place = { 80, 360, 166, 382 } },
    { .name = u"button_buy", .place = { 174, 359, 272, 383 }, .text = 135 },
    Label(u"statictext_mycashtitle", { 296, 342 }, 13546, 100),
    Balance({ 292, 360 }),
};
DRAWN_LAYOUT(CFCashExchangeBuyDlg, kPage, kBuying);

// The right column is laid out twice, once for selling gold and once for selling a thing, so
// rectangles there overlap: editbox_cash at 266 to 288 and editbox_amount at 262 to 284, for
// example. Only one set may be visible at a time. imagestatic_higlight is 48 square, 2 more than a
// 44 cell on every side; its corner 0, 0 is no cell, so it has to be moved to one.
static constexpr ControlPlace kSelling[] = {
    { .name = u"statictext_title", .place = { 10, 4, 260, 22 }, .color = kGold, .fontSize = 13, .text = 13606 },
    Icons(u"listview_Exchangestorage", { 8, 26 }, 8, 2),
    { .name = u"imagestatic_higlight", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    { .name = u"button_cancel_order", .place = { 8, 124, 128, 148 }, .fontSize = 13, .text = 13666 },
    Label(u"statictext_feerate", { 300, 4 }, 9300, 50),
    { .name = u"statictext_fee", .place = { 350, 4, 392, 22 }, .fontSize = 13 },
    { .name = u"button_sellgold", .place = { 8, 158, 120, 182 }, .art = &kTabArt, .fontSize = 13, .text = 13556 },
    { .name = u"button_sellitem", .place = { 122, 158, 234, 182 }, .art = &kTabArt, .fontSize = 13, .text = 13566 },
    { .name = u"statictext_solinvenpos", .place = { 8, 192, 9, 193 }, .art = &kNoArt },
    Label(u"statictext_price", { 262, 196 }, 13576), // gold or a thing: both are told beside the bag
    { .name = u"editbox_gamegold", .place = { 262, 216, 394, 238 } }, Label(u"statictext_gold1", { 262, 246 }, 13586),
    { .name = u"editbox_cash", .place = { 262, 266, 394, 288 } }, Label(u"statictext_mykzcoin", { 0, 0 }, 0),
    Label(u"statictext_mykzcoin2", { 0, 0 }, 0), Icons(u"listview_item", { 262, 192 }),
    Label(u"statictext_number", { 262, 244 }, 9321), { .name = u"editbox_amount", .place = { 262, 262, 394, 284 } },
    Label(u"statictext_mykzcoin3", { 262, 290 }, 13596), { .name = u"editbox_cash2", .place = { 262, 308, 394, 330 } },
    Label(u"statictext_mykzcoin4", { 262, 336 }, 9331, 60), Label(u"statictext_num", { 0, 0 }, 0),
    { .name = u"statictext_mycash2", .place = { 312, 336, 392, 354 }, .color = kGold, .fontSize = 13 },
    { .name = u"button_sell", .place = { 276, 360, 394, 386 }, .text = 9405 },
    { .name = u"imagestatic_noentercash", .place = { 50, 364, 66, 380 }, .art = &kCoinArt, .part = { 0, 0, 16, 16 } },
    Nowhere(u"imagestatic_silvertile"), Balance({ 0, 362 }), // with its coin; both go when a thing is sold
};
DRAWN_LAYOUT(CFCashExchangeSellDlg, kPage, kSelling);

// Lies over the bag while gold is sold.
static constexpr ControlPlace kCover[] = {
    { .name = u"imagestatic_disableslot_0", .place = { 0, 0, 246, 132 }, .art = &kShadeArt },
};
// Placed at the 8, 192 of statictext_solinvenpos, this cover ends at 254 and leaves the column at
// 262 free.
DRAWN_LAYOUT(CFImageDisableSlot, { { 246, 132 }, {}, &kNoArt }, kCover);

// Two halves in one page: the sales list with its button down to 246, and the changing of coins
// from 270. statictext_explain1 is kept to one pixel without art, so only the second half has an
// explanation. The last caption and its button share text 13646.
static constexpr ControlPlace kCoins[] = {
    { .name = u"statictext_title1", .place = { 10, 6, 390, 24 }, .color = kGold, .text = 13616 },
    { .name = u"statictext_explain1", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"listbox_selllist", .place = { 8, 30, 394, 214 }, .fontSize = 13 },
    { .name = u"button_ok", .place = { 276, 220, 394, 246 }, .text = 13626 },
    { .name = u"statictext_title2", .place = { 10, 270, 390, 288 }, .color = kGold, .text = 13656 },
    { .name = u"statictext_explain2", .place = { 10, 290, 390, 308 }, .color = kGrey, .fontSize = 13, .text = 13636 },
    Label(u"statictext_mykzcoin", { 10, 322 }, 13546, 100),
    Balance({ 110, 320 }),
    Label(u"statictext_Changekzcoin", { 10, 350 }, 13646, 90),
    { .name = u"editbox_cash", .place = { 110, 348, 214, 370 } },
    { .name = u"button_Change", .place = { 276, 347, 394, 373 }, .text = 13646 },
};
DRAWN_LAYOUT(CFCashExchangeKZCoinDlg, kPage, kCoins);
