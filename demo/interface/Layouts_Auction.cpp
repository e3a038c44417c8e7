// The auction house.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/trade/CFAuctionBidDlg.h"
#include "dialogs/trade/CFAuctionBuyListDlg.h"
#include "dialogs/trade/CFAuctionCancelDlg.h"
#include "dialogs/trade/CFAuctionMainDlg.h"
#include "dialogs/trade/CFAuctionNoticeDlg.h"
#include "dialogs/trade/CFAuctionRegistDlg.h"
#include "dialogs/trade/CFAuctionSpotSaleDlg.h"
#include "dialogs/trade/CFAuctionTenderListDlg.h"

using namespace demo;

// As large as kPlaceArt, which frames a single item. Cells this wide would get kCellsArt from
// WriteLine if their list brought no art, so the lists here name theirs.
static constexpr Size kCell = { 44, 44 };
// Lot i begins at kHead + i * kRow: 30, 80, 130. What stands above 30 belongs to the heads of the
// columns.
static constexpr int32_t kRow = 50, kHead = 30;

// A fixed label in gold. The values beside it mostly keep the paler default color, and get their
// words from elsewhere, as they carry no text number.
static constexpr ControlPlace Caption(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGold, .fontSize = 13, .text = text };
}

// The tabs end at 52 and the buttons below begin at 520. The pages lie between: kPage starts at 54
// and is 460 high, so it ends at 514. Buttons are 110 wide with a step of 116, which puts the
// second at 616 to 726, 14 from the edge.
static constexpr ControlPlace kHouse[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 9890 },
    { .name = u"button_buylist", .place = { 14, 32, 134, 52 }, .art = &kTabArt, .fontSize = 13, .text = 9891 },
    { .name = u"button_tenderlist", .place = { 138, 32, 258, 52 }, .art = &kTabArt, .fontSize = 13, .text = 4588 },
    { .name = u"button_selllist", .place = { 262, 32, 382, 52 }, .art = &kTabArt, .fontSize = 13, .text = 4589 },
    { .name = u"button_action%d", .place = { 500, 520, 610, 546 }, .step = { 116, 0 } },
};
// No corner is given, so WithCorner finds one: 24, 36, which leaves 260 on the right for a
// question about a lot.
DRAWN_LAYOUT(CFAuctionMainDlg, { { 740, 560 } }, kHouse);

// --- Lists: what it is, its level, the time left, the bid, the price at once -----------------------------------------

// The house puts them at its left edge, so they keep a margin of their own.
static constexpr WindowPlace kPage{ { 740, 460 }, { 0, 54 }, &kNoArt };

// One column of the lots: the place is that of the first row, and the step takes the next ones
// down. The name must be the array's as the dialog's table spells it, or WriteLayout finds no
// place and leaves the column out.
static constexpr ControlPlace OfLot(std::u16string_view name, int32_t left, int32_t right, const Art* art = nullptr)
{
    return {
        .name = name, .place = { left, kHead + 13, right, kHead + 33 }, .step = { 0, kRow }, .art = art, .fontSize = 13
    };
}
// 48 high in a row of 50, so two pixels stay free between lots. The piece of the picture is the
// same for every row, since there is no partStep, and stays 210 x 48 however wide the bar is.
static constexpr ControlPlace Bar(int32_t left, int32_t right)
{
    return { .name = u"imagestatic_selectbar%d",
        .place = { left, kHead, right, kHead + 48 },
        .step = { 0, kRow },
        .art = &kLotArt,
        .part = { 0, 0, 210, 48 } };
}
// Two pixels inside the bar, above and below: 32 to 76 in a bar from 30 to 78. kNoArt is needed
// here, as a list of 44-wide cells without art would be given the picture of the grid.
static constexpr ControlPlace Picture(int32_t left)
{
    return { .name = u"listview_item%d",
        .place = { left, kHead + 2, left + 44, kHead + 46 },
        .step = { 0, kRow },
        .art = &kNoArt,
        .cell = kCell };
}
// Ends at 26, above the first lot at 30. Left and right should follow those of the column's OfLot,
// so that head and values line up.
static constexpr ControlPlace Head(std::u16string_view name, int32_t left, int32_t right, int32_t text)
{
    return { .name = name, .place = { left, 4, right, 26 }, .fontSize = 13, .text = text };
}

