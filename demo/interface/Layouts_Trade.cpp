// Buying and selling.
#include "demo/interface/DavArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/ShopArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/trade/CFAutoTradeItemDlg.h"
#include "dialogs/trade/CFItemInfoDlg.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/CFPersonalShopDlg.h"
#include "dialogs/trade/CFPersonalShopSearchSellDlg.h"
#include "dialogs/trade/CFPersonalShopSellDlg.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "dialogs/trade/CFPrivateTradeListDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"

using namespace demo;

// Places the controls of the windows for trade with merchants, trade between players, players'
// shops and the book of items. A table of named controls comes first, and DRAWN_LAYOUT then joins
// it to a dialog class and that window's size. A name with %d stands for a row of like controls,
// laid out from the first one's place by its step. The shop is split: kShopFrame keeps an area for
// a child, and the sale and search tables are drawn to that area's size. Sizes that must agree are
// plain numbers in separate tables, so a change in one has to be carried to the others by hand.
static constexpr Size kCell = { 44, 44 };

// Ware i starts at 158 + 56 * i, so the sixth starts at 438 and its panel, 53 high, ends at 491,
// above the page buttons at 502. There is little to spare: a kWare of 58 would bring that end to
// 503.
static constexpr int32_t kWare = 56, kFirstWare = 158;

// Six wares under each other: what it is and costs on the left, who may have it on the right.
static constexpr ControlPlace OfWare(std::u16string_view name, Rect place, const Art* art = nullptr, int32_t size = 13)
{
    // Tops and bottoms in place count from the ware's own upper edge, and kFirstWare turns them
    // into window positions. All parts get the same step, so a ware stays together: a top of 25
    // becomes 183 in the first ware and 295 in the third.
    return { .name = name,
        .place = { place.left, kFirstWare + place.top, place.right, kFirstWare + place.bottom },
        .step = { 0, kWare },
        .art = art,
        .fontSize = size };
}

// Tabs are 74 wide with a step of 76, so a fifth ends at 392 and a sixth would leave the window.
// In a ware the price and the needed item have almost the same place, 25 to 48 and 27 to 47, so
// words in both would run into each other. The three limits on the right are 15 high and follow at
// 4, 19 and 34, which is why they take the smaller size 12.
static constexpr ControlPlace kMerchant[] = {
    { .name = u"statictext_title", .place = { 12, 4, 400, 24 }, .color = kGold },
    { .name = u"statictext_npcname", .place = { 18, 36, 300, 56 }, .color = kGold, .fontSize = 16 },
    { .name = u"editbox_npcinfo", .place = { 14, 58, 396, 102 }, .art = &kNoArt },
    { .name = u"button_tap%d", .place = { 14, 112, 88, 132 }, .step = { 76, 0 }, .art = &kTabArt, .fontSize = 13 },
    { .name = u"statictext_itemname", .place = { 70, 136, 240, 154 }, .color = kGold, .fontSize = 12, .text = 4 },
    { .name = u"statictext_itemprice", .place = { 256, 136, 396, 154 }, .color = kGold, .fontSize = 12, .text = 9802 },
    OfWare(u"imagestatic_iteminfo%d", { 14, 0, 396, kWare - 3 }, &kPanelArt),
    { .name = u"listview_iteminfo%d",
        .place = { 20, kFirstWare + 4, 64, kFirstWare + 48 },
        .step = { 0, kWare },
        .art = &kNoArt,
        .cell = kCell },
    Shown(OfWare(u"editbox_itemname%d", { 70, 4, 254, 27 })),
    Shown(OfWare(u"editbox_itemprice%d", { 70, 25, 254, 48 })),
    OfWare(u"statictext_needitem%d", { 73, 27, 254, 47 }),
    OfWare(u"colorstatic_limitcount%d", { 256, 4, 392, 19 }, nullptr, 12),
    OfWare(u"colorstatic_limitlevel%d", { 256, 19, 392, 34 }, nullptr, 12),
    OfWare(u"colorstatic_resettime%d", { 256, 34, 392, 49 }, nullptr, 12),
    { .name = u"button_prevpage", .place = { 14, 502, 54, 526 }, .text = 9803 },
    { .name = u"statictext_pageinfo", .place = { 56, 502, 112, 526 } },
    { .name = u"button_nextpage", .place = { 114, 502, 154, 526 }, .text = 9804 },
    { .name = u"statictext_buynum", .place = { 164, 502, 230, 526 }, .text = 9805 },
    { .name = u"editbox_buynum", .place = { 232, 502, 282, 526 } },
    { .name = u"button_buy", .place = { 292, 502, 396, 526 }, .text = 135 },
};
// The last row ends at 526 and the panels at 396, which leaves a margin of 14 below and at the
// right.
DRAWN_LAYOUT(CFNPCSellDlg, { { 410, 540 }, { 60, 0 } }, kMerchant);

