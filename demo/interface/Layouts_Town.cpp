// The town's buildings: their common window, a page for each thing that one does there, and the panel that leads to
// them.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/town/HospitalCare.h"
#include "dialogs/town/StructurePages.h"
#include "dialogs/world/CFColStrMenuDlg.h"
#include "dialogs/world/CFVillageStrGateDlg.h"

using namespace demo;

// Lays out the town's windows from small constexpr helpers, each of which turns a control's name,
// and mostly a top edge, into a finished ControlPlace. The tables combine those helpers with
// entries spelled out by hand, and the DRAWN_ macros bind a table to a dialog class, to a number,
// or to a number and a page. The pages share the size in kPage, which has to match the slot in the
// common window's table. The helpers fix the columns, so changing one shifts every page that uses
// it.
static constexpr Size kCell = { 44, 44 };
// Distance from one cell's corner to the next. It must not fall below the 44 of kCell, since the
// difference becomes the gap between cells: 46 - 44 = 2.
static constexpr int32_t kStep = 46;
// The size is that of statictext_tabDlg in kBuilding: 396 - 12 = 384 wide and 528 - 162 = 366
// high. Change one and the other must follow, or the page no longer fills its slot.
static constexpr WindowPlace kPage{ { 384, 366 }, {}, &kPanelArt };

static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

// The bar behind a heading. At 4 to 380 it leaves 4 pixels on either side of a page 384 wide.
static constexpr ControlPlace Strip(std::u16string_view name, int32_t top)
{
    return { .name = name, .place = { 4, top, 380, top + 20 }, .art = &kTitleArt };
}

// Has the same 20 pixel height as Strip, so giving both the same top puts the heading exactly on
// its bar. It ends at 230 to leave the right part of the bar to FeeLabel and Fee, which start at
// 250.
static constexpr ControlPlace Title(std::u16string_view name, int32_t top, int32_t text)
{
    return { .name = name, .place = { 10, top, 230, top + 20 }, .color = kGold, .text = text };
}

// First of three columns that make up a row. Label, Value and Unit called with one top line up, as
// all are 22 pixels high; rows 26 apart, such as 32, 58 and 84, leave 4 pixels between them.
static constexpr ControlPlace Label(std::u16string_view name, int32_t top, int32_t text)
{
    return { .name = name, .place = { 14, top, 160, top + 22 }, .color = kGrey, .text = text };
}

// Middle column, starting 4 pixels after Label ends at 160. Entries that need more width, and have
// no Unit beside them, are spelled out in the tables instead.
static constexpr ControlPlace Value(std::u16string_view name, int32_t top)
{
    return { .name = name, .place = { 164, top, 320, top + 22 } };
}

// Last column, 6 pixels after Value. The text number is fixed, so a row with another unit needs
// its own entry, as statictext_percent has in kOwner.
static constexpr ControlPlace Unit(std::u16string_view name, int32_t top)
{
    return { .name = name, .place = { 326, top, 376, top + 22 }, .color = kGrey, .text = 229 };
}

// A rule 2 pixels high, as wide as the text area from 10 to 374. The next row's top has to allow
// for it.
static constexpr ControlPlace Line(std::u16string_view name, int32_t top)
{
    return { .name = name, .place = { 10, top, 374, top + 2 }, .art = &kShadeArt };
}

// Takes no top because it belongs on a Strip placed at 4; a page whose first bar stands elsewhere
// cannot use it as it is.
static constexpr ControlPlace FeeLabel(std::u16string_view name)
{
    return { .name = name, .place = { 250, 4, 324, 24 }, .color = kGrey, .fontSize = 13, .text = 9300 };
}

// Follows FeeLabel by 2 pixels on the same bar and ends at 374, inside the bar's right edge of
// 380.
static constexpr ControlPlace Fee(std::u16string_view name)
{
    return { .name = name, .place = { 326, 4, 374, 24 }, .fontSize = 13 };
}

