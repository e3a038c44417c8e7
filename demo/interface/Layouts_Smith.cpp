// The smiths' windows, and the player's own workshop.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFNpcRepairItem.h"

using namespace demo;

// Lays out three windows about equipment, built from square item cells of 44 pixels that stand 46
// apart. Two small builders make the cells: one for the list that holds an item, one for the frame
// drawn behind it. The first two windows use only the lists, at fixed corners; the last puts
// frames and lists on a common grid, so that each item falls on its frame. Each table has to come
// before the macro that binds it to its window.
static constexpr Size kCell = { 44, 44 };
// Must stay larger than the cell: the 2 pixels left over become the gap between cells, both inside
// a list and between neighbours on the grid.
static constexpr int32_t kStep = 46;

// Builds a list with room for a single item at the given corner. It sets no art, since a frame,
// where one is wanted, is an entry of its own.
static constexpr ControlPlace Icon(std::u16string_view name, Point corner)
{
    // The rectangle takes the full step, not just the cell, so that the cell and its gap both fit:
    // corner 62, 56 gives 62, 56, 108, 102, and the captions under these lists begin at exactly
    // 102. The gap is worked out from the width alone, which holds for both directions only while
    // kCell is square.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + kStep, corner.y + kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}
// Builds the drawn square behind an item. It has to be given the same corner as the Icon it
// belongs to.
static constexpr ControlPlace Frame(std::u16string_view name, Point corner)
{
    // Only the cell's 44 pixels are framed, without the gap, so two frames side by side stay 2
    // pixels apart while their lists touch.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + kCell.width, corner.y + kCell.height },
        .art = &kPlaceArt };
}

// --- Strengthening: an item and its stones above, the bag below ---

static constexpr ControlPlace kStrengthening[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 9250 },
    { .name = u"statictext_explain", .place = { 16, 30, 262, 50 }, .fontSize = 12 },
    Icon(u"listview_targetitem", { 62, 56 }),
    Icon(u"listview_material", { 170, 56 }),
    { .name = u"statictext_text1", .place = { 40, 102, 130, 120 }, .color = kGold, .fontSize = 12, .text = 9251 },
    { .name = u"statictext_text2", .place = { 148, 102, 238, 120 }, .color = kGold, .fontSize = 12, .text = 9252 },
    { .name = u"statictext_subtitle2", .place = { 126, 66, 152, 92 }, .color = kGold, .fontSize = 20, .text = 9253 },
    { .name = u"imagestatic_itemtext", .place = { 16, 124, 262, 186 }, .art = &kPanelArt },
    { .name = u"statictext_itemtext", .place = { 24, 130, 254, 182 }, .fontSize = 12 },
    { .name = u"imagestatic_parameter", .place = { 16, 190, 262, 198 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"button_autoinsert", .place = { 16, 204, 96, 228 }, .text = 9254 },
    { .name = u"button_start", .place = { 99, 204, 179, 228 }, .text = 9250 },
    { .name = u"button_help", .place = { 182, 204, 262, 228 }, .text = 9255 },
    { .name = u"statictext_solinven", .place = { 16, 236, 262, 368 } },
};
// Content runs from 16 to 262 in a window 278 wide, with 16 pixels free on both sides. The three
// buttons share that span: 3 * 80 + 2 * 3 = 246. The bag's place, statictext_solinven, ends at
// 368, 12 above the lower edge.
DRAWN_LAYOUT_OF(127, { { 278, 380 }, { 60, 0 } }, kStrengthening);

// --- The workshop ---

