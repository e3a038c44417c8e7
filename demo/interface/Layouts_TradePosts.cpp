// The trading post and the barter post.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"

using namespace demo;

// Lays out two pages, for trading and for barter, and a separate window that lists accepted goods.
// Icons, Words and Nowhere build the common kinds of entry, and the tables then go to the macros
// with a window number and a size. Icon areas are computed from a corner and a count of cells,
// while the words beside them have fixed places, so a new cell size calls for checking both. These
// constants are static and belong to this file alone, though other layout files use the same
// names.
static constexpr Size kCell = { 44, 44 };
// One cell of 44 and the gap of 2 after it; Icons derives the gap from this, so it must not be
// less than the cell's width.
static constexpr int32_t kStep = 46;
static constexpr WindowPlace kPage{ { 384, 366 }, {}, &kPanelArt };

// Gives a name and kNoArt but no place, for controls that are listed in the table without being
// given room on the page.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns = 1, int32_t rows = 1)
{
    // The area includes the gap after the last cell: six columns from 8 reach 8 + 6 * 46 = 284,
    // while the last icon ends at 282. The defaults of one column and one row make a single icon's
    // area of 46 by 46.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// The colour has to be given, while a text of 0 stands for the entries that name no text number
// here, such as prices and counts.
static constexpr ControlPlace Words(std::u16string_view name, Rect place, Color color, int32_t text = 0)
{
    return { .name = name, .place = place, .color = color, .fontSize = 13, .text = text };
}

// The icons fill 30 to 306, and the row for buying starts at 312, so a seventh row of cells would
// cover it. The highlight is 48 square, 4 more than a cell in both directions. static_solinvenpos
// is a single point at 20, 366, level with the icon for selling at 262.
static constexpr ControlPlace kTrading[] = {
    { .name = u"imagestatic_title", .place = { 4, 4, 380, 24 }, .art = &kTitleArt },
    Words(u"statictext_title", { 10, 4, 230, 24 }, kGold, 12850),
    Words(u"statictext_feeratelabel", { 250, 4, 324, 24 }, kGrey, 9300),
    Words(u"statictext_feerate", { 326, 4, 374, 24 }, 0xFFE8E4D8),
    Icons(u"listview_tradeinven", { 8, 30 }, 6, 6),
    { .name = u"imagestatic_highlight", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    { .name = u"button_refresh", .place = { 296, 30, 376, 54 }, .fontSize = 13, .text = 9395 },
    Icons(u"listview_buytradestruct", { 8, 312 }),
    Words(u"statictext_item", { 62, 314, 250, 332 }, 0xFFE8E4D8),
    Words(u"statictext_itemprice", { 200, 334, 250, 352 }, kGold),
    Words(u"statictext_text1", { 62, 334, 196, 352 }, kGrey, 12851),
    { .name = u"button_buystruct", .place = { 262, 320, 376, 346 }, .text = 135 },
    Words(u"static_solinvenpos", { 20, 366, 21, 367 }, kGrey),
    Icons(u"listview_sellstruct", { 262, 366 }),
    Words(u"statictext_item2", { 262, 414, 380, 432 }, 0xFFE8E4D8),
    Words(u"statictext_text2", { 262, 434, 330, 452 }, kGrey, 70852),
    Words(u"statictext_itemprice2", { 326, 434, 376, 452 }, kGold),
    { .name = u"button_sellstruct", .place = { 262, 466, 376, 492 }, .text = 12853 },
    Words(u"statictext_tradingfee", { 10, 502, 376, 520 }, kGrey),
    Words(u"statictext_enabletradecount", { 10, 522, 376, 540 }, kGrey),
    Nowhere(u"statictext_totalprice"),
    Nowhere(u"statictext_totalprice2"),
};
// It cannot use kPage, whose height of 366 ends where the selling half begins; the last line here
// ends at 540.
DRAWN_PAGE_LAYOUT(103, 0, { { 384, 550 }, {}, &kPanelArt }, kTrading); // its window is the highest

// static_solinvenpos is again one point, level with listview_myitem at 146. The details of the
// player's item keep to the column from 262, which leaves the space between 20 and 262 free beside
// them.
static constexpr ControlPlace kBarter[] = {
    { .name = u"imagestatic_title", .place = { 4, 4, 380, 24 }, .art = &kTitleArt },
    Words(u"statictext_title", { 10, 4, 230, 24 }, kGold, 12854),
    Words(u"statictext_feeratelabel", { 250, 4, 324, 24 }, kGrey, 9300),
    Words(u"statictext_feerate", { 326, 4, 374, 24 }, 0xFFE8E4D8),
    { .name = u"combobox_itemtype", .place = { 8, 30, 132, 52 }, .fontSize = 13 },
    { .name = u"combobox_item", .place = { 138, 30, 376, 52 }, .fontSize = 13 },
    { .name = u"imeedit_search", .place = { 8, 58, 204, 80 } },
    { .name = u"button_search", .place = { 210, 57, 290, 81 }, .fontSize = 13, .text = 9527 },
    { .name = u"button_enabletradeitem", .place = { 296, 57, 376, 81 }, .fontSize = 13, .text = 12855 },
    Icons(u"listview_item", { 8, 88 }),
    Words(u"statictext_item", { 62, 90, 300, 108 }, 0xFFE8E4D8),
    Words(u"statictext_itempricetag", { 62, 112, 130, 130 }, kGrey, 12856),
    Words(u"statictext_itemprice", { 134, 112, 190, 130 }, kGold),
    Words(u"static_solinvenpos", { 20, 146, 21, 147 }, kGrey),
    Icons(u"listview_myitem", { 262, 146 }),
    Words(u"statictext_itempricetag2", { 314, 148, 376, 166 }, kGrey, 12856),
    Words(u"statictext_itemPrice2", { 314, 168, 376, 186 }, kGold),
    Words(u"statictext_counttag", { 262, 196, 324, 218 }, kGrey, 9321),
    { .name = u"editbox_sellitemcount", .place = { 330, 196, 376, 218 } },
    Words(u"statictext_totalpricetag", { 262, 226, 320, 244 }, kGrey, 9331),
    Words(u"statictext_totalprice", { 314, 226, 376, 244 }, kGold),
    Words(u"statictext_itemcounttag", { 262, 248, 320, 266 }, kGrey, 12857),
    Words(u"statictext_itemcount", { 314, 248, 376, 266 }, kGold),
    { .name = u"button_acceptbatter", .place = { 124, 290, 260, 318 }, .text = 12858 },
};
DRAWN_PAGE_LAYOUT(104, 0, kPage, kBarter);

static constexpr ControlPlace kAccepted[] = {
    Words(u"statictext_title", { 10, 4, 220, 24 }, kGold, 12859),
    { .name = u"listbox_itemlist", .place = { 10, 32, 252, 132 }, .fontSize = 13 },
    { .name = u"imagestatic_itemback%d", .place = { 10, 138, 252, 186 }, .step = { 0, 50 }, .art = &kPanelArt },
    { .name = u"listview_item%d", .place = { 12, 140, 56, 184 }, .step = { 0, 50 }, .cell = kCell },
    { .name = u"statictext_itemname%d", .place = { 64, 143, 246, 161 }, .step = { 0, 50 }, .fontSize = 13 },
    { .name = u"statictext_itemprice%d",
        .place = { 64, 163, 246, 181 },
        .step = { 0, 50 },
        .color = kGrey,
        .fontSize = 12 },
    { .name = u"button_prev", .place = { 70, 392, 100, 414 }, .text = 9542 },
    { .name = u"statictext_pageinfo", .place = { 104, 392, 158, 414 } },
    { .name = u"button_next", .place = { 162, 392, 192, 414 }, .text = 9543 },
};
// Plates are 50 apart and 48 high, so the fifth runs from 338 to 386 and just clears the page
// buttons at 392. A sixth would start at 388 and run into them.
DRAWN_LAYOUT_OF(189, { { 262, 424 }, { 440, 60 } }, kAccepted);