// Sizes the list from its count of cells, so the grid and its rectangle cannot drift apart. With
// the corner at 8, 28 and 8 columns by 3 rows it covers 8 to 376 and 28 to 166.
static constexpr ControlPlace Icons(std::u16string_view name, Point corner, int32_t columns, int32_t rows)
{
    // Each cell counts with its gap, the last one too, so the rectangle ends 2 pixels beyond the
    // last cell: 8 columns end at 376, the eighth cell itself at 374.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + columns * kStep, corner.y + rows * kStep },
        .cell = kCell,
        .cellGap = kStep - kCell.width };
}

// --- The common window -----------------------------------------------------------------------------------------------

static constexpr ControlPlace kBuilding[] = {
    { .name = u"statictext_title", .place = { 60, 4, 348, 26 }, .color = kGold, .fontSize = 16 },
    Nowhere(u"imagestatic_title"),
    { .name = u"button_help", .place = { 354, 5, 374, 25 }, .fontSize = 13, .text = 9541 },
    { .name = u"statictext_imgexplainbg", .place = { 12, 34, 396, 110 }, .art = &kPanelArt },
    { .name = u"editbox_explain", .place = { 20, 40, 390, 106 } },
    { .name = u"button_chief", .place = { 300, 114, 396, 136 }, .fontSize = 13 },
    { .name = u"statictext_tabDlg", .place = { 12, 162, 396, 528 } },
    { .name = u"statictext_solinven", .place = { 12, 162, 13, 163 } },
};
// The window is 408 wide, which leaves 12 pixels on either side of the page slot, and 540 high, 12
// below the slot's bottom at 528. A larger kPage therefore means a larger slot and a larger
// window.
DRAWN_LAYOUT_OF(84, { { 408, 540 } }, kBuilding);
// Uses the same table and size as the line above; the bank page below is bound to the same two
// numbers, so keep the pairs together.
DRAWN_LAYOUT_OF(306, { { 408, 540 } }, kBuilding);

// Three rows 26 apart under the first bar, then a second bar at 116. The tax list starts 4 pixels
// below that bar and takes the rest of the page down to 356.
static constexpr ControlPlace kAbout[] = {
    Strip(u"imagestatic_title1", 4),
    Title(u"statictext_title1", 4, 268),
    Label(u"statictext_chief", 32, 9301),
    Shown(Value(u"editbox_chief", 32)),
    Label(u"statictext_fee", 58, 9300),
    Shown(Value(u"editbox_fee", 58)),
    Label(u"statictext_money", 84, 9302),
    Shown(Value(u"editbox_money", 84)),
    Nowhere(u"imagestatic_line"),
    Strip(u"imagestatic_title2", 116),
    Title(u"statictext_title2", 116, 9303),
    Nowhere(u"imagestatic_listBack"),
    { .name = u"listbox_taxlist", .place = { 8, 140, 376, 356 } },
};
DRAWN_LAYOUT(CFStrInfoDlg, kPage, kAbout);

// The percent sign stands in the Unit column but is written out, because Unit always carries its
// own text. Both buttons take the left and right edges of the Value column, so they line up under
// the boxes they follow.
static constexpr ControlPlace kOwner[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, 9304),
    Label(u"statictext_commission", 34, 9300),
    Value(u"editbox_feerate", 34),
    { .name = u"statictext_percent", .place = { 326, 36, 376, 56 }, .color = kGrey, .text = 468 },
    { .name = u"button_setfeerate", .place = { 164, 62, 320, 86 }, .text = 9305 },
    Strip(u"imagestatic_title1", 100),
    Title(u"statictext_text", 100, 9303),
    Label(u"statictext_receipt", 130, 9306),
    Shown(Value(u"editbox_receipts", 130)),
    Unit(u"statictext_gold", 130),
    { .name = u"button_tax", .place = { 164, 158, 320, 182 }, .text = 9307 },
    Line(u"imagestatic_line", 200),
    { .name = u"statictext_explant", .place = { 10, 208, 374, 228 }, .color = kGold, .text = 9308 },
    { .name = u"editbox_explant", .place = { 10, 232, 374, 350 } },
};
DRAWN_LAYOUT(FStrChiefDlg, kPage, kOwner);