// Search and categories take the left 160, the lots begin at 168. The row of page buttons at 398
// leaves room for seven lots: the seventh bar ends at 30 + 6 * 50 + 48 = 378, an eighth would end
// at 428. The three OrderBy texts lie within the right end of their heads, so a head that moves
// must take its text along.
static constexpr ControlPlace kLots[] = {
    { .name = u"imeedit_SearchText", .place = { 14, 4, 160, 26 } },
    { .name = u"button_SearchText", .place = { 14, 30, 160, 52 }, .fontSize = 13, .text = 9824 },
    { .name = u"listbox_Category", .place = { 14, 58, 160, 380 }, .fontSize = 13 },
    Head(u"button_ItemName", 168, 348, 4),
    Head(u"button_Deadline", 394, 488, 9892),
    Head(u"button_price", 492, 600, 1304),
    Caption(u"statictext_Category", { 355, 6, 392, 24 }, 1270),
    Caption(u"statictext_SearchText", { 632, 6, 722, 24 }, 1305),
    { .name = u"statictext_OrderbyName", .place = { 328, 6, 346, 24 }, .fontSize = 12 },
    { .name = u"statictext_OrderbyDeadline", .place = { 470, 6, 486, 24 }, .fontSize = 12 },
    { .name = u"statictext_OrderbyBidPrice", .place = { 582, 6, 598, 24 }, .fontSize = 12 },
    Bar(168, 728),
    Picture(170),
    OfLot(u"colorstatic_itemname%d", 220, 354),
    OfLot(u"statictext_itemlevel%d", 356, 390),
    OfLot(u"statictext_deadline%d", 394, 488),
    OfLot(u"statictext_bidprice%d", 492, 600),
    OfLot(u"statictext_spotsaleprice%d", 604, 720),
    { .name = u"statictext_NoList", .place = { 168, 180, 720, 204 }, .fontSize = 15 },
    { .name = u"button_preview", .place = { 168, 398, 208, 422 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 210, 398, 290, 422 } },
    { .name = u"button_nextview", .place = { 292, 398, 332, 422 }, .text = 9804 },
    { .name = u"button_refresh", .place = { 346, 398, 456, 422 }, .text = 9817 },
    { .name = u"colorstatic_remarks", .place = { 14, 430, 720, 456 }, .fontSize = 13 },
};
// kPage brings its own art, so WithCorner keeps its corner, and WriteLayout adds neither a cross
// nor a help button.
DRAWN_LAYOUT(CFAuctionBuyListDlg, kPage, kLots);

// Nothing stands on the left here, so the bars run from 14 to 714, and the page buttons are lower,
// at 434. That gives eight lots, the last ending at 428. Some names differ from the list above by
// a capital only, as in SpotSaleprice; the lookup is exact, so they cannot be copied over.
static constexpr ControlPlace kOwn[] = {
    Head(u"button_ItemName", 14, 218, 4),
    Head(u"button_ItemLevel", 222, 258, 1270),
    Head(u"button_Tender", 262, 346, 79214),
    Head(u"button_Deadline", 350, 444, 9892),
    Head(u"button_bidprice", 448, 576, 1304),
    Head(u"button_spotsaleprice", 580, 710, 1305),
    { .name = u"statictext_OrderbyName", .place = { 200, 6, 218, 24 }, .fontSize = 12 },
    { .name = u"statictext_OrderbyDeadline", .place = { 426, 6, 442, 24 }, .fontSize = 12 },
    Bar(14, 714),
    Picture(16),
    OfLot(u"colorstatic_itemname%d", 66, 220),
    OfLot(u"statictext_itemlevel%d", 222, 256),
    OfLot(u"statictext_tender%d", 260, 346),
    OfLot(u"statictext_deadline%d", 350, 444),
    OfLot(u"statictext_bidprice%d", 448, 576),
    OfLot(u"statictext_SpotSaleprice%d", 580, 710),
    { .name = u"statictext_NoList", .place = { 14, 180, 714, 204 }, .fontSize = 15 },
    { .name = u"button_preview", .place = { 14, 434, 54, 458 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 56, 434, 136, 458 } },
    { .name = u"button_nextview", .place = { 138, 434, 178, 458 }, .text = 9804 },
    { .name = u"button_refresh", .place = { 192, 434, 302, 458 }, .text = 9817 },
};
// Shares kPage with the list above: a change of its size or corner moves both.
DRAWN_LAYOUT(CFAuctionTenderListDlg, kPage, kOwn);