static constexpr ControlPlace Label(std::u16string_view name, int32_t top, int32_t text)
{
    // Left and right are fixed so that the captions form one column ending at 168, 4 before the
    // values that start at 172; a caller chooses just the height and the words.
    return { .name = name, .place = { 74, top, 168, top + 20 }, .color = kGold, .fontSize = 13, .text = text };
}

// The caption at 312 is 20 high and its edit box at 310 is 24 high, so both have their middle at
// 322. The area for statictext_inven is 246 by 132, the same size that the trade and shop tables
// give to statictext_solinven and statictext_solinfo.
static constexpr ControlPlace kTrader[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 24 }, .color = kGold, .text = 9806 },
    { .name = u"statictext_npcname", .place = { 18, 36, 262, 56 }, .color = kGold, .fontSize = 16 },
    { .name = u"editbox_chat", .place = { 14, 58, 262, 116 }, .art = &kNoArt },
    { .name = u"statictext_inven", .place = { 15, 120, 261, 252 } },
    { .name = u"listview_inven", .place = { 18, 262, 62, 306 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"statictext_itemname", .place = { 74, 262, 258, 282 }, .fontSize = 15 },
    Label(u"statictext_unitcost", 286, 9807),
    { .name = u"statictext_unitcostedit", .place = { 172, 286, 256, 306 } },
    Label(u"statictext_sellcount", 312, 9805),
    { .name = u"editbox_sellcount", .place = { 188, 310, 258, 334 } },
    Label(u"statictext_buymoney", 340, 9808),
    { .name = u"statictext_buymoneyedit", .place = { 172, 340, 256, 360 }, .color = kGold, .fontSize = 15 },
    { .name = u"button_sell", .place = { 84, 370, 192, 396 }, .text = 159 },
};
DRAWN_LAYOUT(CFTradeNpcSellDlg, { { 276, 410 }, { 60, 0 } }, kTrader);

// --- Between players -------------------------------------------------------------------------------------------------

static constexpr ControlPlace Caption(std::u16string_view name, Rect place, int32_t text)
{
    // Unlike Label it takes the whole rectangle, because the captions between players stand in
    // different columns and have different widths.
    return { .name = name, .place = place, .color = kGold, .fontSize = 13, .text = text };
}

// What is received stands above what is sent, and the lower half is the upper one moved down by
// 186: the lists start at 38 and 224, the icons at 146 and 332, the agreed marks at 193 and 379,
// the money at 192 and 378. Move a control in one half and its partner needs the same change. The
// focus picture starts on the first cell of listview_senditem, 44 square.
static constexpr ControlPlace kPrivateTrade[] = {
    { .name = u"statictext_title", .place = { 12, 4, 500, 24 }, .color = kGold },
    { .name = u"imagestatic_recive", .place = { 18, 193, 128, 211 }, .art = &kAgreedArt },
    { .name = u"imagestatic_send", .place = { 18, 379, 128, 397 }, .art = &kAgreedArt },
    { .name = u"listbox_receiveitem", .place = { 18, 38, 270, 142 } },
    { .name = u"listview_reciveitem", .place = { 18, 146, 248, 190 }, .cell = kCell, .cellGap = 4 },
    { .name = u"statictext_recivemoney", .place = { 178, 192, 268, 212 }, .color = kGold },
    { .name = u"listbox_senditem", .place = { 18, 224, 270, 328 } },
    { .name = u"listview_senditem", .place = { 18, 332, 248, 376 }, .cell = kCell, .cellGap = 4 },
    { .name = u"imagestatic_focus", .place = { 18, 332, 62, 376 }, .art = &kChosenArt }, // round what is taken back
    { .name = u"statictext_sendmoney", .place = { 178, 378, 268, 398 }, .color = kGold },
    { .name = u"statictext_solinven", .place = { 288, 34, 534, 166 } },
    Caption(u"statictext_itemnum", { 288, 178, 350, 198 }, 9805),
    { .name = u"editbox_itemnum", .place = { 356, 176, 420, 200 } },
    { .name = u"button_additem", .place = { 428, 176, 534, 200 }, .text = 9810 },
    Caption(u"statictext_money", { 288, 208, 350, 228 }, 392),
    { .name = u"editbox_money", .place = { 356, 206, 420, 230 } },
    { .name = u"button_addmoney", .place = { 428, 206, 534, 230 }, .text = 9810 },
    { .name = u"button_deleteitem", .place = { 428, 236, 534, 260 }, .text = 9811 },
    { .name = u"statictext_agreeimage",
        .place = { 306, 236, 400, 260 },
        .art = &kAgreementArt,
        .fontSize = 13,
        .text = 9868,
        .part = { 0, 0, 94, 24 } },
    { .name = u"editbox_explain", .place = { 286, 272, 534, 364 }, .art = &kNoArt },
    { .name = u"button_chat", .place = { 288, 374, 392, 400 }, .text = 9812 },
    { .name = u"button_agree", .place = { 428, 374, 534, 400 }, .text = 9813 },
};
// The part of statictext_agreeimage is 94 by 24, exactly the size of its place, so that picture is
// shown without stretching; resizing the place alone would distort it.
DRAWN_LAYOUT(CFPrivateTradeDlg, { { 548, 412 } }, kPrivateTrade);