// --- Bank and warehouse ----------------------------------------------------------------------------------------------

static constexpr Art kOneLine{ nullptr, 0, 0 };
// The deposit row is built from the three column helpers, and editbox_money_unit runs beneath it
// across both the Value and Unit columns, 164 to 374, to give the longer text room. The four
// buttons form two columns of 172 with 12 between them and 14 at either side.
static constexpr ControlPlace kBank[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, 9310),
    FeeLabel(u"statictext_feeratelabel"),
    Fee(u"statictext_feerate"),
    Label(u"statictext_tag1", 36, 9311),
    Shown(Value(u"editbox_bank_money", 36)),
    Unit(u"statictext_gold1", 36),
    Label(u"statictext_tag2", 64, 9312),
    Shown(Value(u"editbox_currentmoney", 64)),
    Unit(u"statictext_gold2", 64),
    Line(u"img_line1", 98),
    Label(u"statictext_tag3", 112, 9313),
    Value(u"editbox_deposit", 112),
    Unit(u"statictext_gold3", 112),
    Shown(ControlPlace{ .name = u"editbox_money_unit",
        .place = { 164, 138, 374, 158 },
        .art = &kOneLine,
        .color = kGrey,
        .fontSize = 12 }), // the same in words, or with commas
    Nowhere(u"statictext_gold4"),
    Label(u"statictext_feeNotifyLabel", 166, 9314),
    { .name = u"statictext_feeNotify", .place = { 164, 166, 320, 188 } },
    Line(u"img_line2", 200),
    { .name = u"button_input", .place = { 14, 216, 186, 242 }, .text = 9315 },
    { .name = u"button_input_all", .place = { 14, 248, 186, 274 }, .text = 9316 },
    { .name = u"button_output", .place = { 198, 216, 370, 242 }, .text = 9317 },
    { .name = u"button_output_all", .place = { 198, 248, 370, 274 }, .text = 9318 },
};
DRAWN_PAGE_LAYOUT(84, 0, kPage, kBank);
// Same page for the second number; an edit to kBank shows in both.
DRAWN_PAGE_LAYOUT(306, 0, kPage, kBank);

// The grid of 4 by 10 cells ends at 8 + 4 * 46 = 192 and 28 + 10 * 46 = 488, which is what the
// window size below is made for.
static constexpr ControlPlace kGuildStore[] = {
    Title(u"statictext_policy", 4, 1756),
    Icons(u"listview_storage", { 8, 28 }, 4, 10),
};
// The size replaces kPage, as this page is narrow and tall. The parentheses around WindowPlace are
// needed: braces do not stop the preprocessor from splitting a macro argument at its commas,
// parentheses do.
DRAWN_PAGE_LAYOUT(105, 0, (WindowPlace{ { 200, 500 }, {}, &kPanelArt }), kGuildStore); // the bag stands beside it