// --- Questions about a lot -------------------------------------------------------------------------------------------

static constexpr ControlPlace kBid[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 24 }, .color = kGold },
    { .name = u"listview_item", .place = { 14, 36, 58, 80 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"statictext_itemname", .place = { 68, 48, 290, 68 }, .fontSize = 15 },
    Caption(u"statictext_bidpriceinput", { 14, 92, 120, 112 }, 9893),
    { .name = u"editbox_bidpriceinput", .place = { 130, 90, 290, 114 } },
    Caption(u"statictext_bidpricetext", { 14, 122, 120, 142 }, 9808),
    { .name = u"statictext_bidprice", .place = { 130, 122, 290, 142 }, .color = kGold },
    Caption(u"statictext_RemoteText", { 14, 148, 120, 168 }, 9894),
    { .name = u"statictext_RemotePrice", .place = { 130, 148, 290, 168 } },
    { .name = u"button_bid", .place = { 40, 178, 140, 202 }, .text = 1304 },
    { .name = u"button_cancel", .place = { 164, 178, 264, 202 }, .text = 9852 },
};
// The height follows from the last row: the buttons end at 202, and 14 more make 216. The windows
// below keep the same margin, so a row added to one must raise its height too.
DRAWN_LAYOUT(CFAuctionBidDlg, { { 304, 216 } }, kBid);

// The question about a bid without the line for typing a price: all below the item stands 30
// higher, and so the window is 186 high instead of 216.
static constexpr ControlPlace kPurchase[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 24 }, .color = kGold },
    { .name = u"listview_item", .place = { 14, 36, 58, 80 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"statictext_itemname", .place = { 68, 48, 290, 68 }, .fontSize = 15 },
    Caption(u"statictext_spotsalepricetext", { 14, 92, 120, 112 }, 156),
    { .name = u"statictext_spotsaleprice", .place = { 130, 92, 290, 112 }, .color = kGold },
    Caption(u"statictext_RemoteText", { 14, 118, 120, 138 }, 9894),
    { .name = u"statictext_RemotePrice", .place = { 130, 118, 290, 138 } },
    { .name = u"button_spotsale", .place = { 40, 148, 140, 172 }, .text = 135 },
    { .name = u"button_cancel", .place = { 164, 148, 264, 172 }, .text = 9852 },
};
// WithCorner puts this at 360, 206. That is already below the first message at 204, so it is not
// moved again.
DRAWN_LAYOUT(CFAuctionSpotSaleDlg, { { 304, 186 } }, kPurchase);

// One text two lines high replaces the prices. Its name begins with "colorstatic", so KindInLayout
// writes it as that kind whatever type the dialog's table gives.
static constexpr ControlPlace kWithdrawal[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 24 }, .color = kGold, .text = 4591 },
    { .name = u"listview_item", .place = { 14, 36, 58, 80 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"statictext_itemname", .place = { 68, 48, 290, 68 }, .fontSize = 15 },
    { .name = u"colorstatic_text", .place = { 14, 90, 290, 130 } },
    { .name = u"button_AuctionCancel", .place = { 40, 138, 140, 162 }, .text = 9851 },
    { .name = u"button_cancel", .place = { 164, 138, 264, 162 }, .text = 9852 },
};
DRAWN_LAYOUT(CFAuctionCancelDlg, { { 304, 176 } }, kWithdrawal);