// With rows of 36 the list's height of 264 holds seven whole rows, 252, and 12 are left over. The
// page controls run from left to right in the order they are used, with the steps of ten at the
// outer ends.
static constexpr ControlPlace kTradeList[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 9814 },
    { .name = u"listbox_privatetradelist", .place = { 14, 36, 466, 300 }, .rowHeight = 36 },
    { .name = u"button_prev10", .place = { 14, 308, 54, 332 }, .text = 9815 },
    { .name = u"button_prev", .place = { 58, 308, 98, 332 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 100, 308, 170, 332 } },
    { .name = u"button_next", .place = { 172, 308, 212, 332 }, .text = 9804 },
    { .name = u"button_next10", .place = { 216, 308, 256, 332 }, .text = 9816 },
    { .name = u"button_refresh", .place = { 366, 308, 466, 332 }, .text = 9817 },
};
DRAWN_LAYOUT(CFPrivateTradeListDlg, { { 480, 346 } }, kTradeList);

// The area statictext_childpos is 270 by 354, from 14 to 284 and from 56 to 410, and that is the
// window size of both CFPersonalShopSellDlg and CFPersonalShopSearchSellDlg. If it changes, those
// two sizes have to change with it.
static constexpr ControlPlace kShopFrame[] = {
    { .name = u"statictext_maintitle", .place = { 12, 4, 520, 24 }, .color = kGold, .text = 9818 },
    { .name = u"button_modesell", .place = { 14, 34, 134, 54 }, .art = &kTabArt, .fontSize = 13, .text = 9819 },
    { .name = u"button_searchsell", .place = { 138, 34, 258, 54 }, .art = &kTabArt, .fontSize = 13, .text = 9820 },
    { .name = u"statictext_childpos", .place = { 14, 56, 284, 410 } },
    { .name = u"statictext_solinfo", .place = { 290, 56, 536, 188 } },
};
DRAWN_LAYOUT(CFPersonalShopBaseDlg, { { 550, 424 } }, kShopFrame);

// Places count from the child's own corner, not from the frame's. Cells of 44 with a gap of 4
// repeat every 48, so five take 236 of the 262 available and a sixth would not fit. The focus
// picture starts on the first of them. The three input rows are 28 apart, with captions at 124,
// 152 and 180.
static constexpr ControlPlace kShopSale[] = {
    { .name = u"editbox_banner", .place = { 4, 4, 266, 60 }, .art = &kNoArt },
    { .name = u"listview_shopitem", .place = { 4, 66, 266, 110 }, .cell = kCell, .cellGap = 4 },
    { .name = u"imagestatic_focus", .place = { 4, 66, 48, 110 }, .art = &kSelectArt },
    { .name = u"listview_item", .place = { 4, 124, 48, 168 }, .art = &kPlaceArt, .cell = kCell },
    Caption(u"statictext_itemnumtext", { 60, 124, 130, 144 }, 9805),
    { .name = u"editbox_itemnum", .place = { 134, 122, 266, 146 } },
    Caption(u"statictext_itempricetext", { 60, 152, 130, 172 }, 9807),
    { .name = u"editbox_itemprice", .place = { 134, 150, 266, 174 } },
    Caption(u"statictext_totalpricetext", { 60, 180, 130, 200 }, 9808),
    { .name = u"editbox_totalprice", .place = { 134, 178, 266, 202 }, .art = &kNoArt },
    { .name = u"button_regist", .place = { 4, 214, 132, 238 }, .text = 9821 },
    { .name = u"button_cancel", .place = { 138, 214, 266, 238 }, .text = 9811 },
    { .name = u"button_shopopen", .place = { 4, 320, 132, 346 }, .text = 9822 },
    { .name = u"button_shopclose", .place = { 138, 320, 266, 346 }, .text = 9823 },
};
// kNoArt leaves the child without a background of its own, so it does not draw a second panel
// inside the frame.
DRAWN_LAYOUT(CFPersonalShopSellDlg, { { 270, 354 }, {}, &kNoArt }, kShopSale);

