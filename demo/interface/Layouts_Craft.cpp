// The bench, the strip of work in hand, and the book of crafts.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"

using namespace demo;

// Sets out three windows: the bench with its materials and bag, a strip of small cards for work
// under way, and the book where a craft is looked up. The item grids of bench and book come from
// Icons, which turns a corner and a count of columns and rows into a rectangle, using the cell
// size and step kept here. The strip repeats one card sideways and does not use those constants.
// The other entries are plain rectangles measured inside their window.
static constexpr Size kCell = { 44, 44 };
// From one cell to the next: 44 for the cell and 2 for the gap. Rows and columns both use it, and
// the gap is worked out from the cell's width alone, so the cell has to stay square.
static constexpr int32_t kStep = 46;

// The bench asks for five columns and three rows at 24, 198 and gets 24 to 254 across and 198 to
// 336 down, which stops 4 above the buttons at 340. A further row would need 46 more and cover
// them.
static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns, int32_t rows)
{
    // The rectangle counts a full step per cell, so it includes one gap after the last column and
    // row: five columns take 230, though the cells and the gaps between them need 228. The gap is
    // the difference of the two constants, so a new step changes the spacing and the outer size
    // together.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// --- The bench: what is made, then its materials, the bag below ---

static constexpr ControlPlace kBench[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 9270 },
    { .name = u"combobox_type", .place = { 16, 30, 122, 52 }, .fontSize = 13 },
    { .name = u"combobox_name", .place = { 126, 30, 262, 52 }, .fontSize = 13 },
    { .name = u"editbox_itemnum", .place = { 16, 57, 62, 79 } },
    { .name = u"statictext_itemnum_unit", .place = { 66, 58, 122, 78 }, .color = kGrey, .fontSize = 12, .text = 9276 },
    { .name = u"button_itemchoose", .place = { 126, 56, 192, 80 }, .fontSize = 13, .text = 9271 },
    { .name = u"button_choosecancel", .place = { 196, 56, 262, 80 }, .fontSize = 13, .text = 9272 },
    { .name = u"statictext_NONAME1", .place = { 16, 84, 262, 192 }, .art = &kPanelArt },
    { .name = u"editbox_itemexplain", .place = { 22, 88, 256, 188 }, .art = &kNoArt, .fontSize = 12 },
    Icons(u"listview_ProductKitList", { 24, 198 }, 5, 3),
    { .name = u"button_autoinput", .place = { 16, 340, 96, 364 }, .text = 9254 },
    { .name = u"button_PackKit", .place = { 99, 340, 179, 364 }, .text = 9273 },
    { .name = u"button_PackKitCancel", .place = { 182, 340, 262, 364 }, .text = 9274 },
    { .name = u"statictext_parameterbg", .place = { 16, 368, 262, 376 }, .art = &kNoArt },
    { .name = u"statictext_parameter", .place = { 16, 368, 262, 376 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"statictext_PackKit", .place = { 182, 320, 262, 338 }, .fontSize = 12, .text = 9275 },
    { .name = u"statictext_solinven", .place = { 16, 380, 262, 512 } },
};
// The two rows of buttons split the same width of 246 differently. Three at the bottom are 80 wide
// with 3 between them, from 16 to 262. The progress bar and its back have the same rectangle, 368
// to 376, so they must be moved as a pair.
DRAWN_LAYOUT(CFProductKitDlg, { { 278, 524 }, { 60, 40 } }, kBench);

// --- The work in hand, one beside the other ---

static constexpr ControlPlace kWork[] = {
    { .name = u"imagestatic_bg%d", .place = { 0, 0, 77, 56 }, .step = { 77, 0 }, .art = &kCardArt },
    { .name = u"listview_item%d", .place = { 4, 8, 44, 48 }, .step = { 77, 0 }, .art = &kNoArt, .cell = { 40, 40 } },
    { .name = u"button_select%d", .place = { 46, 5, 74, 21 }, .step = { 77, 0 }, .fontSize = 11, .text = 9290 },
    { .name = u"statictext_rate%d", .place = { 42, 21, 73, 37 }, .step = { 77, 0 }, .fontSize = 11 },
    { .name = u"button_canclecraft%d", .place = { 46, 37, 74, 52 }, .step = { 77, 0 }, .fontSize = 11, .text = 9291 },
    { .name = u"button_getitem%d", .place = { 46, 12, 74, 44 }, .step = { 77, 0 }, .fontSize = 11, .text = 9292 },
};
// The size is that of a single card. The second card already starts at 77, where this width ends,
// so a strip of three needs 231. The six entries repeat the number 77 as their step, and they have
// to change together with it or the parts drift off their cards. The take-out button covers the
// ground of the rate and parts of the two buttons around it, so it belongs to a different state of
// the card than they do.
DRAWN_LAYOUT(CFPrivateCraft, { { 77, 56 }, { 410, 36 }, &kNoArt }, kWork);

// --- The book: crafts, what they make, and of what ---

static constexpr ControlPlace kBook[] = {
    { .name = u"statictext_title", .place = { 10, 4, 300, 24 }, .color = kGold, .text = 9280 },
    { .name = u"imeedit_serch", .place = { 10, 30, 160, 52 } },
    { .name = u"button_serch", .place = { 164, 29, 230, 53 }, .fontSize = 13, .text = 9281 },
    { .name = u"combobox_item", .place = { 234, 30, 410, 52 }, .fontSize = 13 },
    { .name = u"button_levelsort", .place = { 440, 29, 534, 53 }, .fontSize = 13, .text = 9282 },
    { .name = u"button_namesort", .place = { 538, 29, 632, 53 }, .fontSize = 13, .text = 9283 },
    { .name = u"statictext_order_by_level", .place = { 518, 31, 532, 51 }, .fontSize = 12 },
    { .name = u"statictext_order_by_name", .place = { 616, 31, 630, 51 }, .fontSize = 12 },
    { .name = u"listbox_alllistselect", .place = { 10, 58, 116, 230 }, .fontSize = 13 },
    { .name = u"listbox_firstselect", .place = { 120, 58, 296, 230 }, .fontSize = 13 },
    { .name = u"listbox_secondselect", .place = { 300, 58, 632, 230 }, .fontSize = 13 },

    { .name = u"statictext_skillname", .place = { 12, 236, 180, 256 }, .color = kGold },
    { .name = u"statictext_skilllevel", .place = { 200, 236, 296, 256 } },
    { .name = u"imagestatic_levelgaugebg", .place = { 10, 267, 296, 269 }, .art = &kFieldArt }, // drawn over the bar
    { .name = u"imagestatic_levelgauge", .place = { 10, 261, 296, 267 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"statictext_skillexp", .place = { 10, 270, 296, 288 }, .color = kGrey, .fontSize = 12 },
    { .name = u"imagestatic_npcdescback", .place = { 10, 292, 296, 466 }, .art = &kPanelArt },
    { .name = u"colorstatic_npcdesc", .place = { 18, 298, 288, 460 }, .fontSize = 12 },
    { .name = u"button_warp", .place = { 10, 474, 150, 498 }, .fontSize = 13, .text = 9284 },
    { .name = u"button_help", .place = { 206, 474, 296, 498 }, .fontSize = 13, .text = 9255 },

    Icons(u"listview_craftitemicon", { 302, 236 }, 1, 1),
    { .name = u"statictext_itemname", .place = { 354, 236, 530, 256 }, .color = kGold },
    { .name = u"button_itempeice", .place = { 552, 236, 632, 258 }, .fontSize = 12, .text = 9287 },
    { .name = u"editbox_count", .place = { 354, 260, 420, 282 } },
    { .name = u"statictext_count", .place = { 424, 261, 480, 281 }, .color = kGrey, .fontSize = 12, .text = 9276 },
    { .name = u"button_makestart", .place = { 502, 260, 632, 284 } },
    { .name = u"statictext_material", .place = { 304, 288, 500, 306 }, .color = kGrey, .fontSize = 12 },
    { .name = u"imagestatic_crafeiteminfoback", .place = { 300, 308, 632, 416 }, .art = &kPanelArt },
    { .name = u"colorstatic_materialdesc", .place = { 308, 312, 626, 412 }, .fontSize = 12 },
    Icons(u"listview_materialitem1", { 302, 422 }, 5, 1),
    { .name = u"listview_materialitem%d", .place = { 0, 0, 1, 1 }, .art = &kNoArt, .cell = { 1, 1 } },
    { .name = u"imagestatic_selecticon", .place = { 0, 0, 50, 50 }, .art = &kCardArt },
    { .name = u"button_materialprice", .place = { 552, 422, 632, 444 }, .fontSize = 12, .text = 9288 },
    { .name = u"button_buymarket", .place = { 552, 448, 632, 470 }, .fontSize = 12, .text = 9285 },
    { .name = u"button_buypersonalshop", .place = { 552, 474, 632, 496 }, .fontSize = 12, .text = 9286 },
};
// Materials stand in one grid: listview_materialitem1 has its own entry ahead of the pattern and
// holds five cells, 302 to 532, while the pattern gives the other numbers a single pixel and no
// art. The select mark is listed at 0, 0 with a size of 50, a cell of 44 with 3 more on every
// side. The two order marks lie inside the right end of their sort buttons, 518 to 532 within 440
// to 534, so they must move along with those.
DRAWN_LAYOUT(CFNewMakeSkillInfoDlg, { { 642, 508 } }, kBook);