// The controls under the grid share the centre line y 184: the label is 20 high, the box 22 and
// the button 24. In the lower half static_solinvenpos is a single pixel, so only its corner
// matters, and the storing controls keep to x 262 and beyond to leave the space from x 20 free.
// The highlight, 52 by 50, is larger than a 44 pixel cell so that it can frame one.
static constexpr ControlPlace kWarehouse[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, 9320),
    FeeLabel(u"statictext_feeratelabel"),
    Fee(u"statictext_feerate"),
    Nowhere(u"imagestatic_explainbg"),
    Nowhere(u"imagestatic_item1"),
    Nowhere(u"imagestatic_item2"),
    Nowhere(u"imagestatic_item3"),
    Icons(u"listview_ware", { 8, 28 }, 8, 3),
    { .name = u"imagestatic_highlight", .place = { 0, 0, 52, 50 }, .art = &kChosenArt },
    { .name = u"statictext_text1", .place = { 12, 174, 90, 194 }, .color = kGrey, .fontSize = 13, .text = 9321 },
    { .name = u"editbox_restoreitemnum", .place = { 92, 173, 150, 195 } },
    { .name = u"button_restore", .place = { 156, 172, 276, 196 }, .text = 9322 },
    { .name = u"static_solinvenpos", .place = { 20, 214, 21, 215 } },
    { .name = u"statictext_text2", .place = { 262, 212, 376, 230 }, .color = kGrey, .fontSize = 13, .text = 9321 },
    { .name = u"editbox_storeitemnum", .place = { 262, 232, 376, 254 } },
    { .name = u"statictext_text3", .place = { 262, 260, 376, 278 }, .color = kGrey, .fontSize = 13, .text = 9314 },
    Shown(ControlPlace{ .name = u"editbox_fee", .place = { 262, 280, 376, 302 } }),
    { .name = u"button_store", .place = { 262, 314, 376, 338 }, .text = 9323 },
    Nowhere(u"statictext_text4"),
    Nowhere(u"button_pre"),
    Nowhere(u"button_next"),
    Nowhere(u"editbox_page"),
    Nowhere(u"button_expand"),
};
// The lowest button ends at 338, so 28 pixels of the 366 remain for additions.
DRAWN_PAGE_LAYOUT(102, 0, kPage, kWarehouse);

// --- Hospital --------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kMedicine[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, 829),
    FeeLabel(u"statictext_feeratelabel"),
    Fee(u"statictext_feerate"),
    Nowhere(u"imagestatic_explainbg"),
    Nowhere(u"imagestatic_item1"),
    Nowhere(u"imagestatic_item2"),
    Icons(u"listview_npcinven", { 8, 28 }, 8, 3),
    { .name = u"imagestatic_highlight", .place = { 0, 0, 48, 48 }, .art = &kChosenArt },
    { .name = u"statictext_cost1", .place = { 10, 168, 70, 184 }, .color = kGrey, .fontSize = 12, .text = 9330 },
    Shown(ControlPlace{ .name = u"editbox_costnum1", .place = { 10, 184, 90, 206 }, .fontSize = 13 }),
    { .name = u"statictext_itemnum", .place = { 96, 168, 150, 184 }, .color = kGrey, .fontSize = 12, .text = 9321 },
    { .name = u"editbox_itemnum", .place = { 96, 184, 150, 206 }, .fontSize = 13 },
    { .name = u"statictext_totalcost1", .place = { 156, 168, 250, 184 }, .color = kGrey, .fontSize = 12, .text = 9331 },
    Shown(ControlPlace{ .name = u"editbox_totalcostnum1", .place = { 156, 184, 254, 206 }, .fontSize = 13 }),
    { .name = u"button_solbuy", .place = { 262, 183, 376, 207 }, .text = 135 },
    { .name = u"static_solinvenpos", .place = { 20, 224, 21, 225 } },
    { .name = u"statictext_itemnum1", .place = { 262, 216, 312, 232 }, .color = kGrey, .fontSize = 12, .text = 9321 },
    { .name = u"editbox_itemnum1", .place = { 262, 232, 312, 254 }, .fontSize = 13 },
    { .name = u"statictext_cost2", .place = { 318, 216, 376, 232 }, .color = kGrey, .fontSize = 12, .text = 9330 },
    Shown(ControlPlace{ .name = u"editbox_costnum2", .place = { 318, 232, 376, 254 }, .fontSize = 13 }),
    { .name = u"statictext_totalcost2", .place = { 262, 260, 376, 276 }, .color = kGrey, .fontSize = 12, .text = 9331 },
    Shown(ControlPlace{ .name = u"editbox_totalcostnum2", .place = { 262, 276, 376, 298 }, .fontSize = 13 }),
    { .name = u"button_solsell", .place = { 262, 310, 376, 334 }, .text = 159 },
    Nowhere(u"statictext_gold1"),
    Nowhere(u"statictext_gold2"),
    Nowhere(u"statictext_gold3"),
    Nowhere(u"statictext_gold4"),
};
// The grid ends at 166 and the buying captions start at 168, so a fourth row of cells would cover
// them. The selling controls stand in the column from 262 to 376, under the buying button, and
// leave the space beside static_solinvenpos free.
DRAWN_PAGE_LAYOUT(99, 0, kPage, kMedicine);