// statictext_solinfo starts at 276, outside this child's width of 270. Added to the child area's
// corner of 14, 56 it gives 290, 56, which is where kShopFrame has its own statictext_solinfo, so
// the two places must be moved together.
static constexpr ControlPlace kShopSearch[] = {
    { .name = u"editbox_itemsearch", .place = { 4, 4, 180, 28 } },
    { .name = u"button_search", .place = { 186, 4, 266, 28 }, .text = 9824 },
    { .name = u"combobox_itemtype", .place = { 4, 34, 132, 56 } },
    { .name = u"combobox_itemname", .place = { 138, 34, 266, 56 } },
    { .name = u"listbox_shopitem", .place = { 4, 62, 266, 202 } },
    { .name = u"listview_selectitem", .place = { 4, 210, 48, 254 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"editbox_explain", .place = { 54, 208, 266, 256 }, .art = &kNoArt },
    Caption(u"statictext_pricetext", { 4, 264, 90, 284 }, 9807),
    { .name = u"editbox_price", .place = { 94, 262, 266, 286 }, .art = &kNoArt },
    Caption(u"statictext_counttext", { 4, 292, 90, 312 }, 9805),
    { .name = u"editbox_itemnum", .place = { 94, 290, 160, 314 } },
    { .name = u"editbox_totalprice", .place = { 164, 290, 266, 314 }, .art = &kNoArt },
    { .name = u"button_agree", .place = { 138, 320, 266, 346 } },
    { .name = u"statictext_solinfo", .place = { 276, 0, 522, 132 } },
};
DRAWN_LAYOUT(CFPersonalShopSearchSellDlg, { { 270, 354 }, {}, &kNoArt }, kShopSearch);

// The buying row is filled from 68 to 366 by caption, number, price and button with gaps of 4 to
// 6, so widening one of them means narrowing another.
static constexpr ControlPlace kShopVisit[] = {
    { .name = u"statictext_title", .place = { 12, 4, 330, 24 }, .color = kGold, .text = 9818 },
    { .name = u"editbox_banner", .place = { 14, 34, 366, 140 }, .art = &kNoArt },
    { .name = u"listbox_shopitem", .place = { 14, 146, 366, 270 } },
    { .name = u"listview_buyitem", .place = { 14, 280, 58, 324 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"statictext_itemname", .place = { 68, 280, 366, 300 }, .fontSize = 15 },
    Caption(u"statictext_itemnum", { 68, 304, 140, 324 }, 9805),
    { .name = u"editbox_itemnum", .place = { 146, 302, 210, 326 } },
    { .name = u"button_price", .place = { 216, 302, 290, 326 }, .fontSize = 12, .text = 9287 },
    { .name = u"button_agree", .place = { 294, 302, 366, 326 }, .text = 135 },
    { .name = u"statictext_solinfo", .place = { 66, 336, 312, 468 } },
};
// The inventory area from 66 to 312 is 246 wide and stands nearly in the middle of 380; it ends at
// 468, 12 above the lower edge.
DRAWN_LAYOUT(CFPersonalShopDlg, { { 380, 480 } }, kShopVisit);

// --- The book of items -----------------------------------------------------------------------------------------------

static constexpr ControlPlace kItemBook[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 9897 },
    { .name = u"combobox_type", .place = { 14, 36, 150, 58 } },
    { .name = u"combobox_name", .place = { 156, 36, 310, 58 } },
    { .name = u"editbox_search", .place = { 330, 35, 530, 59 } },
    { .name = u"button_search", .place = { 536, 35, 636, 59 }, .text = 9824 },
    { .name = u"listview_item", .place = { 14, 68, 58, 112 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_explain", .place = { 68, 68, 310, 230 } },
    { .name = u"listbox_material", .place = { 14, 240, 310, 390 }, .art = &kDavPlateArt },
    { .name = u"listbox_monster", .place = { 330, 68, 636, 230 } },
    { .name = u"listbox_makeitem", .place = { 330, 240, 636, 390 } },
    { .name = u"editbox_materialnum", .place = { 100, 398, 180, 422 } },
    { .name = u"button_makeitem", .place = { 190, 398, 310, 422 }, .text = 766 },
};
// Two columns, 14 to 310 and 330 to 636, share their row edges: the upper parts end at 230 and the
// lower lists run from 240 to 390. A change of height on one side therefore needs the same on the
// other.
DRAWN_LAYOUT(CFItemInfoDlg, { { 650, 436 } }, kItemBook);

// It asks in other windows.
DRAWN_LAYOUT(CFAutoTradeItemDlg, { { 1, 1 }, {}, &kNoArt }, {});