static constexpr ControlPlace kWorkshop[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold, .text = 9256 },
    { .name = u"button_repairtab", .place = { 16, 28, 90, 46 }, .art = &kTabArt, .fontSize = 12, .text = 4647 },
    { .name = u"button_breaktab", .place = { 92, 28, 166, 46 }, .art = &kTabArt, .fontSize = 12, .text = 9257 },
    { .name = u"button_analysistab", .place = { 168, 28, 242, 46 }, .art = &kTabArt, .fontSize = 12, .text = 9258 },
    Icon(u"listview_target", { 62, 56 }),
    Icon(u"listview_material", { 170, 56 }),
    { .name = u"statictext_target", .place = { 40, 102, 130, 120 }, .color = kGold, .fontSize = 12 },
    { .name = u"statictext_material", .place = { 148, 102, 238, 120 }, .color = kGold, .fontSize = 12 },
    { .name = u"statictext_plus", .place = { 126, 66, 152, 92 }, .color = kGold, .fontSize = 20, .text = 9253 },
    { .name = u"statictext_imgexplainbg", .place = { 16, 124, 262, 186 }, .art = &kPanelArt },
    { .name = u"statictext_explain", .place = { 24, 130, 254, 182 }, .fontSize = 12 },
    { .name = u"imagestatic_gaugebarbg", .place = { 16, 190, 262, 198 }, .art = &kFieldArt },
    { .name = u"imagestatic_gaugebar", .place = { 16, 190, 262, 198 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
    { .name = u"button_auto", .place = { 16, 204, 96, 228 }, .text = 9254 },
    { .name = u"button_repair", .place = { 99, 204, 179, 228 }, .text = 4647 },
    { .name = u"button_itembreak", .place = { 99, 204, 179, 228 }, .text = 9257 },
    { .name = u"button_itemanalysis", .place = { 99, 204, 179, 228 }, .text = 9258 },
    { .name = u"button_help", .place = { 182, 204, 262, 228 }, .text = 9255 },
    { .name = u"statictext_solinven", .place = { 16, 236, 262, 368 } },
};
// button_repair, button_itembreak and button_itemanalysis lie on the same rectangle, one for each
// tab, so no more than one of them may be shown at a time. The gauge bar likewise lies exactly on
// its background; move both together. The size equals that of the strengthening window, as the bag
// sits at the same place in both.
DRAWN_LAYOUT(CFEnchantnRepair, { { 278, 380 } }, kWorkshop);

// --- The smith who repairs: the squad on the left, what one wears beside it ---

static constexpr Point kPlaces = { 66, 34 };

// Turns a column and a row, both counted from 0, into the upper left corner of a worn item's cell.
// Frames and lists both go through it, which keeps them aligned when kPlaces or kStep changes.
static constexpr Point Worn(int32_t column, int32_t row)
{
    // Column 5, row 0 gives 66 + 5 * 46 = 296 and 34, the top of the right-hand column. Nothing is
    // checked: column 6 would start at 342 and leave the window, which is 352 wide.
    return { kPlaces.x + column * kStep, kPlaces.y + row * kStep };
}

// Fifteen frames and fifteen lists go in pairs, so a changed cell must be changed in both. The
// cells run down columns 0 and 5 and along row 4, with the ride at column 4, row 3; the middle
// stays free for the smith's name and words. Those must end above 172, where the ride's cell
// begins, and the explanation stops at 168. imagestatic_highlight is written out in numbers, 2
// pixels around the cell at 66, 34, so it does not follow kPlaces by itself.
static constexpr ControlPlace kRepairs[] = {
    { .name = u"statictext_title", .place = { 10, 4, 320, 24 }, .color = kGold, .text = 4647 },
    { .name = u"imagestatic_sol%d", .place = { 12, 34, 56, 86 }, .step = { 0, 54 }, .art = &kCardArt },
    { .name = u"imagestatic_solSelect", .place = { 8, 34, 60, 86 }, .art = &kCardArt },
    Frame(u"imagestatic_helmet", Worn(0, 0)),
    Frame(u"imagestatic_armor", Worn(0, 1)),
    Frame(u"imagestatic_glove", Worn(0, 2)),
    Frame(u"imagestatic_pants", Worn(0, 3)),
    Frame(u"imagestatic_boots", Worn(0, 4)),
    Frame(u"imagestatic_wpndm1", Worn(5, 0)),
    Frame(u"imagestatic_wpndm2", Worn(5, 1)),
    Frame(u"imagestatic_neck", Worn(5, 2)),
    Frame(u"imagestatic_ring1", Worn(5, 3)),
    Frame(u"imagestatic_ring2", Worn(5, 4)),
    Frame(u"imagestatic_cap", Worn(1, 4)),
    Frame(u"imagestatic_decoration", Worn(2, 4)),
    Frame(u"imagestatic_dress", Worn(3, 4)),
    Frame(u"imagestatic_charm", Worn(4, 4)),
    Frame(u"imagestatic_ride", Worn(4, 3)),
    Icon(u"listview_helmet", Worn(0, 0)),
    Icon(u"listview_armor", Worn(0, 1)),
    Icon(u"listview_glove", Worn(0, 2)),
    Icon(u"listview_pants", Worn(0, 3)),
    Icon(u"listview_boots", Worn(0, 4)),
    Icon(u"listview_wpndm1", Worn(5, 0)),
    Icon(u"listview_wpndm2", Worn(5, 1)),
    Icon(u"listview_neck", Worn(5, 2)),
    Icon(u"listview_ring1", Worn(5, 3)),
    Icon(u"listview_ring2", Worn(5, 4)),
    Icon(u"listview_cap", Worn(1, 4)),
    Icon(u"listview_decoration", Worn(2, 4)),
    Icon(u"listview_dress", Worn(3, 4)),
    Icon(u"listview_charm", Worn(4, 4)),
    Icon(u"listview_ride", Worn(4, 3)),
    { .name = u"statictext_repairnpcname", .place = { 116, 40, 292, 60 }, .color = kGold },
    { .name = u"colorstatic_repairexplain", .place = { 120, 66, 290, 168 }, .fontSize = 12, .text = 9259 },
    { .name = u"imagestatic_highlight", .place = { 64, 32, 112, 80 }, .art = &kChosenArt },
    { .name = u"statictext_repaircostname", .place = { 66, 272, 146, 292 }, .fontSize = 12, .text = 9260 },
    { .name = u"colorstatic_repaircost", .place = { 148, 272, 342, 292 }, .color = 0xFFFFD52E, .fontSize = 12 },
    { .name = u"statictext_repairallcostname", .place = { 66, 292, 146, 312 }, .fontSize = 12, .text = 9261 },
    { .name = u"colorstatic_repiarallcost", .place = { 148, 292, 342, 312 }, .color = 0xFFBEFB48, .fontSize = 12 },
    { .name = u"button_repairitem", .place = { 66, 318, 156, 342 }, .text = 4647 },
    { .name = u"button_repairallitem", .place = { 159, 318, 249, 342 }, .text = 9262 },
    { .name = u"button_help", .place = { 252, 318, 342, 342 }, .text = 9255 },
    { .name = u"statictext_solinvenpos", .place = { 82, 352, 328, 484 } },
};
// The squad's pictures go down the left side 54 apart. Nine fit: the ninth ends at 34 + 8 * 54 +
// 52 = 518, within 530. The bag starts at x 82 and so stays clear of that column, which ends at 60
// even with the wider selection frame.
DRAWN_LAYOUT(CFNpcRepairItem, { { 352, 530 } }, kRepairs);