// One table for healing and reviving. The title number also labels button_cmd, and the second
// number labels both buttons for all, which share one rectangle: a dialog can show one of them,
// while two would cover each other. The flag picks between a drawn and an unplaced fee label, so
// the table has the same entries either way; it does not touch statictext_feerate.
template <int32_t title, int32_t all, bool takesFee = true>
static constexpr ControlPlace kCare[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, title),
    takesFee ? FeeLabel(u"statictext_feeratelabel") : Nowhere(u"statictext_feeratelabel"),
    Fee(u"statictext_feerate"),
    Nowhere(u"imagestatic_listBack"),
    { .name = u"listbox_sol", .place = { 8, 28, 376, 170 } },
    { .name = u"imagestatic_explainbg", .place = { 8, 178, 376, 284 }, .art = &kPanelArt },
    Nowhere(u"imagestatic_portraitbg"),
    { .name = u"imagestatic_portrait", .place = { 16, 186, 89, 275 }, .art = &kNoArt },
    { .name = u"statictext_name", .place = { 100, 184, 370, 204 }, .color = kGold },
    { .name = u"editbox_explain", .place = { 100, 206, 370, 278 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_cmd", .place = { 60, 300, 186, 326 }, .text = title },
    { .name = u"button_allheal", .place = { 198, 300, 324, 326 }, .text = all },
    { .name = u"button_allrevive", .place = { 198, 300, 324, 326 }, .text = all },
};
// Every different set of arguments makes a table of its own, so these four dialogs share the
// rectangles but not the text numbers.
DRAWN_LAYOUT(CFHospitalHealDlg, kPage, kCare<106, 9332>);
DRAWN_LAYOUT(CFHospitalReviveDlg, kPage, kCare<105, 9333>);
// Has the numbers of the healing dialog above; only the false differs, and it takes the fee label
// off the bar.
DRAWN_LAYOUT(CFColHospitalHealDlg, kPage, kCare<106, 9332, false>);
DRAWN_LAYOUT(CFColHospitalReviveDlg, kPage, kCare<105, 9333, false>);

// --- Warp station ----------------------------------------------------------------------------------------------------

static constexpr ControlPlace kStation[] = {
    Strip(u"imagestatic_title", 4),
    { .name = u"statictext_title", .place = { 10, 4, 374, 24 }, .color = kGold, .text = 749 }, // no fee beside it
    Nowhere(u"imagestatic_listback"),
    { .name = u"listbox_village", .place = { 8, 28, 376, 310 } },
    Nowhere(u"img_line1"),
    { .name = u"button_warp", .place = { 122, 324, 262, 350 }, .text = 9340 },
};
DRAWN_PAGE_LAYOUT(100, 0, kPage, kStation);
// Both numbers show the same list of villages, with the button centred below it: 122 pixels are
// left on either side of 122 to 262.
DRAWN_PAGE_LAYOUT(307, 0, kPage, kStation);

// One entry stands for a column of numbered buttons, each 56 below the last. As a button is 53
// high, 3 pixels stay between them.
static constexpr ControlPlace kArena[] = {
    { .name = u"statictext_colosseumname", .place = { 10, 4, 74, 26 }, .color = kGold, .text = 13093 },
    { .name = u"button_str%d",
        .place = { 10, 34, 84, 87 },
        .step = { 0, 56 },
        .art = &kSmallButtonArt,
        .part = { 0, 0, 64, 16 } },
};
// Room for three buttons: they start at 34, 90 and 146, and the third ends at 199 in a height of
// 208. A fourth would start at 202 and run out of the window, so it needs 56 more.
DRAWN_LAYOUT(CFColStrMenuDlg, { { 94, 208 } }, kArena);

// --- City hall -------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kRule[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, 9350),
    Label(u"statictext_guild", 34, 9351),
    Shown(ControlPlace{ .name = u"editbox_ruleguild", .place = { 164, 34, 370, 56 } }),
    Label(u"statictext_date", 60, 9352),
    Shown(ControlPlace{ .name = u"editbox_ruledate", .place = { 164, 60, 370, 82 } }),
    Strip(u"imagestatic_title2", 100),
    Title(u"statictext_title2", 100, 9353),
    Label(u"statictext_applyguild", 130, 9351),
    Shown(ControlPlace{ .name = u"editbox_applyguild", .place = { 164, 130, 370, 152 } }),
    Label(u"statictext_point", 156, 9354),
    Shown(ControlPlace{ .name = u"editbox_guildpoint", .place = { 164, 156, 370, 178 } }),
    { .name = u"imagestatic_explainbg", .place = { 10, 196, 374, 300 }, .art = &kPanelArt },
    { .name = u"color_explain", .place = { 18, 204, 368, 294 } },
    { .name = u"button_apply", .place = { 112, 316, 272, 342 }, .text = 9355 },
};
// The boxes here run to 370 instead of the 320 of Value, since no unit follows them. The page
// shares its first number with the treasury page, and the second number tells the two apart.
DRAWN_PAGE_LAYOUT(78, 0, kPage, kRule);