// Two columns: notes and sums on the left up to 260, the item and the fields to fill in from 274.
// Labels are 20 high and edit boxes 24, so a box starts two pixels above its label to share its
// middle: 88 to 112 beside 90 to 110. The combobox has no fields for color or picture, so it must
// get neither bold letters nor art.
static constexpr ControlPlace kOffer[] = {
    { .name = u"statictext_Title", .place = { 12, 4, 280, 24 }, .color = kGold, .text = 4590 },
    { .name = u"statictext_SolPannel", .place = { 14, 34, 260, 166 } },
    { .name = u"listview_Item", .place = { 274, 34, 318, 78 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"statictext_ItemName", .place = { 328, 46, 530, 66 }, .fontSize = 15 },
    Caption(u"statictext_Count", { 274, 90, 380, 110 }, 9805),
    { .name = u"editbox_ItemCount", .place = { 390, 88, 530, 112 } },
    Caption(u"statictext_BidPriceInput", { 274, 118, 380, 138 }, 9807),
    { .name = u"editbox_BidPriceInput", .place = { 390, 116, 530, 140 } },
    Caption(u"statictext_SpotSalePriceInput", { 274, 146, 380, 166 }, 1305),
    { .name = u"editbox_SpotSalePriceInput", .place = { 390, 144, 530, 168 } },
    Caption(u"statictext_Period", { 274, 176, 380, 196 }, 9892),
    { .name = u"combobox_Period", .place = { 390, 175, 530, 197 } },
    Caption(u"statictext_BidPriceText", { 14, 178, 120, 198 }, 9895),
    { .name = u"statictext_BidPrice", .place = { 126, 178, 260, 198 } },
    Caption(u"statictext_SpotSalePriceText", { 14, 200, 120, 220 }, 1305),
    { .name = u"statictext_SpotSalePrice", .place = { 126, 200, 260, 220 } },
    Caption(u"statictext_FeeText", { 14, 222, 120, 242 }, 134),
    { .name = u"statictext_Fee", .place = { 126, 222, 260, 242 } },
    { .name = u"colorstatic_DeadlineText", .place = { 14, 246, 260, 270 } },
    { .name = u"button_MarketPrice", .place = { 274, 212, 400, 236 }, .text = 9896 },
    { .name = u"button_Regist", .place = { 290, 248, 400, 272 }, .text = 4590 },
    { .name = u"button_Cancel", .place = { 420, 248, 530, 272 }, .text = 9852 },
};
// Wide enough to be pushed aside: centred it would open at 240, but 1024 - 260 - 544 puts it at
// 220. Its top goes from 156 to 204.
DRAWN_LAYOUT(CFAuctionRegistDlg, { { 544, 286 } }, kOffer);

// Names here are keys into the dialog's table, so an odd spelling such as "autionitem" has to
// agree with the table and cannot change here alone. The page buttons and the way to the auction
// share the row at 202; bidding and buying stand below.
static constexpr ControlPlace kNotice[] = {
    { .name = u"statictext_title", .place = { 12, 4, 260, 24 }, .color = kGold, .text = 9890 },
    { .name = u"listview_Item", .place = { 14, 36, 58, 80 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_autionitem", .place = { 66, 48, 270, 70 }, .fontSize = 15 },
    Caption(u"statictext_bidpricetext", { 14, 88, 110, 108 }, 1304),
    { .name = u"statictext_bidprice", .place = { 116, 88, 270, 108 } },
    Caption(u"statictext_spotsaletext", { 14, 110, 110, 130 }, 1305),
    { .name = u"statictext_SpotSale", .place = { 116, 110, 270, 130 } },
    { .name = u"colorstatic_deadline", .place = { 14, 134, 270, 156 } },
    { .name = u"colorstatic_text", .place = { 14, 158, 270, 196 }, .fontSize = 13 },
    { .name = u"button_prepage", .place = { 14, 202, 44, 226 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 46, 202, 96, 226 } },
    { .name = u"button_nextpage", .place = { 98, 202, 128, 226 }, .text = 9804 },
    { .name = u"button_moveauction", .place = { 150, 202, 270, 226 }, .text = 72 },
    { .name = u"button_tender", .place = { 14, 232, 136, 256 }, .text = 1304 },
    { .name = u"button_buy", .place = { 148, 232, 270, 256 }, .text = 1305 },
};
// WithCorner centres it at 370 and moves its top from 164 to 204, below the first message.
DRAWN_LAYOUT(CFAuctionNoticeDlg, { { 284, 270 } }, kNotice);