// A single money row, then a bar at 70, so the list can start at 94 and run to 356, the same
// bottom as the tax list in kAbout.
static constexpr ControlPlace kTreasury[] = {
    Strip(u"imagestatic_title", 4),
    Title(u"statictext_title", 4, 754),
    Label(u"statictext_villagemoney", 34, 9302),
    Shown(Value(u"editbox_strmoney", 34)),
    Unit(u"statictext_gold", 34),
    Nowhere(u"imagestatic_line"),
    Strip(u"imagestatic_title2", 70),
    Title(u"statictext_title2", 70, 9356),
    Nowhere(u"imagestatic_listBack"),
    { .name = u"listbox_inoutmoney", .place = { 8, 94, 376, 356 }, .fontSize = 13 },
};
// Second page of the same number as kRule; two pages must not use the same pair.
DRAWN_PAGE_LAYOUT(78, 1, kPage, kTreasury);

// --- The way to them -------------------------------------------------------------------------------------------------

static constexpr ControlPlace kVillage[] = {
    { .name = u"statictext_villagename", .place = { 30, 4, 220, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"button_help", .place = { 200, 5, 220, 25 }, .fontSize = 13, .text = 9541 },
    { .name = u"colorstatic_explain", .place = { 12, 30, 244, 184 }, .fontSize = 13 },
    { .name = u"button_str%d", .place = { 12, 186, 86, 239 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str1", .place = { 90, 186, 164, 239 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str2", .place = { 168, 186, 242, 239 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str3", .place = { 12, 241, 86, 294 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str4", .place = { 90, 241, 164, 294 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str5", .place = { 168, 241, 242, 294 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str6", .place = { 12, 296, 86, 349 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str7", .place = { 90, 296, 164, 349 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_str8", .place = { 168, 296, 242, 349 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_extrafunc%d",
        .place = { 12, 388, 86, 441 },
        .step = { 78, 0 },
        .art = &kSmallButtonArt,
        .part = { 0, 0, 64, 16 } },
    Nowhere(u"statictext_extrafunc"),
    { .name = u"button_quest", .place = { 160, 62, 246, 84 }, .fontSize = 12, .text = 1623 },
};
// The nine building buttons fill three columns 78 apart and three rows 55 apart. A single step
// cannot wrap to a new row, so they are listed one by one. The last row ends at 349, which leaves
// 7 pixels in the height of 356.
DRAWN_LAYOUT_OF(168, { .size = { 254, 356 }, .isOfScreen = true }, kVillage);

// The dialog's button gets no place.
static constexpr ControlPlace kGate[] = { Nowhere(u"button_open") };
// With a window of one pixel and kNoArt, the gate dialog is reduced to next to nothing on the
// screen while still having a layout.
DRAWN_LAYOUT(CFVillageStrGateDlg, { { 1, 1 }, {}, &kNoArt }, kGate);
